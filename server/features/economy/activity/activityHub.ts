/** The events of the day, as the hub lists them: which of them runs, and how often each can still be played. */
import { HOUR, MINUTE } from '../../../../src/basics/seconds';
import { ActivityVo, OpenState } from '../../../../src/config/activities';
import { screens } from '../../../../src/config/screens';
import { Rqst10704, Rspd10704 } from '../../../../src/protocol/activities';
import { StruckMallList } from '../../../../src/protocol/records';
import type { Player } from '../../../core/Player';
import { on } from '../../../core/registry';
import { records } from '../../../core/sheets';
import type { World } from '../../../core/World';

type Screen = keyof typeof screens;

const counters = new Map<string, (player: Player) => number>();

/** Says how often the player can still play today: `timesLeft('ARENA', (player) => …)`. */
export const timesLeft = (screen: Screen, count: (player: Player) => number) =>
  counters.set(screens[screen].name, count);

/** The record of an event whose hours have come. */
export function runningEvent({ clock }: World, screen: Screen): ActivityVo | undefined {
  const date = new Date(clock.now() * 1000);
  const time = date.getHours() * HOUR + date.getMinutes() * MINUTE + date.getSeconds();
  return records(ActivityVo).find(
    (event) => event.module === screens[screen].name && event.stateAt(time) === OpenState.RUNNING,
  );
}

on(Rqst10704, (player) => {
  const list = records(ActivityVo).flatMap(({ id, module }) => {
    const count = counters.get(module)?.(player);
    return count === undefined ? [] : [new StruckMallList({ id, count: Math.max(0, count) })];
  });
  player.send(new Rspd10704({ list }));
});
