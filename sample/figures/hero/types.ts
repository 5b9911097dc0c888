/** The types of a hero's look, body and weapons. */

import type { Channels, Ctx, Point } from '../rig/types';
import type { Headgear } from './headgear/headgear';

export type Side = 'far' | 'near';
export type Faction = 'gold' | 'wood' | 'earth' | 'water' | 'fire';
export type ClassName =
  'assassin' | 'archer' | 'mage' | 'charmer' | 'healer' | 'lancer' | 'guardian' | 'reaper';
export type Dress = 'tunic' | 'robe' | 'armour';
export type Fights = 'swing' | 'thrust' | 'shot' | 'cast' | 'dagger' | 'shield';
export type WeaponName =
  | 'spear'
  | 'glaive'
  | 'staff'
  | 'lamp'
  | 'bow'
  | 'sword'
  | 'dagger'
  | 'hammer'
  | 'fan'
  | 'umbrella'
  | 'shield'
  | 'wok'
  | 'door'
  | 'bricks'
  | 'anchor'
  | 'oar'
  | 'axe'
  | 'plough'
  | 'brush'
  | 'blossom'
  | 'teapot';
export type BackHair =
  | 'long'
  | 'tail'
  | 'short'
  | 'bun'
  | 'twin'
  | 'knot'
  | 'braid'
  | 'loops'
  | 'spiral'
  | 'mane'
  | 'puff'
  | 'bald'
  | 'none';
export type Fringe =
  | 'sweep'
  | 'parted'
  | 'spikes'
  | 'bangs'
  | 'swept'
  | 'receding'
  | 'crop'
  | 'block'
  | 'flame'
  | 'icicles'
  | 'curls'
  | 'down'
  | 'tuft'
  | 'bald';

export type Jaw = 'soft' | 'slim' | 'square' | 'round' | 'long';
export type Eyes = 'large' | 'almond' | 'round' | 'keen' | 'small' | 'sleepy' | 'merry';
export type Brows = 'fine' | 'arched' | 'straight' | 'thick' | 'bushy';
export type Nose = 'button' | 'straight' | 'broad' | 'hooked';
export type Beard = 'stubble' | 'moustache' | 'whiskers' | 'goatee' | 'full' | 'long' | 'braided' | 'roots';
/** How broad the shoulders are and how large the head: children have large ones, giants small ones. */
export type Build = 'child' | 'slight' | 'strong' | 'stout' | 'giant';

/** What tells one face from another. */
export interface Features {
  jaw: Jaw;
  eyes: Eyes;
  brows: Brows;
  nose: Nose;
  build: Build;
  beard?: Beard;
  /** Wrinkles. */
  old?: boolean;
  freckles?: boolean;
  glasses?: boolean;
}

export interface Colours {
  cloth: string;
  lining: string;
  sash: string;
  belt: string;
  eye: string;
  glow: string;
  metal: string;
  cape: string;
  scarf: string;
  dye: string;
}

/** What a headgear's painter needs to know. */
export interface Wearer {
  faction: Faction;
  colours: Colours;
  hairColour: string;
}

export interface Look extends Wearer, Features {
  class: ClassName;
  sex: 'male' | 'female';
  /** Names the set of movements. */
  fights: Fights;
  headgear: Headgear;
  dress: Dress;
  weapon: WeaponName;
  offhand?: WeaponName;
  skin: string;
  mouth: 'smile' | 'grin' | 'firm';
  brow: 'calm' | 'stern';
  backHair: BackHair;
  fringe: Fringe;
  quiver?: boolean;
  scarf?: string;
  cape?: string;
  ribbon?: string;
  halo?: boolean;
  /** A way of standing of their own, over that of their class. */
  stance?: Channels;
  /** A painted mark on the forehead. */
  mark?: string;
  /** The player's own figure, whose movements have names of their own. */
  role?: boolean;
}

/** All that a weapon's painter needs to know: monsters have weapons too. */
export type Dyed = Pick<Look, 'colours' | 'faction'>;

export interface Bowstring {
  top: Point;
  nock: Point;
  bottom: Point;
}

/** Painted upright with the gripping hand at (0, 0). */
export interface Weapon {
  paint: (ctx: Ctx, look: Dyed) => void;
  /** The part that leaves a trail in a fast blow; an `eager` one does so in slower blows too. */
  edge?: Point[];
  eager?: number;
  /** The hand hides behind it. */
  covers?: boolean;
  /** May be held with both hands. */
  long?: boolean;
  /** How far a shaft goes on below the hand. */
  butt?: number;
  string?: Bowstring;
  /** Something that hangs from it and swings. */
  pendant?: { at: Point; tip: Point; paint: (ctx: Ctx, look: Dyed) => void };
}

/** `painted`: the angle at which it lies in the picture; `rests`: the one at which it is carried. */
export interface HeldWeapon extends Weapon {
  painted: number;
  rests?: number;
}

/** Shoulder, elbow and hand, or hip, knee, ankle and toe. */
export type Limbs = Record<Side, Point[]>;

/** What every two-legged figure has, whoever wears it. */
export interface Body {
  at: { hips: Point; chest: Point; neck: Point; face: Point; halo: Point };
  arms: Limbs;
  legs: Limbs;
  weapons: { far: HeldWeapon; near?: HeldWeapon };
  /** Steps and crouches are smaller on a smaller body. */
  size: number;
  /** Half of its width, which is under its middle when it lies. */
  lies: number;
}
