import { LanguageManager } from '../../core/data/LanguageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { Layers } from '../../core/screens/Layers';
import { Screen } from '../../core/screens/screen';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import { timer } from '../../engine/time/time';
import type { StruckReward } from '../../protocol/records';
import { BattleModel } from '../BattleModel';
import { returnToScene } from './returnToScene';

const SECONDS = 10;
const SECOND = 1000;
const CLOSES_IN = 142;

/**
 * The end of a fight: it counts down, and however it closes, the player returns to the scene and is told what the fight has
 * brought. A lost one can bring something too.
 */
export abstract class ResultScreen<View extends Control & { lb_js: Label }> extends Screen<View> {
  protected rewards: StruckReward[] = [];
  private _seconds = 0;

  constructor(view: View) {
    super(view, Layers.topContainer);
  }

  protected override subscribe() {
    this.rewards = BattleModel.install.reward;
    BattleModel.install.reward = [];
    this._count(SECONDS);
    this.every(SECOND, this._tick);
  }

  override hide() {
    if (!this.isShow) return;
    super.hide();
    TipManager.install.showPrompt(this.rewards);
    // It would end the next fight, if that has begun already.
    if (BattleModel.install.phase !== 'intro') returnToScene();
  }

  /** What its button does, and the end of the countdown. */
  protected finish() {
    this.hide();
  }

  protected stopCounting() {
    timer.clear(this, this._tick);
  }

  private _tick() {
    this._count(this._seconds - 1);
    if (this._seconds <= 0) this.finish();
  }

  private _count(seconds: number) {
    this._seconds = seconds;
    this.view.lb_js.text = seconds + LanguageManager.getLang(CLOSES_IN);
  }
}
