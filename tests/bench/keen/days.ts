/** The days of a player who pays nothing, and does on each visit everything that can be done. */

import { readGoal } from '../../../sample/data/goals';
import { recordOf } from '../../../server/core/sheets';
import { setOpenTime } from '../../../server/features/account/servers';
import { moveClock } from '../../../server/features/account/time';
import { runningEvent } from '../../../server/features/economy/activity/activityHub';
import { reached } from '../../../server/features/hud/deeds';
import { TaskVo } from '../../../src/config/tasks';
import { Rqst14601 } from '../../../src/protocol/battlefield';
import { Rqst13500 } from '../../../src/protocol/boss';
import { QuickPayment, Rqst13001 } from '../../../src/protocol/earnings';
import { DonateCode, HERO_DONATION, Rqst13605 } from '../../../src/protocol/legion';
import { Rqst11101, Rqst11103 } from '../../../src/protocol/mall';
import { Attempt, Rqst12100 } from '../../../src/protocol/material';
import { Rqst13701, Rqst13703 } from '../../../src/protocol/tavern';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { celebrate, collect, handIn, shop, tasksOf } from './claiming';
import { advance, makeRounds } from './fighting';
import { grow } from './growing';
import type { Income } from './Ledger';
import type { Seat } from './Seat';

/** The hour at which each visit begins, and its minutes. */
export const HABITS = {
  keen: [
    [8, 15],
    [12, 20],
    [20, 45],
  ],
  casual: [[19, 15]],
};
export type Habit = keyof typeof HABITS;

const [PLAIN_TICKET, PLAIN_SUMMONS] = [3, 1];

/** Where the player stands in the evening. */
export interface Evening {
  /**
   * Counts from 1, the day on which the server opens.
   */
  day: number;
  level: number;
  stage: number;
  tower: number;
  power: number;
  /**
   * Id of the first task in the list at the end of the day's last visit.
   */
  task: number;
  /**
   * What came in since the evening before, as each evening turns the ledger's page.
   */
  income: Income;
}

/** Begins on the next morning, which becomes the server's first day. */
export async function* playDays(seat: Seat, days: number, habit: Habit = 'keen'): AsyncGenerator<Evening> {
  const { world } = seat.game;
  const { clock } = world;
  const first = clock.day() + 1;
  // Opening at the start of that day makes the loop's day 1 the server's first day too.
  setOpenTime(world, 's59', clock.startOf(first));
  for (let day = 1; day <= days; day++) {
    let task = 0;
    for (const [hour, minutes] of HABITS[habit]) {
      // moveClock gets a difference, not a time: the visit at 8 on day 1 aims at 28800 seconds
      // after that day's start. The hours in HABITS must therefore ascend, and a visit must end
      // before the next begins, or the clock would go back.
      moveClock(world, clock.startOf(first + day - 1) + hour * 3600 - clock.now());
      await seat.come();
      await visit(seat, minutes);
      // Has to precede leaving, since the list is asked over the socket.
      [{ TaskId: task }] = await tasksOf(seat);
      await seat.leave();
    }
    // These come from the server's state, so they can still be read after the seat has left.
    const [stage, tower, power] = ['stage', 'tower', 'power'].map((figure) => reached(seat.player, figure));
    yield { day, level: seat.level, stage, tower, power, task, income: seat.ledger.turnPage() };
  }
}

async function visit(seat: Seat, minutes: number) {
  await seat.stays(1);
  await collect(seat);
  await makeRounds(seat);
  await seat.stays(minutes);
  await celebrate(seat);
  await shop(seat);
  await handIn(seat);
  // followTask runs only when there was nothing to hand in. The visit ends once neither of them
  // finishes a task.
  do {
    await grow(seat);
    await advance(seat);
  } while ((await handIn(seat)) || (await followTask(seat)));
}

/** Goes where the main task points. Returns whether that has finished it. */
async function followTask(seat: Seat): Promise<boolean> {
  const [{ TaskId }] = await tasksOf(seat);
  const { deed } = readGoal(recordOf(TaskVo, TaskId)!.notes.goal);
  // For these goals no request is sent and no time passes; false ends the visit.
  if (/^(stage|level|tower)$/.test(deed)) return false;
  await collect(seat);
  // Each detour costs a minute of game time on top of the visit's own.
  await seat.stays(1);
  await makeRounds(seat);
  if (deed === 'quick_battle') await seat.does(new Rqst13001(QuickPayment.COST_1));
  if (deed === 'boss_visit') await seat.does(new Rqst13500());
  if (deed === 'market') await shop(seat);
  // The purchase and the summons come first, so that their yield can be in the bag when a general
  // is picked for the donation.
  if (deed === 'guild_donate') {
    await seat.does(new Rqst11101(PLAIN_TICKET, 1));
    await seat.does(new Rqst11103(PLAIN_SUMMONS, 0));
    const instance = seat.spare(GoodsTypeEnum.GENERAL).at(-1)?.instance ?? '';
    await seat.does(new Rqst13605(DonateCode.GIVE, HERO_DONATION, instance));
  }
  // The second request is sent only if the first went through.
  if (deed === 'tavern_card' && (await seat.does(new Rqst13703()))) await seat.does(new Rqst13701(1));
  // The deed includes its argument, so "material(2)" would not match.
  if (deed === 'material(1)') await seat.does(new Rqst12100(1, 1, Attempt.CHALLENGE));
  if (deed === 'battlefield')
    await seat.does(new Rqst14601(runningEvent(seat.game.world, 'KF_CRAZY_BASE')?.id ?? 0));
  // True sends visit round again, with the next task in front.
  return handIn(seat);
}
