/** The first hour of a new player, who does what the main task asks for and trains when a fight is lost. */

import { readGoal } from '../../../sample/data/goals';
import { recordOf } from '../../../server/core/sheets';
import { reached, timesDone } from '../../../server/features/hud/deeds';
import { TaskVo } from '../../../src/config/tasks';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { QuickPayment, Rqst13001 } from '../../../src/protocol/earnings';
import { Attempt, Rqst12100 } from '../../../src/protocol/material';
import { Rqst10118, Rqst13000 } from '../../../src/protocol/scene';
import { Rqst13701, Rqst13702, Rqst13703 } from '../../../src/protocol/tavern';
import { Rqst12501, TowerDeed } from '../../../src/protocol/tower';
import { collect, handIn, shop, tasksOf } from './claiming';
import { duel, meet, serveLegion } from './fighting';
import { arrange, forge, raiseCompanions, summon, trainHeroes, unpack } from './growing';
import type { Seat } from './Seat';

/** Where a new player stands after an hour. */
export interface FirstHour {
  level: number;
  stage: number;
  power: number;
  task: number;
  /** By the minute: what was lost, such as `stage 10`. */
  defeats: [minute: number, fight: string][];
}

const MINUTES = 60;

/** The fights that a main task asks for until their figure is high enough. */
const ladders: Partial<Record<string, () => PacketBase>> = {
  stage: () => new Rqst13000(),
  tower: () => new Rqst12501(TowerDeed.CLIMB),
};

async function invite(seat: Seat) {
  for (const step of [unpack, summon, arrange]) await step(seat);
}

/** What a task asks for beyond the training and the gifts of every minute. */
const deeds: Record<string, (seat: Seat) => Promise<unknown>> = {
  summon_high: invite,
  lineup: invite,
  star_map: raiseCompanions,
  talisman: raiseCompanions,
  hero_star: raiseCompanions,
  mount: raiseCompanions,
  quick_battle: (seat) => seat.does(new Rqst13001(QuickPayment.FREE)),
  'travel_map(2)': (seat) => seat.does(new Rqst10118(2)),
  'material(1)': (seat) => seat.does(new Rqst12100(1, 1, Attempt.CHALLENGE)),
  friend_apply: meet,
  arena: duel,
  guild: serveLegion,
  guild_donate: serveLegion,
  market: shop,
  async tavern_card(seat) {
    await seat.does(new Rqst13703());
    await seat.does(new Rqst13701(1));
    await seat.repeats(() => new Rqst13702(0));
  },
};

const duelsLost = (seat: Seat) => timesDone(seat.player, 'arena') - timesDone(seat.player, 'arena_win');

/** A fight, or what else a task asks for, takes a minute. */
export async function playFirstHour(seat: Seat): Promise<FirstHour> {
  await seat.come();
  const { player } = seat;
  const defeats: FirstHour['defeats'] = [];
  let task = 0;
  for (let minute = 1; minute <= MINUTES; minute++) {
    await seat.stays(1);
    await handIn(seat);
    [{ TaskId: task }] = await tasksOf(seat);
    const { deed } = readGoal(recordOf(TaskVo, task)!.notes.goal);
    const fight = ladders[deed];
    if (!fight || defeats.at(-1)?.[0] === minute - 1)
      for (const step of [trainHeroes, forge]) await step(seat);
    const [height, lost] = [reached(player, deed), duelsLost(seat)];
    if (fight) await seat.does(fight());
    else {
      await collect(seat);
      await deeds[deed]?.(seat);
    }
    if (fight && reached(player, deed) === height) defeats.push([minute, `${deed} ${height + 1}`]);
    if (duelsLost(seat) > lost) defeats.push([minute, 'a duel']);
  }
  const [stage, power] = ['stage', 'power'].map((figure) => reached(player, figure));
  const { level } = seat;
  await seat.leave();
  return { level, stage, power, task, defeats };
}
