/** What all words of the kit return: a layout entry that knows its named controls and how it wants to be placed. */
import type { CommonProps, Entry, KindName, KindProps, NamedIn } from '../../formats/layout';

export type Align = 'start' | 'center' | 'end';

/** One number for all sides, or top, right, bottom, left. */
export type Pad = number | readonly [number, number, number, number];

/** How a group places its children. */
export interface Arrangement {
  way: 'row' | 'column' | 'stack';
  gap: number;
  pad: Pad;
  /** Across the way, and along it. */
  align: Align;
  justify: Align | 'between';
}

export interface Hints {
  /** Its size along the way of the group around it, where its properties give none. Without one it takes what is left. */
  natural?: { width?: number; height?: number };
  arrangement?: Arrangement;
  /** Completes an entry whose inside depends on its size. */
  finish?: (entry: Entry, width: number, height: number) => Entry;
  /** The page around it has a place of its own for it. */
  dock?: 'tabs' | 'stage';
}

export type Hinted = Entry & Hints;

/** `named` exists only as a type: pairs of a control's name and its kind. */
export interface Piece<K extends KindName, Members = never> extends Hints {
  readonly type: K;
  readonly props: Readonly<CommonProps & KindProps[K]>;
  readonly child?: readonly Entry[];
  readonly named: Members[];
}

/** A control without a name, `''`, is no member. */
export type Named<N extends string, K extends KindName> = N extends '' ? never : [N, K];

export type Within<C extends readonly Entry[]> = NamedIn<C[number]>;

/** Any property of the control itself overrides what the kit would choose. */
export type Own<K extends KindName> = Omit<CommonProps, 'var'> & KindProps[K];

/** Makes an entry; the caller's return type says which members it brings. */
export function piece<K extends KindName, Members>(
  type: K,
  name: string,
  props: Own<K>,
  rest: Hints & { child?: readonly Entry[] } = {},
): Piece<K, Members> {
  const given = Object.entries({ ...props, var: name || undefined }).filter(
    ([, value]) => value !== undefined,
  );
  return { type, props: Object.fromEntries(given), ...rest } as unknown as Piece<K, Members>;
}

/** The same entry with other properties: `change(cardUI, { scaleX: 0.8, scaleY: 0.8 })`. */
export function change<E extends Entry>(entry: E, props: Omit<CommonProps, 'var'>): E {
  return { ...entry, props: { ...entry.props, ...props } };
}

/** Takes an entry out of the flow and puts it at a place, counted from the corner of the group or page around it. */
export function at<E extends Entry>(x: number, y: number, entry: E): E {
  return change(entry, { x, y });
}

/** Not seen until its screen shows it. It keeps its place, except in a `line` or a `scroll`. */
export function hidden<E extends Entry>(entry: E): E {
  return change(entry, { visible: false });
}

/** Parts a group's arguments into its options, which may stand first, and its children. */
export function split<Options>(parts: readonly unknown[]): [Partial<Options>, Hinted[]] {
  const [first, ...rest] = parts as Hinted[];
  return first && !('type' in first) ? [first, rest] : [{}, parts as Hinted[]];
}

/** A picture that the content build draws from its name alone, so that it needs no line in an art list. */
export function drawn(kind: string, ...details: (string | number)[]): string {
  const safe = (detail: string | number) =>
    String(detail).replace(
      /[^\p{L}\p{N}-]/gu,
      (sign) => `~${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
    );
  return `drawn/${[kind, ...details].map(safe).join('_')}.png`;
}
