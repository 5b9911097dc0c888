/*
 * Lists the experience cards and feeds them to the hero, either the selected one or all. ask rests
 * both buttons while no reply is held, and draw frees them, shows the level and its progress, and
 * rereads the card counts. A feeding and a plain question are the same request with another code,
 * so their replies take the same way through update and draw.
 */
import { UserModel } from '../../account/player/UserModel';
import type { BaseItemVo } from '../../config/items';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { showProgress } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import { GeneralModel } from '../../heroes/GeneralModel';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import { GoodsTool } from '../../items/GoodsTool';
import { expCardUI, upgradeUIUI } from '../../layouts/generalUI/growupUI/pages';
import { Feeding, Rqst10905, type Rspd10905 } from '../../protocol/training';
import { showFigures } from './showStep';
import { TrainPage } from './TrainPage';

const LEVEL_TEXT = 45;
const ABOVE_PLAYER = 4;

const model = GeneralModel.instance;

const ExpCard = rowOf(expCardUI, (row, card: BaseItemVo) => {
  showGoods(row.spr_item, [card]);
  row.spr_item.mouseEnabled = false;
  row.lb_sl.text = `×${GoodsModel.install.getGoodsCount(card.id)}`;
  row.lb_hq.listen('tap', GoodsTool, GoodsTool.showPath, [card]);
});

/** A hero gains levels from experience cards: the chosen one, or as many as it can use. */
export class GeneralTrainUpgrade extends TrainPage<typeof upgradeUIUI, Rspd10905> {
  private readonly _cards = rows(this.view.list_item, ExpCard);

  constructor(container: Control) {
    super(upgradeUIUI, container);
    this._cards.selectEnable = true;
    this._cards.array = model.upgradeItem;
    // _feed reads the card at selectedIndex, so one is chosen from the start.
    this._cards.selectedIndex = 0;
    this.onTap(this.view.btn_sj1, this._feed, false);
    this.onTap(this.view.btn_sj2, this._feed, true);
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_UPGRADE_UPDATE, this.update);
    // The list of cards is set once, in the constructor; a refresh rereads their counts.
    this.hear(EventEnum.OWNED_UPDATE, () => this._cards.refresh());
  }

  protected override ask() {
    new Rqst10905(Feeding.ASK, this.hero.id).send();
    // A repeated question leaves the buttons usable once a reply is held.
    this._rest(!this.held);
  }

  protected override draw({ lv, exp, info }: Rspd10905, before?: Rspd10905) {
    const { view } = this;
    const hasNext = lv < model.config.lv_max;
    this._rest(false);
    showFigures(view, info, hasNext);
    view.lb_tips.text = LanguageManager.getLang(LEVEL_TEXT) + lv;
    if (hasNext) showProgress(view.pgb_jd, exp, model.upgradeVos.get(lv)?.exp ?? 0);
    else showProgress(view.pgb_jd, 0, 0);
    this._cards.refresh();
    // From level 10 with 900 exp to level 11 with 50, exp has fallen, so the level is compared as
    // well.
    if (before && (lv > before.lv || exp > before.exp)) this.cheer();
  }

  /** Until the first answer there is nothing to feed. */
  private _rest(isAsking: boolean) {
    this.view.btn_sj1.resting = this.view.btn_sj2.resting = isAsking;
  }

  private _feed(all: boolean) {
    if (!this.held) return;
    // A hero at the player's own level may still be fed; the tip comes only above it.
    if (this.hero.lv > UserModel.instance.level) return TipManager.install.showTip(ABOVE_PLAYER);
    const { array: cards, selectedIndex } = this._cards;
    // If all is asked for but no card passes, control goes on to the chosen card's check. A single
    // card is named by its place: index 2 sends FIRST_CARD + 2, so the list must keep the order of
    // those codes.
    if (all && cards.some(({ id }) => TipManager.checkGoods(id, 1, false)))
      new Rqst10905(Feeding.ALL, this.hero.id).send();
    else if (TipManager.checkGoods(cards[selectedIndex].id, 1))
      new Rqst10905(Feeding.FIRST_CARD + selectedIndex, this.hero.id).send();
  }
}
