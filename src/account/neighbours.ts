import type { StruckReward } from '../protocol/records';

/** The player's own figure in the world. */
export interface Avatar {
  struck: { nickname: string; skin: number; wing_stage: number; month_state: number };
  updateName(): void;
  levelEffect(): void;
}

const nothing = () => {};

/**
 * What the player's state asks of features further down: things that they know, and things that they bring up to date
 * when something has changed. Each feature puts its own answer in its place when it starts.
 */
export const neighbours = {
  // The world
  avatar: (): Avatar | undefined => undefined,
  /** Whether the player stands on a map, and on the quiet one where nothing is fought for. */
  onMap: (): boolean => false,
  onIdleMap: (): boolean => false,
  /** A full page hides the world. */
  worldIsCovered: (): boolean => false,
  playerEntered: (_id: number): void => {},

  // Looks: the number of the pictures that show them
  titleLook: (_id: number): number => 0,
  fashionLook: (_id: number): number => 0,
  mountLook: (_level: number): number => 0,
  wingLook: (_rank: number): number => 0,

  // What may have become possible
  heroesMayTrain: nothing,
  fashionMayBeBought: nothing,
  mindMayGrow: nothing,
  cityMayGrow: nothing,
  activitiesMayOpen: nothing,
  activitiesMayBeTold: nothing,

  // What has happened
  newDay: nothing,
  freeVipOffered: nothing,
  heroesGained: (_heroes: StruckReward[]): void => {},
  battleReward: (_goods: StruckReward[]): void => {},
  guideStep: (_id: number): void => {},
  /** After the player's record: features register their replies and ask for their state. */
  entered: [] as (() => void)[],

  /** 2: the first-charge pack was taken. */
  firstCharge: (): number => 0,
  legionRenameItem: (): number => 0,
  renameLegion: (_name: string): void => {},
};
