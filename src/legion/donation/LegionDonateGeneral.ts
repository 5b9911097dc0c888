/*
 * Draws what donating one hero brings and how many such donations are left, and sends the donation
 * once it is confirmed. flushData has to precede the confirmation, because it ties the button to
 * the hero's id.
 */
import { GeneralBaseVo } from '../../config/heroes';
import { Tables } from '../../core/data/Tables';
import { screen } from '../../core/screens/screen';
import { donatepopupUIUI } from '../../layouts/league/leaguedonateUI';
import { DonateCode, HERO_DONATION, Rqst13605 } from '../../protocol/legion';
import type { StruckGoods } from '../../protocol/records';
import { LegionModel } from '../LegionModel';
import { say } from '../wording';

const LEFT_TODAY = 212;

/** Shows what a hero's donation brings, and asks once more. */
export class LegionDonateGeneral extends screen(donatepopupUIUI) {
  constructor() {
    super();
    this.name = 'LegionDonateGeneral';
    this.onTap(this.view.btn_qx, this.hide);
  }

  override flushData({ id, goods_id }: StruckGoods) {
    const { view } = this;
    // goods_id finds the table row with the gains, while id names the player's own hero and goes
    // into the request. A hero without a row shows gains of 0.
    const hero = Tables.byId(GeneralBaseVo).get(goods_id);
    view.lb_sycs.text = say(LEFT_TODAY, LegionModel.instance.donate?.general_count);
    view.lb_gxsl.text = `+${hero?.contribution ?? 0}`;
    view.lb_xjsl.text = `+${hero?.sci ?? 0}`;
    // Bound here and not in the constructor, since the id is known just now.
    this.onTap(view.btn_qd, this.onClickHandler, id);
    this.show();
  }

  onClickHandler(instance: string) {
    new Rqst13605(DonateCode.GIVE, HERO_DONATION, instance).send();
    this.hide();
  }
}
