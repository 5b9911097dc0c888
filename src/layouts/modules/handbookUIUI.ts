/*
 * Shows the hero collection one element at a time. The picture buttons choose the element, the
 * list is filled with its groups, and each group holds a row of up to four heroes with the bonus
 * for completing it. The banner counts the progress.
 */
import { places } from '../generalUI/parts';
import {
  at,
  banner,
  card,
  column,
  goldTitle,
  largeCell,
  line,
  list,
  page,
  part,
  picture,
  progress,
  row,
  stack,
  tag,
  text,
  words,
} from '../kit';

/**
 * Four of these without a gap make a row of 588.
 */
export const COLLECTED_WIDTH = 147;

export const collectedUI = part(
  column(
    { width: COLLECTED_WIDTH, gap: 4 },
    largeCell('spr_dj'),
    row({ ground: 'plate', width: 116, height: 34, pad: 0 }, text('lb_name', 'light', { align: 'center' })),
  ),
);

/**
 * The two tags name opposite states of a group and stand side by side, so code hides the one that
 * does not apply.
 */
export const handbookRowUI = card(
  column(
    row(
      { pad: [0, 6, 0, 6] },
      line(
        text('lb_jin', 'name', { fontSize: 28 }),
        tag('img_done', '已集齐', 'hot'),
        tag('img_open', '未集齐', 'past'),
      ),
      row(
        { ground: 'sunk', width: 190, height: 42, gap: 0, pad: [0, 14, 0, 14] },
        text('lb_sxjc', 'caption'),
        text('lb_sx', 'gain', { align: 'right' }),
      ),
    ),
    stack(places('list_item', collectedUI, 4, 1, 0)),
  ),
);

/**
 * The picture's number is the faction, not the place in the row: the buttons run 1, 2, 4, 5, 3, so
 * name and number have to be moved together. The halo is 108 against 84, so it is centred on a
 * button when it stands 12 further up and left.
 */
const element = <N extends string>(name: N, faction: number) =>
  picture(name, `handbookUI/sx${faction}.png`, 84);

/** The collection: one element at a time, with its groups of heroes. */
export const handbookUIUI = page(
  '英雄图鉴',
  banner(
    { hour: 'dawn', seed: 8, hero: 1150, height: 170, pad: [12, 220, 20, 28] },
    goldTitle('群英谱', 42),
    words('收集进度:', 'light'),
    progress('pgb_sj', { figures: 'lb_sl' }),
  ),
  row(
    { ground: 'lacquer', justify: 'between', pad: [12, 32, 16, 32] },
    at(0, 0, picture('img_chosen', 'handbookUI/halo.png', 108)),
    element('btn_jin', 1),
    element('btn_mu', 2),
    element('btn_shui', 4),
    element('btn_huo', 5),
    element('btn_tu', 3),
  ),
  list('list_all', handbookRowUI, { empty: '暂无图鉴' }),
);
