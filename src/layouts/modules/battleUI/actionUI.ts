import { at, button, column, foot, holder, input, page, row, spring, stack, words } from '../../kit';

/** The middle row of a fight, so that effects for a whole side land on the defender. */
const ROW = 775;
/** The field lies this much lower than in a fight, on the landscape's meadow. */
const LOWERED = 200;

const setting = <N extends string>(name: N, caption: string) =>
  row(words(caption, 'light', { width: 160 }), input(name, '', { text: '0' }));

/** The operators' bench: one hero attacks another. */
export const actionUI = page(
  '战斗动作',
  { scene: { hour: 'dusk', seed: 12 } },
  column(
    { ground: 'lacquer' },
    setting('txt_1', '武将id'),
    setting('txt_2', '特效延迟时间'),
    setting('txt_3', '是否特效'),
  ),
  spring(),
  foot(button('btn_hero', '确定武将', 'second', 'wide'), button('btn_one', '确定', 'grand', 'wide')),
  at(
    0,
    LOWERED,
    stack(
      { name: 'box_field', width: 0, height: 0 },
      at(225, ROW, holder('mc_card', 0)),
      at(500, ROW, holder('def_spine', 0)),
    ),
  ),
);
