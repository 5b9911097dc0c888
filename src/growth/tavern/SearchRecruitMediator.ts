import type { GeneralBaseVo } from '../../config/heroes';
import { PLACES } from '../../config/tavern';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { Turns } from '../../core/net/Turns';
import { askPrice } from '../../core/prompts/askPrice';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost, showShortage } from '../../core/screens/show';
import { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DateUtils } from '../../core/values/DateUtils';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { GeneralModel } from '../../heroes/GeneralModel';
import { GoodsBaseRender } from '../../items/cells/GoodsBaseRender';
import { GoodsModel } from '../../items/GoodsModel';
import { ink } from '../../layouts/kit/look';
import { recruitUIUI, storagePlaceUI } from '../../layouts/modules/searchUI/searchUIUI';
import { Rqst13700, Rqst13702, Rqst13704, SEALED } from '../../protocol/tavern';
import { MoneyTypeEnum } from '../../protocol/things';
import { showHeroTitle } from '../recruit/HeroArrival';
import { middleOf, SealEffect } from './SealEffect';
import { SearchModel } from './SearchModel';

const tips = { CLAIM_EARLY: 147, SEAL_FOR_GOLD: 148, FULL: 149, SEALED: 150, FLED: 151 };
const CLAIMABLE = 183;
/** Milliseconds. */
const times = { FLIGHT: 400, CLOSING: 5000, TICK: 1000 };
const HERO_SCALE = 1.1;

const model = SearchModel.instance;

/** The plain cell in a holder, made when it is first needed. */
const cellIn = (holder: Control) =>
  (holder.children[0] as GoodsBaseRender | undefined) ?? holder.addChild(new GoodsBaseRender({}));

const StoragePlace = rowOf(storagePlaceUI, (row, hero: number) => {
  cellIn(row.spr_wj).dataSource = GeneralModel.instance.baseVos.get(hero);
});

/** The hero who waits for a seal, the three stones, and the storage from which sealed heroes are claimed. */
export class SearchRecruitMediator extends screen(recruitUIUI) {
  private readonly _card = new CardGeneralRender().standOn(this.view.spr_card, HERO_SCALE);
  private readonly _stones = [this.view.spr_item1, this.view.spr_item2, this.view.spr_item3];
  private readonly _timeLabels = [
    this.view.lb_time1,
    this.view.lb_time2,
    this.view.lb_time3,
    this.view.lb_time4,
    this.view.lb_time5,
  ];
  private readonly _storage = rows(this.view.list_wj, StoragePlace, (_, index) =>
    this.onGetStorgeHandler(index),
  );
  private readonly _sealEffect = new SealEffect(this.view.spr_effect);
  /** The sealed hero on the way into the storage. */
  private readonly _goods = new GoodsBaseRender({});
  private _generalVo: GeneralBaseVo | undefined;

  constructor(container: Control) {
    super(container);
    for (const [index, holder] of this._stones.entries()) {
      cellIn(holder).dataSource = model.searchConfigVo.stones[index].item;
      this.onTap(holder, this.onSealHandler, index);
    }
    this.onTap(this.view.btn_cxfp, this.onOpenCardHandler);
  }

  protected override subscribe() {
    this.hear(EventEnum.SEARCH_INFO, this.flushData);
    this.hear(EventEnum.SEARCH_GET, this.flushData);
    this.hear(EventEnum.SEARCH_RECRUIT_STATE, this.onRspd13702);
    this.hear(EventEnum.SEARCH_SUCCESS_EFFECT, this.showSuccessEffect);
    this.restDuring([Rqst13702], this._stones, this._refused);
    this.hear(EventEnum.OWNED_UPDATE, this.updateMoney);
    this.every(times.TICK, this.updateTime);
    this.flushData();
    UIBase.guide?.opened(`${UIEnum.SEARCH}_1`);
  }

  protected override unSubscribe() {
    timer.clear(this, this.onCloseHandler);
    Tween.clearAll(this._goods.removeSelf());
    const outcome = this._sealEffect.end();
    if (outcome !== undefined) tellOutcome(outcome);
    this._card.stopEeffect();
  }

  override flushData() {
    const { view } = this;
    const info = model.searchInfo;
    this._generalVo = GeneralModel.instance.baseVos.get(info?.general ?? 0);
    this._card.dataSource = this._generalVo;
    if (this._generalVo) showHeroTitle(view, this._generalVo);
    view.box_xx.visible = !!this._generalVo;
    view.box_nobody.visible = !!info && !this._generalVo && !model.mon_type;
    view.btn_cxfp.visible = !model.mon_type;
    view.lb_cs.text = this._generalVo && info ? info.leftTimes : 0;
    this._storage.array = Array.from({ length: PLACES }, (_, index) => model.storage[index]?.general ?? 0);
    this.updateMoney();
    this.updateTime();
    // Whoever came for a hero on the road is sent back to it.
    if (model.mon_type && info && !info.general) timer.once(times.CLOSING, this, this.onCloseHandler);
  }

