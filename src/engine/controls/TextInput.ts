import type { FederatedPointerEvent } from 'pixi.js';
import { device } from '../input/device';
import { hitAt } from '../input/hit';
import { type Autofill, type FieldKind, PageField, pageForm } from '../input/PageField';
import { Stage } from '../Stage';
import { stageNode } from '../stageNode';
import { timer } from '../time/time';
import { type Control, controlOf } from './Control';
import { Image } from './Image';
import { Label } from './Label';

const HIDDEN = '•';

/** Between a field and the phone's keyboard, in design pixels: the button below the field is seen too. */
const BELOW = 96;

/** The focused field. */
let writing: TextInput | undefined;

/**
 * A text field. Its text is drawn on the canvas; only while it has the focus does a DOM input lie in its place. It
 * loses the focus when something covers it.
 */
export class TextInput extends Label {
  private readonly _back = new Image();
  private _prompt = '';
  private _promptColor = '#A9A9A9';
  private _type: FieldKind = 'text';
  private _multiline = false;
  /** Longest text in characters; 0 for any length. It is enforced once an input method has finished composing. */
  maxChars = 0;
  /** What a password manager may fill in, and all the fields that it fills together, in their order. */
  autofill: Autofill = 'off';
  form: readonly TextInput[] = [];
  /** While it has the focus: the Tab key brought it here, not a tap. */
  enteredByKey = false;
  private _field: PageField | undefined;
  private _pageForm: HTMLFormElement | undefined;

  constructor() {
    super();
    this.addOwnNode(this._back.node);
    this.node.setChildIndex(this._back.node, 0);
    this.node.cursor = 'text';
    this.valign = 'middle';
    this.overflow = 'hidden';
    this.handle('tap', this.focus);
  }

  override get text(): string {
    return super.text;
  }

  override set text(value: string | number) {
    super.text = value;
    if (this._field) this._field.text = super.text;
  }

  get skin(): string {
    return this._back.skin;
  }

  set skin(value: string) {
    this._back.skin = value;
  }

  get sizeGrid(): string {
    return this._back.sizeGrid;
  }

  set sizeGrid(value: string) {
    this._back.sizeGrid = value;
  }

  /** Shown while the field is empty. */
  get prompt(): string {
    return this._prompt;
  }

  set prompt(value: string) {
    this._prompt = value ?? '';
    this.changed();
  }

  get promptColor(): string {
    return this._promptColor;
  }

  set promptColor(value: string) {
    this._promptColor = value;
    this.changed();
  }

  /** `number` takes only digits. */
  get type(): FieldKind {
    return this._type;
  }

  set type(value: FieldKind) {
    this._type = value;
    this.changed();
  }

  /** Takes several lines: Enter begins a new one. */
  get multiline(): boolean {
    return this._multiline;
  }

  set multiline(value: boolean) {
    this._multiline = value;
    this.wordWrap = value;
    this.valign = value ? 'top' : 'middle';
  }

  // ── Writing

  get focused(): boolean {
    return writing === this;
  }

  focus() {
    if (writing === this) return;
    writing?.blur();
    writing = this;
    Stage.still = device.mobile;
    const field = this._makeField();
    if (this.form.length) this._openForm(field);
    this._follow();
    field.open(this.text);
    timer.frameLoop(1, this, this._follow);
    this.changed();
    this.notify('focus');
  }

  blur() {
    if (writing !== this) return;
    writing = undefined;
    Stage.still = false;
    timer.clear(this, this._follow);
    this.enteredByKey = false;
    for (const input of [this, ...this.form]) {
      const field = input._field;
      input._field = undefined;
      field?.close();
    }
    this._pageForm?.remove();
    this._pageForm = undefined;
    this.changed();
    this.notify('blur');
  }

  override destroy() {
    this.blur();
    super.destroy();
  }

  // ── Drawing

  protected override shownText(): string {
    if (!this.text) return this._prompt;
    return this._type === 'password' ? HIDDEN.repeat([...this.text].length) : this.text;
  }

  protected override shownLook() {
    return this.text ? this.look : { ...this.look, color: this._promptColor };
  }

  protected override compose() {
    super.compose();
    this.field.renderable = !this.focused;
  }

  protected override resized() {
    super.resized();
    const { givenWidth: width, givenHeight: height } = this;
    if (width !== undefined) this._back.width = width;
    if (height !== undefined) this._back.height = height;
  }

  private _makeField(): PageField {
    this._field = new PageField(this._type, this._multiline, {
      written: () => this._read(),
      confirmed: () => this._confirm(),
      next: (step) => this._goOn(step),
      left: () => this.blur(),
    });
    return this._field;
  }

  /** A password manager fills a whole form at once, so the other fields lie on the page too. */
  private _openForm(own: PageField) {
    this._pageForm = pageForm();
    for (const input of this.form) {
      const field = input === this ? own : input._makeField();
      field.join(this._pageForm, input.autofill);
      if (input !== this) field.standBy(input.text);
    }
  }

  /** Takes over what the player wrote, as far as the field allows it. */
  private _read() {
    const field = this._field;
    if (!field) return;
    let text = field.text;
    if (this._type === 'number') text = text.replace(/\D/g, '');
    if (this.maxChars) text = [...text].slice(0, this.maxChars).join('');
    field.text = text;
    if (text === this.text) return;
    super.text = text;
    this.notify('change');
  }

  private _confirm() {
    this.notify('confirm');
    // Closes the phone's keyboard, which would hide the result.
    if (device.mobile) this.blur();
  }

  /** To the next field that can be reached, in the order in which they are drawn. */
  private _goOn(step: 1 | -1) {
    const fields = fieldsIn(Stage.root).filter((field) => field === this || field._isReached());
    const next = fields[(fields.indexOf(this) + step + fields.length) % fields.length];
    if (!next) return;
    next.enteredByKey = true;
    next.focus();
  }

  /** Keeps the DOM input over the control, and blurs it when the control is hidden or covered. */
  private _follow() {
    const field = this._field;
    if (!field) return;
    if (!this._isReached()) {
      this.blur();
      return;
    }
    Stage.reveal(this.toStage(0, this.height).y + BELOW);
    this._layField();
    for (const input of this.form) if (input !== this) input._layField();
    field.dress({ ...this.look, prompt: this._prompt, promptColor: this._promptColor });
  }

  private _layField() {
    const { top, right, bottom, left } = this.room;
    const corner = this._onPage(left, top);
    const across = this._onPage(left + 1, top);
    const down = this._onPage(left, top + 1);
    this._field?.place(this.width - left - right, this.height - top - bottom, [
      across.x - corner.x,
      across.y - corner.y,
      down.x - corner.x,
      down.y - corner.y,
      corner.x,
      corner.y,
    ]);
  }

  private _onPage(x: number, y: number) {
    const place = this.toStage(x, y);
    return { x: (place.x + stageNode.x) * Stage.scale, y: (place.y + stageNode.y) * Stage.scale };
  }

  /** Whether a finger on the field's middle would reach it. */
  private _isReached(): boolean {
    const { x, y } = this.toStage(this.width / 2, this.height / 2);
    const hit = hitAt(x, y);
    return hit !== undefined && this.contains(hit);
  }
}

function fieldsIn(control: Control): TextInput[] {
  if (control instanceof TextInput) return [control];
  return control.visible ? control.children.flatMap(fieldsIn) : [];
}

// A press elsewhere blurs the field. Browsers do so too, but not on every phone.
stageNode.on('pointerdowncapture', (event: FederatedPointerEvent) => {
  const target = controlOf(event.target);
  if (writing && !(target && writing.contains(target))) writing.blur();
});
