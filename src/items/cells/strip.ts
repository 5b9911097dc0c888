/** Rewards and costs as a row of cells in any box of a layout. The cells are made once and used again. */
import { assign } from '../../basics/assign';
import { clamp } from '../../basics/numbers';
import { follow, unfollow } from '../../core/screens/follow';
import { goodsTxtColor } from '../../core/values/goods';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import type { Control } from '../../engine/controls/Control';
import { Panel } from '../../engine/controls/Panel';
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
/** The part of its size to which a cell may be drawn smaller. Longer rows scroll. */
const SMALLEST = 0.75;
/** Holds the cells of a row that scrolls. */
const SCROLLED = 'panel_cells';
const [ENOUGH, SHORT] = [goodsTxtColor[0], goodsTxtColor[6]];

/**
 * Shows a reward string, or a list of anything that a cell takes: `showGoods(view.box_reward, task.reward)`. A row
 * that is too long for its holder is drawn a little smaller, or scrolls. Returns the cells in use.
 */
export function showGoods(
  holder: Control,
  things: string | readonly GoodsValue[],
  { form = GoodsBagSmallRender, align = 'left', gap }: StripLook = {},
): GoodsBaseRender[] {
  const values = typeof things === 'string' ? GoodsTool.getRewardByString(things) : things;
  const panel = holder.getChildByName<Panel>(SCROLLED);
  const cells = [...holder.children, ...(panel?.sheet.children ?? [])].filter(
    (child) => child instanceof GoodsBaseRender,
  );
  while (cells.length < values.length)
    cells.push(holder.addChild(assign(new form(), { name: `cell${cells.length}` })));
  let isOther = false;
  cells.forEach((cell, index) => {
    const before = cell.data;
    cell.visible = index < values.length;
    cell.dataSource = values[index];
    isOther ||= cell.data !== before;
    unfollow(cell);
  });
  if (isOther) panel?.scrollTo(0);
  // It would take the taps on a short row.
  if (panel) panel.visible = false;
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
  const lengthOf = (step: number) => step * (cells.length - 1) + width;
  const room = holder.hasWidth ? holder.width : lengthOf(step);
  const scrolls = room / lengthOf(step) < SMALLEST;
  // Half a cell at the edge tells of those beyond it.
  if (scrolls) step = Math.max(step, room / (Math.floor(room / step - 0.5) + 0.5));
  const length = lengthOf(step);
  const scale = scrolls ? 1 : Math.min(1, room / length);
  const nameRoom = step - BETWEEN_NAMES;
  const indent = isNamed ? Math.max(0, (nameRoom - width) / 2 - STANDS_OUT) : 0;
  const free = scrolls ? 2 * indent : room - length * scale;
  const margin = Math.min(indent, free / 2);
  const left = clamp(free * alignment, margin, free - margin);
  const panel = scrolls ? scrolledIn(holder, length + free, height) : undefined;
  for (const [index, cell] of cells.entries()) {
    if (cell.parent !== (panel?.sheet ?? holder)) (panel ?? holder).addChildAt(cell, index);
    if (isNamed) cell.nameRoom = nameRoom;
    cell.shrink(scale).pos(left + index * step * scale, 0);
  }
}

function scrolledIn(holder: Control, length: number, height: number): Panel {
  const panel =
    holder.getChildByName<Panel>(SCROLLED) ??
    holder.addChild(assign(new Panel(), { name: SCROLLED, hScrollBarSkin: ' ' }));
  panel.visible = true;
  panel.sheet.width = length;
  return panel.size(holder.width, height);
}
