/** Turns rows and columns into coordinates. It runs once, when a layout is defined: the game sees only plain entries. */

import { sum } from '../../basics/numbers';
import type { Entry } from '../../formats/layout';
import type { Align, Arrangement, Hinted, Pad } from './piece';

type Side = 'width' | 'height';

const SHARE: Record<Align, number> = { start: 0, center: 0.5, end: 1 };

const isPlaced = ({ props }: Entry) => props?.x !== undefined || props?.y !== undefined;

const scaleOf = ({ props }: Entry, side: Side) => (side === 'width' ? props?.scaleX : props?.scaleY) ?? 1;

function edges(pad: Pad) {
  const [top, right, bottom, left] = typeof pad === 'number' ? [pad, pad, pad, pad] : pad;
  return { top, left, width: left + right, height: top + bottom };
}

/** How much room an entry asks for; nothing when it takes whatever is left. */
export function sizeOf(entry: Hinted, side: Side): number | undefined {
  const own = entry.props?.[side] ?? entry.natural?.[side] ?? contentOf(entry, side);
  return own === undefined ? undefined : own * Math.abs(scaleOf(entry, side));
}

/** A list or a scroll without a height wants all that there is, and so do the groups around it. */
function isEndless(entry: Hinted): boolean {
  if (entry.props?.height !== undefined || isPlaced(entry)) return false;
  return entry.type === 'List' || entry.type === 'Panel' || (entry.child ?? []).some(isEndless);
}

function contentOf({ arrangement, child = [] }: Hinted, side: Side): number | undefined {
  if (!arrangement) return undefined;
  const flowing = child.filter((one) => !isPlaced(one));
  if (side === 'height' && flowing.some(isEndless)) return undefined;
  const sizes = flowing.map((one) => sizeOf(one, side));
  const known = sizes.filter((size) => size !== undefined);
  const along = arrangement.way === (side === 'width' ? 'row' : 'column');
  // What has no height stretches to that of its neighbours; what has no width wants all that there is.
  if (!known.length || (known.length < sizes.length && (along || side === 'width'))) return undefined;
  const content = along ? sum(known) + arrangement.gap * (known.length - 1) : Math.max(...known);
  return content + edges(arrangement.pad)[side];
}

/** Gives an entry its size and everything in it a place. */
export function arrange(entry: Hinted, width: number | undefined, height: number | undefined): Entry {
  const { natural: _natural, dock: _dock, arrangement, finish, ...plain } = entry;
  const size = { ...(width !== undefined && { width }), ...(height !== undefined && { height }) };
  let done = { ...plain, props: { ...size, ...plain.props } } as Entry;
  const { width: wide = 0, height: high = 0 } = done.props ?? {};
  if (arrangement) done = placeChildren(done, arrangement, { width: wide, height: high });
  else if (done.child) done = { ...done, child: done.child.map(alone) };
  return finish ? finish(done, wide, high) : done;
}

/** Outside a flow an entry is as large as it asks to be. */
export function alone(entry: Hinted): Entry {
  const unscaled = { ...entry, props: { ...entry.props, scaleX: 1, scaleY: 1 } } as Hinted;
  return arrange(entry, sizeOf(unscaled, 'width'), sizeOf(unscaled, 'height'));
}

function placeChildren(group: Entry, how: Arrangement, size: Record<Side, number>): Entry {
  const pad = edges(how.pad);
  const room = { width: size.width - pad.width, height: size.height - pad.height };
  const [along, across]: Side[] = how.way === 'row' ? ['width', 'height'] : ['height', 'width'];
  const children: readonly Hinted[] = group.child ?? [];
  const flowing = children.filter((one) => !isPlaced(one));
  const stacked = how.way === 'stack';

  const asked = flowing.map((one) => sizeOf(one, along) ?? 0);
  const needed = stacked ? Math.max(0, ...asked) : sum(asked) + how.gap * Math.max(0, flowing.length - 1);
  const growing = flowing.filter((one) => sizeOf(one, along) === undefined).length;
  const left = Math.max(0, room[along] - needed);
  const spare = growing ? 0 : left;
  const justify = how.justify === 'between' ? 0 : SHARE[how.justify];
  const gap = how.gap + (how.justify === 'between' ? spare / Math.max(1, flowing.length - 1) : 0);
  let fault = needed > room[along] + 1 ? tooSmall(group, along, needed, room[along]) : undefined;
  let next = spare * justify;

  const child = children.map((one) => {
    if (isPlaced(one)) {
      // What is placed by hand and has no size reaches to the group's edge.
      const { x = 0, y = 0 } = one.props ?? {};
      const rest = (side: Side, from: number) =>
        sizeOf(one, side) ?? (one.arrangement || one.natural ? size[side] - from : undefined);
      return arrange(one, rest('width', x), rest('height', y));
    }
    const length = sizeOf(one, along) ?? (stacked ? room[along] : Math.floor(left / growing));
    const breadth = one.props?.[across] === undefined ? room[across] : (sizeOf(one, across) ?? 0);
    if (breadth > size[across] + 1) fault ??= tooSmall(group, across, breadth, room[across]);
    const start = stacked ? (room[along] - length) * justify : next;
    const aside = (room[across] - breadth) * SHARE[how.align];
    next += length + gap;
    const [x, y, width, height] =
      along === 'width' ? [start, aside, length, breadth] : [aside, start, breadth, length];
    const { anchorX = 0, anchorY = 0 } = one.props ?? {};
    const place = {
      x: Math.round(pad.left + x + width * anchorX),
      y: Math.round(pad.top + y + height * anchorY),
    };
    return arrange({ ...one, props: { ...one.props, ...place } } as Hinted, width, height);
  });
  return { ...group, child, ...(fault && { fault }) };
}

function tooSmall(group: Entry, side: Side, needed: number, room: number): string {
  const names = (entry: Entry): string[] => [entry.props?.var ?? '', ...(entry.child ?? []).flatMap(names)];
  const known = names(group).filter(Boolean).slice(0, 6).join(', ');
  return `The group of ${known || 'unnamed controls'} needs a ${side} of ${Math.ceil(needed)} and has ${room}`;
}
