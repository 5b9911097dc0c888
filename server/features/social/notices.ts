/** Notices to everybody, which pass by on the broadcast line. */
import { Rspd10305 } from '../../../src/protocol/chat';
import type { Player } from '../../core/Player';
import { command, onSecond } from '../../core/registry';
import { rowsOf } from '../../core/sheets';
import type { World } from '../../core/World';

/** The notice that is all text. */
const PLAIN = 1;
/** Seconds of play between two reminders of the gift code. */
const REMINDER = 900;

const played = new WeakMap<Player, number>();

/** Commas separate the parameters, so one within a parameter is replaced by a full-width comma. */
export const notice = (id: number, parameters: readonly (string | number)[]) =>
  new Rspd10305({ id, parm: parameters.map((one) => String(one).replaceAll(',', '，')).join() });

/** Tells everybody in the game a line of `radio_content`. An `{item}` takes two parameters: id, then kind. */
export function announce(world: World, id: number, ...parameters: (string | number)[]) {
  for (const player of world.players) if (player.main) player.send(notice(id, parameters));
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
