/** Pop-ups over the bag: toasts, an alert, rewards. */

import { alertFrame, rewardBand } from '../frames';
import { type Context, fillBox, placed } from '../kit/brush';
import { widthOf, write } from '../kit/text';
import { area } from '../parts/area';
import { button, roundButton } from '../parts/button';
import { cell, cellCount } from '../parts/cell';
import { coin } from '../parts/coin';
import { icon } from '../parts/icon';
import { quality } from '../parts/palette';
import { toastBand } from '../parts/panel';
import { bag } from './bag';

/**
 * Paints a proof sheet in one pass: the bag lies at the back under a dark veil, and toasts, an
 * alert and a band of rewards go on top. The order of calls is the stacking order, since nothing
 * here is sorted by depth. Each row of the table below becomes one reward cell, with its rank
 * giving the name its colour through the palette.
 */
const gains = [
  ['凤羽', 5, 'feather', ['#FFD27A', '#E8553F'], '#B83A2A', '6'],
  ['灵玉', 3, 'cut-diamond', ['#F0D0FF', '#C88AFF', '#FFFFFF'], '#5A24A4', '20'],
  ['青禾丹', 1, 'pill-drop', ['#D8F6A0', '#4FAE5E', '#FFF2C0'], '#2A6A3A', '99'],
  ['铜币', 2, '', [], '#4A2214', '5万'],
] as const;

export function popup(ctx: Context) {
  bag(ctx);
  fillBox(ctx, 0, 0, 720, 1280, 'rgba(22,8,30,.74)');
  // The three toasts stand 40 apart and grow stronger downwards, from 0.62 to 1.
  toast(ctx, 120, '已自动领取离线收益', '#FFF8E6', 0.62);
  toast(ctx, 160, '凤羽 ×6', quality[5].name, 0.82, (x, y) =>
    icon(ctx, 'feather', x, y, 40, ['#FFD27A', '#E8553F'], { ground: '#B83A2A' }),
  );
  toast(ctx, 200, '咒石 ×50', quality[3].name, 1, (x, y) => coin(ctx, x, y, 36, 'stone'));
  const rewards = rewardBand('恭喜获得');
  placed(ctx, { y: 852, stretchX: 1 }, () => rewards.draw(ctx, area(0, 0, 720, 400), 'normal'));
  const alert = alertFrame('提示');
  placed(ctx, { x: 50, y: 310 }, () => alert.draw(ctx, area(0, 0, 620, 545), 'normal'));
  roundButton(ctx, 652, 443, 27, 'close');
  // The question is measured whole to find where a centred line starts, then written in three
  // coloured parts. The parts joined together must equal this string, or the line drifts off
  // centre.
  let x = 360 - widthOf(ctx, '是否花费100金币购买2次挑战？', 25) / 2;
  for (const [text, colour] of [
    ['是否花费', '#2B3E59'],
    ['100金币', '#D8342C'],
    ['购买2次挑战？', '#2B3E59'],
  ]) {
    write(ctx, text, x, 602, 25, colour);
    x += widthOf(ctx, text, 25);
  }
  button(ctx, area(148, 767, 162, 62), '取消', { tone: 'danger', size: 24, stroke: '#971015' });
  button(ctx, area(411, 767, 162, 62), '确定', { size: 24, stroke: '#009D06' });
  gains.forEach(([name, rank, sign, colours, ground, count], index) => {
    // Cells are 90 wide with gaps of 20, so four of them run from 150 to 570, centred on 360. A
    // fifth row in the table would need another start.
    const left = 150 + index * 110;
    cell(ctx, left, 988, 90, rank, (middle, y, size) =>
      sign
        ? icon(ctx, sign, middle, y, size, colours, { ground })
        : coin(ctx, middle, y, size * 0.86, 'copper'),
    );
    cellCount(ctx, left, 988, 90, count);
    write(ctx, name, left + 45, 1099, 20, quality[rank].name, {
      align: 'center',
      stroke: '#2A0E20',
      strokeWidth: 4,
    });
  });
  button(ctx, area(279, 1172, 162, 62), '确定', { size: 26 });
}

function toast(
  ctx: Context,
  y: number,
  text: string,
  colour: string,
  strength: number,
  draw?: (x: number, y: number) => void,
) {
  // With a picture the text starts 94 from the left and keeps 46 free on the right; without one,
  // 45 is left on both sides.
  const width = widthOf(ctx, text, 20) + (draw ? 140 : 90);
  const x = 360 - width / 2;
  placed(ctx, {}, () => {
    ctx.globalAlpha = strength;
    toastBand(ctx, area(x, y, width, 33));
    draw?.(x + 66, y + 16.5);
    write(ctx, text, draw ? x + 94 : 360, y + 17.5, 20, colour, {
      align: draw ? 'left' : 'center',
      stroke: '#26102A',
      strokeWidth: 3,
    });
  });
}
