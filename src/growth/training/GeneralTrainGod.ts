/*
 * Draws the deifying page and sends the request to deify. The heroes are drawn as soon as the page
 * subscribes, from the hero it was given; figures and price wait for a reply. TrainingProxy writes
 * isGod into the hero before the page's draw runs, so _drawHeroes may read this.hero while draw
 * reads the reply, and both agree.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { Effect } from '../../core/effects/Effect';
import { showStars } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { GeneralModel } from '../../heroes/GeneralModel';
import { SuccessKind } from '../../heroes/Success';
import { GoodsTool } from '../../items/GoodsTool';
import { godUIUI } from '../../layouts/generalUI/growupUI/pages';
import { Deifying, Rqst10911, type Rspd10911 } from '../../protocol/training';
import { checkPrice, priceOf, showFigures, showPrice } from './showStep';
import { TrainPage } from './TrainPage';

const TITLE = 49;
const SCALE = 0.88;
/** Rays behind a deified hero, this far above its feet. */
const HALO = { effect: 'light', y: -150 };

const model = GeneralModel.instance;

/** A hero beside what deifying would make of it; a deified one alone in its rays. */
export class GeneralTrainGod extends TrainPage<typeof godUIUI, Rspd10911> {
  private readonly _now = new CardGeneralRender().standOn(this.view.spr_card1, SCALE);
  private readonly _then = new CardGeneralRender().standOn(this.view.spr_card2, SCALE);
  /**
   * Read before the first drawing can move the box, so that an undeified hero gets its place back
   * after a deified one was centred.
   */
  private readonly _left = this.view.box_be.x;

  constructor(container: Control) {
    super(godUIUI, container);
    this.onTap(this.view.btn_jh, this.onClickHandler);
    this.onTap(this.view.lb_hq, () => GoodsTool.showPath(model.config.god_item));
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_GOD_UPDATE, this.update);
    this.restDuring([Rqst10911], [this.view.btn_jh]);
    this._drawHeroes();
  }

  protected override unSubscribe() {
    this._now.stopEeffect();
    this._then.stopEeffect();
    this._putOutHalos();
  }

  protected override ask() {
    new Rqst10911(this.hero.id, Deifying.ASK).send();
  }

  protected override draw(reply: Rspd10911, before?: Rspd10911) {
    const { view } = this;
    const { isGod, info } = reply;
    // The first reply after flushData has no before, so opening a hero that is already deified
    // celebrates nothing.
    if (before && isGod > before.isGod) this.celebrate(SuccessKind.DEIFIED, reply);
    this._drawHeroes();
    showFigures(view, info, !isGod);
    showPrice(view, () => this._price);
    view.box_up.visible = !isGod;
    view.img_max.visible = !!isGod;
  }

  private _drawHeroes() {
    const { view, record } = this;
    const { isGod } = this.hero;
    const titled = LanguageManager.getLang(TITLE) + record.name;
    view.box_af.visible = view.img_ms.visible = view.img_d1.visible = !isGod;
    // A box 200 wide in a view 600 wide is centred at (600 - 200) / 2 = 200.
    view.box_be.x = isGod ? (view.width - view.box_be.width) / 2 : this._left;
    view.lb_name1.text = isGod ? titled : record.name;
    view.lb_name2.text = titled;
    for (const stars of [view.list_xx, view.list_xx2]) showStars(stars, record.star);
    this._now.dataSource = record;
    this._then.dataSource = isGod ? undefined : record;
    // The rays change sides when the hero is deified, so both holders are emptied before one gets
    // them; child index 0 keeps them behind the card.
    this._putOutHalos();
    const divine = isGod ? view.spr_card1 : view.spr_card2;
    divine.addChildAt(Effect.addEffect(HALO.effect, divine, 0, HALO.y), 0);
  }

  private _putOutHalos() {
    for (const holder of [this.view.spr_card1, this.view.spr_card2]) Effect.removeEffect(HALO.effect, holder);
  }

  private get _price() {
    // The same consume decides in GeneralTrainModule whether the hero has this tab, so the page is
    // opened only for a hero whose cost is above 0.
    return priceOf(model.config.god_item, { cost: this.record.consume });
  }

  private onClickHandler() {
    if (this.held && checkPrice(this._price)) new Rqst10911(this.hero.id, Deifying.DEIFY).send();
  }
}
