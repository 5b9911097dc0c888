/** Notices to everybody, which pass by on the broadcast line. */
import { MINUTE } from '../../../src/basics/seconds';
import { Rspd10305 } from '../../../src/protocol/chat';
import { Player } from '../../core/Player';
import { command, onSecond } from '../../core/registry';
import { rowsOf } from '../../core/sheets';
import type { World } from '../../core/World';

/** The notice that is all text. */
const PLAIN = 1;
/** Seconds of play between two reminders of the gift code. */
const REMINDER = 900;

/** The deeds of one player that are told in a minute: more would keep everybody else's off the line. */
const MOST_A_MINUTE = 3;

const played = new WeakMap<Player, number>();
/** When each player's latest deeds were announced. */
const announced = new WeakMap<Player, number[]>();

/** Commas separate the parameters, so one within a parameter is replaced by a full-width comma. */
export const notice = (id: number, parameters: readonly (string | number)[]) =>
  new Rspd10305({ id, parm: parameters.map((one) => String(one).replaceAll(',', '，')).join() });

/**
 * Tells everybody in the game a line of `radio_content`: the world's news, or a player's deed, of which only some in a
 * minute are told. An `{item}` takes two parameters: id, then kind.
 */
export function announce(by: Player | World, id: number, ...parameters: (string | number)[]) {
  const world = by instanceof Player ? by.world : by;
  world.afterwards(() => {
    if (by instanceof Player && !isInPace(by)) return;
    for (const player of world.players) if (player.main) player.send(notice(id, parameters));
  });
}

function isInPace(player: Player): boolean {
  const now = performance.now();
  const latest = (announced.get(player) ?? []).filter((time) => now - time < MINUTE * 1000);
  if (latest.length >= MOST_A_MINUTE) return false;
  announced.set(player, [...latest, now]);
  return true;
}

onSecond((player) => {
  const seconds = (played.get(player) ?? 0) + 1;
  played.set(player, seconds);
  if (seconds % REMINDER) return;
  const [gift] = rowsOf('~gift_codes');
  if (gift) player.send(notice(PLAIN, [`点头像打开设置，输入礼包码 ${gift.code}，领一份点灯礼。`]));
});

command('notice 1 Hello', 'A notice to everybody, with its parameters', ({ world }, [id, ...parameters]) =>
  announce(world, Number(id) || PLAIN, ...parameters),
);
