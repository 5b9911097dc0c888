import { EventEnum } from '../../core/EventEnum';
import { Die } from '../../core/effects/Die';
import { MessageManager } from '../../core/MessageManager';
import { Screen } from '../../core/screens/screen';
import type { Control } from '../../engine/controls/Control';
import { Sprite } from '../../engine/controls/Sprite';
import { timer } from '../../engine/time/time';
import { GRID_WIDTH } from '../../layouts/copyUI/fivelinesUI/fivelinesUIUI';
import { Cell, RANDOM_ROLL, Rqst13902 } from '../../protocol/fiveLines';
import { StruckSceneUser } from '../../protocol/records';
import { ActionEnum } from '../../world/actors/ActionEnum';
import { PlayerAvatar } from '../../world/actors/PlayerAvatar';
import { SceneModel } from '../../world/SceneModel';
import { BoardScenery } from './BoardScenery';
import { FiveLinesModel } from './FiveLinesModel';
import { FiveLinesProxy } from './FiveLinesProxy';

/** Milliseconds for the walk of one cell, and for a box to open. */
const WALK_TIME = 1000;
const BOX_TIME = 2000;
/** The figure keeps to the left of its stone, which it shares with a box or a guard. */
const FIGURE = { x: 262, y: 475 };
const DIE = { x: 276, y: 220 };

const model = FiveLinesModel.instance;
const proxy = FiveLinesProxy.instance;

/** The board's moving picture. It plays a roll: the die, a walk for each cell, what waits there, and then the next. */
export class FiveLinesMapMediator extends Screen {
  private readonly _container = this.view.addChild(new BoardScenery());
  private readonly _roll = new Die(this.view.addChild(new Sprite()).pos(DIE.x, DIE.y));
  private _myAvator: PlayerAvatar | undefined;
  private _pastTime = 0;

  constructor(frame: Control) {
    super(new Sprite(), frame);
    frame.clip = true;
  }

  protected override subscribe() {
    this.hear(EventEnum.FIVELINES_INFO, this.onInitView);
    this.hear(EventEnum.FIVELINES_STEP, this.flushDiceEffect);
    this.hear(EventEnum.BATTLE_CLOSE, this.onEffectComplete);
    this._myAvator = this.view.addChildAt(PlayerAvatar.create(), 1);
    this._myAvator.init(this.getUserData(), true, true, true);
    // It has just looked for its place on the world's map, where scenery may dim it.
    this._myAvator.pos(FIGURE.x, FIGURE.y).alpha = 1;
    this.onInitView();
  }

  protected override unSubscribe() {
    this.resetMap();
    this._myAvator?.destory();
    this._myAvator = undefined;
  }

  override flushData(copyType: number) {
    this._container.showRealm(copyType);
  }

  private getUserData(): StruckSceneUser {
    const { allPlayer, playerID } = SceneModel.install;
    return new StruckSceneUser({ ...allPlayer.get(playerID), month_state: 0, state: 0 });
  }

  /** Stops whatever moves or waits. */
  private resetMap() {
    timer.clearAll(this);
    this._roll.lay(model.passInfo?.step || 1);
    this._container.reset();
    this._myAvator?.setAction(ActionEnum.WAIT);
  }

  private onInitView() {
    this.resetMap();
    if (model.passInfo?.isPass === 0) this.playDiceEffect();
    else this._container.showMapItems(model.target);
  }

  private flushDiceEffect(isRoll: boolean) {
    if (isRoll) this.playDiceEffect();
    else this.start();
  }

  private playDiceEffect() {
    if (!model.passInfo) return;
    model.isRunning = true;
    this._container.showMapItems(model.target);
    this._roll.roll(model.passInfo.step, () => this.start());
  }

  // ── One cell

  private start() {
    this._container.showMapItems(model.target);
    MessageManager.event(EventEnum.FIVELINES_SCROLL, WALK_TIME);
    this._pastTime = 0;
    this._myAvator?.setAction(ActionEnum.MOVE);
    timer.frameLoop(1, this, this.onChaseHandler);
  }

  /** The last frame is cut short, so that the figure always stops on its stone. */
  private onChaseHandler() {
    const tick = Math.min(timer.delta, WALK_TIME - this._pastTime);
    this._pastTime += tick;
    this._container.scroll((tick * GRID_WIDTH) / WALK_TIME);
    if (tick === timer.delta) return;
    timer.clear(this, this.onChaseHandler);
    this.checkReward();
  }

  private checkReward() {
    const content = model.contentOf(model.target);
    if (content || !model.getSteps().length) this._myAvator?.setAction(ActionEnum.WAIT);
    if (content >= Cell.GUARD) this.whenSeen(() => proxy.challenge(model.target));
    else if (content) {
      this._container.showBoxEffect(model.target);
      timer.once(BOX_TIME, this, this.onBoxEffectEnd);
    } else this.doNext();
  }

  private onBoxEffectEnd() {
    new Rqst13902(model.target).send();
    this.doNext();
  }

  private onEffectComplete() {
    if (model.awaits !== 'fight') return;
    model.awaits = undefined;
    // A lost fight may have led to the heroes' training.
    this.whenSeen(this.doNext);
  }

  // ── Going on

  private doNext() {
    model.arrive();
    this._container.removeUpTo(model.settled);
    if (model.getSteps().length) {
      model.popSteps();
      MessageManager.event(EventEnum.FIVELINES_STEP, false);
      return;
    }
    model.isRunning = false;
    // A finished realm's board is closed by whoever hears this.
    MessageManager.event(EventEnum.FIVELINES_STEP_OVER);
    if (this.isShow && model.isAuto) this.checkNext();
  }

  private checkNext() {
    const { num = 0, isPass = 0 } = model.passInfo ?? {};
    if (num && isPass && !model.isFinished) proxy.roll(RANDOM_ROLL);
    else MessageManager.event(EventEnum.FIVELINES_AUTO_END, false);
  }
}
