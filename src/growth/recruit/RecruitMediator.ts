/*
 * Runs the summoning page: posters, prices, free turns, red dots and the effect before a summons.
 * A tap passes the checks in _summon, then showCardEffect darkens the page and plays the effect
 * chain, and only its callback sends the request. The veil goes when the page hides, or through
 * _unveil once no effect is running. Counters are asked for repeatedly while the page is
 * subscribed; ShopModel holds them, and SHOP_TIME_UPDATE and OWNED_UPDATE redraw what depends on
 * them.
 */
import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { GeneralBaseVo } from '../../config/heroes';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown } from '../../core/screens/countDown';
import { screen } from '../../core/screens/screen';
import { showDot, showItemCost } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DateUtils } from '../../core/values/DateUtils';
import { ShopModel, SUMMON_DOTS, SummonType } from '../../economy/mall/ShopModel';
import type { Control } from '../../engine/controls/Control';
import { Tween } from '../../engine/time/Tween';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { summonUI } from '../../layouts/modules/shopUI/summonUI';
import { Rqst11102, Rqst11103 } from '../../protocol/mall';
import { CALLING, EffectChain, fetchEffects } from './EffectChain';
import { freeSummons, sendSummons, ticketsFor } from './summons';

const words = { FREE: 72, PAID: 73, UNTIL_FREE: 74 };
/** On each of the two posters poses the first hero of this quality, at this size. */
const POSING = [
  { quality: 3, scale: 0.7 },
  { quality: 5, scale: 0.94 },
];
const EFFECT = { x: 360, y: 600, scale: 2.1 };
/**
 * Milliseconds that the veil takes to turn opaque.
 */
const DIMMING = 300;

/**
 * This is the shop's model with prices and counters, not the queue of heroes that the result
 * screens read.
 */
const model = ShopModel.instance;

/** The mall's first tab: three ways to summon heroes. The request leaves when the lantern has burst. */
export class RecruitMediator extends screen(summonUI) {
  private readonly _effect = new EffectChain();
  /**
   * The order of the feet must match POSING: spr_pt gets the first entry and spr_gj the second.
   */
  private readonly _posers = [this.view.spr_pt, this.view.spr_gj].map((feet, index) =>
    new CardGeneralRender().standOn(feet, POSING[index].scale),
  );
  /**
   * The type ties a row together: it finds the offer in shopPubBase, counts free turns and
   * tickets, and names the red dot.
   */
  private readonly _offers = [
    { type: SummonType.NORMAL, button: this.view.btn_zm1, box: this.view.box_1, price: this.view.lb_pusl },
    { type: SummonType.SENIOR, button: this.view.btn_zm2, box: this.view.box_2, price: this.view.lb_zhxh1 },
    { type: SummonType.TEN, button: this.view.btn_zm3, box: this.view.box_3, price: this.view.lb_zhxh2 },
  ];

  /**
   * These taps are bound once, when the page is built; what belongs to a single showing is set up
   * in subscribe.
   */
  constructor(container: Control) {
    super(container);
    for (const { type, button } of this._offers) this.onTap(button, this._summon, type);
    this.onTap(this.view.btn_zysm, () => UIManager.show(UIEnum.CAREER_EXPLAIN));
    this.onTap(this.view.btn_tj, () => UIManager.show(UIEnum.HANDBOOK));
    this.onTap(this.view.btn_wxg, () => UIManager.show(UIEnum.MUCH_GOD));
  }

  protected override subscribe() {
    // Fetched before any tap, so that the effect need not wait for its files.
    fetchEffects(CALLING);
    this.hear(EventEnum.SHOP_TIME_UPDATE, this.updateWine);
    this.hear(EventEnum.OWNED_UPDATE, this.updateCostItemCount);
    // The three buttons rest together, since they all send the same request.
    this.restDuring(
      [Rqst11103],
      this._offers.map(({ button }) => button),
      this._unveil,
    );
    this.hear(EventEnum.SHOW, this._unveil);
    // The first record of the wanted quality in table order poses; if there is none, the poser
    // gets undefined.
    for (const [index, poser] of this._posers.entries())
      poser.dataSource = Tables.all(GeneralBaseVo).find(
        ({ rawQuality }) => rawQuality === POSING[index].quality,
      );
    this.keepAsking(this._askCounters);
    // Prices and dots can be drawn from what is known already; the free turns and the countdown
    // wait for SHOP_TIME_UPDATE.
    this.updateCostItemCount();
  }

