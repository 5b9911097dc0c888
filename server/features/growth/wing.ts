/** The wing: its ranks and stars, its skill, its sharpening, its looks, and what they add to the team. */
import type { Place } from '../../../src/config/ladder';
import { Wings_configVo, Wings_ruihuaVo, Wings_skillVo, WingsVo } from '../../../src/config/wing';
import { LookKind } from '../../../src/protocol/scene';
import {
  Rqst11300,
  Rqst11301,
  Rqst11302,
  Rqst11303,
  Rqst11304,
  Rqst11305,
  Rspd11300,
  Rspd11301,
  Rspd11302,
  Rspd11303,
  Rspd11304,
  Rspd11305,
  Sharpening,
} from '../../../src/protocol/wing';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { placeLeft, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { NOT_ACTIVATED, worn } from '../account/looks';
import { teamShare } from '../heroes/heroes';
import { did, measure } from '../hud/deeds';
import { announce } from '../social/notices';
import { wear } from '../world/scene';
import { bonusesOf, byPlace, feed, practise } from './companions';

/**
 * Keeps a player's wing and answers the requests that raise it, practise its skill and sharpening,
 * or change its look. The growth itself is worked out by `feed` and `practise`, which get a ladder
 * or list of levels from here and hand each result to a callback; the callback saves it in the
 * `wing` part and replies. The look that the player wears is kept apart from the wing's rank, so a
 * new rank has to be put on separately. While the wing's function is closed, it adds nothing to
 * the team and counts as rank 0.
 */
const NEW_RANK_NEWS = 41;

const [config] = records(Wings_configVo);
/**
 * `feed` works with positions in this list, so its order is the order in which the wing grows.
 */
const levels = records(WingsVo);
const levelAt = byPlace(levels, ({ rank, star }) => [rank, star]);
const feeding = { itemId: config.wings_item_id, levels, atTheTop: 79 };
const skill = {
  ladder: config.skillLadder,
  itemId: config.skill_item_id,
  at: byPlace(records(Wings_skillVo), ({ rank, lv }) => [rank, lv]),
  atTheTop: 78,
};
const sharpening = {
  ladder: config.ruihuaLadder,
  itemId: config.ruihua_item_id,
  at: byPlace(records(Wings_ruihuaVo), ({ rank, lv }) => [rank, lv]),
  atTheTop: 77,
};
const opening = openingOf('WING');
const skillOpening = openingOf('WING', 7);
const sharpeningOpening = openingOf('WING', 20);

const FIRST: Place = [1, 1];

/**
 * The last function takes the saved places through `placeLeft` along with the places that the
 * sheets have now, and stores the results. `exp` stays as it was.
 */
export const wing = part(
  'wing',
  () => ({ rank: 1, star: 1, exp: 0, skill: FIRST, sharpening: FIRST }),
  (own) => {
    const placesOf = (rows: readonly { rank: number; lv: number }[]) =>
      rows.map(({ rank, lv }): Place => [rank, lv]);
    [own.rank, own.star] = placeLeft(
      levels.map(({ rank, star }): Place => [rank, star]),
      [own.rank, own.star],
    );
    own.skill = placeLeft(placesOf(records(Wings_skillVo)), own.skill);
    own.sharpening = placeLeft(placesOf(records(Wings_ruihuaVo)), own.sharpening);
  },
);

/**
 * `wing_app` comes from the looks and can differ from `wing_stage`, the rank reached.
 */
function tellWing(player: Player) {
  const { rank, star, exp } = wing(player);
  const wing_app = worn(player).wing_stage;
  player.send(new Rspd11300({ wing_stage: rank, wing_star: star, wing_exp: exp, wing_app }));
}

function tellSkill(player: Player) {
  const [skill_stage, skill_level] = wing(player).skill;
  player.send(new Rspd11302({ skill_stage, skill_level }));
}

function tellSharpening(player: Player) {
  const [rank, lv] = wing(player).sharpening;
  player.send(new Rspd11305({ rank, lv }));
}

function putOn(player: Player, look: number) {
  player.send(new Rspd11304({ app_id: look }));
  wear(player, LookKind.WING, look);
}

on(Rqst11300, tellWing);
on(Rqst11302, tellSkill);

on(Rqst11301, (player, { auto_buy, auto_type }) => {
  opening.require(player);
  const own = wing(player);
  // Noted before `feed`, whose callback overwrites `own.rank`; the look and the news below compare
  // against it.
  const before = own.rank;
  // `indexOf` compares by identity, so `levelAt` has to return the very row that is in `levels`.
  const from = { index: levels.indexOf(levelAt([own.rank, own.star])!), exp: own.exp };
  // Saving and replying happen together in the callback, so the reply shows what `own` then holds.
  feed(player, feeding, from, { buys: auto_buy === 1, allAtOnce: auto_type === 1 }, (index, exp) => {
    const { rank, star } = levels[index];
    Object.assign(own, { rank, star, exp });
    player.send(new Rspd11301({ stage: rank, star, exp }));
  });
  did(player, 'wing');
  // Whoever chose another look keeps it.
  const look = worn(player).wing_stage;
  // A wing that rises from rank 3 to 4 is put on if the player wore none (0) or the look of rank
  // 3. A player who wore the look of rank 1 keeps it.
  if (look !== own.rank && [0, before].includes(look)) putOn(player, own.rank);
  if (own.rank > before) announce(player, NEW_RANK_NEWS, player.state.name, own.rank);
});

on(Rqst11303, (player, { auto_type }) => {
  skillOpening.require(player);
  const own = wing(player);
  practise(player, skill, own.skill, auto_type === 1, (reached) => {
    own.skill = reached;
    player.send(new Rspd11303({ stage: reached[0], level: reached[1] }));
  });
});

on(Rqst11304, (player, { app_id }) => {
  opening.require(player);
  // Looks are numbered like ranks: at rank 4 the looks 1 to 4 can be worn.
  if (app_id < 1 || app_id > wing(player).rank) throw new Refusal(NOT_ACTIVATED);
  putOn(player, app_id);
});

on(Rqst11305, (player, { type }) => {
  // Other types only ask, and they get their answer even while sharpening is closed.
  if (type !== Sharpening.UPGRADE) return tellSharpening(player);
  sharpeningOpening.require(player);
  const own = wing(player);
  practise(player, sharpening, own.sharpening, false, (reached) => {
    // Must come before `tellSharpening`, which reads the place from the part.
    own.sharpening = reached;
    tellSharpening(player);
  });
  did(player, 'wing_sharpen');
});

measure('wing', (player) => (opening.isOpen(player) ? wing(player).rank : 0));

/** The first steps of skill and sharpening count before their functions open: the screen shows them as the wing's own. */
teamShare((player) => {
  if (!opening.isOpen(player)) return [];
  const own = wing(player);
  return [
    ...(levelAt([own.rank, own.star])?.natures ?? []),
    ...bonusesOf(skill, own.skill),
    ...bonusesOf(sharpening, own.sharpening),
  ];
});

function setWing(player: Player, [rank, star]: Place, skills: Place) {
  // Skill and sharpening share one array here. That holds as long as places are replaced whole, as
  // the handlers do, and not changed in place.
  Object.assign(wing(player), { rank, star, exp: 0, skill: skills, sharpening: skills });
  for (const tell of [tellWing, tellSkill, tellSharpening]) tell(player);
}

command(
  'wing 3 10 2 5',
  'A wing by rank and star, then rank and level of skill and sharpening',
  (player, words) => {
    // Words left out count as 1, so `wing 3` means rank 3, star 1, with skill and sharpening at
    // rank 1, level 1.
    const [rank, star = 1, skillRank = 1, lv = 1] = words.map(Number);
    const skills: Place = [skillRank, lv];
    // All three places are looked up before anything changes, so a wrong number leaves the wing as
    // it was.
    if (!levelAt([rank, star]) || !skill.at(skills) || !sharpening.at(skills))
      throw new NotDone(`There is no wing ${words.join(' ')}`);
    // The look comes first, because `setWing` sends the worn look along with the new rank.
    wear(player, LookKind.WING, rank);
    setWing(player, [rank, star], skills);
  },
);

onVeteran((player) => setWing(player, [7, 4], [2, 6]));
