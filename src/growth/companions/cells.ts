/** The small lists and the material line of the pages of mount and wing. */

import { assign } from '../../basics/assign';
import type { Nature } from '../../config/ladder';
import { LanguageManager } from '../../core/data/LanguageManager';
import { rowOf, rows } from '../../core/screens/rows';
import { NatureEnum } from '../../core/values/NatureEnum';
import type { Control } from '../../engine/controls/Control';
import { Label } from '../../engine/controls/Label';
import type { List } from '../../engine/controls/List';
import type { Entry } from '../../formats/layout';
import { showGoods } from '../../items/cells/strip';
import { GoodsTool } from '../../items/GoodsTool';
import { starSkins } from '../../layouts/kit/look';
import { STARS, starCellUI } from '../../layouts/modules/companions';
import { showStepPrice } from '../role/showStepPrice';

/** How faint a pair is that the player hasn't reached. */
const AHEAD_ALPHA = 0.8;
const TOP_ATTRIBUTES = 136;

export interface Pair {
  name: string;
  value: string;
  isAhead?: boolean;
}

/** A list whose cell holds two labels. */
export function pairList<Item>(list: List, cell: Entry, pairOf: (item: Item) => Pair): List<Item> {
  const draw = (row: unknown, item: Item) => {
    const { name, value, isAhead = false } = pairOf(item);
    (row as Control).children
      .filter((child) => child instanceof Label)
      .forEach((label, index) => {
        assign(label, { text: index ? value : name, gray: isAhead, alpha: isAhead ? AHEAD_ALPHA : 1 });
      });
  };
  return rows(list, rowOf(cell, draw));
}

export const natureList = (list: List, cell: Entry) =>
  pairList(list, cell, ([type, value]: Nature) => ({
    name: NatureEnum.getNameByType(type),
    value: NatureEnum.getNatureValue(type, value),
  }));

const StarCell = rowOf(starCellUI, (cell, isLit: boolean) => {
  cell.img_x1.skin = isLit ? starSkins.lit : starSkins.dark;
});

/** Returns the function that lights this many stars. */
export function starList(list: List): (lit: number) => void {
  const stars = rows(list, StarCell);
  const light = (lit: number) => {
    stars.array = Array.from({ length: STARS }, (_, index) => index < lit);
  };
  light(0);
  return light;
}

/** Shows an item with the way to its sources, and returns the function that writes owned/needed. */
export function materialLine(holder: Control, view: { lb_sl: Label; lb_hq: Label }, itemId: number) {
  showGoods(holder, [itemId]);
  view.lb_hq.listen('tap', holder, () => GoodsTool.showPath(itemId));
  return (cost: number | undefined) => {
    showStepPrice(view.lb_sl, itemId, cost);
  };
}

/** At the top there is no next step. */
export function showTopForm(view: { box_after: Control; lb_bt1: Label }, isTop: boolean) {
  view.box_after.visible = !isTop;
  view.lb_bt1.text = isTop ? LanguageManager.getLang(TOP_ATTRIBUTES) : '当前';
}
