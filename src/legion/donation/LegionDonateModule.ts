/*
 * Holds the donation page and the shop page, and shows the two balances that they change. The
 * balances are redrawn on news of the legion, of donations or of the player's goods, and once on
 * opening, when none of these may be due.
 */
import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { TabPages } from '../../core/screens/TabPages';
import { leaguetabUIUI } from '../../layouts/league/leaguedonateUI';
import { LegionModel } from '../LegionModel';
import { LegionDonateMediator } from './LegionDonateMediator';
import { LegionDonateShopMediator } from './LegionDonateShopMediator';

/** Donations and the legion's shop, under the player's crystals and legion coins. */
export class LegionDonateModule extends screen(leaguetabUIUI) {
  private readonly _pages: TabPages = new TabPages(this, this.view.btn_yq, [
    LegionDonateMediator,
    LegionDonateShopMediator,
  ]);

  override jump(page: number) {
    this._pages.open(page);
  }

  protected override subscribe() {
    this.hear(EventEnum.LEGION_INFO_UPDATE, this.updateView);
    this.hear(EventEnum.LEGION_DANATE_UPDATE, this.updateView);
    this.hear(EventEnum.OWNED_UPDATE, this.updateView);
    this.updateView();
  }

  updateView() {
    const { dataInfo, donate } = LegionModel.instance;
    // The legion's own figure comes first, and the one from the donation reply stands in while it
    // is unknown. A crystal count of 0 is still shown, since ?? passes over null and undefined
    // alone.
    this.view.lb_sj.text = dataInfo?.crystal ?? donate?.st_point ?? '';
    this.view.lb_xmb.text = UserModel.instance.userData?.corps_coin ?? 0;
  }
}
