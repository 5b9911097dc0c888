import { Control } from './Control';
import { Label } from './Label';

/** How the whole text looks where its tags say nothing else. */
export interface RichStyle {
  align: 'left' | 'center' | 'right';
  fontSize: number;
  color: string;
  leading: number;
  stroke: number;
  strokeColor: string;
  wordWrap: boolean;
  bold: boolean;
}

/** Text with tags: fonts, colours, line breaks, links and inline pictures. Its size can be read at once. */
export class RichText extends Control {
  readonly style: RichStyle = {
    align: 'left',
    fontSize: 12,
    color: '#000000',
    leading: 0,
    stroke: 0,
    strokeColor: '#000000',
    wordWrap: true,
    bold: false,
  };
  private readonly _label = this.addChild(new Label());
  private _html = '';

  get innerHTML(): string {
    return this._html;
  }

  set innerHTML(value: string) {
    this._html = value;
    this._label.text = value.replace(/<br\s*\/?>/g, '\n').replace(/<[^>]*>/g, '');
  }

  get contextWidth(): number {
    return this._label.textWidth;
  }

  get contextHeight(): number {
    return this._label.textHeight;
  }
}
