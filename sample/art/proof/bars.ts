/** The bars around every page: power and money above, tabs and the shelf below. */
import { type Context, fillBox, linear } from '../kit/brush';
import { write, writeGold } from '../kit/text';
import { area } from '../parts/area';
import { redDot } from '../parts/badge';
import { wayBack } from '../parts/button';
import { type Currency, moneyPlate } from '../parts/coin';
import { icon } from '../parts/icon';
import { mainShelf } from '../parts/mainTabs';
import { tab } from '../parts/tab';
import { ribbonTitle, titleStrip } from '../parts/title';

/**
 * Draws the strips that frame a page, at fixed places on a canvas 720 wide. A page paints its own
 * content first and then calls these, so that they lie on top. The main screen takes the money,
 * the power and the foot singly, while the other pages get the first two through the page head.
 */
export function money(ctx: Context) {
  fillBox(ctx, 0, 0, 720, 46, linear(ctx, [0, 0, 0, 46], ['rgba(30,12,36,.78)', 'rgba(30,12,36,0)']));
  const purses: [number, number, Currency, string][] = [
    [238, 152, 'copper', '1824万'],
    [400, 152, 'gold', '36800'],
    [562, 150, 'stone', '12.6万'],
  ];
  for (const [x, width, kind, amount] of purses) {
    moneyPlate(ctx, area(x, 7, width, 32), kind);
    write(ctx, amount, x + width - 34, 23.5, 19.8, '#FFF4D6', {
      align: 'right',
      stroke: '#22101E',
      strokeWidth: 2.4,
    });
  }
}

/**
 * Everything scales with size: at x 24 and size 28 the number starts at 24 + 18.48 = 42.48.
 */
export function power(ctx: Context, x: number, y: number, size: number) {
  icon(ctx, 'flame', x, y, size, '#FF9A3C', { ground: '#FFE27A' });
  writeGold(ctx, '1286.42万', x + size * 0.66, y + 2, size * 0.95);
}

/**
 * The solid fill must precede the money, whose own ground fades to nothing and would let the page
 * show through.
 */
export function pageHead(ctx: Context, title: string) {
  fillBox(ctx, 0, 0, 720, 46, '#3A2440');
  money(ctx);
  power(ctx, 24, 22, 28);
  titleStrip(ctx, area(0, 45, 720, 55));
  ribbonTitle(ctx, area(0, 40, 400, 66), title);
  wayBack(ctx, area(625, 46, 95, 54));
}

export function pageTabs(
  ctx: Context,
  names: readonly string[],
  chosen: number,
  dots: readonly number[] = [],
) {
  fillBox(ctx, 0, 1088, 720, 84, linear(ctx, [0, 1088, 0, 1170], ['#24102A', '#3A1C3A']));
  // Leaves a gap of 1 between tabs: six names give 715 / 6, about 119.17 each, and with five gaps
  // that fills 720.
  const width = (721 - names.length) / names.length;
  const many = names.length > 5;
  // Among six or more tabs, a name of four characters breaks after the second and takes the
  // smaller size 21.
  const caption = (name: string) =>
    many && name.length > 3 ? `${name.slice(0, 2)}\n${name.slice(2)}` : name;
  const sizeOf = (name: string, on: boolean) => (many ? (name.length > 3 ? 21 : on ? 26 : 24) : on ? 28 : 26);
  names.forEach((name, index) => {
    if (index !== chosen)
      tab(ctx, area(index * (width + 1) + 2, 1086, width - 4, 74), caption(name), false, {
        size: sizeOf(name, false),
      });
  });
  // Left out of the loop and drawn last, since it stands 6 higher and 2 wider than the others.
  const name = names[chosen];
  tab(ctx, area(chosen * (width + 1) + 1, 1080, width - 2, 84), caption(name), true, {
    size: sizeOf(name, true),
  });
  for (const dot of dots) redDot(ctx, dot * (width + 1) + width - 14, 1100);
}

export function foot(ctx: Context, chosen = -1, dots: readonly number[] = []) {
  mainShelf(ctx, chosen);
  // Places are 144 apart, a fifth of 720; place 3 lands at 544.
  for (const dot of dots) redDot(ctx, 112 + dot * 144, 1189, 10);
}
