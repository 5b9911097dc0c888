/** Titles: activated with an item, or earned by reaching the `~goal` of their row. All of them strengthen the team. */

import { readGoal } from '../../../sample/data/goals';
import { TitleBaseVo } from '../../../src/config/title';
import { StruckIdList } from '../../../src/protocol/records';
import { LookKind } from '../../../src/protocol/scene';
import {
  Rqst11000,
  Rqst11001,
  Rqst11002,
  Rqst11003,
  Rspd11000,
  Rspd11001,
  Rspd11002,
  Rspd11003,
  TitleAction,
} from '../../../src/protocol/title';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { ALREADY_ACTIVATED, NOT_ACTIVATED } from '../account/looks';
import { totalsOf } from '../heroes/attributes';
import { teamShare } from '../heroes/heroes';
import { measure, reached } from '../hud/deeds';
import { take } from '../items/bag';
import { wear } from '../world/scene';

const OF_A_VETERAN = 204;

const opening = openingOf('TITLE');
const titles = part('title', () => ({ activated: [] as number[] }));

/** Goals only ever grow, so earned titles needn't be saved. Power can't be a goal, since titles add to it. */
const goals = new Map(
  records(TitleBaseVo).flatMap(({ id, notes }) => (notes.goal ? [[id, readGoal(notes.goal)] as const] : [])),
);

function owns(player: Player, id: number): boolean {
  const goal = goals.get(id);
  return goal ? reached(player, goal.deed) >= goal.needed : titles(player).activated.includes(id);
}

const titlesOf = (player: Player) =>
  opening.isOpen(player) ? records(TitleBaseVo).filter(({ id }) => owns(player, id)) : [];
const bonusesOf = (player: Player) => titlesOf(player).flatMap((title) => title.getNatures());

on(Rqst11000, (player) => player.send(new Rspd11000({ natures: totalsOf(bonusesOf(player)) })));

// The titles of all kinds are listed: the client takes away every earned title that a reply leaves out.
on(Rqst11001, (player, { code }) =>
  player.send(new Rspd11001({ code, lst: titlesOf(player).map(({ id }) => new StruckIdList({ id })) })),
);

on(Rqst11002, (player, { id, type }) => {
  opening.require(player);
  if (type === TitleAction.ACTIVATE) {
    const title = recordOf(TitleBaseVo, id);
    if (owns(player, id)) throw new Refusal(ALREADY_ACTIVATED);
    if (!title?.item_id) throw new Refusal(NOT_ACTIVATED);
    take(player, [title.price]);
    titles(player).activated.push(id);
    player.send(new Rspd11002({ id, type }));
    return;
  }
  if (!owns(player, id)) throw new Refusal(NOT_ACTIVATED);
  player.send(new Rspd11002({ id, type: TitleAction.WEAR }));
  wear(player, LookKind.TITLE, id);
});

on(Rqst11003, (player, { id }) => {
  const goal = goals.get(id);
  player.send(new Rspd11003({ id, value: goal ? Math.min(goal.needed, reached(player, goal.deed)) : 0 }));
});

teamShare(bonusesOf);
measure('title', (player) => titlesOf(player).length);

onVeteran((player) => {
  titles(player).activated = [OF_A_VETERAN];
  wear(player, LookKind.TITLE, OF_A_VETERAN);
});
