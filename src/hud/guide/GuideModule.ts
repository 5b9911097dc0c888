import { CityModel } from '../../account/player/CityModel';
import { TaskModel } from '../../account/player/TaskModel';
import { UserModel } from '../../account/player/UserModel';
import { worldIsCovered } from '../../account/player/worldIsCovered';
import { areWavesCleared } from '../../battle/stages/waves';
import { findScreen, type ScreenName } from '../../config/screens';
import { GuideStep, type GuideVo } from '../../config/tasks';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import type { GuideNotices } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { timer } from '../../engine/time/time';
import { fillablePlaces } from '../../heroes/heroDots';
import { TaskState } from '../../protocol/tasks';
import { handOverHint } from './bondHint';
import { GuideLayer } from './GuideLayer';
import { isOnBar, targetIn, viewOf } from './target';

/** Milliseconds between a step and the next, and between two looks at where a step's control is. */
const BEAT = 250;
/** So many looks find the player astray before the task's steps begin anew: a fight or an answer may be on its way. */
const PATIENCE = 4;

const model = TaskModel.instance;

/**
 * Leads a new player from control to control. A step waits until its control can be tapped, is drawn from then on,
 * and is complete when the control is tapped or the screen that it leads to opens. The screens' base
 * reports both.
 */
export class GuideModule implements GuideNotices {
  static readonly install = new GuideModule();

  private _step: GuideVo | undefined;
  /** The step before has just been completed. */
  private _isPausing = false;
  private _isPlaying: (() => boolean) | undefined;
  private _looksAstray = 0;
  private readonly _layer = new GuideLayer();

  get guideVo(): GuideVo | undefined {
    return this._step;
  }

  initAfter() {
    for (const type of [
      EventEnum.SHOW,
      EventEnum.HIDE,
      EventEnum.STAGE_RESIZE,
      EventEnum.TASK_INFO_UPDATE_MAIN,
    ])
      MessageManager.on(type, this, this._updateSoon);
  }

  /** Makes a step the current one, also if it was done before. */
  initGuideView(step: GuideVo | undefined) {
    if (!step) return;
    step.is_complete = false;
    this._step = step;
    this._resume();
    timer.loop(BEAT, this, this._resume);
  }

  /** Forgets the step: the next main task begins its own. */
  end() {
    this._step = undefined;
    this._layer.takeOff();
    timer.clearAll(this);
  }

  /** Takes the report of a name: that of the step's screen, or of the one that it leads to. */
  onClickHandler(name: string) {
    if (this._step?.moudule.includes(name) || this._step?.result.includes(name)) this.hide();
  }

  opened(screen: string) {
    this.onClickHandler(screen);
  }

  /** Many buttons share their names with those of other screens. A quick finger may be there before the hand. */
  tapped(screen: string, controls: readonly string[]) {
    const step = this._step;
    if (step?.moudule !== screen || !controls.includes(step.target)) return;
    if (this._isPausing && isDue(step)) this._complete(step);
    else this.hide();
  }

  /** The automatic challenge has done what the hand at the stage, and then on its page, leads to. */
  challenged() {
    const challenge = this._step?.id === GuideStep.WAVES && model.guideVos.get(this._step.nextid);
    if (challenge) this._complete(challenge);
  }

  waitWhile(isPlaying: () => boolean) {
    this._isPlaying = isPlaying;
  }

  beginAnew() {
    const first = model.guideVos.get(model.mainVo?.guide ?? 0);
    if (model.mainTask?.TaskState === TaskState.UNDER_WAY) this.initGuideView(first);
  }

  /** Completes the current step if it is drawn, and else draws it. */
  hide() {
    const step = this._step;
    if (!step) return;
    if (this._layer.parent) this._complete(step);
    else this.initGuideView(step);
  }

