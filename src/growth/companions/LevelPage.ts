import { assign } from '../../basics/assign';
import type { LevelRecord } from '../../config/ladder';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { Screen } from '../../core/screens/screen';
import { showProgress } from '../../core/screens/show';
import { NatureEnum } from '../../core/values/NatureEnum';
import { ShopModel } from '../../economy/mall/ShopModel';
import type { LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import type { List } from '../../engine/controls/List';
import { Handler } from '../../engine/Handler';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { BEFORE_X, LOOKS_IN_VIEW, type levelPage, lookCellUI } from '../../layouts/modules/companions';
import { MoneyTypeEnum } from '../../protocol/things';
import { materialLine, showTopForm } from './cells';

/** Milliseconds for which the bar stays full when a level is reached. */
const FULL_BAR = 200;
const FLOAT = { rise: 50, lasts: 1000 };
/** How often the arrows look where the looks were dragged to. */
const ARROWS_EVERY = 150;
const texts = { experience: 79, unlocks: 110 };

type View = LayoutOf<ReturnType<typeof levelPage<[]>>> & Control;

interface Setting<R> {
  looks: readonly R[];
  /** The folder of the looks' icons. */
  icons: string;
  wearButton: Control;
  itemId: number;
  /** The tip at the top, and the text that counts what a look needs: levels or ranks. */
  atTheTop: number;
  unit: number;
}

/** The first tab of the mount and of the wing: its looks, and the level that is fed with items. */
export abstract class LevelPage<R extends LevelRecord, V extends View> extends Screen<V> {
  buttons: readonly Control[] = [];
  private readonly _looks: List<R>;
  private readonly _showCount: (cost: number | undefined) => void;
  private readonly _expOriginY = this.view.lb_tips.y;
  /** Nothing until the server has told it. */
  private _current: R | undefined;
  private _curExp = 0;
  /** The highest look that is unlocked. */
  private _best = -1;

  constructor(
    view: V,
    container: Control,
    private readonly _setting: Setting<R>,
  ) {
    super(view, container);
    this._showCount = materialLine(view.spr_item2, view, _setting.itemId);
    const Cell = rowOf(lookCellUI, ({ spr_item1 }, look: R) => {
      spr_item1.skin = `${GameConfig.iconPath}${_setting.icons}/${look.res_id}.png`;
      spr_item1.alpha = this._isLocked(look) ? 0.45 : 1;
    });
    this._looks = rows(view.list_icon, Cell);
    this._looks.array = [..._setting.looks];
    this._looks.selectHandler = Handler.create(this, this._selected);
    this.onTap(view.btn_zuo, this._scroll, -1);
    this.onTap(view.btn_you, this._scroll, 1);
    this.onTap(_setting.wearButton, this._wearSelected);
  }

  /** The id of the look that belongs to a record: looks up to the current record's are unlocked. */
  protected abstract lookId(record: R): number;
  /** Nothing at the top. */
  protected abstract next(record: R): R | undefined;
  protected abstract isWorn(look: R): boolean;
  protected abstract choose(look: R): void;
  protected abstract wear(lookId: number): void;
  protected abstract feed(autoBuy: number, kind: number): void;

  /** The look that the player looks at, if it isn't the highest: news leave it there. */
  get browsed(): R | undefined {
    const { selectedIndex, selectedItem } = this._looks;
    return selectedIndex === this._best ? undefined : selectedItem;
  }

  protected override subscribe() {
    this.hear(EventEnum.OWNED_UPDATE, this.updateGoods);
    this.every(ARROWS_EVERY, this._drawArrows);
  }

  /** Without a selection the next reply selects anew, and so brings the figure back. */
  protected override unSubscribe() {
    timer.clear(this, this.updateData);
    this._looks.selectedIndex = -1;
  }

  /** They feed the player's own, whatever stands on the stage: not a look that is still to come. */
  drawButtons() {
    const isAtTop = !!this._current && !this.next(this._current);
    for (const button of this.buttons) button.gray = isAtTop || this._isAhead;
  }

  override flushData(kind: number) {
    if (!this._current) return;
    if (this._isAhead) return this._showBest();
    const { itemId, atTheTop } = this._setting;
    if (!this.next(this._current)) return TipManager.install.showTip(atTheTop);
    const { cost } = this._current;
    const mayBuy = this.view.btn_gx.selected;
    if (TipManager.checkGoods(itemId, cost, !mayBuy)) this.feed(0, kind);
    else if (mayBuy && TipManager.checkMoney(this.getCost() * cost, MoneyTypeEnum.GOLD)) this.feed(1, kind);
  }

  /** Takes the state as it is. */
  protected stand(record: R | undefined, exp: number) {
    this._current = record;
    this._curExp = exp;
    this.updateData();
  }

  /** Takes the state after a feeding. */
  protected grow(record: R | undefined, exp: number) {
    const before = this._current;
    if (!before || record === before) {
      if (before) this._float(exp - this._curExp, 'upgrade');
      return this.stand(record, exp);
    }
    let gain = before.exp - this._curExp + exp;
    for (let passed = this.next(before); passed && passed !== record; passed = this.next(passed))
      gain += passed.exp;
    this._float(gain, 'success');
    this.view.pgb_jd.value = 1;
    this._current = record;
    this._curExp = exp;
    timer.once(FULL_BAR, this, this.updateData);
  }

  /** What a locked look needs, or the button that wears an unlocked one. */
  protected drawLook() {
    const look = this._looks.selectedItem;
    if (!look) return;
    const { unit, wearButton } = this._setting;
    const isLocked = this._isLocked(look);
    this.drawButtons();
    const needed = this.lookId(look) + LanguageManager.getLang(unit);
    this.view.lb_tj.text = isLocked ? LanguageManager.getLang(texts.unlocks, needed) : '';
    wearButton.visible = !isLocked && !this.isWorn(look);
  }

  private updateData() {
    const { view, _current: current, _looks: looks } = this;
    if (!current) return;
    const best = Math.max(
      0,
      looks.array.findLastIndex((look) => !this._isLocked(look)),
    );
    const follows = !this.browsed;
    this._best = best;
    if (follows) this._showBest();
    looks.refresh();
    this.drawLook();
    this._drawArrows();
    this.updateGoods();
    const next = this.next(current);
    showRatios(current, view.lb_sz2, view.lb_sz3, view.lb_sz1);
    if (next) showRatios(next, view.lb_sz5, view.lb_sz6, view.lb_sz4);
    showProgress(view.pgb_jd, this._curExp, current.exp);
    showTopForm(view, !next);
    view.box_before.x = next ? BEFORE_X.beside : BEFORE_X.alone;
    view.pgb_jd.visible = view.lb_tips1.visible = !!next;
  }

  private updateGoods() {
    if (this._current) this._showCount(this.next(this._current) && this._current.cost);
  }

  /** The mall's price of one item. */
  private getCost(): number {
    const offers = ShopModel.instance.getShopsByType(MoneyTypeEnum.GOLD);
    return offers.find(({ item_id }) => item_id === this._setting.itemId)?.cost ?? 0;
  }

  private _showBest() {
    this._looks.scrollTo(this._best);
    this._looks.selectedIndex = this._best;
  }

  /** The player looks at one that is locked, beside the own. */
  private get _isAhead(): boolean {
    return !!this.browsed && this._isLocked(this.browsed);
  }

  private _isLocked(look: R): boolean {
    return !this._current || this.lookId(look) > this.lookId(this._current);
  }

  private _selected(index: number) {
    if (index < 0) return;
    this.drawLook();
    this.choose(this._looks.array[index]);
  }

  private _wearSelected() {
    const look = this._looks.selectedItem;
    if (look && !this._isLocked(look)) this.wear(this.lookId(look));
  }

  private _scroll(by: number) {
    this._looks.scrollTo(this._looks.startIndex + by);
    this._drawArrows();
  }

  private _drawArrows() {
    const { startIndex, length } = this._looks;
    this.view.btn_zuo.visible = startIndex > 0;
    this.view.btn_you.visible = startIndex < length - LOOKS_IN_VIEW;
  }

  private _float(gain: number, cue: 'upgrade' | 'success') {
    const { lb_tips } = this.view;
    const text = `${LanguageManager.getLang(texts.experience)}+${gain}`;
    Tween.clearAll(lb_tips);
    assign(lb_tips, { text, visible: true, alpha: 1, y: this._expOriginY });
    Tween.to<Label>(lb_tips, { y: this._expOriginY - FLOAT.rise, alpha: 0 }, FLOAT.lasts);
    SoundManager.playCue(cue);
  }
}

/** Into the labels of attack, defence and life. */
function showRatios({ natures }: LevelRecord, ...labels: Label[]) {
  for (const [index, [type, value]] of natures.entries())
    labels[index].text = NatureEnum.getNatureValue(type, value, 2);
}
