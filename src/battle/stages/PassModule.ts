import { CHAPTER } from '../../config/battle';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showProgress } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { Tween } from '../../engine/time/Tween';
import { GoodsMonsterSmallRender } from '../../items/cells/forms';
import { GoodsScaleState } from '../../items/cells/GoodsBaseRender';
import { mainmissionUI } from '../../layouts/battleUI/mainmissionUI';
import { qualityInkOnPaper } from '../../layouts/kit/look';
import { SceneModel } from '../../world/SceneModel';
import { challengeStage, chapterOf, currentPass, getSubWave } from './waves';

/** Texts: the one before the first faction and the first class, a stage's number, the chapters' names. */
const FACTIONS = 9;
const CAREERS = 18;
const STAGE_NUMBER = 34;
const CHAPTER_NAMES = 259;

/** Milliseconds in which the boss's seal fades. */
const UNSEAL = 1000;

const model = SceneModel.install;

/** The stage screen: the chapter's five stages, who waits at the current one, and the way into its fight. */
export class PassModule extends screen(mainmissionUI) {
  private readonly _boss = this.view.spr_man.addChild(new GoodsMonsterSmallRender());

  constructor() {
    super();
    this.showBg = true;
    this._boss.scaleState = GoodsScaleState.NORMAL;
    this._boss.enabledName = false;
    this.onTap(this.view.btn_tzgk, this.onClickHandler);
    this.onTap(this.view.btn_jxsd, this.hide);
    this.onTap(this.view.btn_xq, this.onExplanHandler);
  }

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_STAGE, this.update);
    this.hear(EventEnum.UNREAL_UPDATE_WAVE, this.updateWave);
    this.update();
  }

  protected override unSubscribe() {
    Tween.clearAll(this.view.box_fy);
  }

  private update() {
    const pass = currentPass();
    if (!pass) return;
    const place = getSubWave(pass.id);
    const chapter = LanguageManager.getLang(CHAPTER_NAMES).split('|')[chapterOf(pass.id) - 1] ?? '';
    this.view.lb_chapter.text = `${LanguageManager.getLang(STAGE_NUMBER, pass.id)} ${chapter}-${place}`;
    this._drawBoss(pass.boosID);
    this._drawLadder(place);
    this.updateWave();
  }

  private _drawBoss(id: number) {
    const { lb_name, img_sx, lb_zy } = this.view;
    const boss = model.monsterBaseVos.get(id);
    this._boss.dataSource = boss;
    this.view.img_face.skin = boss?.skin ?? '';
    if (!boss) return;
    lb_name.text = boss.name;
    lb_name.color = qualityInkOnPaper[boss.star];
    img_sx.text = LanguageManager.getLang(FACTIONS + boss.faction);
    lb_zy.text = LanguageManager.getLang(CAREERS + boss.career);
  }

  /** Each cleared stage lights a quarter of the seal; all four break it. */
  private _drawLadder(place: number) {
    const { view } = this;
    for (const stop of [1, 2, 3, 4, 5] as const) {
      view[`img_fight${stop}`].visible = stop === place;
      view[`img_atk${stop}`].visible = stop === place;
      view[`img_zt${stop}`].visible = stop < place;
      if (stop === CHAPTER) continue;
      view[`box_bottom${stop}`].disabled = stop > place;
      view[`img_fy${stop}`].gray = stop >= place;
      view[`img_done${stop}`].visible = stop < place;
    }
    view.img_boss.skin = `mainmissionUI/img_boss${place === CHAPTER ? 1 : 2}.png`;
    this.effectPlayer(place === CHAPTER);
  }

  private effectPlayer(fades: boolean) {
    const { box_fy } = this.view;
    Tween.clearAll(box_fy);
    box_fy.alpha = 1;
    if (fades) Tween.to<Control>(box_fy, { alpha: 0 }, UNSEAL);
  }

  private updateWave() {
    const { pgb_jd1, lb_sm, btn_jxsd, btn_tzgk } = this.view;
    const waves = currentPass()?.wave ?? 0;
    const isReady = model.waveNum >= waves;
    showProgress(pgb_jd1, model.waveNum, waves);
    lb_sm.visible = isReady;
    btn_tzgk.visible = isReady;
    btn_jxsd.visible = !isReady;
  }

  private onClickHandler() {
    if (model.isMaxPass) return TipManager.install.showTip(sharedTips.ALL_STAGES_WON);
    challengeStage();
    this.hide();
  }

  private onExplanHandler() {
    UIManager.show(UIEnum.HANDBOOK);
  }
}