  onCloseHandler() {
    if (!this._sealEffect.isRuning) UIManager.hide(UIEnum.SEARCH);
  }

  private _refused() {
    if (this._sealEffect.isInited) this._sealEffect.destory();
  }

  private onOpenCardHandler() {
    if (!this._sealEffect.isRuning) UIManager.jumpPage(UIEnum.SEARCH, 0);
  }

  private updateMoney() {
    const { lb_sl1, lb_sl2, lb_sl3, img_icon1, img_icon2 } = this.view;
    const icons = [undefined, img_icon2, img_icon1];
    for (const [index, label] of [lb_sl1, lb_sl2, lb_sl3].entries()) {
      const { item, gold } = model.searchConfigVo.stones[index];
      const owned = GoodsModel.install.getGoodsCount(item);
      const icon = icons[index];
      label.text = owned;
      showShortage(label, !owned);
      if (icon) icon.skin = cellIn(this._stones[index]).data?.skin ?? '';
      if (gold && !owned) showCost(label, MoneyTypeEnum.GOLD, gold);
    }
  }

  private updateTime() {
    for (const [index, label] of this._timeLabels.entries()) {
      // A hero whose seal is still turning is in the model already, but not yet to be seen.
      const stored = this._storage.array[index] ? model.storage[index] : undefined;
      const left = stored ? Math.ceil(model.secondsLeft(stored)) : 0;
      label.color = left ? ink.light : ink.lightGain;
      if (left) label.text = DateUtils.secondsFormat('h:m:s', left);
      else label.text = stored ? LanguageManager.getLang(CLAIMABLE) : '';
    }
  }

  // ── Sealing

  private onSealHandler(index: number) {
    const info = model.searchInfo;
    if (this._isSealing || !info?.general || info.leftTimes < 1) return;
    if (model.storage.length >= PLACES) return TipManager.install.showTip(tips.FULL);
    const { item, gold } = model.searchConfigVo.stones[index];
    if (TipManager.checkGoods(item, 1, !gold)) this._seal(index);
    else if (gold) askPrice(tips.SEAL_FOR_GOLD, MoneyTypeEnum.GOLD, gold, () => this._seal(index));
  }

  private get _isSealing(): boolean {
    return this._sealEffect.isInited || this._sealEffect.isRuning;
  }

  private _seal(index: number) {
    if (!this.isShow) return;
    this._sealEffect.initData(index + 1, this._stones[index]);
    // Its picture comes while the stone still works.
    this._goods.dataSource = this._generalVo;
    UIBase.guide?.waitWhile(() => this._isSealing || !!this._goods.parent);
    new Rqst13702(index).send();
  }

  private onRspd13702(state: number) {
    if (!this._sealEffect.isInited) return this.flushData();
    const left = model.searchInfo?.leftTimes ?? 0;
    this.view.lb_cs.text = left;
    this._sealEffect.play(state, left);
  }

  private showSuccessEffect(result: number) {
    tellOutcome(result);
    const place = this._storage.getCell(model.storage.length - 1);
    if (result !== SEALED || !place) return this.flushData();
    SoundManager.playCue('success');
    const { spr_effect } = this.view;
    const half = this._goods.width / 2;
    const { x, y } = middleOf(place, spr_effect);
    spr_effect.addChild(this._goods.pos(-half, -half));
    this._card.dataSource = undefined;
    Tween.to(
      this._goods,
      { x: x - half, y: y - half },
      times.FLIGHT,
      ease.quadIn,
      Handler.create(this, this._stored),
    );
  }

  private _stored() {
    this._goods.removeSelf();
    this.flushData();
    new Rqst13700(0).send();
  }

  // ── Claiming

  private onGetStorgeHandler(index: number) {
    const stored = model.storage[index];
    // A claim names a place, into which the next hero moves up.
    if (!stored || this._isSealing || Turns.isUnderWay(Rqst13704)) return;
    const left = model.secondsLeft(stored);
    const claim = () => new Rqst13704(index + 1).send();
    if (left) askPrice(tips.CLAIM_EARLY, MoneyTypeEnum.GOLD, model.searchConfigVo.claimPrice(left), claim);
    else claim();
  }
}

function tellOutcome(result: number) {
  TipManager.install.showTip(result === SEALED ? tips.SEALED : tips.FLED);
}
