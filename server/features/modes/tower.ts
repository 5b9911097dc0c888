/** The tower: each floor is won once for its reward, and once a day the highest one passed is swept. */
import { parseRewards } from '../../../src/config/kinds';
import { TowerVo } from '../../../src/config/tower';
import { Rqst12500, Rqst12501, Rspd12500, Rspd12501, TowerDeed } from '../../../src/protocol/tower';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, onNewDay, Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { monsterSide } from '../../fight/sides';
import { openingOf } from '../account/functions';
import { fight, giveSpoils } from '../battle/battle';
import { did, measure } from '../hud/deeds';
import { give, shown } from '../items/bag';
import { announce } from '../social/notices';
import { copyTips } from './copies';

const MAP = 123;
const tips = { ...copyTips, AT_THE_TOP: 203, SWEPT: 841 };
/** Whoever first passes a tenth floor is announced. */
const FIRST_UP = { notice: 51, every: 10 };
const VETERAN_FLOORS = 23;

const opening = openingOf('TOWER');

const tower = part('tower', () => ({ layer: 0, swept: false }));
/** The highest floor that anybody has passed, by server. */
const heights = part('towerHeights', () => ({ best: {} as Record<string, number> }));

function pass(player: Player, floor: number) {
  tower(player).layer = floor;
  const { best } = heights(player.world);
  if (floor <= (best[player.sid] ?? 0)) return;
  best[player.sid] = floor;
  if (floor % FIRST_UP.every === 0) announce(player, FIRST_UP.notice, player.name, floor);
}

function climb(player: Player) {
  const floor = recordOf(TowerVo, tower(player).layer + 1);
  if (!floor) throw new Refusal(tips.AT_THE_TOP);
  const foe = monsterSide(floor.monsters, Number(floor.notes.str), floor.monsterId);
  fight(player, { map: MAP, foe }, ({ won }) => {
    did(player, 'tower_fight');
    if (won) pass(player, floor.id);
    giveSpoils(player, won, floor.rewards);
    player.send(new Rspd12501({ layer: tower(player).layer }));
  });
}

function sweep(player: Player) {
  const own = tower(player);
  const floor = recordOf(TowerVo, own.layer);
  if (!floor) throw new Refusal(tips.NOT_CLEARED);
  if (own.swept) throw new Refusal(tips.SWEPT);
  own.swept = true;
  // A sweep counts as a fight, so that the daily task can still be done from the top floor.
  did(player, 'tower_fight');
  give(player, parseRewards(floor.notes.sweep), shown.AT_ONCE);
  player.send(new Rspd12501({ layer: own.layer }));
}

const tellTower = (player: Player) => player.send(new Rspd12500({ layer: tower(player).layer }));

on(Rqst12500, tellTower);

on(Rqst12501, (player, { code }) => {
  opening.require(player);
  if (code === TowerDeed.SWEEP) sweep(player);
  else climb(player);
});

onNewDay((player) => {
  tower(player).swept = false;
});

measure('tower', (player) => tower(player).layer);

command('tower 30', 'Floors of the tower that are passed', (player, [floors = '0']) => {
  if (floors !== '0' && !recordOf(TowerVo, Number(floors))) throw new NotDone(`There is no floor ${floors}`);
  tower(player).layer = Number(floors);
  tellTower(player);
});

onVeteran((player) => {
  tower(player).layer = VETERAN_FLOORS;
});
