/** Rows, columns and what else holds controls together. */
import type { Entry } from '../../formats/layout';
import { alone, arrange, sizeOf } from './arrange';
import { GAP, type Ground, grounds, PAGE_WIDTH } from './look';
import {
  type Arrangement,
  change,
  type Hinted,
  type Named,
  type Own,
  type Piece,
  piece,
  split,
  type Within,
} from './piece';

const CELL_SIDE = 80;

export type Spacing = Partial<Omit<Arrangement, 'way'>>;

export interface GroupOptions<N extends string = string> extends Spacing {
  /** Makes the group a member of the view. */
  name?: N;
  width?: number;
  height?: number;
  ground?: Ground;
}

/** A word that takes its children, with options before them where it needs any. */
interface Group<Extra = unknown, Always = never> {
  <const C extends readonly Entry[]>(...child: C): Piece<'Box', Within<C> | Always>;
  <const C extends readonly Entry[], N extends string = ''>(
    options: GroupOptions<N> & Extra,
    ...child: C
  ): Piece<'Box', Within<C> | Named<NoInfer<N>, 'Box'> | Always>;
}

export function group(way: Arrangement['way'], options: GroupOptions, child: readonly Entry[]): Hinted {
  const { name = '', width, height, ground, ...spacing } = options;
  const { pad = 0, ...skin } = ground ? grounds[ground] : {};
  const arrangement: Arrangement = {
    way,
    gap: GAP.normal,
    pad,
    align: 'center',
    justify: 'center',
    ...spacing,
  };
  return piece(
    'Image',
    name,
    { ...skin, width, height },
    { arrangement, child, ...(!ground && { type: 'Box' }) },
  );
}

const grouping = (way: Arrangement['way'], usual: GroupOptions = {}) =>
  ((...parts: unknown[]) => {
    const [options, child] = split<GroupOptions>(parts);
    return group(way, { ...usual, ...options }, child);
  }) as unknown as Group;

/** Side by side. What has no width (a named text, a bar, a list, a `spring`) shares what the others leave. */
export const row = grouping('row');

/** Under each other. What has no width is as wide as the column; what has no height shares what the others leave. */
export const column = grouping('column', { gap: GAP.small });

/** On top of each other, all in the middle: a button and the seal that takes its place. */
export const stack = grouping('stack');

/** The buttons of a page or pop-up. */
export const foot = grouping('row', { gap: 2 * GAP.large, pad: [GAP.small, 0, 0, 0] });

/** Rows of this many equal columns. */
export function grid<const C extends readonly Entry[]>(
  columns: number | (GroupOptions<''> & { columns: number }),
  ...child: C
): Piece<'Box', Within<C>> {
  const { columns: count, ...options } = typeof columns === 'number' ? { columns } : columns;
  const gap = options.gap ?? GAP.small;
  const share = (one?: Entry) => group('stack', {}, one ? [spring(), one] : [spring()]);
  const lines = Array.from({ length: Math.ceil(child.length / count) }, (_, index) =>
    group(
      'row',
      { gap },
      Array.from({ length: count }, (_, place) => share(child[index * count + place])),
    ),
  );
  return group('column', { ...options, gap }, lines) as never;
}

/** Takes the room that is left, and so pushes its neighbours apart. */
export const spring = (): Piece<'Box'> => piece('Box', '', {});

/** This much air. */
export const space = (size: number): Piece<'Box'> =>
  piece('Box', '', {}, { natural: { width: size, height: size } });

/** Room for what the screen puts there: an item cell, a figure, an effect. Without a size it takes what is left. */
export function holder<N extends string>(
  name: N,
  width?: number,
  height = width,
): Piece<'Sprite', Named<N, 'Sprite'>> {
  return piece('Sprite', name, { width, height });
}

/** Room for an item cell that is drawn larger than it is. */
export const largeCell = <N extends string>(name: N, scale = 1.4) =>
  change(holder(name, CELL_SIDE), { scaleX: scale, scaleY: scale });

/**
 * Side by side and closing up while the game runs: texts are as wide as their words, and what is hidden leaves no
 * hole. For a name with its tag, an icon with its amount, buttons of which some are away.
 */
export const line = ((...parts: unknown[]) => {
  const [{ name = '', width, height, gap = GAP.small, justify = 'start' }, child] =
    split<GroupOptions>(parts);
  const high = height ?? Math.max(...child.map((one) => sizeOf(one, 'height') ?? 0));
  const align = ({ start: 'left', center: 'center', between: 'center', end: 'right' } as const)[justify];
  const own = (one: Hinted) => (one.type === 'Label' ? arrange(one, undefined, high) : alone(one));
  return piece(
    'Flow',
    name,
    { width, height: high, space: gap, align },
    { natural: {}, child: child.map(own) },
  );
}) as unknown as Group;

/** A column that is scrolled. Its texts are as high as their words, and what is hidden leaves no hole. */
export function scroll<N extends string, const C extends readonly Entry[]>(
  name: N,
  ...child: C
): Piece<'Panel', Named<N, 'Panel'> | Within<C>> {
  const own = (one: Hinted, width: number): Entry => {
    if (one.type === 'Label' || one.type === 'HTMLDivElement')
      return { type: one.type, props: { width, ...one.props, wordWrap: true, height: undefined } } as Entry;
    return arrange(one, width, sizeOf(one, 'height'));
  };
  const finish = (panel: Entry, width: number): Entry => {
    const props: Own<'Flow'> = { width, direction: 'vertical', space: GAP.normal, align: 'center' };
    return { ...panel, child: [{ type: 'Flow', props, child: child.map((one) => own(one, width)) }] };
  };
  return piece('Panel', name, { vScrollBarSkin: ' ' }, { natural: {}, finish });
}

interface CardOptions {
  /** Shows that it is the list's chosen one. */
  selectable?: boolean;
}

function cardOf(way: Arrangement['way'], usual: GroupOptions) {
  return ((...parts: unknown[]) => {
    const [{ selectable, ...options }, child] = split<GroupOptions & CardOptions>(parts);
    const { ground = 'card', ...rest } = { ...usual, ...options };
    const { pad, ...skin } = grounds[ground];
    const made = alone(group(way, { pad, ...rest }, child));
    const { width, height } = made.props ?? {};
    const { pad: _pad, ...chosen } = grounds.chosen;
    const behind: Entry[] = [piece('Image', 'img_bg', { ...skin, width, height })];
    if (selectable) behind.push(piece('Image', '', { ...chosen, name: 'selectBox', width, height }));
    return { ...made, child: [...behind, ...(made.child ?? [])] };
  }) as unknown as Group<CardOptions, ['img_bg', 'Image']>;
}

/** The row of a list, as wide as a page; in a pop-up give it `{ width: POPUP_WIDTH }`. Its ground is `img_bg`. */
export const card = cardOf('row', { width: PAGE_WIDTH, justify: 'start' });

/** An upright card, three to a page's width unless it is given another. */
export const tile = cardOf('column', { width: 200, gap: GAP.small });

/** A layout of its own without a ground or a frame: a list's cell, a part that several screens hold. */
export function part<E extends Entry>(entry: E): E {
  return alone(entry) as E;
}
