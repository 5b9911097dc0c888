import { assign } from '../../basics/assign';
import { build } from '../../engine/build';
import type { Handler } from '../../engine/Handler';
import { Stage } from '../../engine/Stage';
import { timer } from '../../engine/time/time';
import { PromptUIUI } from '../../layouts/popupUI/PromptUIUI';
import { EventEnum } from '../EventEnum';
import { MessageManager } from '../MessageManager';
import { UIBase } from '../screens/UIBase';

declare module '../EventEnum' {
  interface EventArgs {
    ALERT_SHOW: [request: AlertRequest];
  }
}

export interface AlertRequest {
  /** Rich text. */
  content: string;
  /** `ONE_BUTTON` or `TWO_BUTTONS`. */
  flag: number;
  /** Gets the answer: false also on a time-out or when code closes the alert. The close button doesn't call it. */
  callback?: Handler<[confirmed: boolean]>;
  /** Seconds until it closes by itself; 0 never. */
  time: number;
}

/** Which buttons an alert has: one that agrees, or confirm and cancel. */
export const ONE_BUTTON = 1;
export const TWO_BUTTONS = 3;
/** Tables also write one button like this. */
const ALSO_ONE = 2;

/** Up to this length a message is centred; a longer one stands like a paragraph, with its first line indented. */
const SHORT = 16;
const INDENT = '\u00a0'.repeat(8);

/** A message with a button or two, above everything else. There is one: a new message takes the place of the old. */
export class AlertMediator extends UIBase {
  private readonly _view = build(PromptUIUI);
  private readonly _top = this._view.txt_content.y;
  private _callback: AlertRequest['callback'];

  constructor() {
    super(Stage.root);
    this._enableUI = true;
    this.needsPictures = true;
    const { txt_content, btn_qd, btn_center, btn_qx, btn_gb } = this._view;
    assign(txt_content.style, {
      leading: 5,
      fontSize: 25,
      color: '#2b3e59',
      stroke: 0.5,
      strokeColor: '#2b3e59',
    });
    btn_qd.listen('tap', this, this._close, [true]);
    btn_center.listen('tap', this, this._close, [true]);
    btn_qx.listen('tap', this, this._close, [false]);
    btn_gb.listen('tap', this, this._close, [undefined]);
    MessageManager.on(EventEnum.ALERT_SHOW, this, this._open);
  }

  override getView() {
    return this._view;
  }

  override hide() {
    if (this.isShow) this._close(false);
  }

  protected override subscribe() {
    MessageManager.on(EventEnum.SHOW, this, this._rise);
  }

  protected override unSubscribe() {
    MessageManager.off(EventEnum.SHOW, this, this._rise);
  }

  /** A screen that was on its way comes beneath it. */
  private _rise() {
    this.container.addChild(this._view);
  }

  private _open({ content, flag, callback, time }: AlertRequest) {
    this._write(content);
    this._offer(flag);
    this._callback = callback;
    timer.clear(this, this.hide);
    if (time > 0) timer.once(time * 1000, this, this.hide);
    if (this.isShow) this._rise();
    else this.show();
  }

  private _write(content: string) {
    const text = this._view.txt_content;
    const long = content.length > SHORT;
    text.style.align = long ? 'left' : 'center';
    text.innerHTML = (long ? INDENT : '') + content;
    text.y = this._top + (text.height - text.contextHeight) / 2;
  }

  private _offer(flag: number) {
    const { btn_qd, btn_qx, btn_center } = this._view;
    if (![ONE_BUTTON, ALSO_ONE, TWO_BUTTONS].includes(flag)) return;
    btn_center.visible = flag !== TWO_BUTTONS;
    btn_qd.visible = btn_qx.visible = flag === TWO_BUTTONS;
  }

  /** Closes before the callback runs, since that may open the next alert. */
  private _close(answer: boolean | undefined) {
    const callback = this._callback;
    this._callback = undefined;
    timer.clear(this, this.hide);
    super.hide();
    if (answer !== undefined) callback?.run(answer);
  }
}
