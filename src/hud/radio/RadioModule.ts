import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { Stage } from '../../engine/Stage';
import { frameTimer } from '../../engine/time/time';
import { LINE_PLACES, radioUIUI } from '../../layouts/popupUI/radioUIUI';
import { SceneModel } from '../../world/SceneModel';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    /** Rich text: whatever a player wrote must be escaped already. */
    RADIO: [text: string, isUrgent?: boolean];
  }
}

/** Pixels a step, and how far beyond the window a notice starts. */
const SPEED = 2;
const LEAD = 25;
/** About a minute's worth of notices may wait. Of more, the oldest are only in the chat's list. */
const MOST_WAITING = 8;

/** The broadcast line: notices pass by one after another, also while a panel keeps them out of sight. */
export class RadioModule extends screen(radioUIUI) {
  private readonly msgList: string[] = [];
  /** They go before the others. */
  private readonly _urgent: string[] = [];

  constructor() {
    super(Stage.root);
    this.view.mouseEnabled = false;
    this.view.box_window.clip = true;
  }

  override flushData(text: string, isUrgent = false) {
    if (isUrgent) this._urgent.push(text);
    else if (this.msgList.push(text) > MOST_WAITING) this.msgList.shift();
    if (this.isShow) return;
    this.show();
    this._next();
  }

  protected override subscribe() {
    this.hear(EventEnum.SHOW, this.isVisiable);
    this.hear(EventEnum.HIDE, this.isVisiable);
    frameTimer.stepLoop(this, this.enterFrameHandler);
  }

  protected override unSubscribe() {
    this.msgList.length = 0;
    this._urgent.length = 0;
    frameTimer.clear(this, this.enterFrameHandler);
  }

  private enterFrameHandler() {
    const { txt_contect, box_line } = this.view;
    const { x, y } = LINE_PLACES[SceneModel.install.onBattlefield ? 'battlefield' : 'usual'];
    box_line.pos(x, y);
    if (txt_contect.x > -txt_contect.contextWidth) txt_contect.x -= SPEED;
    else this._next();
  }

  private _next() {
    const text = this._urgent.shift() ?? this.msgList.shift();
    if (text === undefined) return this.hide();
    const { txt_contect, box_window } = this.view;
    txt_contect.innerHTML = text;
    txt_contect.x = box_window.width + LEAD;
  }

  private isVisiable() {
    this.view.visible = SceneModel.install.panelCount === 0;
  }
}
