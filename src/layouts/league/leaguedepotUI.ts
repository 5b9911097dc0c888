/** The depot, and the member who gets something of it. */
import {
  at,
  button,
  card,
  change,
  column,
  holder,
  line,
  list,
  PAGE_WIDTH,
  POPUP_WIDTH,
  page,
  pager,
  part,
  picture,
  popup,
  round,
  row,
  stack,
  text,
  value,
  vipTag,
  words,
} from '../kit';
import { contributions } from './leaguememberUI';
import { dutyBadge, head } from './parts';

/**
 * Four niches on each of two shelves. The list below sets its columns and `repeatY` by itself, so
 * change them together with this.
 */
export const DEPOT_CELLS = 8;

/** The cabinet's picture: its roof, then two shelves of four niches, then the plinth. */
export const CABINET = {
  width: PAGE_WIDTH,
  height: 640,
  left: 22,
  top: 136,
  niche: 144,
  shelf: 210,
  plank: 40,
};

/**
 * Fills a niche exactly, since the list leaves no gap. The chosen mark ends at 210 - 40 = 170,
 * where the plank begins, and the amount at 173 lies on that plank.
 */
export const depotCellUI = part(
  stack(
    { name: 'box_item', width: CABINET.niche, height: CABINET.shelf },
    at(0, 0, picture('img_chosen', 'leaguedepotUI/chosen.png', CABINET.niche, CABINET.shelf - CABINET.plank)),
    at(4, 14, text('lb_name1', 'light', { width: CABINET.niche - 8, fontSize: 20, align: 'center' })),
    at(32, 72, holder('spr_item1', 80)),
    at(0, 173, value('lb_sl', '数量:', { role: 'light', justify: 'center', width: CABINET.niche })),
  ),
);

/**
 * Generic in the name, so that its literal type is kept for the page's members.
 */
const leap = <N extends string>(name: N, label: string) => button(name, label, 'second', 'small');

/**
 * The list is 4 * 144 = 576 wide, which gives floor(576 / 144) = 4 columns with no space between.
 * Two rows make it 420 high, so it ends at 136 + 420 = 556, just above the pager at 566. Its note
 * is a group with a ground of its own, because a plain string would come in caption ink over the
 * cabinet.
 */
export const leaguedepotUIUI = page(
  '公会仓库',
  { justify: 'between', gap: 4 },
  stack(
    { width: CABINET.width, height: CABINET.height },
    picture('', 'leaguedepotUI/cabinet.png', CABINET.width, CABINET.height),
    at(
      CABINET.left,
      CABINET.top,
      list('list_item', depotCellUI, {
        width: 4 * CABINET.niche,
        repeatY: 2,
        gap: 0,
        vScrollBarSkin: '',
        empty: row({ ground: 'lacquer', width: 440 }, words('击败公会BOSS，仓库就会有收获', 'light')),
      }),
    ),
    at(0, 566, change(pager(), { width: CABINET.width })),
  ),
  column(
    { ground: 'card', gap: 12, pad: [16, 20, 20, 20] },
    row(
      holder('spr_item2', 80),
      column(text('lb_name2', 'name'), value('lb_sl1', '仓库数量：')),
      round('btn_jian', 'minus'),
      row(
        { ground: 'sunk', width: 104, height: 58, pad: 0 },
        text('lb_sl2', 'value', { fontSize: 28, align: 'center' }),
      ),
      round('btn_jia', 'plus'),
    ),
    row(
      { justify: 'between' },
      leap('btn_min', '最少'),
      leap('btn_jian10', '-10'),
      leap('btn_jia10', '+10'),
      leap('btn_max', '最多'),
    ),
  ),
  column(
    { gap: 0 },
    button('btn_xzcy', '选择成员', 'grand', 'great'),
    words('仓库物品由盟主手动分配给成员', 'note'),
  ),
);

/**
 * As wide as a pop-up's content, so the list finds room for one column; a wider card would be
 * reported as a fault.
 */
export const receiverRowUI = card(
  { width: POPUP_WIDTH },
  head(),
  column(
    { gap: 0 },
    line(dutyBadge(), text('lb_name1', 'name'), vipTag('img_vip')),
    row(value('lb_zl', '战力：'), button('btn_fp', '分配', 'main', 'small')),
    contributions(),
  ),
);

/**
 * The list has neither height nor `repeatY` and takes what the row above leaves of the fixed 1000.
 */
export const choicememberUIUI = popup(
  '选择成员',
  { height: 1000 },
  row(
    { ground: 'sunk' },
    holder('spr_item', 80),
    column(text('lb_name', 'name'), value('lb_sl', '分配数量：')),
  ),
  list('list_lb', receiverRowUI),
);
