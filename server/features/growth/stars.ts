/** The star maps: each lets the heroes of its element strike harder at the element that they beat. */
import { sharedTips } from '../../../src/config/sharedTips';
import { Starmap_configVo, StarmapVo } from '../../../src/config/stars';
import {
  ELEMENTS,
  Rqst13400,
  Rqst13401,
  Rspd13400,
  Rspd13401,
  StruckConstellation,
} from '../../../src/protocol/stars';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { placeLeft, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { attributeTypes } from '../heroes/attributes';
import { fights, heroShare } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { items, take } from '../items/bag';

type Step = [rank: number, star: number];

const [config] = records(Starmap_configVo);
const opening = openingOf('STAR');
/**
 * The sheet's `lv` column is the star here. The key has to keep its commas, because `recordAt`
 * builds the same text from a `Step`: [2, 12] turns into "2,12".
 */
const steps = new Map(records(StarmapVo).map((one) => [`${one.attribute},${one.rank},${one.lv}`, one]));

/** By element. */
const starMaps = part(
  'stars',
  () => ({}) as Record<number, Step>,
  (own) => {
    // Keys come back as strings, and the comparison with `attribute` needs numbers.
    for (const element of Object.keys(own).map(Number)) {
      const rows = records(StarmapVo).filter(({ attribute }) => attribute === element);
      own[element] = placeLeft(
        rows.map(({ rank, lv }): Step => [rank, lv]),
        own[element],
      );
    }
  },
);

/**
 * An element without an entry stands at rank 1, star 0; the entry is written at the first rise.
 */
const stepOf = (player: Player, element: number): Step => starMaps(player)[element] ?? [1, 0];
const recordAt = (element: number, step: Step) => steps.get(`${element},${step}`);

function describe(player: Player, id: number) {
  const [lv, star] = stepOf(player, id);
  return new StruckConstellation({ id, lv, star });
}

function tellMaps(player: Player) {
  player.send(new Rspd13400({ info: ELEMENTS.map((element) => describe(player, element)) }));
}

on(Rqst13400, tellMaps);

on(Rqst13401, (player, { id }) => {
  opening.require(player);
  const step = stepOf(player, id);
  // The price of a rise stands in the row of the step that is left, not of the one that is
  // reached. An unknown element has no row and is refused below, before anything is taken.
  const current = recordAt(id, step);
  const next = config.stepAfter(...step);
  if (!current || !next) throw new Refusal(sharedTips.HIGHEST_LEVEL);
  take(player, [items(config.starmap_item_id, current.cost)]);
  starMaps(player)[id] = next;
  did(player, 'star_map');
  // The flag is 1 when the rank rose: a step from [1, 4] to [1, 5] sends 0, one into rank 2 sends
  // 1.
  player.send(new Rspd13401({ stste: Number(next[0] > current.rank), info: [describe(player, id)] }));
});

heroShare((player, hero) => {
  const { faction } = hero.record;
  // The hero's faction serves as the element. A hero outside the lineup gets no share.
  const current = fights(hero) && recordAt(faction, stepOf(player, faction));
  return current ? [[attributeTypes.restraint, current.restraint_ratio]] : [];
});

command('stars 1 2 12', 'A star map by element, rank and star', (player, [element, rank, star = '0']) => {
  const step: Step = [Number(rank), Number(star)];
  // Numbers that don't parse turn into NaN and find no row either, so they end here too.
  if (!recordAt(Number(element), step)) throw new NotDone(`There is no star map ${element} ${rank} ${star}`);
  starMaps(player)[Number(element)] = step;
  tellMaps(player);
});

onVeteran((player) => {
  // Each value is [rank, star], so element 1 stands at rank 3, star 8.
  Object.assign(starMaps(player), { 1: [3, 8], 2: [2, 12], 3: [2, 5], 4: [3, 10], 5: [4, 7] });
  tellMaps(player);
});
