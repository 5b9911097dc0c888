import { list, onHills, page, tabs } from '../../kit';
import { goodsUIUI } from './rows';

/** The bag: one list, whose rows change with the tab. */
export const bagUIUI = page(
  '背包',
  onHills(list('list_lb', goodsUIUI, { gap: 3, empty: '这里还空着' })),
  tabs('tab_btn', ['英雄', '装备', '道具', '宝石', '神将碎片', '装备碎片']),
);
