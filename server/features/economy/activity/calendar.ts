/**
 * When the activities run. `service_total` says on which days of a server's life (`~days`; none: always), after how
 * many days they come again (`~every`) and whether their progress ends each midnight (`~daily`). An activity is listed
 * once a feature has put it on the calendar with `schedule`.
 */
import { numbersIn } from '../../../../src/basics/numbers';
import { ServiceConfigVo, Venue } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import { ActivityList, EntryType, Rqst14301, Rspd14301 } from '../../../../src/protocol/activities';
import { Rspd11803, StruckReddot } from '../../../../src/protocol/player';
import { StruckActivityList } from '../../../../src/protocol/records';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { command, NotDone, on, onEnter, onNewDay, onSecond, onSettle, Refusal } from '../../../core/registry';
import { recordOf } from '../../../core/sheets';
import { wealth } from '../../account/money';
import { dotsFrom } from '../../account/player';
import { serverOf } from '../../account/servers';

/** The function id under which each activity window's red dots are sent. */
export const WINDOW_DOTS: Record<number, number> = { [Venue.DAILY]: 34, [Venue.LIMITED]: 35 };

/** One run of an activity, from its start to its end. */
export interface Run {
  /** The clock's day on which it began; 0 for one that always runs. */
  first: number;
  /** In seconds; 0 for never. */
  ends: number;
}

export interface Listing {
  /** Whether it has anything left for the player. By default it has. */
  listed?(player: Player): boolean;
  /** Whether its red dot is lit. Without this the client decides. */
  due?(player: Player): boolean;
  /** For an activity outside the windows: the function whose first red dot it uses. */
  dotFunction?: number;
}

const listings = new Map<number, Listing>();
const openings = new Map<number, (player: Player) => number | undefined>();

/** Runs that a developer command has started or ended, by server and activity: their first and last day. */
const forced = part('forcedActivities', () => ({ days: {} as Record<string, [number, number]> }));

export const schedule = (id: number, listing: Listing = {}) => listings.set(id, listing);

/** Lists a group of `open_total` in the limited window, for as long as `ends` gives a time. */
export const scheduleOpening = (group: number, ends: (player: Player) => number | undefined) =>
  openings.set(group, ends);

const watchedDots: ((player: Player) => StruckReddot[])[] = [];

/**
 * Registers the red dots of an event outside `service_total`, sent whenever they change. Always return all of them, lit
 * or not, in the same order.
 */
export const watchDots = (source: (player: Player) => StruckReddot[]) => watchedDots.push(source);

/** The clock's day on which the player's server opened. */
export const firstDay = ({ world, sid }: Player): number =>
  world.clock.dayOf(serverOf(world, sid)?.openTime ?? world.clock.now());

/** The clock's day by which activities go: one that is behind leaves the player's server in its first. */
export const activityDay = (player: Player): number => Math.max(player.world.clock.day(), firstDay(player));

/** The day of the player's server, from 1. */
export const openDay = (player: Player): number => activityDay(player) - firstDay(player) + 1;

/** The current run, whatever the player's level. */
export function runOf(player: Player, id: number): Run | undefined {
  const notes = recordOf(ServiceConfigVo, id)?.notes;
  if (!notes) return undefined;
  const { clock } = player.world;
  const today = activityDay(player);
  const between = (first: number, last: number) =>
    first <= today && today <= last ? { first, ends: clock.startOf(last + 1) } : undefined;

  const own = forced(player.world).days[`${player.sid}_${id}`];
  if (own && today <= Math.max(...own)) return between(...own);
  if (!notes.days) return { first: 0, ends: 0 };
  const [from, to] = numbersIn(notes.days, '-');
  const since = openDay(player) - from;
  if (since < 0) return undefined;
  const first = today - (notes.every ? since % Number(notes.every) : since);
  return between(first, first + to - from);
}

export const nameOf = (id: number): string => recordOf(ServiceConfigVo, id)?.notes.name ?? '';

export const hasLevelFor = (player: Player, id: number): boolean =>
  wealth(player).lv >= (recordOf(ServiceConfigVo, id)?.open_lv ?? 0);

/** The current run, if the player may take part. */
export const openRun = (player: Player, id: number): Run | undefined =>
  listings.has(id) && hasLevelFor(player, id) ? runOf(player, id) : undefined;

/** The same, or a refusal. */
export function needRun(player: Player, id: number): Run {
  const run = openRun(player, id);
  if (!run) throw new Refusal(sharedTips.NOT_RUNNING);
  return run;
}

