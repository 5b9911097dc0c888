/** The sutra route: chapters of three levels that strengthen the team for good, and a hard road beside it. */

import { sumOf } from '../../../src/basics/numbers';
import { Building } from '../../../src/config/city';
import { sharedTips } from '../../../src/config/sharedTips';
import { LEVELS, SutraVo } from '../../../src/config/sutra';
import { Rqst12608 } from '../../../src/protocol/operator';
import { Rqst13300, Rspd13300, SutraDeed, SutraMode } from '../../../src/protocol/sutra';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { monsterSide } from '../../fight/sides';
import { fight, giveSpoils } from '../battle/battle';
import { needs, onOperator } from '../devtools/operator';
import { flat } from '../heroes/attributes';
import { teamShare } from '../heroes/heroes';
import { did, measure } from '../hud/deeds';
import { announce } from '../social/notices';
import { buildingLevel, needBuilding, rowAt } from './city';
import { copyTips } from './copies';

const MAP = 124;
/** Every tenth chapter is announced. */
const WALKED = { notice: 52, every: 10 };
const VETERAN = { normal: 7 * LEVELS + 1, hard: 2 };

const inOrder = [...records(SutraVo)].sort((a, b) => a.chapter - b.chapter || a.level - b.level);
const roads = { normal: inOrder.filter((one) => !one.isHard), hard: inOrder.filter((one) => one.isHard) };

/** The fights won on each road. */
const sutra = part('sutra', () => ({ normal: 0, hard: 0 }));

const chaptersDone = (player: Player) => Math.floor(sutra(player).normal / LEVELS);

function tellPosition(player: Player) {
  const { normal, hard } = sutra(player);
  player.send(
    new Rspd13300({ chapter: chaptersDone(player) + 1, level: (normal % LEVELS) + 1, hard: hard + 1 }),
  );
}

function walk(player: Player, road: keyof typeof roads) {
  const next = roads[road][sutra(player)[road]];
  if (!next) throw new Refusal(copyTips.NO_SUCH_FIGHT);
  needBuilding(player, Building.SUTRA);
  const built = buildingLevel(player, Building.SUTRA);
  const row = rowAt(Building.SUTRA, built);
  if (next.chapter > Number(row?.open))
    throw new Refusal(sharedTips.RISES_AT_LEVEL, `主城${row?.name}${built + 1}`);
  const foe = monsterSide(next.monsters, Number(next.notes.str), next.monsterId);
  fight(player, { map: MAP, foe }, ({ won }) => {
    did(player, 'sutra_fight');
    if (won) {
      sutra(player)[road]++;
      did(player, 'sutra');
      if (next.level === LEVELS && next.chapter % WALKED.every === 0)
        announce(player, WALKED.notice, player.name, next.chapter);
    }
    giveSpoils(player, won, next.getRewards);
    tellPosition(player);
  });
}

on(Rqst13300, (player, { type, state }) => {
  if (type === SutraDeed.FIGHT) walk(player, state === SutraMode.HARD ? 'hard' : 'normal');
  else tellPosition(player);
});

teamShare((player) => {
  const ends = roads.normal.slice(0, sutra(player).normal).filter(({ level }) => level === LEVELS);
  const total = (field: 'team_att' | 'team_def' | 'team_life') => sumOf(ends, (one) => one[field]);
  return flat(total('team_att'), total('team_def'), total('team_life'));
});

measure('sutra_chapter', chaptersDone);

/** Returns whether the roads have this many chapters. */
function passChapters(player: Player, normal: number, hard = sutra(player).hard): boolean {
  if ((normal !== 0 && !roads.normal[normal * LEVELS - 1]) || (hard !== 0 && !roads.hard[hard - 1]))
    return false;
  Object.assign(sutra(player), { normal: normal * LEVELS, hard });
  tellPosition(player);
  return true;
}

onOperator(Rqst12608, (player, { chapter }) => needs(passChapters(player, chapter)));

command(
  'sutra 14 3',
  'Chapters of the sutra route that are cleared: normal, then hard',
  (player, [normal, hard = '0']) => {
    if (!passChapters(player, Number(normal), Number(hard)))
      throw new NotDone('There are not so many chapters');
  },
);

onVeteran((player) => Object.assign(sutra(player), VETERAN));
