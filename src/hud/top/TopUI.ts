import { UserModel } from '../../account/player/UserModel';
import { worldIsCovered } from '../../account/player/worldIsCovered';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { suspense } from '../../core/prompts/suspense';
import { rowOf, rows } from '../../core/screens/rows';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { ActivityProxy } from '../../economy/activity/ActivityProxy';
import { PrivilegeModel } from '../../economy/cards/PrivilegeModel';
import { FirstChargeProxy } from '../../economy/packs/FirstChargeProxy';
import { build } from '../../engine/build';
import { Button } from '../../engine/controls/Button';
import type { Touch } from '../../engine/controls/Control';
import { moneyCellUI, POWER_STEP, topUIUI } from '../../layouts/mainUI/topUIUI';
import { LegionModel } from '../../legion/LegionModel';
import { RunningProxy } from '../../modes/battlefield/RunningProxy';
import { MapTypeEnum } from '../../protocol/scene';
import { MoneyTypeEnum } from '../../protocol/things';
import { LAST_FREE_VIP } from '../../protocol/vip';
import { SceneModel } from '../../world/SceneModel';
import { Bar } from '../Bar';
import { headPicture } from '../headPicture';
import { ExperienceRing } from './ExperienceRing';
import { hourlyIncome, powerFigure } from './figures';
import { SceneIcons } from './SceneIcons';
import { SmallMap } from './SmallMap';
import { TopButtons } from './TopButtons';
import type { TopView } from './TopView';

const texts = { STAGE: 34, HOUR: 48 };
const CURRENCIES = [MoneyTypeEnum.GOLD, MoneyTypeEnum.DIAMOND, MoneyTypeEnum.COIN];
const TOP_UP_PAGE = 1;

const MoneyCell = rowOf(moneyCellUI, (cell, type: number) => {
  cell.img_hb.skin = MoneyEnum.getMoneyIconPath(type);
  cell.lb_hb.text = MoneyUtil.formatNum(MoneyUtil.getMoneytype(MoneyEnum.getMoneyID(type)));
  cell.btn_zj.listen('tap', cell, moneyHandler);
});

function moneyHandler() {
  UIManager.jumpPage(UIEnum.RECHARGE, TOP_UP_PAGE);
}

/** The upper frame of the main screen: who the player is, what the stage yields, the money, the map, the events. */
export class TopUI extends Bar<TopView> {
  private readonly _money = rows(this.view.list_hb, MoneyCell);

