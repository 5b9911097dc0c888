/** The four pages of a hero's details. */
import {
  attributes,
  card,
  column,
  GAP,
  heading,
  holder,
  line,
  list,
  PAGE_WIDTH,
  part,
  picture,
  row,
  scroll,
  showcase,
  tabPage,
  tag,
  text,
} from '../../kit';
import { places } from '../parts';

export const skillRowUI = card(
  { pad: [2, 8, 6, 10], gap: GAP.small },
  picture('img_icon', '', 64),
  column(
    { gap: 0 },
    line(text('lb_name', 'name', { fontSize: 24 }), text('lb_skill1', 'value', { fontSize: 20 })),
    text('txt_skill1', 'body', { fontSize: 20, lines: 2, leading: 3 }),
  ),
);

export const effectRowUI = part(
  row(
    { width: PAGE_WIDTH, pad: [0, 14, 0, 14] },
    text('lb_xg', 'caption', { width: 80 }),
    text('txt_skill2'),
  ),
);

/**
 * The two lists come from `places` and don't scroll themselves; `box_tips` moves all three
 * sections together. Nine attributes in three columns make three rows.
 */
export const propertyUIUI = tabPage(
  { stage: true },
  scroll(
    'box_tips',
    column({ name: 'box_sx', gap: 2 }, heading('属性'), attributes('list_sx', 9, { columns: 3 })),
    column({ gap: 2 }, heading('技能'), places('list_skill', skillRowUI, 1, 2, 2)),
    column({ gap: 2 }, heading('效果'), places('list_skill2', effectRowUI, 1, 2, 0)),
  ),
);

/**
 * The height less the padding, 95 − 6 − 10 = 79, leaves room for the 68 of `spr_need`.
 */
export const bondRowUI = card(
  { height: 95, gap: 4, pad: [6, 14, 10, 12] },
  column(
    { gap: 2 },
    line(text('lb_name', 'name'), tag('img_jh', '已激活', 'good')),
    text('txt_yy', 'body', { fontSize: 20, padding: '0,0,0,12' }),
  ),
  holder('spr_need', 216, 68),
);

/**
 * Made with `list` rather than `places`, which would turn the scrolling off.
 */
export const karmaUIUI = tabPage({ stage: true }, heading('仙缘'), list('list_yy', bondRowUI, { gap: 4 }));

/** The medallion of an effect, by the type of its attribute; 0 stands for all that have none of their own. */
export const natureSkin = (type: number) => `detailsUI/nature${type}.png`;

/**
 * Three of these across take 3 × 204 + 2 × 3 = 618, so a wider card or gap has to be checked
 * against the page.
 */
export const talentRowUI = card(
  { width: 204, height: 76, gap: 4, pad: [2, 2, 6, 6] },
  picture('img_icon', '', 58),
  column(
    { gap: 0 },
    text('lb_name', 'caption', { fontSize: 20, height: 27 }),
    text('txt_tf', 'gain', { fontSize: 20, height: 27 }),
  ),
);

/**
 * Room for fifteen talents, five rows of three; a sixteenth would need another row, since `places`
 * doesn't scroll.
 */
export const talentUIUI = tabPage({ stage: true }, heading('天赋'), places('list_tf', talentRowUI, 3, 5, 3));

/**
 * Its width of 316 is repeated in `list_ys`; change both together.
 */
export const soulRowUI = card(
  { width: 316, height: 80, pad: [2, 12, 6, 10] },
  picture('img_icon', '', 64),
  text('txt_ys', 'name', { fontSize: 24 }),
);

/**
 * Four rows take 4 × 80 + 3 × 6 = 338 of the 340 that the padding leaves of 388, so there is no
 * room for a taller row.
 */
export const soulUIUI = tabPage(
  { stage: true },
  heading('元神'),
  showcase(
    { hour: 'night', seed: 12, width: PAGE_WIDTH, height: 388, pad: [24, 0, 24, 22] },
    column({ width: 220, height: 240, justify: 'start' }, picture('img_soul', 'detailsUI/soul.png', 190)),
    list('list_ys', soulRowUI, { width: 316, repeatY: 4, gap: 6, fade: false }),
  ),
);
