/** What the training pages share: the figures before and after a step, and its price. */

import { Effect } from '../../core/effects/Effect';
import { SoundManager } from '../../core/effects/SoundManager';
import { TipManager } from '../../core/prompts/TipManager';
import { follow } from '../../core/screens/follow';
import { showAttributes, showCost, showShortage } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import type { GoodsValue } from '../../items/GoodsTool';
import type { StruckGoodsAddInfo } from '../../protocol/records';
import { MoneyTypeEnum } from '../../protocol/things';
import { FIRST_GAIN } from '../../protocol/training';

const FIGURES = 3;
export const GLOW = 'levelup';
const GLOW_SCALE = 1.6;

/** A step was taken: light rises from the feet of who took it. */
export function cheer(feet: Control) {
  SoundManager.playCue('upgrade');
  Effect.addEffect(GLOW, feet.scale(GLOW_SCALE), 0, 0, false);
}

export function showFigures(
  view: { list_before: Control; img_yl: Control; list_after: Control },
  info: readonly StruckGoodsAddInfo[],
  hasNext: boolean,
) {
  showAttributes(view.list_before, info.slice(0, FIGURES));
  showAttributes(view.list_after, info.slice(FIRST_GAIN), { sign: '+' });
  view.list_after.visible = view.img_yl.visible = hasNext;
}

export interface Price {
  thing: GoodsValue;
  owned: number;
  /** 0 where there is nothing to pay. */
  cost: number;
  coin: number;
}

/** The price of a step that costs an item. */
export const priceOf = (item: number, { cost = 0, coin = 0 } = {}): Price & { thing: number } => ({
  thing: item,
  owned: GoodsModel.install.getGoodsCount(item),
  cost,
  coin,
});

export function showPrice(
  view: { spr_item: Control; lb_sl1: Label; img_zyd: Control; lb_sl2: Label },
  read: () => Price,
) {
  const { thing, coin } = read();
  showGoods(view.spr_item, [thing]);
  follow(view.lb_sl1, () => {
    const { owned, cost } = read();
    view.lb_sl1.text = cost ? `${owned}/${cost}` : '';
    showShortage(view.lb_sl1, owned < cost);
  });
  view.img_zyd.visible = coin > 0;
  showCost(view.lb_sl2, MoneyTypeEnum.COIN, coin);
}

/** Tells the player of the first thing that is short. */
export const checkPrice = ({ thing, cost, coin }: Price & { thing: number }): boolean =>
  TipManager.checkGoods(thing, cost) && TipManager.checkMoney(coin, MoneyTypeEnum.COIN);
