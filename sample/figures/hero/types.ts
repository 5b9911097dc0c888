/** The types of a hero's look, body and weapons. */
import type { Channels, Ctx, Point } from '../rig/types';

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
export type BackHair = 'long' | 'tail' | 'short' | 'bun' | 'twin' | 'none';
export type Fringe = 'sweep' | 'parted' | 'spikes' | 'bangs';
export type Headgear =
  | 'none'
  | 'crown'
  | 'pin'
  | 'helmet'
  | 'hood'
  | 'hat'
  | 'band'
  | 'horns'
  | 'veil'
  | 'ears'
  | 'patch'
  | 'mask'
  | 'official'
  | 'captain'
  | 'flags'
  | 'merchant';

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

export interface Look {
  class: ClassName;
  faction: Faction;
  sex: 'male' | 'female';
  /** Names the set of movements. */
  fights: Fights;
  colours: Colours;
  hairColour: string;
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
  beard?: boolean;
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
