/** The heroes, their places in the team, and the power that they make together. */
import { GeneralBaseVo, GeneralConfigVo } from '../../src/config/heroes';
import { Rqst10902, Rspd10902 } from '../../src/protocol/heroes';
import { Rspd10702 } from '../../src/protocol/player';
import { StruckGeneral } from '../../src/protocol/records';
import { GoodsTypeEnum } from '../../src/protocol/things';
import type { Player } from '../core/Player';
import { part } from '../core/part';
import { on, onSettle } from '../core/registry';
import { recordOf, records } from '../core/sheets';
import { bag, details, pieceOf, tellPieces } from './bag';
import { measure } from './deeds';

/** A hero's training. `pos`: 1 to 6 in the team, 7 to 12 at its side, 0 neither. */
interface Training {
  lv: number;
  pos: number;
}

const TEAM = 6;
/** A level adds so much of a hero's first figures. */
const GROWTH = 0.15;

const trainings = part('heroes', () => ({}) as Record<string, Training>);

/**
 * Creates the entry at the first question, at level 1 and outside the team, so callers can change
 * what they get and it is kept. Even mere reading adds an entry for an unknown instance.
 */
export function trainingOf(player: Player, instance: string): Training {
  const all = trainings(player);
  all[instance] ??= { lv: 1, pos: 0 };
  return all[instance];
}

/** Puts a hero to a place in the team. */
export function place(player: Player, instance: string, pos: number) {
  trainingOf(player, instance).pos = pos;
}

/** Every hero that the player owns, by instance id. */
export const heroesOf = (player: Player): string[] =>
  Object.keys(bag(player).pieces).filter(
    (instance) => bag(player).pieces[instance].type === GoodsTypeEnum.GENERAL,
  );

/**
 * The heroes at places 1 to 6 in the order of their places. Those at its side, 7 to 12, are left
 * out and so add nothing to the team's power.
 */
const teamOf = (player: Player): string[] =>
  heroesOf(player)
    .filter((instance) => trainingOf(player, instance).pos >= 1 && trainingOf(player, instance).pos <= TEAM)
    .sort((a, b) => trainingOf(player, a).pos - trainingOf(player, b).pos);

/**
 * An id without a record gets a blank one instead of undefined, so the figures can be worked out
 * without a check. The instance itself must be in the bag.
 */
const recordOfHero = (player: Player, instance: string): GeneralBaseVo =>
  recordOf(GeneralBaseVo, bag(player).pieces[instance].id) ?? new GeneralBaseVo();

function figuresOf(player: Player, instance: string) {
  // Level 1 adds nothing and each further level 15% of the first figures, without compounding:
  // level 11 gives a factor of 2.5.
  const grown = 1 + GROWTH * (trainingOf(player, instance).lv - 1);
  const hero = recordOfHero(player, instance);
  const [hp, att, def] = [hero.hp, hero.att, hero.def].map((value) => Math.round(value * grown));
  // Power is made from the figures after rounding. With 2500 life, 250 attack and 125 defence it
  // is 1000 + 1000 + 750 = 2750.
  return { hp, att, def, power: Math.round(0.4 * hp + 4 * att + 6 * def) };
}

function describeHero(player: Player, instance: string): StruckGeneral {
  const { lv, pos } = trainingOf(player, instance);
  const { id } = bag(player).pieces[instance];
  return new StruckGeneral({ id: instance, goods_id: id, lv, pos, ...figuresOf(player, instance) });
}

/** The heroes of the team in full. */
export const team = (player: Player): StruckGeneral[] =>
  teamOf(player).map((instance) => describeHero(player, instance));

// Registers how a hero's piece is described, under its goods type. This is why a change of level
// has to be followed by `tellPieces`, as in `trainTeam`.
details[GoodsTypeEnum.GENERAL] = (player, instance) => ({
  lv: trainingOf(player, instance).lv,
  pow: figuresOf(player, instance).power,
});

/** Sets the level of the whole team. */
export function trainTeam(player: Player, level: number) {
  const heroes = teamOf(player);
  // Held between 1 and the last level of the sheet, so 0 becomes 1.
  const lv = Math.min(Math.max(1, level), records(GeneralConfigVo)[0].lv_max);
  for (const instance of heroes) trainingOf(player, instance).lv = lv;
  tellPieces(player, heroes);
  player.send(new Rspd10902({ list: team(player) }));
}

on(Rqst10902, (player, { id, type }) => {
  // An id that isn't a hero in the bag gets no reply.
  if (pieceOf(player, id)?.type === GoodsTypeEnum.GENERAL)
    player.send(new Rspd10902({ list: [describeHero(player, id)], type }));
});

const sumOf = (player: Player, figure: 'power' | 'att' | 'def' | 'hp') =>
  teamOf(player).reduce((sum, instance) => sum + figuresOf(player, instance)[figure], 0);

export const powerOf = (player: Player): number => sumOf(player, 'power');

/** The power that the player was last told. */
const told = new WeakMap<Player, number>();

onSettle((player) => {
  const power = powerOf(player);
  const before = told.get(player);
  // Stored before the early return, so the first settling only notes the power and sends nothing.
  // Later ones send it only when it differs from the last.
  told.set(player, power);
  if (before === undefined || before === power) return;
  // The other figures go along only with a change of power; a change that leaves the power equal
  // isn't told.
  const [att, def, hp] = (['att', 'def', 'hp'] as const).map((figure) => String(sumOf(player, figure)));
  player.send(new Rspd10702({ power, att, def, hp }));
});

measure('power', powerOf);
measure('lineup', (player) => teamOf(player).length);
measure('hero_kinds', (player) => {
  // `reborn` is shared by the star steps of a hero, so two copies at different stars count as one
  // kind.
  const names = heroesOf(player).map((instance) => recordOfHero(player, instance).reborn);
  return new Set(names).size;
});
// Counts heroes at or above the level asked for, in the team or not. Levels 5, 12 and 20 make two
// for a goal of level 10.
measure(
  'hero_level',
  (player, level) =>
    heroesOf(player).filter((instance) => trainingOf(player, instance).lv >= Number(level)).length,
);
measure(
  'hero_star',
  (player, star) =>
    heroesOf(player).filter((instance) => recordOfHero(player, instance).star >= Number(star)).length,
);
