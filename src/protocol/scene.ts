/** The world that players walk in. The game server and the shared battle server speak the same messages. */
import { list, text, u8, u16, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckIdList, StruckMallList, StruckReward, StruckSceneUser } from './records';

/** `mon_type` of a monster record. */
export const MonsterKind = {
  MONSTER: 1,
  COLLECTABLE: 2,
  /** Never leaves its waiting pose and shows no numbers on its bar. */
  STILL: 3,
  /** From here on: monsters that only the client plays. */
  VIRTUAL: 9,
  /** Stands in for another player: no enemy, and takes no taps. */
  DECOY: 99,
} as const;

/** Kinds of maps. The others are ordinary maps of the world. */
export const MapTypeEnum = {
  /** A fight. */
  BATTLE: 1,
  /** The road on which the team fights on by itself. */
  ASSIST: 2,
  /** The battlefield that several servers share. */
  RUNNING: 3,
} as const;

/** `mon_type` of a drop: a monster record without `id` and `prototype_id`. */
export const DropKind = { HERO: 1, GOD: 2, CHALLENGE: 3, SUPER_CHALLENGE: 4 } as const;

/** `type` of 10110. The last three are also the `state` of a player's record. */
export const LookKind = {
  BODY: 1,
  WING: 2,
  MOUNT: 3,
  TITLE: 4,
  COLLECTING: 5,
  FIGHTING: 6,
  SPRINTING: 7,
} as const;

/** The player's own cell, on the battlefield; and where another player walks to. `type`: 0 walking, 1 flying. */
export class Rqst10100 extends request(10100, ['type', u8], ['x', u16], ['y', u16]) {}
export class Rspd10100 extends reply(10100, { playerid: u32, type: u8, x: u16, y: u16 }) {}

/** A monster, collectable or drop on a map. */
export class StruckSceneMon extends record({
  id: u32,
  prototype_id: u32,
  mon_type: u8,
  lv: u16,
  hp: u32,
  hp_lim: u32,
  x: u16,
  y: u16,
  speed: u32,
  status: u8,
}) {}

/** Enters the scene: the map and everybody on it, the player too. */
export class Rqst10101 extends request(10101) {}
export class Rspd10101 extends reply(10101, {
  map_id: u32,
  SceneUser: list(StruckSceneUser),
  SceneMon: list(StruckSceneMon),
}) {}

/** A monster walks. */
export class Rspd10102 extends reply(10102, { id: u32, x: u16, y: u16 }) {}

/** Players come, and one leaves. */
export class Rspd10103 extends reply(10103, { playerdata: list(StruckSceneUser) }) {}
export class Rspd10104 extends reply(10104, { playerid: u32 }) {}

/** Who comes into the player's area and who leaves it. */
export class Rspd10105 extends reply(10105, {
  EnterUser: list(StruckSceneUser),
  LeaveUser: list(StruckIdList),
  EnterMon: list(StruckSceneMon),
  LeaveMon: list(StruckIdList),
}) {}

/** Monsters come, and leave. */
export class Rspd10106 extends reply(10106, { mondata: list(StruckSceneMon) }) {}
export class Rspd10107 extends reply(10107, { monidlist: list(StruckIdList) }) {}

/** A monster's and a player's health, from the battle server only. */
export class Rspd10108 extends reply(10108, { monId: u32, hp: u32 }) {}
export class Rspd10109 extends reply(10109, { playerid: u32, hp: u32 }) {}

/** A player's look or state, by `LookKind`. A state is switched on by its own number and off by 0. */
export class Rspd10110 extends reply(10110, { playerid: u32, sex: u8, type: u8, value: u32 }) {}

// The client neither sends nor hears the next six.

/** A point that teleports. 1: from the first village to the capital. */
export class Rqst10112 extends request(10112, ['transfer_id', u16]) {}
export class Rspd10112 extends reply(10112, {}) {}

/** A player's health and its limit. */
export class Rqst10113 extends request(10113) {}
export class Rspd10113 extends reply(10113, { playerid: u32, hp: u32, hp_lim: u32 }) {}

/** Comes back to life: 1 at once, for diamonds; 0 after the wait. */
export class Rqst10114 extends request(10114, ['type', u8]) {}
export class Rspd10114 extends reply(10114, {}) {}

/** A buff of somebody in the scene. */
export class Rqst10115 extends request(10115) {}
export class Rspd10115 extends reply(10115, {}) {}

/** Who has killed whom. */
export class Rqst10116 extends request(10116) {}
export class Rspd10116 extends reply(10116, { attack_player_name: text, die_player_name: text }) {}

/** Monsters come, on the battle server. */
export class Rqst10117 extends request(10117) {}
export class Rspd10117 extends reply(10117, { mondata: list(StruckSceneMon) }) {}

/** Travels to a map of the world; 10101 follows. */
export class Rqst10118 extends request(10118, ['map_id', u32]) {}

/** Challenges the god general of a drop, by the drop's kind. The reply tells what the fight that follows brings. */
export class Rqst10119 extends request(10119, ['type', u8]) {}
export class Rspd10119 extends reply(10119, { reward: list(StruckReward) }) {}

/** Maps on which god generals appear (`type` 1) or are gone (0); `count` 0 marks the one map of their birth. */
export class Rspd10120 extends reply(10120, { list: list(StruckMallList), type: u8 }) {}

/** Drops that are gone, by kind. */
export class Rspd10121 extends reply(10121, { type: list(StruckIdList) }) {}

/** Challenges the next stage. The reply has the stage after the fight; `state` 0 when it was lost. */
export class Rqst13000 extends request(13000) {}
export class Rspd13000 extends reply(13000, { point_num: u32, state: u8 }) {}

// What the player's figure asks of the battle server

/** Begins to collect an object, and gives it up. */
export class Rqst14604 extends request(14604, ['collectid', u32]) {}
export class Rqst14605 extends request(14605) {}

/** Attacks a player, and a boss. */
export class Rqst14606 extends request(14606, ['attack_id', u32]) {}
export class Rqst14616 extends request(14616, ['id', u32]) {}

/** An item lying on a map (no message carries it). */
export class StruckGoodsDrop extends record({
  drop_id: u32,
  playerid: u32,
  x: u16,
  y: u16,
  quality: u8,
  lv: u16,
  goods_type: u8,
  goods_id: u32,
  num: u32,
  protect_time: u32,
  expire_time: u32,
}) {}
