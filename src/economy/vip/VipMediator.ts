import { clamp } from '../../basics/numbers';
import { parseRewards } from '../../config/kinds';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { GoodsLacquerRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { ink } from '../../layouts/kit/look';
import { privilegeRowUI, privilegeSkin, vipdetailUIUI } from '../../layouts/modules/vipUI/vipUIUI';
import { Rqst12200, Rqst12202 } from '../../protocol/vip';
import { openTopUps } from './openTopUps';
import { type PrivilegeLine, privilegeLines } from './privilegeLines';
import { VipModel } from './VipModel';

const model = VipModel.instance;

const PrivilegeRow = rowOf(privilegeRowUI, (row, { kind, words }: PrivilegeLine) => {
  row.img_sign.skin = privilegeSkin(kind);
  row.lb_name.innerHTML = words.replace(/\d+%?/, `<b><font color="${ink.gain}">$&</font></b>`);
});

/** What each VIP level grants, and its pack. It stays on the level that was looked at last. */
export class VipMediator extends screen(vipdetailUIUI) {
  private _level = Math.max(1, model.vip);
  private readonly _privileges = rows(this.view.list_a, PrivilegeRow);

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_VIP_PACKAGE, this.updateVipPackage);
    this.hear(EventEnum.UPDATE_VIP, this.updatePage);
    this.onTap(this.view.btn_z, this._turn, -1);
    this.onTap(this.view.btn_y, this._turn, 1);
    this.onTap(this.view.btn_cz, openTopUps);
    this.onTap(this.view.btn_gm, this.buyHandler);
    this.updatePage();
  }

  updatePage() {
    const { view, _level: level } = this;
    const record = model.vips.get(level);
    if (!record) return;
    view.fc_num.text = level;
    view.btn_z.gray = level <= 1;
    view.btn_y.gray = level >= model.max;
    this._privileges.array = privilegeLines(record);
    showGoods(view.list_item, record.packItems, { form: GoodsLacquerRender, align: 'center', gap: 52 });
    const [price] = parseRewards(record.package_cost);
    view.box_price.visible = !!price;
    if (price) {
      showCost(view.lb_xj, price.id, price.num);
      showCost(view.lb_yj, price.id, 0, String(parseRewards(record.package_old)[0]?.num ?? 0));
    }
    this._showBought(model.ids.has(level));
  }

  buyHandler() {
    const [price] = parseRewards(model.vips.get(this._level)?.package_cost ?? '');
    if (price && TipManager.checkMoney(price.num, price.id)) new Rqst12202(this._level).send();
  }

  updateVipPackage(state: number) {
    this._showBought(state === 1);
    new Rqst12200().send();
  }

  private _showBought(isBought: boolean) {
    this.view.btn_gm.label = isBought ? '已购买' : '购买礼包';
    this.view.btn_gm.disabled = isBought || this._level > model.vip;
  }

  private _turn(step: number) {
    this._level = clamp(this._level + step, 1, model.max);
    this.updatePage();
  }
}
