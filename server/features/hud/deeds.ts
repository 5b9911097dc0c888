/**
 * The counters behind tasks and achievements. A feature counts an action with `did(player, 'summon')`, and reports a
 * current value with `measure('level', ...)`. Both stand in `goals.ts` of the sample world, so that the content build
 * misses what nobody counts.
 */
import { type Deed, type Figure, partsOf } from '../../../sample/data/goals';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { onNewDay } from '../../core/registry';

const deeds = part('deeds', () => ({
  counts: {} as Record<string, number>,
  /** The counts at the beginning of the day. */
  morning: {} as Record<string, number>,
}));

const measures = new Map<string, (player: Player, about?: string) => number>();

type Listener = (player: Player, times: number) => void;

const listeners = new Map<string, Listener[]>();

export function did(player: Player, deed: Deed, times = 1) {
  const { counts } = deeds(player);
  counts[deed] = (counts[deed] ?? 0) + times;
  for (const run of listeners.get(deed) ?? []) run(player, times);
}

/** Hears of a deed whenever it is done: for what counts it only while an event runs. */
export const onDeed = (deed: string, run: Listener) =>
  listeners.set(deed, [...(listeners.get(deed) ?? []), run]);

export const measure = (name: Figure, value: (player: Player, about?: string) => number) =>
  measures.set(name, value);

export const timesDone = (player: Player, deed: string): number => deeds(player).counts[deed] ?? 0;

export const timesToday = (player: Player, deed: string): number =>
  timesDone(player, deed) - (deeds(player).morning[deed] ?? 0);

/** Progress towards a `>=` goal: the measured value where there is a `measure`, else how often the deed was done. */
export function reached(player: Player, deed: string): number {
  const [name, about] = partsOf(deed);
  return measures.get(name)?.(player, about) ?? timesDone(player, deed);
}

onNewDay((player) => {
  const own = deeds(player);
  own.morning = { ...own.counts };
  did(player, 'login');
}, 'deeds');
measure('login_day', (player) => timesDone(player, 'login'));
