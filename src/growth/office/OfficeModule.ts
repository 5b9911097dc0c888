import { UserModel } from '../../account/player/UserModel';
import type { OfficeDataVo } from '../../config/office';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showAttributes, showCost, showDot, showItemCost, showProgress } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import type { Touch } from '../../engine/controls/Control';
import { GoodsTool } from '../../items/GoodsTool';
import { officeUIUI } from '../../layouts/modules/roleUI/officeUIUI';
import { Promotion, Rqst10600, Rqst10601 } from '../../protocol/office';
import { RoleTab } from '../role/roleTabs';
import { OfficeModel } from './OfficeModel';

const model = OfficeModel.instance;

/** The office: promotions one level at a time, and a look at the other ranks. */
export class OfficeModule extends screen(officeUIUI) {
  /** The rank that is looked at. */
  private _rank = 1;
  /** The office that the page was last drawn for. */
  private _drawn: OfficeDataVo | undefined;

  constructor() {
    super();
    const { view } = this;
    this.onTap(view.btn_zuo, this._browse, -1);
    this.onTap(view.btn_you, this._browse, 1);
    this.onTap(view.btn_sj1, this.onNormalHandler);
    this.onTap(view.btn_sj2, this.onSuperHandler);
    this.onTap(view.lb_hq, this.onPathHandler);
    view.btn_yl.listen('tap', this, this._preview, [true]);
    view.listen('tapWithin', this, this.onClkHandler);
  }

  protected override subscribe() {
    this._drawn = undefined;
    this.hear(EventEnum.OFFICE_INFO, this._draw);
    this.restDuring([Rqst10601], [this.view.btn_sj1, this.view.btn_sj2]);
    this.hear(EventEnum.REDDOT_UPDATE, this._drawDot);
    this._draw();
    new Rqst10600().send();
  }

  /** An answer that brings nothing new leaves the player at the rank that they look at. */
  private _draw() {
    const { current, hasData } = model;
    if (!hasData || !current) return;
    if (current !== this._drawn) {
      if (current.rank !== this._drawn?.rank) this._rank = current.rank;
      this._drawn = current;
      this._browse(0);
    }
    this._drawDot();
  }

  private _drawDot() {
    showDot(this.view.btn_sj1, UserModel.instance.getReddotStatusBySub(UIEnum.OFFICE, RoleTab.OFFICE));
  }

  private _browse(by: number) {
    const { btn_zuo, btn_you, img_icon, lb_name } = this.view;
    this._rank += by;
    const rank = this._rank;
    btn_zuo.visible = rank > 1;
    btn_you.visible = rank < model.officeConfigVo.maxLevel;
    img_icon.skin = model.emblemPath(rank);
    lb_name.text = model.getOfficeVoByNature(rank, 1)?.name ?? '';
    this.updateOfficeInfo(rank);
  }

  private updateOfficeInfo(rank: number) {
    const { view } = this;
    const { current, next, currentLevel, officeConfigVo } = model;
    const { maxStar, item_id, moneyType } = officeConfigVo;
    showAttributes(view.list_sx3, model.getOfficeVoByNature(rank, maxStar)?.natures ?? []);
    view.box_current.visible = rank === model.currentStep && !!next;
    view.box_maxed.visible = !view.box_current.visible;
    view.img_wdc.visible = rank > model.currentStep;
    view.img_ydc.visible = view.box_maxed.visible && !view.img_wdc.visible;
    view.btn_yl.visible = view.box_current.visible;
    if (!view.box_current.visible || !current || !next) return;
    this._preview(false);
    showAttributes(view.list_sx1, current.natures);
    showAttributes(view.list_sx2, next.natures);
    showProgress(view.pgb_jd, currentLevel, maxStar);
    showItemCost(view.lb_sl1, item_id, current.normal_cost);
    showCost(view.lb_sl2, moneyType, current.senior_cost, (owned) => `${owned}/${current.senior_cost}`);
  }

  /** The preview lasts until the next tap anywhere else. */
  private onClkHandler({ target }: Touch) {
    if (target !== this.view.btn_yl) this._preview(false);
  }

  /** Shows the top level of the current rank in the place of this level and the next. */
  private _preview(isOn: boolean) {
    const { box_current, box_maxed, box_before, box_after } = this.view;
    if (!box_current.visible) return;
    box_maxed.visible = isOn;
    box_before.visible = !isOn;
    box_after.visible = !isOn;
  }

  private onNormalHandler() {
    const { current, officeConfigVo } = model;
    if (current && TipManager.checkGoods(officeConfigVo.item_id, current.normal_cost))
      new Rqst10601(Promotion.NORMAL).send();
  }

  private onSuperHandler() {
    const { current, officeConfigVo } = model;
    if (current && TipManager.checkMoney(current.senior_cost, officeConfigVo.moneyType))
      new Rqst10601(Promotion.SENIOR).send();
  }

  private onPathHandler() {
    GoodsTool.showPath(model.officeConfigVo.item_id);
  }
}
