/*
 * Runs the page for a hero on the soul path: draw shows the rank, its stars and the bonuses of
 * this rank beside the next, and a tap pays for one further step. The way in a reply tells whether
 * a star or a rank comes next, and price and stars follow it. At SOUL_FORM_LEVEL the hero needs a
 * form before the button sends another step, so both draw and the button can open the panel for
 * it.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { showStars } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { GeneralModel } from '../../heroes/GeneralModel';
import { noneText } from '../../heroes/showHero';
import { GoodsTool } from '../../items/GoodsTool';
import { soulLineUI, soulPageUI } from '../../layouts/generalUI/growupUI/pages';
import { SOUL_FORM_LEVEL, SoulForm } from '../../protocol/heroes';
import { Rising, Rqst10907, type Rspd10907, SoulStep } from '../../protocol/training';
import { checkPrice, priceOf, showFigures, showPrice } from './showStep';
import { TrainPage } from './TrainPage';

const RANK_TEXT = 33;
const SOUL_FULL = 63;
const NO_BONUS = ['-1', '0'];

const model = GeneralModel.instance;

const BonusLine = rowOf(soulLineUI, (row, line: string) => {
  row.lb_ys.text = NO_BONUS.includes(line) ? noneText() : line;
});

const isFull = ({ rank, star }: Rspd10907) =>
  rank >= model.config.soul_max && star >= model.config.soul_star_max;

/** After its last star a hero's soul grows: star by star within a rank, and then to the next rank. */
export class GeneralTrainSoul extends TrainPage<typeof soulPageUI, Rspd10907> {
  private readonly _now = rows(this.view.list_before1, BonusLine);
  private readonly _next = rows(this.view.list_after1, BonusLine);

  constructor(container: Control) {
    super(soulPageUI, container);
    this.onTap(this.view.btn_jx, this.onClickHandler);
    this.onTap(this.view.btn_ys, this.onSoulHandler);
    this.onTap(this.view.lb_hq, () => GoodsTool.showPath(model.config.soul_id));
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_STAR_UPDATE, this.update);
    this.restDuring([Rqst10907], [this.view.btn_jx]);
  }

  protected override ask() {
    new Rqst10907(this.hero.id, Rising.ASK).send();
  }

  protected override draw(reply: Rspd10907, before?: Rspd10907) {
    const { view } = this;
    const { rank, star, way } = reply;
    // Both are compared, since a new rank may come with fewer stars than the old one had.
    if (before && (rank > before.rank || star > before.star)) this.cheer();
    // Opens by itself only when the rank is reached between two replies; on the first reply
    // before?.rank is undefined and nothing opens.
    if (before?.rank === SOUL_FORM_LEVEL - 1 && rank === SOUL_FORM_LEVEL) this.onSoulHandler();
    showFigures(view, reply.info, !isFull(reply));
    showPrice(view, () => this._priceOf(reply));
    // When the next step is a rank, the stars of this one are complete, so the whole row is lit
    // whatever star says.
    showStars(view.list_xx, way === SoulStep.RANK ? view.list_xx.numChildren : star);
    view.lb_lv.text = LanguageManager.getLang(RANK_TEXT, rank);
    this._now.array = this._bonusesAt(rank);
    this._next.array = rank < model.config.soul_max ? this._bonusesAt(rank + 1) : [noneText()];
  }

  private _bonusesAt(rank: number): string[] {
    const step = model.soulVos.get(`${this.record.soul}_${rank}_${SoulStep.STAR}`);
    // Any state but DEFENCE, NONE included, reads the attack bonuses. A text 'a|b' gives two rows,
    // and a missing step gives none.
    return (this.hero.state === SoulForm.DEFENCE ? step?.tips_def : step?.tips_att)?.split('|') ?? [];
  }

  private _priceOf(reply: Rspd10907) {
    const step = model.soulVos.get(`${this.record.soul}_${reply.rank}_${reply.way}`);
    return priceOf(model.config.soul_id, isFull(reply) ? undefined : step);
  }

  private onClickHandler() {
    const { held, hero } = this;
    if (!held) return;
    // The order counts: a full soul gets its tip before form or price is looked at, and at
    // SOUL_FORM_LEVEL a hero without a form is sent to the panel before the price is checked.
    if (isFull(held)) TipManager.install.showTip(SOUL_FULL);
    else if (held.rank === SOUL_FORM_LEVEL && hero.state === SoulForm.NONE) this.onSoulHandler();
    else if (checkPrice(this._priceOf(held))) new Rqst10907(hero.id, Rising.SOUL).send();
  }

  private onSoulHandler() {
    UIManager.dispatch(UIEnum.GENERAL_SOUL_EXPLAIN, EventEnum.GENERALPANEL_INFO_SOUL, this.hero);
  }
}
