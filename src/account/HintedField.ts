import type { TextInput } from '../engine/controls/TextInput';

/** A field whose first text in the layout is its hint: it stands there while nothing is written. */
export class HintedField {
  constructor(
    private readonly _input: TextInput,
    type: 'text' | 'password' = 'text',
  ) {
    _input.prompt = _input.text;
    _input.promptColor = _input.color;
    _input.text = '';
    _input.type = type;
    _input.listen('focus', this, this._clear);
  }

  /** What the player wrote, without blanks at its ends. */
  get value(): string {
    return this._input.text.trim();
  }

  private _clear() {
    this._input.text = '';
  }
}
