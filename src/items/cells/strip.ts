/** Rewards and costs as a row of cells in any box of a layout. The cells are made once and used again. */
import { assign } from '../../basics/assign';
import { clamp } from '../../basics/numbers';
import { follow, unfollow } from '../../core/screens/follow';
import { goodsTxtColor } from '../../core/values/goods';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import type { Control } from '../../engine/controls/Control';
import { GoodsModel } from '../GoodsModel';
import { GoodsTool, type GoodsValue } from '../GoodsTool';
import { GoodsBagSmallRender } from './forms';
import { GoodsBaseRender } from './GoodsBaseRender';

export interface StripLook {
  /** Small cells without names, unless another form is given. */
  form?: new () => GoodsBaseRender;
  align?: 'left' | 'center' | 'right';
  gap?: number;
}

const GAP = 12;
/** Names are wider than their cells: from one to the next at least this gap, and where there is room this step. */
const GAP_OF_NAMED = 24;
const STEP_OF_NAMED = 114;
/** Between two names, and how far the outer ones may stand out of their holder. */
const BETWEEN_NAMES = 8;
const STANDS_OUT = 2;
const ALIGNMENT = { left: 0, center: 0.5, right: 1 };
const [ENOUGH, SHORT] = [goodsTxtColor[0], goodsTxtColor[6]];

/**
 * Shows a reward string, or a list of anything that a cell takes: `showGoods(view.box_reward, task.reward)`. A row
 * that is too long for its holder is drawn smaller. Returns the cells in use.
 */
export function showGoods(
  holder: Control,
  things: string | readonly GoodsValue[],
  { form = GoodsBagSmallRender, align = 'left', gap }: StripLook = {},
): GoodsBaseRender[] {
  const values = typeof things === 'string' ? GoodsTool.getRewardByString(things) : things;
  const cells = holder.children.filter((child) => child instanceof GoodsBaseRender);
  while (cells.length < values.length)
    cells.push(holder.addChild(assign(new form(), { name: `cell${cells.length}` })));
  cells.forEach((cell, index) => {
    cell.visible = index < values.length;
    cell.dataSource = values[index];
    unfollow(cell);
  });
  const shown = cells.slice(0, values.length);
  if (shown.length) lineUp(holder, shown, ALIGNMENT[align], gap);
  return shown;
}

/** The same for a price: each cell tells what the player has of what is needed, in red when that is too little. */
export function showCosts(holder: Control, costs: string | readonly GoodsValue[], look?: StripLook) {
  const cells = showGoods(holder, costs, look);
  for (const cell of cells) {
    const { data, num: needed } = cell;
    follow(cell, () => {
      const owned = data ? GoodsModel.install.getOwned(data) : 0;
      const text = `${MoneyUtil.formatNum(owned)}/${MoneyUtil.formatNum(needed)}`;
      cell.setNumLabel(needed, text, owned < needed ? SHORT : ENOUGH);
    });
  }
  return cells;
}

function lineUp(holder: Control, cells: GoodsBaseRender[], alignment: number, gap?: number) {
  const [{ width, height }] = cells;
  const isNamed = height > width;
  let step = width + (gap ?? (isNamed ? GAP_OF_NAMED : GAP));
  if (isNamed && gap === undefined && holder.hasWidth)
    step = clamp((holder.width - width) / Math.max(1, cells.length - 1), step, STEP_OF_NAMED);
  const length = step * (cells.length - 1) + width;
  const room = holder.hasWidth ? holder.width : length;
  const scale = Math.min(1, room / length);
  const nameRoom = step - BETWEEN_NAMES;
  const indent = isNamed ? Math.max(0, (nameRoom - width) / 2 - STANDS_OUT) : 0;
  const free = room - length * scale;
  const margin = Math.min(indent, free / 2);
  const left = clamp(free * alignment, margin, free - margin);
  for (const [index, cell] of cells.entries()) {
    if (isNamed) cell.nameRoom = nameRoom;
    cell.shrink(scale).pos(left + index * step * scale, 0);
  }
}
