/** The codes of the skill-effect file, for the client that reads it and the program that writes it. */

export const MagicType = {
  /** A burst on its host. */
  LAUNCH: 1,
  /** A missile from the source to the target. */
  FLY: 2,
  /** A burst that can aim at the target. */
  PASSIVE: 3,
  /** A fan of bursts. */
  LAUNCH_COMPOSITE: 4,
  /** A burst on a cell near the source. */
  FIXED: 5,
  /** A shot between two cells near the source. */
  FIXED_FLY: 6,
  /** A missile that leaps on from its first target. */
  CHAIN: 7,
  /** A fan of missiles. */
  FLY_COMPOSITE: 8,
  /** A shooter's bullet. */
  BULLET: 9,
  /** Shows nothing. */
  RANDOM: 10,
} as const;

/** How an effect is turned: not at all, to one of eight directions, by any angle, or only its offset. */
export const MagicDirEnum = { SINGLE: 0, MULTI: 1, ROTATION: 2, ROTATION_DISPLACE: 3 } as const;

export const MagicHostEnum = { SOURCE: 0, TARGET: 1 } as const;

/** Where an effect attaches to a figure. Only fighters know the last four: a side, the field, a rank, a file. */
export const MagicPointEnum = {
  BOTTOM_FRONT: '0',
  CENTER_FRONT: '1',
  CENTER_BACK: '2',
  TOP_ALL: '3',
  TOP_FRONT: '4',
  TOP_BACK: '5',
  TOP_SCREEN: '6',
  BOTTOM_BACK: '7',
  FIGHT_EMENY_CENTER: '8',
  FIGHT_CENTER: '9',
  FIGHT_H_CENTER: '10',
  FIGHT_V_CENTER: '11',
} as const;