/**
 * A player's state in each of some activities, which begins anew with every turn, or every day for a `~daily` one:
 * `const boards = activityPart('dice', () => ({ square: 1 }));  boards(player, Activity.DICE).square`
 *
 * `ended` gets the state of each turn that is over, once, when the player is next there or is paid something.
 */
export function activityPart<T extends object>(
  name: string,
  empty: () => T,
  ended?: (player: Player, id: number, last: T) => void,
) {
  const kept = part(name, () => ({ turns: {} as Record<number, { turn: string; state: T }> }));
  const stateOf = (player: Player, id: number): T => {
    const turn = turnOf(player, id);
    const { turns } = kept(player);
    const last = turns[id];
    if (last && last.turn === turn) return last.state;
    const state = empty();
    if (turn) turns[id] = { turn, state };
    else delete turns[id];
    if (last) ended?.(player, id, last.state);
    return state;
  };
  if (ended)
    onNewDay((player) => {
      for (const id of Object.keys(kept(player).turns)) stateOf(player, Number(id));
    });
  return stateOf;
}

/** Names the current turn; nothing while the activity doesn't run. */
function turnOf(player: Player, id: number): string | undefined {
  const run = runOf(player, id);
  const day = recordOf(ServiceConfigVo, id)?.notes.daily ? player.world.clock.day() : 0;
  return run && `${run.first}_${day}`;
}

// Lists

function entriesOf(player: Player, list: number): StruckActivityList[] {
  // The top bar has buttons for pop-ups and short cuts to pages of the limited window.
  const venues = list === ActivityList.RUNNING ? [Venue.POPUP, Venue.LIMITED] : [list];
  const type = list === ActivityList.DAILY ? EntryType.DAILY : EntryType.LIMITED;
  const entries = [...listings].flatMap(([id, { listed }]) => {
    const run = venues.includes(recordOf(ServiceConfigVo, id)?.mod ?? 0) && openRun(player, id);
    return run && listed?.(player) !== false ? [new StruckActivityList({ id, type, time: run.ends })] : [];
  });
  if (list !== ActivityList.LIMITED) return entries;
  for (const [id, ends] of openings) {
    const time = ends(player);
    if (time !== undefined) entries.push(new StruckActivityList({ id, type: EntryType.OPENING, time }));
  }
  return entries;
}

/** What each player's client was last told, so that only changes are sent. */
const told = new WeakMap<Player, { running?: string; dots?: StruckReddot[] }>();

function remember(player: Player, what: { running?: string; dots?: StruckReddot[] }) {
  player.world.afterwards(() => told.set(player, { ...told.get(player), ...what }));
}

const idsOf = (entries: readonly StruckActivityList[]) => entries.map(({ id }) => id).join();

export function tellList(player: Player, type: number) {
  const list = entriesOf(player, type);
  if (type === ActivityList.RUNNING) remember(player, { running: idsOf(list) });
  player.send(new Rspd14301({ type, list }));
}

on(Rqst14301, (player, { type }) => tellList(player, type));

// Red dots

function dotsOf(player: Player): StruckReddot[] {
  const dots = [...listings].flatMap(([id, { due, dotFunction }]) => {
    if (!due) return [];
    const state = Number(!!openRun(player, id) && due(player));
    const word = dotFunction ?? WINDOW_DOTS[recordOf(ServiceConfigVo, id)?.mod ?? 0];
    return [new StruckReddot({ id: word, page: dotFunction ? 1 : id, state })];
  });
  dots.push(...watchedDots.flatMap((source) => source(player)));
  remember(player, { dots });
  return dots;
}

dotsFrom(dotsOf);

/** Players whose red dots and activity buttons must be recomputed. */
const changed = new WeakSet<Player>();

/** Has dots and buttons recomputed after a change that the player didn't cause. */
export const activitiesChanged = (player: Player) => changed.add(player);

onEnter((player) => told.delete(player));
onSettle(activitiesChanged);
onSecond((player) => {
  if (!changed.delete(player)) return;
  const { running, dots } = told.get(player) ?? {};
  const list = dots && dotsOf(player).filter(({ state }, index) => state !== dots[index].state);
  if (list?.length) player.send(new Rspd11803({ list }));
  if (running !== undefined && running !== idsOf(entriesOf(player, ActivityList.RUNNING)))
    tellList(player, ActivityList.RUNNING);
});

command(
  'activity 19 3',
  'Runs an activity for so many days from today; 0 ends it',
  (player, [id, days = '3']) => {
    if (!recordOf(ServiceConfigVo, Number(id))) throw new NotDone(`service_total has no activity ${id}`);
    const today = activityDay(player);
    forced(player.world).days[`${player.sid}_${id}`] = [today, today + Number(days) - 1];
    tellList(player, ActivityList.RUNNING);
  },
);
