/** Small groups that many screens show. `core/screens/show.ts` fills them. */
import type { Entry } from '../../formats/layout';
import { button, round } from './buttons';
import { type GroupOptions, group, holder, line, row, stack } from './groups';
import { type barTones, GAP, ink, type Role, starSkins } from './look';
import { goldTitle, picture, seal } from './pictures';
import { change, hidden, type Named, type Piece, piece } from './piece';
import { text, words } from './texts';

/** A caption with its value right behind it: `value('lb_times', '剩余次数：')`. */
export function value<N extends string>(
  name: N,
  caption: string,
  {
    role = 'value',
    justify = 'start',
    width,
  }: { role?: Role } & Pick<GroupOptions, 'justify' | 'width'> = {},
): Piece<'Box', Named<N, 'Label'>> {
  const onPicture = role.startsWith('light') || role === 'gold';
  return line({ justify, width, gap: 2 }, words(caption, onPicture ? 'light' : 'caption'), text(name, role));
}

const FIELD = { ground: 'sunk', height: 42, pad: [0, 14, 0, 14], gap: 0 } as const;

/** A sunk field with its caption at the left and its value at the right. */
export function field<N extends string>(
  name: N,
  caption: string,
  role: Role = 'value',
): Piece<'Box', Named<N, 'Label'>> {
  return row(FIELD, words(caption, 'caption'), text(name, role, { align: 'right' }));
}

/** Room for this many attributes, as sunk fields in columns; `showAttributes` fills them. */
export function attributes<N extends string>(
  name: N,
  count: number,
  { columns = 1, role = 'value', width }: { columns?: number; role?: Role; width?: number } = {},
): Piece<'Box', Named<N, 'Box'>> {
  const one = (): Entry => {
    const caption = text('', 'caption', { name: 'caption', x: 14, y: 0, height: FIELD.height });
    return change(row(FIELD, caption, text('', role, { name: 'value', align: 'right' })), { name: 'field' });
  };
  const lines = Array.from({ length: Math.ceil(count / columns) }, () =>
    row({ gap: GAP.small }, ...Array.from({ length: columns }, one)),
  );
  return group('column', { name, width, gap: 6, justify: 'start' }, lines) as never;
}

/** A bar with its figures on it; `showProgress` sets both. `figures` makes them a member too. */
export function progress<N extends string, F extends string = ''>(
  name: N,
  {
    figures = '' as F,
    tone = 'progress',
    width,
  }: { figures?: F; tone?: (typeof barTones)[number]; width?: number } = {},
): Piece<'ProgressBar', Named<N, 'ProgressBar'> | Named<F, 'Label'>> {
  const look = { skin: `kitUI/bar_${tone}.png`, sizeGrid: '0,15,0,15', value: 0, width, height: 30 };
  const { arrangement } = group('stack', {}, []);
  const label = text(figures, 'light', { name: figures || 'figures', fontSize: 20, align: 'center' });
  return piece('ProgressBar', name, look, { arrangement, child: [label] });
}

/** What something costs: a caption, the picture of the money or item, the amount. `showCost` sets it. */
export function cost<N extends string, I extends string = ''>(
  name: N,
  options: { caption?: string; icon?: I; light?: boolean } & Pick<GroupOptions, 'justify' | 'width'> = {},
): Piece<'Box', Named<N, 'Label'> | Named<I, 'Image'>> {
  const { caption = '', icon = '' as I, light, justify = 'center', width } = options;
  const lead = caption ? [words(caption, light ? 'light' : 'caption')] : [];
  const child = [...lead, picture(icon, '', 36), text(name, light ? 'light' : 'value')];
  return line({ justify, width, gap: 4 }, ...child) as never;
}

/** Room for a row of item cells, which `showGoods` puts there. It takes the width that is left. */
export function rewards<N extends string>(
  name: N,
  height = 94,
  width?: number,
): Piece<'Sprite', Named<N, 'Sprite'>> {
  return change(holder(name, width), { height });
}

/** The button that claims a reward, and the seals that stand in its place before and after. `showClaim` chooses. */
export function claim<N extends string>(
  name: N,
  { label = '领取', before = '未达成', after = '已领取' } = {},
): Piece<'Box', Named<N, 'Button'>> {
  return stack(
    button(name, label, 'grand', 'small'),
    hidden(change(seal('', before, 'grey'), { name: 'img_wdc' })),
    hidden(change(seal('', after), { name: 'img_ylq' })),
  );
}

/** A number between buttons that count it up and down by one and by ten; the class `Stepper` runs it. */
export function stepper<N extends string>(name: N): Piece<'Box', Named<N, 'Box'>> {
  const leap = (own: string, label: string) =>
    button('', label, 'second', { size: 'small', width: 92, name: own });
  const count = text('', 'value', { name: 'lb_count', fontSize: 28, align: 'center' });
  return row(
    { name, gap: GAP.small },
    leap('btn_less10', '-10'),
    change(round('', 'minus'), { name: 'btn_less' }),
    change(row({ ground: 'sunk', width: 150, height: 54, pad: 0 }, count), { name: 'img_count' }),
    change(round('', 'plus'), { name: 'btn_more' }),
    leap('btn_more10', '+10'),
  );
}

/** A number that is dragged between two limits. */
export function slider<N extends string>(name: N, width?: number): Piece<'HSlider', Named<N, 'HSlider'>> {
  return piece('HSlider', name, { skin: 'kitUI/slider.png', sizeGrid: '0,12,0,12', width, height: 24 });
}

/** Room for this many stars; `showStars` lights them. */
export function stars<N extends string>(name: N, count: number, size = 32): Piece<'Box', Named<N, 'Box'>> {
  const all = Array.from({ length: count }, () => picture('', starSkins.dark, size));
  return group('row', { name, gap: 0, width: count * size }, all) as never;
}

/** A place in a ranking: the first three wear a medal. `showRank` sets it. */
export function rank<N extends string>(name: N): Piece<'Box', Named<N, 'Box'>> {
  return stack(
    { name, width: 76, height: 72 },
    picture('', '', 68, 68, { name: 'img_medal' }),
    text('', 'gold', { name: 'lb_place', color: ink.light, align: 'center' }),
  );
}

/** Fighting power, in gold on a dark plate. */
export function power<N extends string>(name: N, width = 260): Piece<'Box', Named<N, 'Label'>> {
  const inside = line({ justify: 'center' }, goldTitle('战力', 30), text(name, 'gold'));
  return row({ ground: 'plate', width, pad: [2, 12, 2, 12] }, inside);
}

/** The page of a list between the buttons that turn it; the class `Pager` runs it. */
export const pager = () =>
  row(
    { gap: GAP.large },
    round('btn_syy', 'previous'),
    row({ ground: 'sunk', width: 150, height: 50, pad: 0 }, text('lb_yq', 'value', { align: 'center' })),
    round('btn_xyy', 'next'),
  );
