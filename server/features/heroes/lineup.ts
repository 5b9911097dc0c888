/** The player arranges the lineup and its assists, and fate bonds reward those who belong together. */
import { GeneralBaseVo, KarmaVo, RecommendBaseVo } from '../../../src/config/heroes';
import { FunctionOpenVo } from '../../../src/config/player';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  ASSIST_SLOTS,
  FormationChange,
  LINEUP_SLOTS,
  nextSlotFunction,
  Rqst10901,
  Rspd10901,
  Rspd10910,
  SOUL_FORM_LEVEL,
} from '../../../src/protocol/heroes';
import { StruckGeneralPos, StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on, onEnter, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { wealth } from '../account/money';
import { bag, give, tellPieces } from '../items/bag';
import { percent } from './attributes';
import {
  assists,
  assistsOf,
  bondsOfTeam,
  fights,
  type Hero,
  heroAt,
  heroesOf,
  heroOf,
  heroShare,
  lineupOf,
  place,
  slotted,
  train,
  wornBy,
} from './heroes';

const tips = { LAST_HERO: 46, SAME_LINE: 542, NO_ASSIST: 543 };

const HERO_FUNCTION = 3;
const ASSISTING = 40;

/** The level of play whose lineup a veteran follows, and the culture level that its heroes stay below. */
const VETERAN = { PLAY: 3, CULTURE: 10 };

type Benched = (player: Player, leaver: Hero, newcomer?: Hero) => void;

const benched: Benched[] = [];

/** Called when a hero leaves the lineup: what it wears goes to the one who takes its slot, or comes off. */
export const onBenched = (run: Benched) => benched.push(run);

onBenched((player, leaver, newcomer) => {
  const worn = wornBy(player, leaver);
  for (const instance of worn) bag(player).pieces[instance].cell = newcomer?.id ?? '';
  tellPieces(player, worn);
});

on(Rqst10901, (player, { type, pos, generalId }) => {
  const before = assists(player);
  if (type === FormationChange.TAKE_OFF) takeOff(player, pos);
  else if (type === FormationChange.PUT_ON || type === FormationChange.REPLACE)
    putOn(player, heroOf(player, generalId), pos);
  else if (type === FormationChange.MOVE) move(player, heroOf(player, generalId), pos);
  else if (type === FormationChange.FILL_ASSISTS) fillAssists(player);
  else throw new Refusal(sharedTips.WRONG_SLOT);
  player.send(new Rspd10901());
  tellAssists(player, before);
});

/** Nobody plays without a hero in the lineup. */
onEnter((player) => {
  const [first] = lineupOf(player).length ? [] : heroesOf(player);
  if (first) place(player, first.id, LINEUP_SLOTS[0]);
});

function takeOff(player: Player, pos: number) {
  const hero = heroAt(player, pos);
  if (!hero) throw new Refusal(sharedTips.WRONG_SLOT);
  if (fights(hero) && lineupOf(player).length === 1) throw new Refusal(tips.LAST_HERO);
  leave(player, hero);
}

function putOn(player: Player, hero: Hero, pos: number) {
  const toLineup = LINEUP_SLOTS.includes(pos);
  if (hero.pos || !(toLineup || ASSIST_SLOTS.includes(pos))) throw new Refusal(sharedTips.WRONG_SLOT);
  const leaver = heroAt(player, pos);
  const rivals = toLineup ? lineupOf(player) : placed(player);
  if (rivals.some((other) => other.pos !== pos && sameLine(other, hero))) throw new Refusal(tips.SAME_LINE);
  if (!toLineup) needOpen(player, ASSISTING);
  else if (!leaver) needOpen(player, nextSlotFunction(lineupOf(player).length));
  if (leaver) leave(player, leaver, hero);
  place(player, hero.id, pos);
}

function move(player: Player, hero: Hero, pos: number) {
  if (!fights(hero) || !LINEUP_SLOTS.includes(pos)) throw new Refusal(sharedTips.WRONG_SLOT);
  const other = heroAt(player, pos);
  place(player, hero.id, pos);
  if (other) place(player, other.id, hero.pos);
}

function leave(player: Player, hero: Hero, newcomer?: Hero) {
  if (fights(hero)) for (const run of benched) run(player, hero, newcomer);
  place(player, hero.id, 0);
}

/** Gives each free assist slot to the hero who completes the most bonds. */
function fillAssists(player: Player) {
  needOpen(player, ASSISTING);
  const before = assistsOf(player).length;
  const owned = heroesOf(player);
  for (const pos of ASSIST_SLOTS.filter((slot) => !heroAt(player, slot))) {
    const present = placed(player);
    const open = lineupOf(player).flatMap((hero) =>
      bondsOf(hero).filter((bond) => !bond.isEquipmentBond && !activeBonds(player, hero).includes(bond)),
    );
    const [best] = owned
      .filter((hero) => !present.some((other) => sameLine(other, hero)))
      .map((hero) => ({ hero, bonds: open.filter((bond) => bond.needs(hero.record.id)).length }))
      .sort((a, b) => b.bonds - a.bonds);
    if (best?.bonds) place(player, best.hero.id, pos);
  }
  if (assistsOf(player).length === before) throw new Refusal(tips.NO_ASSIST);
}

function tellAssists(player: Player, before: StruckGeneralPos[]) {
  const now = assists(player);
  const missingIn = (list: StruckGeneralPos[]) => (one: StruckGeneralPos) =>
    !list.some(({ id, pos }) => id === one.id && pos === one.pos);
  const left = before.filter(missingIn(now)).map(({ id }) => new StruckGeneralPos({ id }));
  const change = [...left, ...now.filter(missingIn(before))];
  if (change.length) player.send(new Rspd10910({ change }));
}

/** Refuses a part of the hero function that the player's level hasn't opened. */
export function needOpen(player: Player, sub: number) {
  const row = records(FunctionOpenVo).find((one) => one.id === HERO_FUNCTION && one.sub === sub);
  const level = Number(row?.condition[0] ?? 0);
  if (wealth(player).lv < level) throw new Refusal(sharedTips.OPENS_AT_LEVEL, level);
}

const placed = (player: Player) => [...lineupOf(player), ...assistsOf(player)];
const sameLine = (a: Hero, b: Hero) => a.record.reborn === b.record.reborn;

// Fate bonds

const bondsOf = (hero: Hero): KarmaVo[] =>
  hero.record.karma.flatMap((id) => recordOf(KarmaVo, Number(id)) ?? []);

/** A hero's bonds that are fulfilled: by what it wears, or by somebody in any slot. */
function activeBonds(player: Player, hero: Hero): KarmaVo[] {
  const { pieces } = bag(player);
  const present = [...wornBy(player, hero), ...slotted(player)].map((instance) => pieces[instance]?.id);
  return bondsOf(hero).filter((bond) => present.some((id) => bond.needs(id)));
}

bondsOfTeam.push((player) =>
  lineupOf(player).flatMap((hero) => activeBonds(player, hero).map(({ id }) => id)),
);

heroShare((player, hero) =>
  (fights(hero) ? activeBonds(player, hero) : []).flatMap((bond) =>
    percent(bond.att_ratio, bond.def_ratio, bond.life_ratio),
  ),
);

/** A recommended lineup around the first hero, with a copy of each and a friend for every bond on the bench. */
onVeteran((player) => {
  const gain = (id: number) =>
    give(player, [new StruckReward({ type: GoodsTypeEnum.GENERAL, id, num: 1 })])[0];
  const wanted = records(RecommendBaseVo)
    .filter(({ id }) => id === VETERAN.PLAY)
    .flatMap(({ generalIds }) => generalIds.flatMap((id) => recordOf(GeneralBaseVo, Number(id)) ?? []));
  for (const pos of LINEUP_SLOTS.filter((slot) => !heroAt(player, slot))) {
    const next = wanted.find(({ reborn }) => !placed(player).some(({ record }) => record.reborn === reborn));
    if (next) place(player, gain(next.id), pos);
  }
  for (const hero of lineupOf(player)) {
    const hasSoul = hero.record.soul && !hero.record.next;
    train(player, hero.id, {
      lv: Math.max(1, wealth(player).lv - hero.pos),
      streng: VETERAN.CULTURE - hero.pos,
      soul_lv: hasSoul ? SOUL_FORM_LEVEL : 0,
    });
    gain(hero.record.reborn);
    for (const bond of bondsOf(hero)) if (!bond.isEquipmentBond) gain(Number.parseInt(bond.need, 10));
  }
}, 'belongings');
