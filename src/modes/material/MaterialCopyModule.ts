import { CityModel } from '../../account/player/CityModel';
import { UserModel } from '../../account/player/UserModel';
import { Building } from '../../config/city';
import { type copyResVo, EQUIPMENT_COPY, type MaterialBaseVo } from '../../config/material';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { Turns } from '../../core/net/Turns';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown } from '../../core/screens/countDown';
import { inRows, rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost, showDot, showItemCost, tintCard } from '../../core/screens/show';
import type { LayoutOf } from '../../engine/build';
import { Handler } from '../../engine/Handler';
import { timer } from '../../engine/time/time';
import { GoodsSmallRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import {
  headSkin,
  materialLevelUI,
  materialTabUI,
  stuffmainUIUI,
  tabSkin,
} from '../../layouts/copyUI/stuffcopyUI/stuffmainUIUI';
import { Attempt, Rqst12100, Rqst12102 } from '../../protocol/material';
import { type Hurdle, MaterialModel } from './MaterialModel';
import { MaterialProxy } from './MaterialProxy';

const tips = { CONFIRM: 51 };
const texts = { SWEEP_BY_VIP: 31, OPENS_AT: 56, SWEEP_BY_VIP_OR_LEVEL: 315 };

/** A link names a copy by this number plus the copy's. The pages below it would be checked as the city's buildings. */
const COPY_PAGES = 20;

const model = MaterialModel.instance;

/** The six material copies: a tab for each, its levels, and its attempts with the ways to get more. */
export class MaterialCopyModule extends screen(stuffmainUIUI) {
  override showBg = true;
  private readonly _proxy = MaterialProxy.instance;
  private readonly _tabs = rows(
    this.view.list,
    rowOf(materialTabUI, (cell, tab: copyResVo, index) => this._drawTab(cell, tab, index + 1)),
    (tab, index) => this._choose(tab, index + 1),
  );
  private readonly _levels = rows(
    this.view.list_1,
    rowOf(materialLevelUI, (row, level: MaterialBaseVo) => this._drawLevel(row, level)),
  );
  private _copy = EQUIPMENT_COPY;
  private _knowsState = false;
  /** The request that waits for its price to be confirmed. */
  private _unconfirmed: Rqst12100 | Rqst12102 | undefined;

  constructor() {
    super();
    this._tabs.array = [...model.tabs];
    this.onTap(this.view.btn_zuo, this._turn, -1);
    this.onTap(this.view.btn_you, this._turn, 1);
    this.onTap(this.view.btn_jh, this.onBuyTimeHandler);
  }

  override jump(page: number) {
    if (!UserModel.instance.checkFunctionOpenByName(this.name)) return;
    this.show();
    const copy = page - COPY_PAGES;
    if (!model.tabs[copy - 1]) return;
    this._tabs.scrollTo(copy - 1);
    this._choose(model.tabs[copy - 1], copy);
  }

  protected override subscribe() {
    this.hear(EventEnum.SHOW_MATERIAL_STATE, this._stateArrived);
    this.hear(EventEnum.UPDATE_MATERIAL_TIME, this._redraw);
    this.hear(EventEnum.OWNED_UPDATE, this._redraw);
    this.restDuring([Rqst12100, Rqst12102], () => [
      this.view.btn_jh,
      ...inRows(this._levels, 'btn_tz', 'btn_sd')(),
    ]);
    // A building that is finished meanwhile opens more copies.
    this.hear(EventEnum.CITY_INFO_UPDATE, this._ask);
    this._tabs.scrollTo(0);
    this._showCopy(EQUIPMENT_COPY);
    this.restAtFirst(this.view.btn_jh, ...inRows(this._levels, 'btn_tz', 'btn_sd')());
    this.keepAsking(this._ask);
  }

  protected override unSubscribe() {
    this._knowsState = false;
    this._unconfirmed = undefined;
  }

  private _ask() {
    this._proxy.askState();
  }

  private _choose(tab: copyResVo, copy: number) {
    if (model.isOpen(tab)) this._showCopy(copy);
    else CityModel.install.tellMissing(Building.MATERIAL, tab.city_open);
  }

  private _showCopy(copy: number) {
    this._copy = copy;
    this.view.img_head.skin = headSkin(copy);
    this._levels.array = [...(model.materialDatas.get(copy) ?? [])];
    this._showBestLevel();
    this._tabs.refresh();
    this._drawCounters();
  }

  private _showBestLevel() {
    const best = this._levels.array.findLastIndex(({ state }) => state);
    this._levels.scrollTo(Math.max(0, best));
  }

  /** Which levels are cleared is only known with the first answer. Later ones leave the list where the player has it. */
  private _stateArrived() {
    const isFirst = !this._knowsState;
    this._knowsState = true;
    this._redraw();
    if (isFirst) this._showBestLevel();
  }

  private _redraw() {
    this._tabs.refresh();
    this._levels.refresh();
    this._drawCounters();
    model.updateRedDot();
  }

  private _drawTab(cell: LayoutOf<typeof materialTabUI>, tab: copyResVo, copy: number) {
    cell.name = `tab${copy}`;
    cell.img_btn.skin = tabSkin(tab.subType);
    cell.img_btn.gray = !model.isOpen(tab);
    cell.selectBox_xz.visible = copy === this._copy;
    showDot(cell, model.canPlay(tab));
  }

  private _drawLevel(row: LayoutOf<typeof materialLevelUI>, level: MaterialBaseVo) {
    const offer = model.offerOf(level);
    const vip = model.copyMaterialConfigVo.sweepVip(level.id);
    tintCard(row.img_bg, offer === 'nothing' ? undefined : level.quality);
    row.spr_icon1.skin = `${GameConfig.iconPath}copy/${level.level}.png`;
    row.lb_name.text = `${model.tabs[this._copy - 1].content}副本 ${level.level}阶`;
    row.spr_icon1.gray = row.img_lock.visible = row.lb_open.visible = offer === 'nothing';
    showGoods(row.list_icon, level.rewards, { form: GoodsSmallRender, gap: 22 });
    row.box_tz.visible = offer === 'challenge';
    row.btn_sd.visible = offer === 'sweep';
    row.btn_tz.gray = row.btn_sd.gray = this._knowsState && !model.hasAttempts(level.id);
    row.lb_open.text = LanguageManager.getLang(texts.OPENS_AT, level.open_lv);
    row.lb_smwz.text = LanguageManager.getLang(
      level.sweep_lv ? texts.SWEEP_BY_VIP_OR_LEVEL : texts.SWEEP_BY_VIP,
      vip,
      level.sweep_lv,
    );
    this.onTap(row.btn_tz, this.onFightRqst, level, Attempt.CHALLENGE);
    this.onTap(row.btn_sd, this.onFightRqst, level, Attempt.SWEEP);
  }

  private _drawCounters() {
    const { lb_num, box_cost, lb_cost, btn_jh, box_time, lb_time } = this.view;
    const { item_id, cost_hb } = model.copyMaterialConfigVo;
    const tab = model.tabs[this._copy - 1];
    const canBePaid = this._copy === EQUIPMENT_COPY;
    lb_num.text = `${tab.leftTimes}/${model.totalOf(this._copy)}`;
    box_cost.visible = canBePaid && tab.leftTimes <= 0;
    btn_jh.visible = box_cost.visible && !model.tickets;
    btn_jh.gray = !model.hasAttempts(this._copy);
    if (model.tickets) showItemCost(lb_cost, item_id, 1);
    else showCost(lb_cost, cost_hb.id, cost_hb.num);
    const seconds = tab.recoversAt - GameConfig.severTime;
    box_time.visible = !canBePaid && seconds > 0;
    if (!box_time.visible) return;
    countDown(lb_time, tab.recoversAt);
    // This outlives the screen, so that the red dot comes back with the attempts.
    timer.once((seconds + 1) * 1000, this._proxy, this._proxy.askState);
  }

  private _turn(step: number) {
    this._tabs.scrollTo(this._tabs.startIndex + step);
  }

  private onFightRqst({ id, level }: MaterialBaseVo, type: number) {
    this._request(new Rqst12100(id, level, type), model.hurdleOf(id, type));
  }

  private onBuyTimeHandler() {
    this._request(new Rqst12102(), model.purchaseHurdle);
  }

  private _request(request: Rqst12100 | Rqst12102, hurdle: Hurdle) {
    // Until the new counters arrive, another attempt could be charged though it still looks free.
    if (Turns.isUnderWay(Rqst12100, Rqst12102)) return;
    if (!hurdle) return request.send();
    if ('tip' in hurdle) return TipManager.install.showTip(hurdle.tip);
    this._unconfirmed = request;
    TipManager.install.showTip(
      tips.CONFIRM,
      Handler.create(this, this._confirmed),
      hurdle.price,
      hurdle.attempts,
    );
  }

  private _confirmed(isOk: boolean) {
    if (isOk && this._unconfirmed) this._unconfirmed.send();
    this._unconfirmed = undefined;
  }
}
