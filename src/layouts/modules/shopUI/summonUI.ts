/** The mall's first tab, where heroes are summoned, and the pop-up that explains their classes. */
import type { Entry } from '../../../formats/layout';
import {
  at,
  banner,
  button,
  column,
  cost,
  GAP,
  goldTitle,
  hidden,
  holder,
  line,
  medal,
  PAGE_WIDTH,
  picture,
  popup,
  row,
  SCREEN,
  spring,
  tabPage,
  text,
  words,
} from '../../kit';

/**
 * Spread last into both banners, so a height, alignment or padding written there before it would
 * be overridden.
 */
const POSTER = { height: 630, align: 'center', justify: 'between', pad: [22, 12, 22, 12] } as const;
/** The great summons have the larger poster, above both their buttons. */
const PLAIN = 230;
/**
 * What the plain poster and one gap leave of the page, so the two posters fill its width exactly.
 */
const GREAT = PAGE_WIDTH - PLAIN - GAP.normal;

/**
 * A point rather than a box: the hero's feet stand in the middle of the poster, 124 above its
 * lower edge of 630.
 */
const feet = <N extends string>(name: N, width: number) => at(width / 2, 506, holder(name, 0));
const promise = <const C extends readonly Entry[]>(...child: C) =>
  row({ ground: 'plate', height: 44, pad: [0, 4, 0, 4] }, line({ justify: 'center', gap: 2 }, ...child));
const offer = (width: number) => ({ width, gap: 2, justify: 'start' }) as const;
const press = (width: number) => ({ size: 'wide', width, labelSize: 25 }) as const;
/**
 * Two halves and a gap make `GREAT` again, which keeps the two great buttons under the larger
 * poster.
 */
const HALF = (GREAT - GAP.normal) / 2;

/**
 * The numbers do not run alike: `btn_zm2` goes with `lb_zhxh1` and `img_hb2`, `btn_zm3` with
 * `lb_zhxh2` and `img_hb3`. The veil starts one screen up and to the left and is three screens
 * wide and high, so it covers the screen even though the tab page does not begin at its corner. It
 * comes last to lie over the rest, starts hidden, and lets taps through.
 */
export const summonUI = tabPage(
  { gap: 16 },
  row(
    banner(
      { hour: 'dawn', seed: 72, width: PLAIN, ...POSTER },
      feet('spr_pt', PLAIN),
      column({ gap: 0 }, goldTitle('普通召唤', 40), words('一至四星英雄', 'light', { align: 'center' })),
      promise(words('今日免费', 'light'), text('lb_cs1', 'lightGain')),
    ),
    banner(
      { hour: 'night', seed: 73, width: GREAT, ...POSTER },
      feet('spr_gj', GREAT),
      column({ gap: 0 }, goldTitle('高级召唤', 52), words('可得六星仙品英雄', 'light', { align: 'center' })),
      promise(text('lb_cs2', 'gold'), words('次内必得四星以上', 'light')),
    ),
  ),
  row(
    { align: 'start' },
    column(
      offer(PLAIN),
      button('btn_zm1', '召唤1次', 'second', press(PLAIN - GAP.large)),
      row({ name: 'box_1' }, cost('lb_pusl', { icon: 'img_hb1' })),
    ),
    column(
      offer(HALF),
      button('btn_zm2', '召唤1次', 'main', press(HALF)),
      row({ name: 'box_2' }, cost('lb_zhxh1', { icon: 'img_hb2' })),
      text('lb_cbtime', 'note'),
    ),
    column(
      offer(HALF),
      button('btn_zm3', '10连召唤', 'grand', press(HALF)),
      row({ name: 'box_3' }, cost('lb_zhxh2', { icon: 'img_hb3' })),
    ),
  ),
  spring(),
  row(
    { gap: 70 },
    medal('btn_zysm', '职业说明', 'crossed-swords', 'azure'),
    medal('btn_tj', '英雄图鉴', 'open-book', 'jade'),
    medal('btn_wxg', '市集', 'shop', 'red'),
  ),
  at(
    -SCREEN.width,
    -SCREEN.height,
    hidden(
      picture('img_veil', 'publicUI/img_bd.png', 3 * SCREEN.width, 3 * SCREEN.height, {
        sizeGrid: '5,5,5,5',
        mouseEnabled: false,
      }),
    ),
  ),
);

/**
 * The order ties each text to its picture: the first gets `zy1.png`, the eighth `zy8.png`. Moving
 * or inserting a line means renaming the pictures too.
 */
const classes = [
  '刺客：单体伤害极高，怒气技能有几率连击。',
  '弹射：随机攻击多个目标；敌人少于5个时，最先被击中的多受一击。',
  '群攻：对全体敌人造成高额伤害，怒气技能提升全体队友的攻击。',
  '控制：随机攻击多个目标，怒气技能有几率使目标眩晕1回合。',
  '治疗：轮到自己出手时，为我方英雄恢复生命。',
  '穿刺：攻击一列上的多个目标。',
  '防御：普攻打击单体并提升自身防御；怒气技能攻击一排，并提升全体队友的防御。',
  '横扫：攻击一排并施加压制，被击中的目标下回合损失10%最大生命。',
];

/**
 * Each meaning has room for two lines, so a longer text needs more than an edit of `classes`.
 */
export const occupationUI = popup(
  '职业说明',
  ...classes.map((meaning, index) =>
    row(
      { ground: 'sunk', pad: [8, 14, 8, 12] },
      picture('', `shopUI/zy${index + 1}.png`, 64),
      words(meaning, 'body', { lines: 2, valign: 'middle' }),
    ),
  ),
);
