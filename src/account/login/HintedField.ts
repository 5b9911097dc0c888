import type { TextInput } from '../../engine/controls/TextInput';
import { roomyArea } from '../../engine/hit';

/** Height in which a finger finds the field: as much as its row has. */
const ROW = 50;

const HINT = '#a98a5f';

/** A field whose first text in the layout is its hint: it stands there while nothing is written. */
export class HintedField {
  constructor(
    private readonly _input: TextInput,
    type: 'text' | 'password' = 'text',
  ) {
    _input.prompt = _input.text;
    _input.promptColor = HINT;
    _input.text = '';
    _input.type = type;
    _input.hitArea = roomyArea(_input, ROW);
    _input.listen('focus', this, this._clear);
  }

  /** What the player wrote, without blanks at its ends. */
  get value(): string {
    return this._input.text.trim();
  }

  set value(text: string) {
    this._input.text = text;
  }

  private _clear() {
    this._input.text = '';
  }
}
