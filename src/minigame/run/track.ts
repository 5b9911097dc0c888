/**
 * What the road is made of. Segments are drawn as the runner sees them, three lanes wide, the farthest row on top;
 * sets of scenery line the way. Both are chained at random.
 */

/** One thing to place: `type` 0 scenery, 1 obstacle (also when absent), 2 pickup; `z` counts from the start. */
export interface Entry {
  type?: number;
  id: number;
  x: number;
  y: number;
  z: number;
}

/** World x of a lane beside the middle one. */
export const LANE = 170;
/** Depth from one row of a drawing to the next: five coins a second at first. */
const ROW = 3;
/** Height at which only a jumping runner collects. */
const HIGH = 150;
const LOW = 12;

const SIGNS: Record<string, Omit<Entry, 'x' | 'z'>> = {
  o: { type: 2, id: 0, y: LOW },
  '^': { type: 2, id: 0, y: HIGH },
  c: { type: 2, id: 1, y: LOW },
  C: { type: 2, id: 1, y: HIGH },
  s: { id: 0, y: 0 }, // something small: jump
  a: { id: 3, y: 0 }, // washing on a line: slide
  h: { id: 4, y: 0 }, // barrier: jump
  l: { id: 5, y: 0 }, // logs: jump
  b: { id: 6, y: 0 }, // bale: jump
  d: { id: 7, y: 0 }, // duck: jump
  v: { id: 8, y: 0 }, // little car: jump
  T: { id: 10, y: 0 }, // as tall as a house: go round
};

/** Reads a drawing: rows from far to near, each with a sign for the left, the middle and the right lane. */
export function segment(...rows: string[]): Entry[] {
  return rows.reverse().flatMap((row, index) =>
    [...row.replaceAll(' ', '')].flatMap((sign, lane) => {
      const thing = SIGNS[sign];
      return thing ? [{ ...thing, x: (lane - 1) * LANE, z: index * ROW }] : [];
    }),
  );
}

/**
 * Where all three lanes are closed, 21 units or more lie before the next such row: as long as a jump takes at full
 * speed. Everywhere else one lane is free. In the lane of a bus nothing lies to be collected in the two rows before it
 * and the three behind it: that is its length and a change of lanes at full speed.
 */
export const segmentDefinitions: Entry[][] = [
  // Coins that wander from lane to lane
  segment(
    '. o .',
    '. o .',
    'o . .',
    'o . .',
    'o . .',
    's . .',
    '. o .',
    '. o .',
    '. s o',
    '. . o',
    '. . o',
    '. . o',
  ),
  segment('o . o', 'o . o', 'o . o', 'o T o', 'o . o', '. . .', '. o .', '. o .', '. o .', 'h o h'),
  segment(
    '. . c',
    '. . o',
    '. . o',
    's o .',
    '. o .',
    '. o .',
    '. o T',
    '. o .',
    'o . .',
    'o . .',
    'o d .',
    'o . .',
  ),
  // Arches of coins over what is jumped
  segment(
    '. o .',
    '. o .',
    '. ^ .',
    's ^ s',
    '. h .',
    '. ^ .',
    '. o .',
    '. o .',
    '. . .',
    'o . .',
    'o . T',
    'o . .',
  ),
  segment(
    '. . o',
    '. . ^',
    '. . ^',
    'T . l',
    '. . ^',
    '. . o',
    '. . o',
    '. o .',
    'o . .',
    '^ . .',
    'b . s',
    '^ . .',
    'o . .',
  ),
  // Under the washing
  segment('. o .', '. o .', '. c .', 'T a T', '. o .', '. o .', '. . .', '. . .', 'o . o', 'o s o', 'o . o'),
  segment('o . .', 'o . .', 'a . s', 'o . .', 'o . .', '. o .', '. . o', '. . o', 's . a', '. . o', '. . o'),
  // The whole road closed: jump or slide
  segment('. c .', '. o .', '. ^ .', 'h h h', '. ^ .', '. o .', '. . .', '. . .', '. . o', 'd . o', '. . o'),
  segment(
    'o . .',
    'o . .',
    'c . .',
    'a a a',
    'o . .',
    'o . .',
    '. . .',
    '. . .',
    '. . o',
    '. . o',
    's T o',
    '. . o',
  ),
  segment(
    '. . o',
    '. . ^',
    'a a v',
    '. . ^',
    '. . o',
    '. . .',
    '. . .',
    '. o .',
    '. ^ .',
    's l s',
    '. ^ .',
    '. o .',
  ),
  // Through the traffic
  segment(
    'o . .',
    'o . T',
    '. o .',
    '. o .',
    '. o .',
    'T o .',
    '. o .',
    '. . o',
    '. . o',
    '. . o',
    '. T o',
    '. . o',
  ),
  segment(
    '. . c',
    'T v o',
    '. . o',
    '. . o',
    '. o .',
    '. o .',
    '. o .',
    'v o T',
    '. o .',
    'o . .',
    'o . .',
    'o . v',
  ),
  segment(
    '. o .',
    'v ^ v',
    '. ^ .',
    '. v .',
    '. ^ .',
    '. o .',
    'T . .',
    '. . o',
    '. . o',
    '. T o',
    '. . o',
    '. . .',
  ),
  // A basket of cookies now and then
  segment('c . .', 'c . .', 'c s T', 'o . .', '. o .', '. . o', 'd . c', '. . c', '. . o'),
  segment('. C .', '. d .', '. o .', '. o .', 'b . b', '. o .', '. c .', '. o .', 's . s', '. o .', '. c .'),
  segment(
    '. . o',
    '. T c',
    '. . o',
    '. . o',
    '. o .',
    'o . .',
    'o . .',
    'o . .',
    'c T .',
    'o . .',
    'o . .',
    'o . s',
  ),
  // Choose: the risky lane pays
  segment('o . .', '^ . .', 'b T .', '^ . .', 'c . .', 'o . .', 'o . .', 'a T .', 'o . .', 'o . .'),
  segment(
    '. . o',
    '. . c',
    'T T a',
    '. . o',
    '. . o',
    '. . o',
    '. . .',
    '. . .',
    'o . .',
    'o T s',
    'o . .',
    'o . .',
  ),
];

