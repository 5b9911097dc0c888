/** The collection: a hero counts once it has been owned, and a complete group strengthens the lineup. */
import { HandbookVo } from '../../../src/config/heroes';
import { Rqst12000, Rspd12000 } from '../../../src/protocol/heroes';
import { idList } from '../../../src/protocol/records';
import { derived } from '../../core/derived';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onSettle } from '../../core/registry';
import { records } from '../../core/sheets';
import { measure } from '../hud/deeds';
import { bag } from '../items/bag';
import { heroesOf, teamShare } from './heroes';

/** `seen`: how many entries the bag had ever had when it was last searched for new heroes. */
const collection = part('handbook', () => ({ heroes: [] as number[], seen: 0 }));

/** How many entries the bag has ever had. This is asked after every request, and few of them open the bag. */
const entriesOf = derived((player) => bag(player).next);

/** The first star step of every hero that the player has owned. */
function collected(player: Player): number[] {
  const own = collection(player);
  if (own.seen !== entriesOf(player)) {
    own.seen = entriesOf(player);
    own.heroes = [...new Set([...own.heroes, ...heroesOf(player).map(({ record }) => record.reborn)])];
  }
  return own.heroes;
}

onSettle(collected);

on(Rqst12000, (player) => player.send(new Rspd12000({ IdLists: idList(collected(player)) })));

teamShare((player) => {
  const heroes = collected(player);
  return records(HandbookVo)
    .filter(({ num }) => num.every((id) => heroes.includes(Number(id))))
    .flatMap(({ bonuses }) => bonuses);
});

measure('hero_kinds', (player) => collected(player).length);
