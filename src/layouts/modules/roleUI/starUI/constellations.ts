/** The five constellations: a bell, a tree, a mountain, a fish and a flame, each a chain of twelve stars. */
type Point = readonly [x: number, y: number];

export interface Constellation {
  /** In the names of its controls and skins. */
  word: string;
  /** Around the middle of the figure. */
  points: readonly Point[];
}

const chain = (word: string, points: string): Constellation => ({
  word,
  points: points.split(' ').map((point) => point.split(',').map(Number) as [number, number]),
});

/** In the order of the elements. */
export const constellations = [
  chain(
    'jin',
    '0,-190 -75,-140 -105,-45 -120,55 -165,120 -55,135 0,185 55,135 165,120 120,55 105,-45 75,-140',
  ),
  chain('mu', '-35,190 -40,115 -165,105 -90,20 -130,-15 -60,-105 0,-195 130,-15 90,20 165,105 40,115 35,190'),
  chain('tu', '-180,100 -150,5 -115,-70 -70,-35 0,-185 55,-85 100,-115 150,-5 180,100 85,140 0,120 -90,145'),
  chain(
    'shui',
    '-195,0 -130,-85 -40,-115 20,-170 50,-90 110,-30 180,-90 180,90 110,35 40,100 -40,125 -130,85',
  ),
  chain(
    'huo',
    '0,-200 -35,-115 -80,-60 -120,-100 -150,15 -110,125 0,180 110,125 150,15 125,-70 85,-40 65,-120',
  ),
] as const;

/** The diameter of the ring around a figure, and of the small one on the map of all five. */
export const RING = { large: 520, small: 260 };
