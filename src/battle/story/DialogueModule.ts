import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Layers } from '../../core/screens/Layers';
import { screen } from '../../core/screens/screen';
import type { Control } from '../../engine/controls/Control';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { dialogueStageUI } from '../../layouts/battleUI/dialogueUIUI';
import { BattleModel, type BattleStep } from '../BattleModel';
import { DialogueRender } from './DialogueRender';

/** Where a line stands, and how far it drifts as it comes and goes. */
const LINE_Y = 830;
const DRIFT = 60;
/** Milliseconds for which it is shown, of which the first and the last are its drift. */
const SHOWN = 3000;
const FADE = 250;

/** Shows the story's lines over the fight, one at a time. The fight goes on after each, sooner at a tap. */
export class DialogueModule extends screen(dialogueStageUI) {
  private readonly _bubble = this.view.addChild(new DialogueRender());

  constructor() {
    super(Layers.topContainer);
    this.onTap(this.view, this.hide);
  }

  override flushData(step: BattleStep) {
    // The story may have been skipped while the pictures were on their way.
    if (BattleModel.install.phase !== 'playing') return;
    const bubble: Control = this._bubble;
    this._bubble.draw(step);
    this.show();
    Tween.clearAll(bubble);
    assign(bubble, { y: LINE_Y + DRIFT, alpha: 0 });
    Tween.to(bubble, { y: LINE_Y, alpha: 1 }, FADE, ease.quadOut);
    Tween.to(bubble, { y: LINE_Y - DRIFT, alpha: 0 }, FADE, ease.quadIn, undefined, SHOWN - FADE);
    timer.once(SHOWN, this, this.hide);
  }

  override hide() {
    if (!this.isShow) return;
    Tween.clearAll(this._bubble);
    timer.clear(this, this.hide);
    super.hide();
    MessageManager.event(EventEnum.BATTLE_ROUND_OVER, [true]);
  }

  override destory() {
    super.destory();
    this._bubble.destroy();
    this.view.destroy();
  }
}
