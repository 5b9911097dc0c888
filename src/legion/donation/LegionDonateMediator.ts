/*
 * Offers three donations of money and that of a hero. A money button sends its donation straight
 * away; a hero is first picked from the bag into the slot, then confirmed in LegionDonateGeneral,
 * which sends it. What is left of both kinds comes from model.donate, and updateView redraws it
 * after a reply. The slot is emptied when its hero is no longer owned.
 */
import { DONATIONS } from '../../config/legion';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { pickFromBag } from '../../items/bag/picker';
import { GoodsAddRender } from '../../items/cells/forms';
import { GoodsModel } from '../../items/GoodsModel';
import { ListMode } from '../../items/goodsLists';
import { leaguedonateUIUI } from '../../layouts/league/leaguedonateUI';
import { DonateCode, Rqst13605 } from '../../protocol/legion';
import type { StruckGoods } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { LegionModel } from '../LegionModel';
import { tell } from '../showLegion';
import { say } from '../wording';
import { LegionDonateGeneral } from './LegionDonateGeneral';

const model = LegionModel.instance;

const tips = { NO_MONEY_LEFT: 112, NO_HEROES_LEFT: 113, NO_HERO: 123 };
const HEROES_LEFT = 211;

/** The day's donation of money, and those of spare heroes. */
export class LegionDonateMediator extends screen(leaguedonateUIUI) {
  private readonly _slot = this.view.spr_hero.addChild(new GoodsAddRender());
  private _hero: StruckGoods | undefined;

  protected override subscribe() {
    for (const type of [1, 2, 3] as const) {
      // Types count from 1 and DONATIONS from 0: type 3 reads DONATIONS[2].
      this.view[`img_icon${type}`].skin = MoneyEnum.getMoneyIconPath(DONATIONS[type - 1].money);
      this.onTap(this.view[`btn_jx${type}`], this.onClickHandler, type);
    }
    this.onTap(this.view.btn_qd, this.onGeneralHandler);
    this.onTap(this._slot, this.chooseGeneral);
    this.hear(EventEnum.LEGION_DANATE_UPDATE, this.updateView);
    // Money and heroes go out by the same request, the hero's from the child screen, so the four
    // buttons are named together.
    this.restDuring([Rqst13605], [this.view.btn_jx1, this.view.btn_jx2, this.view.btn_jx3, this.view.btn_qd]);
    this.hear(EventEnum.OWNED_UPDATE, this._checkHero);
    // Drops a hero left in the slot from an earlier opening.
    this.selectGenteral(undefined);
    this.keepAsking(() => new Rqst13605(DonateCode.ASK, 0, '').send());
  }

  updateView() {
    // Before the first reply both counts are taken as 0, so the money buttons start out gray once
    // this runs.
    const { coin_count = 0, general_count = 0 } = model.donate ?? {};
    this._checkHero();
    this.view.lb_tips1.visible = coin_count > 0;
    this.view.lb_tips2.visible = coin_count === 0;
    for (const type of [1, 2, 3] as const)
      this.view[`btn_jx${type}`].gray = this.view[`img_icon${type}`].gray = coin_count === 0;
    this.view.lb_sycs.text = say(HEROES_LEFT, general_count);
  }

  onClickHandler(type: number) {
    // Exactly 0 is refused with a message. Without a reply neither branch runs, and the tap does
    // nothing.
    if (model.donate?.coin_count === 0) tell(tips.NO_MONEY_LEFT);
    else if (model.donate) new Rqst13605(DonateCode.GIVE, type, '').send();
  }

  chooseGeneral() {
    pickFromBag({
      type: GoodsTypeEnum.GENERAL,
      mode: ListMode.SPARE,
      locked: true,
      pick: (hero) => this.selectGenteral(hero),
    });
  }

  selectGenteral(hero: StruckGoods | undefined) {
    this._hero = hero;
    this._slot.dataSource = hero;
    // The button is marked but still answers: onGeneralHandler tells that a hero is missing.
    this.view.btn_qd.gray = !hero;
  }

  /** Whoever was given away leaves the slot. */
  private _checkHero() {
    // The slot keeps the object itself, which outlives its removal from the bag; the id tells
    // whether it is still owned.
    if (this._hero && !GoodsModel.install.goodslist.has(this._hero.id)) this.selectGenteral(undefined);
  }

  onGeneralHandler() {
    if (!model.donate) return;
    // Checked ahead of the slot, so that a player with no donations left isn't sent to choose a
    // hero first.
    if (!model.donate.general_count) return tell(tips.NO_HEROES_LEFT);
    if (!this._hero) return tell(tips.NO_HERO);
    this.child(LegionDonateGeneral).flushData(this._hero);
  }
}
