/** Kinds of maps. The others are ordinary maps of the world. */
export const MapTypeEnum = {
  /** A fight. */
  BATTLE: 1,
  /** The road on which the team fights on by itself. */
  ASSIST: 2,
  /** The battlefield that several servers share. */
  RUNNING: 3,
} as const;
