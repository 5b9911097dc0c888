/*
 * Lays out the fashion page: the type chosen on the stage decides what the strip offers, four
 * cells at a time between two arrows. The helper choice derives three names from one suffix, so
 * 'pf' gives box_pf, btn_pf and selectBox_pf. Its coloured medal starts hidden over the grey one,
 * and the code behind the page has to show it for the chosen type.
 */
import {
  at,
  attributes,
  button,
  column,
  cost,
  heading,
  hidden,
  medal,
  page,
  picture,
  round,
  row,
  stack,
  stage,
  strip,
  tile,
} from '../../kit';
import { totals } from './totals';

/**
 * The padding brings the picture of 96 to 116 both ways, 10 + 96 + 10 and 8 + 96 + 12, which is
 * just what the selection frame covers.
 */
export const fashionCellUI = tile(
  { width: 116, pad: [8, 10, 12, 10] },
  picture('icon_item', '', 96),
  at(0, 0, picture('', 'roleUI/chosen.png', 116, 116, { name: 'selectBox' })),
);

/** A type's medallion: grey, or in colour while it is chosen. */
const choice = <S extends string>(suffix: S, caption: string, icon: string) =>
  stack(
    { name: `box_${suffix}` as const },
    medal(`btn_${suffix}` as const, caption, icon, 'grey'),
    hidden(medal(`selectBox_${suffix}` as const, caption, icon, 'red')),
  );

/** A fashion on the stage, the others of its type below, and what they add. */
export const fashionUIUI = page(
  '时装',
  stage(
    { figure: 'spr_role', scene: { hour: 'dusk', seed: 19, lake: true } },
    at(
      16,
      60,
      column(
        { gap: 20 },
        choice('pf', '外装', 'long-robe'),
        choice('xy', '羽翼', 'feathered-wing'),
        choice('zq', '坐骑', 'horse-head'),
      ),
    ),
  ),
  row(
    { gap: 6 },
    round('btn_zuo', 'previous', 50),
    strip('list_icon', fashionCellUI, { gap: 8, repeatX: 4, fade: false }),
    round('btn_you', 'next', 50),
  ),
  row(
    { ground: 'card' },
    attributes('list_sx2', 6, { columns: 2, role: 'gain' }),
    column(
      { width: 216 },
      row({ name: 'box_xh' }, cost('lb_sx', { caption: '激活消耗：', icon: 'img_icon' })),
      button('btn_jh', '激活', 'grand', { size: 'wide', width: 210 }),
    ),
  ),
  heading('时装总属性'),
  totals('list_sx1', 3),
);
