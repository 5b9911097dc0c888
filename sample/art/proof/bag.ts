/** The bag: a full page with a list. */
import { type Context, fillBox, linear, roundedBox, within } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { area } from '../parts/area';
import { redDot } from '../parts/badge';
import { button } from '../parts/button';
import { cell, cellCount } from '../parts/cell';
import { icon } from '../parts/icon';
import { ink, quality } from '../parts/palette';
import { pageSheet } from '../parts/panel';
import { row } from '../parts/row';
import { foot, pageHead, pageTabs } from './bars';

/**
 * Paints the bag page in a single pass: every entry of the table becomes one row with its cell,
 * name, count and text, and the shared bars go over the result. The loop unpacks each entry by
 * position, so the order name, sign, colours, ground, count, text must stay. An entry's place in
 * the table also decides its quality and its height on the page.
 */
const items = [
  [
    '粗布包裹',
    'knapsack',
    ['#E2BE92', '#B8452F', '#F2D27A'],
    '#6A3A26',
    3,
    '内有少量铜币与药草，\n打开即可获得。',
  ],
  ['青禾丹', 'pill-drop', ['#DDF8A8', '#F6F0D8', '#5FC06A'], '#2A6A3A', 128, '英雄服用后获得2000点\n经验。'],
  ['聚灵瓶', 'round-bottom-flask', ['#E6F8FF', '#4AB0F0'], '#2A5AA0', 46, '收有山泉灵气，坐骑升级\n时使用。'],
  ['紫烟琴谱', 'scroll-unfurled', ['#F8E6BE', '#E8553F'], '#7A4AA8', 9, '记载失传曲调，提升英雄\n培养等级。'],
  ['金鲤令', 'circling-fish', ['#FFF0C0', '#F2803A'], '#8A4A1E', 15, '凭此令可在鱼龙阁换取\n一件珍宝。'],
  ['凤羽', 'feather', ['#FFE29A', '#E8553F'], '#A82E2A', 6, '自焚而不灭之羽，翅膀\n进阶必备。'],
  [
    '赤霄龙首',
    'dragon-head',
    ['#FFD98A', '#FFF6DC', '#E23A2C'],
    '#7A1420',
    1,
    '选择一名神将，直接获得\n其全部碎片。',
  ],
  ['星辰砂', 'star-swirl', ['#FFF0B0', '#C8A0FF'], '#5A2A8A', 77, ''],
] as const;

export function bag(ctx: Context) {
  pageSheet(ctx, area(0, 100, 720, 988));
  // The window ends at 128 + 930 = 1058. The eighth row starts at 134 + 7 × 127 = 1023 and is 120
  // high, so it runs past that edge.
  within(ctx, roundedBox(40, 128, 640, 930, 0), () => {
    items.forEach(([name, sign, colours, ground, count, text], index) => {
      const y = 134 + index * 127;
      // Places 0 to 6 serve as the rank themselves; the eighth entry falls back to 3.
      const rank = index > 6 ? 3 : index;
      row(ctx, area(50, y, 620, 120), { tint: quality[rank].tones[1] });
      cell(ctx, 70, y + 10, 80, rank, (x, middle, size) =>
        icon(ctx, sign, x, middle, size, colours, { ground }),
      );
      if (count > 1) cellCount(ctx, 70, y + 10, 80, String(count));
      write(ctx, name, 110, y + 104, 18, quality[rank].name, {
        align: 'center',
        stroke: '#2A1420',
        strokeWidth: 4,
      });
      write(ctx, '数量：', 170, y + 34, 20, ink.caption);
      write(ctx, String(count), 230, y + 34, 21, ink.value);
      // Line breaks are set by hand in the table. An empty text splits into one empty line, so
      // nothing shows.
      text.split('\n').forEach((line, place) => {
        write(ctx, line, 170, y + 66 + place * 26, 19, ink.body, { face: font.body });
      });
      button(ctx, area(488, y + 30, 162, 60), '使用', { size: 25, diamonds: false });
      if (index === 1) redDot(ctx, 645, y + 34, 10);
    });
  });
  // Fades the list out towards the tabs, so it has to follow the rows.
  fillBox(
    ctx,
    17,
    1010,
    686,
    50,
    linear(ctx, [0, 1010, 0, 1062], [withAlpha('#F0DDB4', 0), withAlpha('#EAD4A6', 0.95)]),
  );
  pageHead(ctx, '背包');
  pageTabs(ctx, ['英雄', '装备', '道具', '宝石', '神将碎片', '装备碎片'], 2, [0, 4]);
  foot(ctx, -1, [2]);
}
