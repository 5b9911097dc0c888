/*
 * Builds a request from a typed id and a list of typed fields, and sends it. Each type button
 * appends a field to the list, whose rows write what is typed back into the field objects. Sending
 * writes the id first and then the fields in list order, so that order is the layout of the
 * message.
 */
import { Layers } from '../core/screens/Layers';
import { rows } from '../core/screens/rows';
import { screen } from '../core/screens/screen';
import { layout } from '../engine/build';
import type { ByteBuffer } from '../formats/ByteBuffer';
import { requestIds } from '../formats/message';
import { PacketBase } from '../formats/PacketBase';
import { protocolFieldUI, TestProtocolUI } from '../layouts/popupUI/TestProtocolUI';
import { wholeNumber } from './wholeNumber';

/**
 * Below the first id, sending closes the screen instead; above the last, 65535, it is refused with
 * a message.
 */
const IDS = { first: 10_000, last: 0xffff };

/**
 * The order of the keys matters, because the buttons are matched to them by index. Numeric writers
 * put 0 for text that gives no number.
 */
const writers = {
  byte: (bytes, text) => bytes.writeU8(wholeNumber(text) ?? 0),
  short: (bytes, text) => bytes.writeU16(wholeNumber(text) ?? 0),
  int: (bytes, text) => bytes.writeU32(wholeNumber(text) ?? 0),
  string: (bytes, text) => bytes.writeText(text),
  float64: (bytes, text) => bytes.writeF64(wholeNumber(text) ?? 0),
} satisfies Record<string, (bytes: ByteBuffer, text: string) => void>;

/** In the order of their buttons. */
const TYPES = Object.keys(writers) as Field['type'][];

/** It keeps its own text: rows change their field when the list is scrolled or one is deleted. */
interface Field {
  type: keyof typeof writers;
  text: string;
  remove(): void;
}

class FieldRow extends layout(protocolFieldUI) {
  draw(field: Field) {
    this.lb_sr2.text = field.type;
    this.input_nr2.text = field.text;
    this.input_nr2
      .listen('focus', this, this.onFocusValueHandler, [field])
      .listen('change', this, this._keep, [field]);
    // The handler is a plain function that needs no `this`; the field itself comes as its
    // argument.
    this.btn_sc.listen('tap', undefined, onCancelHandler, [field]);
  }

  private onFocusValueHandler(field: Field) {
    this.input_nr2.text = '';
    // Stored at once, so that the field is empty too when nothing is typed after the tap.
    this._keep(field);
  }

  private _keep(field: Field) {
    field.text = this.input_nr2.text;
  }
}

const onCancelHandler = (field: Field) => field.remove();

/** Lets an operator send any request, made by hand of an id and typed fields. */
export class ProtocolTestMediator extends screen(TestProtocolUI) {
  private readonly _fields = rows(this.view.list_lb, FieldRow);

  constructor() {
    super(Layers.topContainer);
    const { view } = this;
    const buttons = [view.btn_type1, view.btn_type2, view.btn_type3, view.btn_type4, view.btn_type5];
    // The third button, for example, adds the third key of `writers`, an int.
    for (const [index, type] of TYPES.entries()) this.onTap(buttons[index], this._add, type);
    this.onTap(view.btn_qd, this.onSendHandler);
    view.input_nr.listen('focus', this, this.onFocusHandler);
  }

  protected override subscribe() {
    this._fields.array = [];
    this.view.lb_ts.text = '';
  }

  onFocusHandler() {
    this.view.input_nr.text = '';
  }

  /** An id that this client doesn't know goes out all the same: the server may know more. */
  onSendHandler() {
    const { input_nr, lb_ts } = this.view;
    const id = Math.trunc(Number.parseFloat(input_nr.text));
    // Negated so that NaN is caught as well: an empty input closes the screen, just as 9999 does,
    // while "10200.7" was cut to 10200 and goes on.
    if (!(id >= IDS.first)) return this.hide();
    if (id > IDS.last) {
      lb_ts.text = `协议号不能大于${IDS.last}`;
      return;
    }
    const request = new PacketBase();
    request.writeHead(id);
    for (const { type, text } of this._fields.array) writers[type](request.bytes, text);
    request.send();
    lb_ts.text = requestIds.has(id) ? `已发送 ${id}` : `已发送，但客户端没有协议 ${id}`;
  }

  private _add(type: Field['type']) {
    const fields = this._fields;
    const field: Field = {
      type,
      text: '',
      remove() {
        // Compares the objects themselves, so of two fields with equal type and text only the
        // tapped one goes. The list gets a new array instead of a change within the old one.
        fields.array = fields.array.filter((one) => one !== field);
      },
    };
    fields.array = [...fields.array, field];
    fields.scrollTo(fields.length - 1);
  }
}
