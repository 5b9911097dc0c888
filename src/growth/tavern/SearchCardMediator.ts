import { assign } from '../../basics/assign';
import { SHOWCASE } from '../../config/tavern';
import { EventEnum } from '../../core/EventEnum';
import { Turns } from '../../core/net/Turns';
import { askPrice } from '../../core/prompts/askPrice';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { GoodsLacquerRender } from '../../items/cells/forms';
import { qualityInk } from '../../layouts/kit/look';
import { CARD, searchUIUI } from '../../layouts/modules/searchUI/searchUIUI';
import type { StruckReward } from '../../protocol/records';
import { Rqst13701, Rqst13703 } from '../../protocol/tavern';
import { CALLING, EffectChain, fetchEffects } from '../recruit/EffectChain';
import { SearchModel } from './SearchModel';

const TURN_AGAIN = 146;
/** Milliseconds. */
const times = { SEARCH_LOCK: 2000, DECK: 1000, DEAL: 1000, SHOWCASE: 2000, GLIDE: 1000, TICK: 1000 };

const model = SearchModel.instance;

/** The tavern's table: five cards are dealt face down, and the first that is turned is free. */
export class SearchCardMediator extends screen(searchUIUI) {
  private readonly _cards = [
    this.view.btn_card1,
    this.view.btn_card2,
    this.view.btn_card3,
    this.view.btn_card4,
    this.view.btn_card5,
  ];
  private readonly _cardPositions = this._cards.map(({ x, y }) => ({ x, y }));
  private readonly _showcase = rows<StruckReward>(this.view.list_wj, GoodsLacquerRender);
  private readonly _cardEffect = new EffectChain();
  private _firstShown = 0;
  private _isSearch = false;

  constructor(container: Control) {
    super(container);
    for (const [index, card] of this._cards.entries()) this.onTap(card, this.onClkCardHandler, index + 1);
    this.onTap(this.view.btn_xx, this.onSearchHandler);
    this.onTap(this.view.btn_zm, this.onRecruitHandler);
    this._showcase.array = model.searchConfigVo.rewards;
    this.view.lb_fps1.text = `最多翻${model.searchConfigVo.draw_max}张；翻开下一张，上一位就离席了`;
  }

  protected override subscribe() {
    fetchEffects(CALLING);
    this.hear(EventEnum.SEARCH_INFO, this.flushData);
    this.hear(EventEnum.SEARCH_CARD_RESULT, this.flushData);
    this.hear(EventEnum.SEARCH_RESULT, this.onSearchResult);
    // The hero of a turned card must be known before anybody is sealed. Refused, a card lies on the table again.
    const { btn_xx, btn_zm } = this.view;
    this.restDuring([Rqst13701, Rqst13703], [...this._cards, btn_xx, btn_zm], this.flushData);
    if (this._showcase.length > SHOWCASE) this.every(times.SHOWCASE, this._moveShowcase);
    this.every(times.TICK, this._drawDot);
    this.flushData();
  }

  protected override unSubscribe() {
    this._stopDealing();
    this._cardEffect.clear();
    timer.clear(this, this._unlock);
    this._unlock();
  }

  override flushData() {
    const { box_tips1, box_tips2, img_xx, box_card, lb_pz, lb_fps2 } = this.view;
    const { isDealOpen, turned } = model;
    const quality = model.searchInfo?.quality_info ?? 0;
    this._stopDealing();
    for (const rules of [box_tips1, img_xx]) rules.visible = !isDealOpen;
    for (const deal of [box_tips2, box_card]) deal.visible = isDealOpen;
    lb_pz.text = model.cardTypeNames[quality - 1] ?? '';
    lb_pz.color = qualityInk[quality + 1];
    const farewell = model.searchInfo?.general ? '；翻开下一张，眼前这位就离席了' : '';
    lb_fps2.text = `最多翻${model.searchConfigVo.draw_max}张${farewell}`;
    for (const [index, card] of this._cards.entries())
      assign(card, this._cardPositions[index], { visible: !turned.includes(index + 1) });
    this._drawDot();
  }

  /** A stored hero can be claimed once its time is up. */
  private _drawDot() {
    showDot(this.view.btn_zm, model.checkRedDot());
  }

  private onSearchHandler() {
    if (this._isSearch || this._isTurning || !model.searchInfo) return;
    new Rqst13703().send();
    this._isSearch = true;
    timer.once(times.SEARCH_LOCK, this, this._unlock);
  }

  private _unlock() {
    this._isSearch = false;
  }

  /** The deck grows in the middle of the table, then its cards slide to their places. */
  private onSearchResult() {
    const { img_deck, box_card } = this.view;
    this.flushData();
    box_card.visible = false;
    assign(img_deck.scale(0.1), { visible: true, alpha: 0.1 });
    Tween.to(
      img_deck,
      { scaleX: 1, scaleY: 1, alpha: 1 },
      times.DECK,
      ease.backOut,
      Handler.create(this, this._deal),
    );
  }

  private _deal() {
    const { img_deck, box_card } = this.view;
    const middle = { x: (box_card.width - CARD.width) / 2, y: (box_card.height - CARD.height) / 2 };
    img_deck.visible = false;
    box_card.visible = true;
    for (const card of this._cards) Tween.from(card, middle, times.DEAL, ease.quartOut);
  }

  private _stopDealing() {
    for (const moved of [...this._cards, this.view.img_deck]) Tween.clearAll(moved);
    this.view.img_deck.visible = false;
  }

  private onClkCardHandler(pos: number) {
    // The guide points at the first card, and is content with any.
    if (pos > 1) UIBase.guide?.tapped(UIEnum.SEARCH, [this.view.btn_card1.name]);
    if (this._isTurning || !model.isDealOpen) return;
    const { turned, searchConfigVo: config } = model;
    if (!turned.length) return this._turn(pos);
    const price = config.getAgainCostByIdx(turned.length);
    const farewell = model.searchInfo?.general ? '眼前这位英雄会就此离席。' : '';
    askPrice(TURN_AGAIN, config.cost_type, price, () => this._turn(pos), farewell);
  }

  private _turn(pos: number) {
    if (!this.isShow) return;
    const { x, y } = this._cardPositions[pos - 1];
    const place = { parent: this.view.box_card, x: x + CARD.width / 2, y: y + CARD.height / 2 };
    this._cards[pos - 1].visible = false;
    UIManager.preload(UIEnum.RECRUIT);
    this._cardEffect.play(CALLING, place, () => new Rqst13701(pos).send());
  }

  /** From a card's tap to its answer another one would still look free, and be charged. */
  private get _isTurning(): boolean {
    return this._cardEffect.isRunning || Turns.isUnderWay(Rqst13701);
  }

  private onRecruitHandler() {
    if (!this._cardEffect.isRunning) UIManager.jumpPage(UIEnum.SEARCH, 1);
  }

  private _moveShowcase() {
    if (this._firstShown >= this._showcase.length - SHOWCASE) {
      this._firstShown = 0;
      this._showcase.scrollTo(0);
    }
    this._showcase.scrollTo(++this._firstShown, times.GLIDE);
  }
}