/** The guided first run. The road stops at 14, 33.5, 38, 43 and 62; what a move is for lies just beyond each stop. */
export const tutorialDefinitions: Entry[][] = [
  [
    { id: 4, x: 0, y: 0, z: 7 },
    ...[18, 20.5, 23, 25.5, 28, 30.5].map((way) => met(way, { type: 2, id: 0, x: LANE, y: LOW })),
    met(37.2, { id: 10, x: LANE, y: 0 }),
    met(41.8, { id: 10, x: 0, y: 0 }),
    met(47.5, { id: 3, x: -LANE, y: 0 }),
    ...[50, 52.5].map((way) => met(way, { type: 2, id: 1, x: -LANE, y: LOW })),
    ...[55, 57.5, 60].map((way) => met(way, { type: 2, id: 0, x: -LANE, y: LOW })),
    ...[66, 68.5, 71, 73.5].map((way) => met(way, { type: 2, id: 0, x: 0, y: LOW })),
    // The first steps alone, before the road gets busy
    ...segment(
      ...['. . .', '. c .', '. c .', '. ^ .', 's ^ s', '. h .', '. ^ .', '. o .', '. . o', '. . o', 's . o'],
    ).map((entry) => ({ ...entry, z: entry.z + 86 })),
  ],
];

/**
 * An entry that the runner reaches after this much distance; the runner stands three units ahead of the track's start.
 */
function met(way: number, entry: Omit<Entry, 'z'>): Entry {
  return { ...entry, z: way + 3 };
}

/** Pictures of scenery by what they are good for. */
const TREES = [0, 1, 2, 3, 27];
const SMALL = [4, 5, 6, 7, 21, 22];
const HOUSES = [8, 9, 10, 11];
const LAMP = 13;

interface Place {
  /** Stand right at the pavement, one after the other. */
  near: number[];
  /** Fill the fields behind them. */
  far: number[];
}

const PLACES: Place[] = [
  { near: [0, 14, 4, 2, 7, 3, 19, 5, 0, 6], far: TREES }, // park
  { near: [8, 16, 9, 4, 10, 12, 8, 5, 9, 17], far: [...HOUSES, ...TREES] }, // village
  { near: [6, 15, 24, 3, 21, 15, 11, 6, 24, 27], far: [24, 3, 0, 6, 1] }, // farm
  { near: [2, 23, 5, 26, 2, 22, 14, 2, 18, 7], far: [2, 2, 0, 4] }, // blossom garden
  { near: [25, 26, 12, 10, 20, 14, 25, 26, 18, 9], far: [20, 8, 0, 2, 9] }, // fair
  { near: [27, 22, 1, 21, 27, 4, 1, 17, 27, 22], far: [27, 1, 27, 0] }, // wood
];

/** Length of a set of scenery, and how far ahead everything is placed. */
export const bgSetSize = 65;
const NEAR_EVERY = 6.5;
const FAR_EVERY = 8;
/** World x of the pavements' outer edges. */
const VERGE = 480;

export const bgSetDefinitions: Entry[][] = PLACES.map(lineTheWay);

/** Places scenery on both sides, never twice the same distance apart, and always alike for the same place. */
function lineTheWay({ near, far }: Place, seed: number): Entry[] {
  const entries: Entry[] = [];
  const jitter = (index: number) =>
    ((Math.sin((index + 1) * 12.9898 + seed * 78.233) * 43758.5453) % 1) / 2 + 0.5;
  for (const side of [-1, 1]) {
    near.forEach((_, index) => {
      const id = near[(index + (side > 0 ? 5 : 0)) % near.length];
      const x = side * (VERGE + 150 + 60 * jitter(index + side));
      entries.push({ id, x, y: 0, z: index * NEAR_EVERY + 2 * jitter(index) });
      if (index % 3 === 0) entries.push({ id: LAMP, x: side * VERGE, y: 0, z: index * NEAR_EVERY + 3 });
      if (index % 3 === 1) {
        const small = SMALL[(index + seed) % SMALL.length];
        entries.push({ id: small, x: side * (VERGE + 70), y: 0, z: index * NEAR_EVERY + 4 });
      }
    });
    for (let row = 0; row < 3; row++) {
      for (let z = row * 2; z < bgSetSize; z += FAR_EVERY) {
        const index = Math.round(z * 7 + row * 31 + side * 3);
        const x = side * (1050 + row * 620 + 300 * jitter(index));
        entries.push({ id: far[Math.floor(jitter(index + 5) * far.length) % far.length], x, y: 0, z });
      }
    }
  }
  return entries;
}
