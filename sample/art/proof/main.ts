/** The main screen: the road with its endless fight, and all bars. */
import { type Context, curveThrough, fillBox, line, linear, outline, placed, shadowed } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write, writeGold } from '../kit/text';
import { skyLantern } from '../land/sky';
import { area } from '../parts/area';
import { redDot, tag } from '../parts/badge';
import { bar } from '../parts/bar';
import { button, roundButton } from '../parts/button';
import { coin } from '../parts/coin';
import { icon } from '../parts/icon';
import { functionMedallion, portraitFrame } from '../parts/medallion';
import { damage } from '../parts/number';
import type { Enamel } from '../parts/palette';
import { lacquerBox, plate } from '../parts/panel';
import { mapPin, smallMap } from '../parts/smallMap';
import { parchmentRibbon } from '../parts/title';
import { headPicture, stand } from '../scenes/heroes';
import { road } from '../scenes/road';
import { foot, money, power } from './bars';

/**
 * Paints the main screen from back to front: the road, the way with its lanterns, the two
 * fighters, and then everything that floats above them. The points of the way feed both the line
 * and the lanterns, and the second table feeds the round medallions. One portrait is fetched once
 * and used twice, on the way and in the player's corner.
 */
const way = [
  [300, 604],
  [352, 580],
  [410, 588],
  [468, 570],
  [512, 540],
  [566, 534],
  [622, 556],
  [684, 540],
] as const;
/**
 * Sign, enamel, caption, centre x and y, and whether a red dot is shown. The places are absolute,
 * so a new entry needs a free spot of its own.
 */
const functions: [string, Enamel, string, number, number, boolean][] = [
  ['sunrise', 'red', '七日狂欢', 54, 202, true],
  ['present', 'gold', '首充好礼', 54, 302, true],
  ['chest', 'jade', '升级礼包', 54, 402, false],
  ['calendar', 'azure', '每日活动', 154, 202, true],
  ['hourglass', 'plum', '限时活动', 254, 202, false],
  ['imperial-crown', 'night', '特权卡', 154, 302, false],
  ['talk', 'azure', '聊天', 50, 838, true],
  ['shop', 'gold', '商城', 54, 1086, false],
  ['knapsack', 'jade', '背包', 148, 1086, true],
  ['asian-lantern', 'red', '召唤', 242, 1086, true],
  ['crossed-swords', 'azure', '竞技', 336, 1086, false],
  ['flying-flag', 'plum', '公会', 430, 1086, false],
];

export function main(ctx: Context) {
  road(ctx);
  const head = headPicture('1480');
  // The line goes down before the lanterns, which hang over its points.
  shadowed(ctx, { colour: 'rgba(60,40,60,.4)', blur: 5, down: 3 }, () =>
    line(ctx, curveThrough(way), withAlpha('#FFF6DC', 0.9), 9),
  );
  way.forEach(([x, y], index) => {
    // Hung 14 above the point. The first four get true, and the portrait drawn next stands over
    // the fourth, at x 468.
    skyLantern(ctx, x, y - 14, 0.72, index < 4);
  });
  portraitFrame(ctx, 468, 514, 28, () => ctx.drawImage(head, 440, 486, 56, 56));
  // Both fighters share one scale and nearly one ground line; only the right one is flipped, to
  // face the other.
  stand(ctx, { who: '25700', x: 520, y: 934, scale: 0.66, flip: true });
  stand(ctx, { who: '1480', x: 206, y: 932, scale: 0.66 });
  bar(ctx, area(470, 744, 100, 9), 0.46, 'enemy');
  write(ctx, '山石灵', 520, 728, 18, '#FFF6E0', { align: 'center', stroke: '#2A1024', strokeWidth: 4 });
  damage(ctx, 520, 690, '-12864', 46, 'hit');
  money(ctx);
  player(ctx, head);
  for (const [sign, colour, name, x, y, dot] of functions) {
    functionMedallion(ctx, x, y, 37, colour, sign, name, { size: 17 });
    // The dot lies about 40 from the centre, just beyond the radius of 37, and so sits on the
    // medallion's shoulder.
    if (dot) redDot(ctx, x + 29, y - 27);
  }
  smallMap(ctx, 652, 104, 50);
  mapPin(ctx, 656, 118);
  plate(ctx, area(604, 146, 96, 25), '#4A2240');
  write(ctx, '青岚谷', 652, 159, 17, '#FFF3D0', { align: 'center' });
  functionMedallion(ctx, 660, 628, 40, 'azure', 'horse-head');
  plate(ctx, area(604, 664, 112, 26), '#4A2240');
  write(ctx, '70级开启', 660, 677.5, 17, '#FFE9A8', { align: 'center' });
  stageAndTask(ctx);
  roundButton(ctx, 668, 1092, 31, 'swap');
  // Marks no place on the shelf as chosen; the dots fall at 400 and 544.
  foot(ctx, -1, [2, 3]);
}

