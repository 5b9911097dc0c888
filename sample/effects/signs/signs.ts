/** Effects of screens and of the world, by the names that the client asks for. */
import type { Effect } from '../effect';
import { STUFF } from '../light';
import { SEALS } from '../seals';
import { answer, calling, cleared, rays, soulLamp } from './ceremonies';
import { rolled, rolling } from './dice';
import { appear, clash, find, fury, leave } from './fights';
import { boxGlow, rareGlow, roundGlow } from './glows';
import { levelUp, powerFire, powerUp, starUp, tap } from './growth';
import { hand } from './guide';

/**
 * Maps the names to ready effects, so that a caller finds one by its string alone. Some entries
 * are finished records, others are built once on loading by makers such as boxGlow, rareGlow,
 * clash and find, which take the stuff, size, label or picture. SEALS is spread in between: its
 * keys would replace equal ones above it and give way to equal ones below. A name without an entry
 * gives undefined.
 */
const { lamp, gold, fire, wood } = STUFF;

/** From the effect folder, by file name. */
export const SIGNS: Record<string, Effect> = {
  hd: roundGlow(36),
  yqgx: roundGlow(31),
  task: boxGlow(lamp, 336, 60, 12),
  pass_challenge: boxGlow(lamp, 106, 50, 14),
  pass_automatic: boxGlow(wood, 106, 50, 14),
  quality_5: rareGlow(lamp),
  quality_6: rareGlow(fire),
  yindao: hand,
  click: tap,
  power_up: powerUp,
  power_fire: powerFire,
  starup: starUp,
  levelup: levelUp,
  fight: clash(),
  zdz: clash('战斗中'),
  zhandou: clash('探索中'),
  generals_fury: fury,
  generals_add: appear,
  generals_die: leave,
  map_recruit: find('magic-lamp', ['#F4C868', '#FFF0C0', '#C6402F'], gold),
  map_recruit2: find('scroll-unfurled', ['#FAEED2', '#C6402F', '#F4C868'], lamp),
  map_challenge: find('crossed-swords', ['#CBD8E0', '#F4C868'], fire),
  light: rays,
  clear: cleared,
  search_1: calling,
  search_2: answer,
  ...SEALS,
  shenghun: soulLamp,
  throw_roll: rolling,
  throw_result: rolled,
};
