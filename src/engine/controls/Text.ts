import { Label } from './Label';

/** Text whose height follows its content. */
export class Text extends Label {
  override get height(): number {
    return this.measure().height;
  }

  override set height(value: number) {
    super.height = value;
  }

  /** No text is too high for it. */
  protected override get givenHeight(): undefined {
    return undefined;
  }
}