  protected override unSubscribe() {
    this._effect.clear();
    // Set directly and not through _unveil, so that the page can't come back dark, whatever the
    // effect was doing.
    this.view.img_veil.visible = false;
    for (const poser of this._posers) poser.stopEeffect();
  }

  updateWine() {
    const { lb_cs1, lb_cs2, btn_zm1, btn_zm2, lb_cbtime } = this.view;
    lb_cs1.text = `${model.normalTimes}/${model.shopPubBase.get(SummonType.NORMAL)?.times ?? 0}`;
    lb_cs2.text = model.left;
    btn_zm1.label = LanguageManager.getLang(model.normalTimes ? words.FREE : words.PAID);
    btn_zm2.label = LanguageManager.getLang(model.seniorTimes ? words.FREE : words.PAID);
    // The countdown is seen only while the next free turn still lies ahead of the server's clock.
    lb_cbtime.visible = model.freeAt > GameConfig.severTime;
    countDown(lb_cbtime, model.freeAt, {
      format: (seconds) =>
        DateUtils.secondsFormat('h:m:s', seconds) + LanguageManager.getLang(words.UNTIL_FREE),
      // Only the server can grant the free summons.
      ended: () => this._askCounters(),
    });
    // A change in free turns also changes which prices are shown and which dots are lit.
    this.updateCostItemCount();
  }

  updateCostItemCount() {
    for (const { type, button, box, price } of this._offers) {
      const offer = model.shopPubBase.get(type);
      const isDue = freeSummons(type) + ticketsFor(type) > 0;
      // The price gives way while a free turn is left. For TEN, freeSummons gives 0, so its price
      // stays.
      box.visible = !freeSummons(type);
      if (offer) showItemCost(price, offer.item_id, offer.needCount);
      showDot(button, isDue);
      // The same answer goes to the button and to the stored status, so that dots elsewhere agree
      // with this page.
      UserModel.instance.updateReddotStatus(SUMMON_DOTS, type, Number(isDue));
    }
  }

  private _askCounters() {
    new Rqst11102().send();
  }

  private _summon(type: number) {
    const offer = model.shopPubBase.get(type);
    // The buttons rest only for the request, which leaves after the effect. Until then isRunning
    // is what keeps a second tap from starting another summons.
    if (!offer || this._effect.isRunning) return;
    // A free turn skips the check of goods. Otherwise too few tickets lead to SHOP_BUY_TIP with
    // the missing item's id, and no effect starts.
    if (freeSummons(type) || TipManager.checkGoods(offer.item_id, offer.needCount, false))
      this.showCardEffect(type);
    else MessageManager.event(EventEnum.SHOP_BUY_TIP, offer.item_id);
  }

  showCardEffect(type: number) {
    const { img_veil } = this.view;
    // Alpha goes to 0 before the veil fades in; after an earlier summons it would still be 1 and
    // the page would turn dark at once.
    assign(img_veil, { visible: true, alpha: 0 });
    Tween.to(img_veil, { alpha: 1 }, DIMMING);
    // The heroes' screen is fetched while the lantern gathers its light.
    UIManager.preload(UIEnum.RECRUIT);
    SoundManager.playSound(`${GameConfig.soundPath}preSkillEffect.wav`);
    // The request waits for the end of the chain, so the answer can't bring up the heroes while
    // the effect still plays.
    this._effect.play(CALLING, { parent: this.view, ...EFFECT }, () => {
      sendSummons(type);
    });
  }

  /** It stays dark until the heroes' screen lies over the page, so that the posters don't flash up between. */
  private _unveil() {
    // This hears every SHOW, not just that of the heroes' screen, so one that comes during the
    // effect must leave the veil alone.
    if (!this._effect.isRunning) this.view.img_veil.visible = false;
  }
}
