/*
 * Runs the chat panel inside the battlefield's main view. Its owner calls draw to show the model's
 * lines and tick once a second to count down the pause between two messages. On a phone the input
 * box is moved out of the panel while the player writes and put back afterwards, so its parent
 * tells which state it is in.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { rowOf, rows } from '../../core/screens/rows';
import type { LayoutOf } from '../../engine/build';
import type { List } from '../../engine/controls/List';
import { AfterWriting } from '../../engine/input/AfterWriting';
import { device } from '../../engine/input/device';
import { CHAT_TOGGLE, kfchatRowUI, type kfmainUI } from '../../layouts/copyUI/kffightUI/kfmainUI';
import { Rqst14608, type Rspd14608 } from '../../protocol/battlefield';
import { SceneModel } from '../../world/SceneModel';
import { RunningModel } from './RunningModel';
import { secondsWords } from './words';

/** Seconds between two lines. */
const PAUSE = 5;
const SHOWN_LINES = 2;
/** Where the input stands while a phone's keyboard is up. */
const LIFTED_Y = 200;
const texts = { SEND: 313, STRANGER: 331, ME: 351 };

const model = RunningModel.instance;

const Line = rowOf(kfchatRowUI, (row, { playerid, str }: Rspd14608) => {
  const { lb_dialog } = row;
  const isMine = playerid === SceneModel.install.playerID;
  lb_dialog.text = isMine
    ? `${LanguageManager.getLang(texts.ME)}:${str}`
    : `${LanguageManager.getLang(texts.STRANGER)}：${str}`;
  // A line of wide letters is pressed into its row, not cut off.
  lb_dialog.scaleX = Math.min(1, row.width / lb_dialog.textWidth);
  // The width is set before scaling: a row of 200 with text of 250 gives scale 0.8 and width 250,
  // which is drawn 200 wide.
  lb_dialog.width = row.width / lb_dialog.scaleX;
});

/** The battlefield's small chat, in which nobody has a name. */
export class RunningChat {
  private readonly _lines: List<Rspd14608>;
  /**
   * The input's place within its panel, noted before it is first moved, so that lower can restore
   * it.
   */
  private readonly _input: { x: number; y: number };
  private readonly _afterWriting = new AfterWriting(() => this.lower());
  /**
   * Seconds left before the next line may be sent; 0 means that sending is allowed.
   */
  private _chatTimer = 0;

  constructor(private readonly _view: LayoutOf<typeof kfmainUI>) {
    const { list_dialog, box_1, btn_fs, btn_xss, text_input } = _view;
    this._lines = rows(list_dialog, Line);
    this._input = { x: box_1.x, y: box_1.y };
    btn_fs.listen('tap', this, this._send);
    btn_xss.listen('tap', this, this._toggle);
    text_input
      .listen('confirm', this, this._send)
      .listen('focus', this, this._focused)
      .listen('blur', this, this._blurred);
  }

  draw() {
    this._lines.array = model.chatList.slice(0, SHOWN_LINES);
  }

  clear() {
    this._lines.array = [];
  }

  /** Every second. */
  tick() {
    // The label shows the value before it is lowered: from 5, the ticks show 5, 4, 3, 2, 1, and
    // the sixth brings back the word for sending.
    this._view.btn_fs.label = this._chatTimer
      ? secondsWords(this._chatTimer--)
      : LanguageManager.getLang(texts.SEND);
  }

  /** Puts the input back into its panel. */
  lower() {
    const { box_chat, box_1 } = this._view;
    this._afterWriting.stop();
    // Calling this twice does no harm, as a box already in its panel stays where it is.
    if (box_1.parent !== box_chat) box_chat.addChild(box_1).pos(this._input.x, this._input.y);
  }

  /** A new line begins, on a phone above the keyboard. */
  private _focused() {
    const { box_chat, box_1, text_input } = this._view;
    this._afterWriting.stop();
    text_input.text = '';
    if (!device.mobile || box_1.parent !== box_chat) return;
    // The box now hangs on the view itself, so the panel's x is added to keep it in the same
    // column.
    this._view.addChild(box_1).pos(box_chat.x + this._input.x, LIFTED_Y);
    // Moving the box can cost the input its focus. Focusing again may re-enter this handler, which
    // then stops at the check of the parent.
    if (!text_input.focused) text_input.focus();
  }

  private _blurred() {
    // The box isn't lowered at once, so a new focus can still call it off.
    this._afterWriting.begin();
  }

  private _send() {
    const { text_input, btn_fs } = this._view;
    if (this._chatTimer || !model.isLegal(text_input.text)) return;
    new Rqst14608(text_input.text).sendCross();
    text_input.text = '';
    this._chatTimer = PAUSE;
    btn_fs.label = secondsWords(PAUSE);
  }

  private _toggle() {
    const { box_chat, btn_xss } = this._view;
    box_chat.visible = !box_chat.visible;
    btn_xss.y = box_chat.visible ? CHAT_TOGGLE.shown : CHAT_TOGGLE.hidden;
    btn_xss.skin = `kitUI/round_${box_chat.visible ? 'down' : 'up'}.png`;
  }
}
