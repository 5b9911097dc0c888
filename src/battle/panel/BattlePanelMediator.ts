import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { Layers } from '../../core/screens/Layers';
import { LayoutManager } from '../../core/screens/LayoutManager';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { build } from '../../engine/build';
import { stageSize } from '../../engine/stageSize';
import { timer } from '../../engine/time/time';
import { battlebottimUIUI, battletopUIUI } from '../../layouts/battleUI/panel';
import { BattleResult, Rqst14609, type StruckBattleArray } from '../../protocol/battle';
import { SceneModel } from '../../world/SceneModel';
import { sceneNeighbours } from '../../world/sceneNeighbours';
import { BattleModel, type BattleStep } from '../BattleModel';
import { returnToScene } from './returnToScene';
import { isCanJump, nextSpeed, outlastsWatching } from './watching';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    /** 1: fallen to a player, 0: to a monster. */
    KF_CRAZY_REVIVE: [byPlayer: number];
  }
}

/** Heads below this are roles'. */
const FIRST_FIGURE = 1000;
/** Milliseconds from the last blow to the result, and seconds until the story may be skipped. */
const AFTERMATH = 1000;
const STORY_SECONDS = 5;
const SECOND = 1000;

const texts = { storyWait: 320, storySkip: 321, skip: 355 };
const tips = { storyOver: 213, monthCard: 220 };

const model = BattleModel.install;

const resultScreen = () =>
  model.rspd.result === BattleResult.LOST ? UIEnum.FIGHTRESULT_FAIL : UIEnum.FIGHTRESULT_WIN;

/** The phases in which a fight can be left. */
const UNDER_WAY: readonly string[] = ['intro', 'ready', 'playing', 'over'] satisfies (typeof model.phase)[];

/** Lies over every fight with its sides, its round, the speed and the way out; and leads from its end to the result. */
export class BattlePanelMediator extends screen({ type: 'View', props: { width: 720, height: 1280 } }) {
  private readonly _top = this.view.addChild(build(battletopUIUI));
  private readonly _bottom = this.view.addChild(build(battlebottimUIUI));
  private _round = 1;
  private _storyWait = STORY_SECONDS;
  private _playersOnly = true;

  constructor() {
    super(Layers.topContainer);
    this.showBg = true;
    const { box_1, img_zz } = this._top;
    const radius = img_zz.width / 2;
    img_zz.drawing.circle(radius, radius, radius, '#ffffff');
    box_1.mask = img_zz;
    this.onTap(this._bottom.btn_js, this.addSpeedHandler);
    this.onTap(this._bottom.btn_tg, this.jumpOutHandler);
    model.recallSpeed();
    this._drawSpeed();
  }

  /** Also for a fight that follows another at once. */
  override show() {
    super.show();
    timer.clearAll(this);
    this.view.visible = false;
    this.flushData();
    this.updateHead();
    this._drawHint();
    // The first victory shouldn't begin with a wait.
    if (!model.isStory && !SceneModel.install.battlefieldRuns) UIManager.preload(resultScreen());
    // A report without steps can be over before the panel's pictures have arrived.
    if (model.phase === 'over') this.overEnd();
  }

  protected override subscribe() {
    this.hear(EventEnum.BATTLE_END, this.overEnd);
    this.hear(EventEnum.BATTLE_CUTSCENES_END, this.isCanStart);
  }

  override hide() {
    if (!this.isShow) return;
    super.hide();
    timer.clearAll(this);
    MessageManager.event(EventEnum.BATTLE_CLOSE);
  }

  override flushData(step?: BattleStep) {
    this._round = step?.round ?? 1;
    this._top.fc_zdhh.value = String(this._round);
    // Its pictures may have arrived only after the intro.
    if (step && model.phase !== 'intro') this.isCanStart();
  }

  /** The two halves keep to the stage's upper and lower edge, as far as the phone covers neither. */
  override layout() {
    this.exeScale();
    const { scaleY, height } = this.view;
    const { offyIponeX, homeBar } = GameConfig;
    LayoutManager.centerTop(this.view, offyIponeX);
    this._bottom.y = (stageSize.height - offyIponeX - homeBar) / scaleY - height;
    // The shade beneath the buttons goes on to the edge.
    this._bottom.img_d4.height = height - this._bottom.img_d4.y + homeBar / scaleY;
  }

  private isCanStart() {
    this.view.visible = true;
  }

  // ── What it shows

  private updateHead() {
    this._playersOnly = true;
    for (const side of model.rspd.array) {
      const index = side.pos === 0 ? 1 : 2;
      const { name, skin } = this._faceOf(side);
      this._top[`lb_name${index}`].text = name;
      this._top[`img_head${index}`].skin = skin;
    }
  }

  private _faceOf({ pos, head, name }: StruckBattleArray): { name: string; skin: string } {
    if (head < FIRST_FIGURE) return { name, skin: `${GameConfig.iconPath}head/${head}.png` };
    if (pos !== 0 && model.isStory) return { name, skin: `${GameConfig.iconPath}general/${head}.png` };
    this._playersOnly = false;
    return SceneModel.install.monsterBaseVos.get(head) ?? { name, skin: '' };
  }

  private _drawSpeed() {
    this._bottom.btn_js.skin = `battleUI/btn_js${Math.min(3, model.playSpeed)}.png`;
  }

  private _drawHint() {
    const { lb_tips, img_tips } = this._bottom;
    img_tips.visible = lb_tips.visible = model.isStory || (outlastsWatching() && !isCanJump(this._round));
    if (model.isStory && this._storyWait > 0) {
      lb_tips.text = this._storyWait + LanguageManager.getLang(texts.storyWait);
      timer.once(SECOND, this, this.updateJumpCool);
    } else lb_tips.text = LanguageManager.getLang(model.isStory ? texts.storySkip : texts.skip);
  }

  private updateJumpCool() {
    this._storyWait--;
    this._drawHint();
  }

  // ── Speed, skipping and the end

  private addSpeedHandler() {
    const { speed, tip } = nextSpeed();
    if (tip) TipManager.install.showTip(tip);
    model.chooseSpeed(speed);
    this._drawSpeed();
  }

  private jumpOutHandler() {
    if ((model.isStory && this._storyWait === 0) || isCanJump(this._round)) this.jumpOut();
    else TipManager.install.showTip(tips.monthCard);
  }

  private overEnd() {
    if (!model.isStory) return timer.once(AFTERMATH, this, this.jumpOut);
    if (!this._leave()) return;
    returnToScene();
    TipManager.install.showTip(tips.storyOver);
  }

  private jumpOut() {
    if (!this._leave()) return;
    if (SceneModel.install.battlefieldRuns) return this._returnToBattlefield();
    UIManager.show(resultScreen());
  }

  /** Stops the fight. False when it has been left before: its end and a skip may meet. */
  private _leave(): boolean {
    if (!UNDER_WAY.includes(model.phase)) return false;
    model.phase = 'left';
    UIManager.destory(UIEnum.DIALOGUE);
    return true;
  }

  private _returnToBattlefield() {
    new Rqst14609().sendCross();
    const life = sceneNeighbours.battlefield?.info?.hp ?? 1;
    if (life <= 0) UIManager.flushdata(UIEnum.KF_CRAZY_REVIVE, this._playersOnly ? 1 : 0);
  }
}