  private _complete(step: GuideVo) {
    step.is_complete = true;
    this.end();
    timer.loop(BEAT, this, this._resume);
    if (!step.nextid && !step.isclose) return;
    openResult(step);
    if (step.isclose && model.guideCloseVo) model.guideCloseVo.moudule = step.moudule;
    const next = model.guideVos.get(step.isclose || step.nextid);
    if (!next) return;
    next.is_complete = false;
    handOverHint(next);
    this._step = next;
    this._isPausing = true;
    timer.loop(BEAT, this, this._resume);
  }

  private _resume() {
    this._isPausing = false;
    this.updateView();
  }

  /** Not at once: a tap that closes the step's screen is reported afterwards, and must still find the step drawn. */
  private _updateSoon() {
    if (this._step) timer.callLater(this, this.updateView);
  }

  private updateView() {
    const step = this._step;
    this._looksAstray = isAstray(step) ? this._looksAstray + 1 : 0;
    if (this._looksAstray > PATIENCE) return this.beginAnew();
    // Whoever has a hero to field needs no further summons.
    if (step?.id === GuideStep.SUMMONS && fillablePlaces())
      return this.initGuideView(model.guideVos.get(GuideStep.LINEUP));
    const waits = this._isPausing || this._isPlaying?.();
    if (!step || waits || !isDue(step)) return this._layer.takeOff();
    const view = viewOf(step);
    const isOnRoad = !worldIsCovered();
    // Whoever has gone back by the page's own way needs no hand for it, nor for what stays there once the deed is done.
    const isPast = !view && model.mainTask?.TaskState !== TaskState.UNDER_WAY;
    if (isOnRoad && (isPast || step.id === GuideStep.LEADS_BACK)) return this._complete(step);
    const target = view && targetIn(view, step);
    if (!view || !target) return this._layer.takeOff();
    if (!this._layer.parent) {
      // The hand comes once a tap counts; it stays while the button rests after that.
      if (target.resting) return;
      prepareNext(step);
    }
    this._layer.point(step, view, target);
    // The bars' steps are for the main screen, but for the one that leads back to it.
    this._layer.visible = !isOnBar(step) || isOnRoad || step.id === GuideStep.LEADS_BACK;
  }
}

/** Before the waves are beaten, the stage's page has no challenge to point at. */
const isDue = (step: GuideVo) =>
  !step.is_complete &&
  (step.id !== GuideStep.WAVES || areWavesCleared()) &&
  (step.ignore === 1 || model.mainTask?.TaskState === TaskState.UNDER_WAY);

/**
 * Whether the player is back on the main screen with the deed undone, and no step leads on from there. What can't be
 * done yet, as its page or building is still closed, doesn't count. Nor does a task whose only step is the task box:
 * whoever has tapped that knows the way, and may take days over a legion or the next stages.
 */
function isAstray(step: GuideVo | undefined): boolean {
  const { mainVo, mainTask } = model;
  if (!mainVo || mainTask?.TaskState !== TaskState.UNDER_WAY || worldIsCovered()) return false;
  if (step ? step.id === mainVo.guide || isOnBar(step) : !model.guideVos.get(mainVo.guide)?.nextid)
    return false;
  const screen = findScreen(step?.moudule ?? mainVo.module.split(',')[0])?.name;
  if (!screen || UIManager.isDue(screen) || !isOpenToPlayer(screen)) return false;
  return screen !== UIEnum.CITY_UPGRADE || CityModel.install.canFound(UserModel.instance.level);
}

const isOpenToPlayer = (name: ScreenName, page = 0) =>
  UIManager.checkFunction?.(name, page + 1, false) ?? true;

/** The screen that the finger is being sent to is made while the hand still points at its button. */
function prepareNext({ nextid }: GuideVo) {
  const next = model.guideVos.get(nextid);
  const screen = next && !isOnBar(next) && findScreen(next.moudule);
  if (screen) UIManager.preload(screen.name);
}

function openResult({ result }: GuideVo) {
  const [word, page = '0'] = result.split('_');
  const screen = findScreen(word);
  const at = GameConfig.parseInt(page);
  // The tapped button itself has told why a page is closed.
  if (screen && isOpenToPlayer(screen.name, at)) UIManager.jumpPage(screen.name, at);
}