  constructor() {
    super(build(topUIUI));
    const { view } = this;
    new ExperienceRing(view.img_exp);
    new SmallMap(view);
    new SceneIcons(view);
    new TopButtons(view);
    view.img_jy.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.EXP);
    for (const control of PlatformEnum.isForbid ? [view.img_sz1] : [view.img_sz1, view.img_head])
      this.onTap(control, () => UIManager.show(UIEnum.SOUNDCDK));
    this.onTap(view.img_sj, this.shieldHandler, false);
    this.onTap(view.img_sz, this.shieldHandler, true);
    view.list_hb.selectEnable = false;
    view.box_top.listen('tap', this, this.showGM);
    if (PlatformEnum.isForbid)
      for (const paid of [view.box_vip, view.btn_vip, view.btn_tq, view.btn_cz]) paid.removeSelf();
  }

  protected override subscribe() {
    this.hear(EventEnum.USER_DATA_COMPLETED, this.userDataCompleted);
    this.hear(EventEnum.UPDATE_LV, this._drawPlayer);
    this.hear(EventEnum.UPDATE_MY_NAME, this._drawPlayer);
    this.hear(EventEnum.UPDATE_VIP, this._drawPlayer);
    this.hear(EventEnum.MY_PLAYER_INIT, this._drawPlayer);
    this.hear(EventEnum.UPDATE_MY_BODY, this._drawPlayer);
    this.hear(EventEnum.UPDATE_POWER, this.updatePower);
    this.hear(EventEnum.UPDATE_MONEY, this.updateMoney);
    this.hear(EventEnum.UPDATE_STAGE, this.updateStage);
    this.hear(EventEnum.PRIVILEGE, this.updateStage);
    this.hear(EventEnum.LEGION_SKILL_UPDATE, this.updateStage);
    this.hear(EventEnum.MAP_CHANGE, this.mapChangeHandler);
    this.hear(EventEnum.SHOW, this._followScreen);
    this.hear(EventEnum.HIDE, this._followScreen);
  }

  private userDataCompleted() {
    this._drawPlayer();
    this.updatePower();
    this.updateStage();
    this._money.array = CURRENCIES;
    FirstChargeProxy.instance.askFirst();
    ActivityProxy.instance.askRunning();
    if (!PlatformEnum.isH5WanBa) return;
    const model = UserModel.instance;
    model.updateReddotStatus(UIEnum.FIRST_CHARGE, 1, 1);
    if ((model.userData?.vip ?? 0) < LAST_FREE_VIP) model.updateReddotStatus(UIEnum.FREE_VIP, 1, 1);
  }

  private _drawPlayer() {
    const { userData } = UserModel.instance;
    if (!userData) return;
    const { lb_name, lb_lv, fc_vip, img_head } = this.view;
    lb_name.text = userData.nickname;
    lb_lv.text = userData.lv;
    fc_vip.value = String(userData.vip);
    img_head.skin = headPicture();
  }

  private updatePower() {
    const { fc_zdlsz1, fc_dw1, fc_zdlsz2, fc_dw2 } = this.view;
    const [digits, unit] = powerFigure(UserModel.instance.userData?.power ?? 0);
    for (const [figure, sign] of [
      [fc_zdlsz1, fc_dw1],
      [fc_zdlsz2, fc_dw2],
    ]) {
      figure.value = digits;
      sign.value = unit;
      sign.x = figure.x + digits.length * POWER_STEP;
    }
  }

  private updateMoney(type: number) {
    if (type < MoneyTypeEnum.EXP) suspense.after(() => this._money.refresh());
  }

  private updateStage() {
    const { userData } = UserModel.instance;
    const stage = userData && SceneModel.install.getPassVo(userData.stage);
    if (!userData || !stage) return;
    const { lb_gk, lb_tbsy, lb_jysy } = this.view;
    const { coin, exp } = hourlyIncome(stage, userData, PrivilegeModel.instance);
    const hour = LanguageManager.getLang(texts.HOUR);
    lb_gk.text = LanguageManager.getLang(texts.STAGE, userData.stage);
    lb_tbsy.text = `${coin}/${hour}`;
    lb_jysy.text = `${LegionModel.instance.withStudy(exp)}/${hour}`;
  }

  private mapChangeHandler() {
    this.view.visible = SceneModel.install.map?.type !== MapTypeEnum.BATTLE;
    this._drawState();
  }

  private _followScreen(screen: UIBase) {
    if (screen.name === UIEnum.CITY) this._unfold(!screen.isShow);
    if (screen.isFullScreen || screen.name === UIEnum.KF_CRAZY_FIGHT) this._drawState();
  }

  /** Over a full page and on the battlefield only the power and the money are left. The city keeps all. */
  private _drawState() {
    const isTrimmed = SceneModel.install.onBattlefield || worldIsCovered(UIEnum.CITY);
    this.view.box_state.visible = !isTrimmed;
    this.view.box_power.visible = isTrimmed;
  }

  private shieldHandler(isUnfolded: boolean) {
    if (GameConfig.isGM) RunningProxy.instance.enter();
    this._unfold(isUnfolded);
  }

  private _unfold(isUnfolded: boolean) {
    const { box_map, box_btn, img_sj, img_sz } = this.view;
    for (const control of [box_map, box_btn, img_sj]) control.visible = isUnfolded;
    img_sz.visible = !isUnfolded;
  }

  private showGM({ target }: Touch) {
    if (GameConfig.isGM && !(target instanceof Button)) UIManager.show(UIEnum.GM_PANEL);
  }
}
