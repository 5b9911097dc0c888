/** The things of the bag, of which one is linked in a line. */
import { at, change, column, holder, list, part, popup, row, stack, words } from '../../kit';
import { choice } from './parts';

export const shownThingUI = part(
  stack({ name: 'box_item', width: 104, height: 114 }, at(12, 4, holder('spr_item', 80))),
);

export const chatshowUIUI = popup(
  '展示道具',
  { height: 860 },
  row(
    { gap: 4 },
    choice('btn_1', 'selectBox1', '道具'),
    choice('btn_2', 'selectBox2', '英雄'),
    choice('btn_3', 'selectBox3', '装备'),
  ),
  column(
    { ground: 'sunk' },
    list('list_item', shownThingUI, { repeatX: 5, gap: 5, empty: '背包里没有这类东西' }),
  ),
  change(words('请选择要展示的道具', 'note'), { name: 'lb_tips' }),
);
