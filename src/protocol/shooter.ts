/** The shooter, on the battle server: everybody against everybody, with fists and three kinds of bows. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { record } from '../formats/record';

export const FISTS = 0;
/** Supplies 1 to 3 are the ammunition of the weapons with those ids. */
export const MEDICINE = 4;
/** `code` of the request 10505, and of its reply. */
export const Handling = { WIELD: 1, USE: 2 } as const;
export const Counted = { ROUNDS: 0, SUPPLY: 1 } as const;

/** Names a shot: who fired it, with how many rounds loaded. */
export const shotCode = (playerid: number, index: number) => `${playerid}_${index}`;

/** To the game server: an operator enters. To the battle server: asks for all that the player holds. */
export class Rqst10500 extends request(10500) {}

/** A shot from one cell towards another; `skill` is the weapon. */
export class Rqst10501 extends request(
  10501,
  ['playerid', u32],
  ['skill', u8],
  ['pox', u16],
  ['poy', u16],
  ['mousex', u16],
  ['mousey', u16],
  ['numCode', text],
) {}
export class Rspd10501 extends reply(10501, {
  playerid: u32,
  skill: u8,
  pox: u16,
  poy: u16,
  mousex: u16,
  mousey: u16,
  numCode: text,
}) {}

/** The player has fallen. */
export class Rspd10502 extends reply(10502, { hp_num: u16 }) {}
export class Rqst10502 extends request(10502) {}

/** Claims a hit; that of a blow comes before its 10501. The reply tells whoever is hit their health. */
export class Rqst10503 extends request(10503, ['skill', u8], ['numCode', text], ['playerid', u32]) {}
export class Rspd10503 extends reply(10503, { hp_num: u16 }) {}

/** Picks something up. The reply comes when that has ended, with `code` 1 when it has worked. */
export class Rqst10504 extends request(10504, ['mon_id', u32]) {}
export class Rspd10504 extends reply(10504, { code: u8 }) {}

/** Wields a weapon, or uses a supply: 0 loads the weapon in hand. */
export class Rqst10505 extends request(10505, ['code', u8], ['equip_type', u8]) {}
export class Rspd10505 extends reply(10505, { equip_type: u8, num: u32, code: u8 }) {}

/** How many play. */
export class Rspd10507 extends reply(10507, { count: u8 }) {}

/** Where somebody aims, in degrees clockwise from up. */
export class Rqst10508 extends request(10508, ['dir', u16]) {}
export class Rspd10508 extends reply(10508, { playerid: u32, dir: u16 }) {}

/** An object on a shooter map (no message carries it). */
export class StruckChickenNpc extends record({
  id: u32,
  prototype_id: u32,
  mon_type: u8,
  mon_x: u16,
  mon_y: u16,
  mapid: u32,
}) {}