/**
 * Draws the player's corner: ring, portrait, level, name and power, with a strip for stage and
 * income below. The picture is passed in, and its type is taken from headPicture so that it
 * follows any change there.
 */
function player(ctx: Context, head: ReturnType<typeof headPicture>) {
  // Strokes directly on the canvas instead of using the kit. It sets colour, width and cap on each
  // call and does not put them back itself.
  const ring = (from: number, to: number, colour: string, width: number) => {
    ctx.strokeStyle = colour;
    ctx.lineWidth = width;
    ctx.lineCap = 'round';
    ctx.beginPath();
    ctx.arc(58, 62, 50, from, to);
    ctx.stroke();
  };
  placed(ctx, {}, () => {
    // 7 radians is more than a full turn of about 6.28, so this closes into a complete dark track.
    ring(0, 7, 'rgba(40,14,40,.85)', 9);
    // Covers 1.12π of the 2π, or 56 percent, clockwise from the lower left; it must follow the
    // track to be seen.
    ring(Math.PI * 0.6, Math.PI * 1.72, '#6FD6F4', 5);
  });
  portraitFrame(ctx, 58, 62, 46, () => ctx.drawImage(head, 14, 18, 88, 88));
  // Overlaps the foot of the portrait frame, which reaches 62 + 46 = 108, so it comes afterwards.
  plate(ctx, area(30, 96, 56, 24), '#3A1636');
  write(ctx, '68', 58, 108.5, 18, '#FFF3D0', { align: 'center' });
  write(ctx, '云中客', 116, 62, 23, '#FFFBF0', { stroke: '#26102A', strokeWidth: 4.5 });
  tag(ctx, area(192, 50, 56, 23), 'VIP7', 'warm');
  power(ctx, 128, 96, 32);
  plate(ctx, area(8, 126, 330, 26));
  write(ctx, '第86关', 22, 139.5, 17, '#FFE9A8');
  coin(ctx, 98, 139, 18, 'copper');
  write(ctx, '18240/时', 112, 139.5, 16, '#FFF6E4', { face: font.body });
  icon(ctx, 'spell-book', 208, 139, 20, '#9AD8F4', { ground: '#3A6EA8' });
  write(ctx, '96350/时', 224, 139.5, 16, '#FFF6E4', { face: font.body });
}

/**
 * Draws the stage box at the right edge and the ribbon with the current task at the left.
 */
function stageAndTask(ctx: Context) {
  // Reaches 592 + 150 = 742, past the canvas edge at 720, so its right end is cut off. The
  // contents are therefore centred near 656, the middle of the visible part.
  lacquerBox(ctx, area(592, 776, 150, 140), 16);
  writeGold(ctx, '第86关', 658, 800, 26, { align: 'center', spread: 1 });
  // The share and the 7/10 written over it are separate values and have to be changed together.
  bar(ctx, area(606, 822, 100, 16), 0.7, 'progress', { tip: false });
  write(ctx, '7/10', 656, 830.5, 15, '#FFFFFF', { align: 'center', stroke: '#2A0F24', strokeWidth: 3 });
  button(ctx, area(602, 850, 112, 54), '挑战', { tone: 'grand', size: 25, diamonds: false });
  parchmentRibbon(ctx, area(0, 970, 346, 60));
  fillBox(ctx, 10, 980, 54, 40, linear(ctx, [0, 980, 0, 1020], ['#E8604A', '#A8282E']));
  outline(ctx, 'M10 980H64V1020H10Z', '#FFE2A0', 1.4);
  write(ctx, '主线', 37, 1000.5, 19, '#FFF6DC', { align: 'center' });
  write(ctx, '通关第86关', 76, 989, 21, '#5A2C18');
  write(ctx, '奖励 咒石×50', 76, 1014, 17, '#A0642A');
  write(ctx, '未完成', 312, 1001, 18, '#D8342C', { align: 'right' });
}
