import type { TextInput } from '../../engine/controls/TextInput';
import type { Autofill } from '../../engine/input/PageField';

/** Height in which a finger finds the field: as much as its row has. */
const ROW = 50;

const HINT = '#a98a5f';

/** A field whose first text in the layout is its hint: it stands there while nothing is written. */
export class HintedField {
  constructor(
    private readonly _input: TextInput,
    autofill: Autofill,
  ) {
    _input.prompt = _input.text;
    _input.promptColor = HINT;
    _input.text = '';
    _input.type = autofill === 'username' ? 'text' : 'password';
    _input.autofill = autofill;
    _input.minTapSize = ROW;
    _input.listen('focus', this, this._clear);
  }

  /** What the player wrote, without blanks at its ends. */
  get value(): string {
    return this._input.text.trim();
  }

  set value(text: string) {
    this._input.text = text;
  }

  /** A tap begins anew; who passes through with the Tab key loses nothing. */
  private _clear() {
    if (!this._input.enteredByKey) this._input.text = '';
  }
}
