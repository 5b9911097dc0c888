/** Tabs: at a page's foot, at a panel's head, down a side. */
import {
  type Context,
  fill,
  innerEdge,
  linear,
  outline,
  Path2D,
  placed,
  roundedBox,
  shadowed,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { write } from '../kit/text';
import type { Area } from './area';
import { goldRim } from './ornament';
import { lacquer } from './palette';

/** Hangs from a page's foot. The chosen tab is parchment and fills its area; the others are lacquer and 6 shorter. */
export function tab(ctx: Context, at: Area, caption: string, chosen: boolean, size = 24) {
  const { x, y, width } = at;
  const height = at.height - (chosen ? 0 : 6);
  const foot = y + height;
  const shape = roundedBox(x, y, width, height, [0, 0, 14, 14]);
  shadowed(ctx, { colour: 'rgba(20,6,28,.5)', blur: 5, down: 2.5 }, () => fill(ctx, shape, lacquer.deep));
  const face = chosen ? ['#F1DFB8', '#FFF6E0', '#F6DFA8'] : ['#5C3052', '#7E4866', '#4A2444'];
  fill(ctx, shape, linear(ctx, [0, y, 0, foot], face));
  innerEdge(ctx, shape, chosen ? withAlpha('#FFFFFF', 0.8) : withAlpha('#FFC9B0', 0.4), {
    right: 1.2,
    down: 1.4,
    blur: 1.5,
  });
  if (!chosen) innerEdge(ctx, shape, 'rgba(20,4,24,.55)', { down: 5, blur: 6 });
  outline(ctx, shape, chosen ? goldRim(ctx, x, y, x + width, foot) : '#C08E4A', chosen ? 2.6 : 1.5);
  tabCaption(ctx, x + width / 2, y + height / 2, caption, chosen, size);
  if (chosen)
    fill(
      ctx,
      `M${x + width / 2 - 9} ${y + 2}L${x + width / 2} ${y + 10}L${x + width / 2 + 9} ${y + 2}Z`,
      '#D8402C',
    );
}

/** Stands on parchment above what it switches: there only colour tells the chosen one, red with a gold rim. */
export function headTab(ctx: Context, at: Area, chosen: boolean) {
  const top = at.y + (chosen ? 0 : 6);
  const foot = at.y + at.height;
  const shape = roundedBox(at.x, top, at.width, foot - top, [14, 14, 0, 0]);
  const face = chosen ? ['#E8654A', '#BC3430', '#8E2230'] : ['#F3E4C0', '#E0C48E'];
  fill(ctx, shape, linear(ctx, [0, top, 0, foot], face));
  innerEdge(ctx, shape, withAlpha('#FFFFFF', chosen ? 0.4 : 0.7), { right: 1.2, down: 1.4, blur: 1.5 });
  outline(
    ctx,
    shape,
    chosen ? goldRim(ctx, at.x, top, at.x + at.width, foot) : '#C08E4A',
    chosen ? 2.6 : 1.5,
  );
}

/** Written over several lines where the caption holds line breaks. */
function tabCaption(ctx: Context, x: number, y: number, caption: string, chosen: boolean, size: number) {
  const lines = caption.split('\n');
  lines.forEach((text, index) => {
    const middle = y + (index - (lines.length - 1) / 2) * size * 1.12;
    if (chosen) write(ctx, text, x, middle, size, '#8C2F2A', { align: 'center' });
    else write(ctx, text, x, middle, size, '#F6E2C4', { align: 'center', stroke: '#2E1230', strokeWidth: 3 });
  });
}

/** A flag down the side of a list; the chosen one is red and a little longer. */
export function sideTab(ctx: Context, at: Area, caption: string, chosen: boolean, size = 21) {
  const { width, height } = at;
  const end = width - 18;
  const tip = chosen ? width : width - 12;
  placed(ctx, { x: at.x, y: at.y }, () => {
    const shape = new Path2D(`M0 0H${end}L${tip} ${height / 2}L${end} ${height}H0Z`);
    shadowed(ctx, { colour: 'rgba(24,8,30,.4)', blur: 6, down: 3 }, () => fill(ctx, shape, lacquer.deep));
    fill(
      ctx,
      shape,
      linear(ctx, [0, 0, width, 0], chosen ? ['#E8654A', '#BC3430', '#8E2230'] : ['#7A4664', '#55294C']),
    );
    outline(ctx, shape, chosen ? goldRim(ctx, 0, 0, width, height) : '#B98A4A', chosen ? 2.6 : 1.5);
    write(ctx, caption, end / 2 + 1, height / 2 + 1, size, chosen ? '#FFF6DC' : '#F0DAC4', {
      align: 'center',
      stroke: chosen ? '#5A1424' : '#2E1230',
      strokeWidth: 3,
    });
  });
}
