/** Simulated people in the chat: remarks, answers and notices about them. Their lines are in the sheet `~talk`. */

import { numbersIn } from '../../../src/basics/numbers';
import { Channel } from '../../../src/protocol/chat';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { Random } from '../../core/Random';
import { command, onSecond } from '../../core/registry';
import { rowsOf } from '../../core/sheets';
import { type Person, peopleOf } from '../account/people';
import { isOnline, somebody } from '../account/somebody';
import { legionOf, memberOf } from '../legion/legions';
import { bystanders, isListening, roomOf, say, type Words, whisper } from './chat';
import { notice } from './notices';

/** Seconds: between two remarks in a room, until an answer, and between two notices about the people. */
const PAUSE = { least: 25, most: 70 };
const THINKING = 2;
const NEWS = { first: 20, every: 45 };
/** Remarks that a room holds before its first player comes. */
const FIRST_REMARKS = 5;

const rows = rowsOf('~talk');
const remarks = rows.filter(({ kind }) => kind === 'remark');
const legionRemarks = [...rows.filter(({ kind }) => kind === 'legion'), ...remarks];
const answers = rows.filter(({ kind }) => kind === 'answer');

/** Notices that only the chat lists, with what follows the name in each. */
const news: [id: number, rest: (person: Person, random: Random) => number[]][] = [
  [14, ({ heroes }, random) => [random.pick(heroes), GoodsTypeEnum.GENERAL]],
  [24, ({ heroes }, random) => [random.pick(heroes), GoodsTypeEnum.GENERAL]],
  [46, () => []],
  [61, (_, random) => [10 * random.between(1, 3)]],
];

/** A separate random sequence, so that chatter doesn't change any player's. */
const gossip = part('gossip', () => ({
  chance: 1,
  rooms: {} as Record<string, { due: number; next: number }>,
}));
/** Delayed answers, one for each channel or partner. */
const pending = part('answers', () => ({
  all: [] as { channel: number; id: number; text: string; due: number }[],
}));
const played = new WeakMap<Player, number>();

const randomOf = ({ world }: Player) => new Random(gossip(world));

function isMate(player: Player, { id }: Person): boolean {
  const legion = legionOf(player);
  const member = legion && memberOf(legion, id);
  return !!member && !member.goneSince;
}

function anybody(player: Player, channel: number, but?: Person): Person | undefined {
  const people = peopleOf(player.world, player.sid).filter(
    (one) => one !== but && isOnline(player.world, one) && (channel !== Channel.GANG || isMate(player, one)),
  );
  return randomOf(player).pick(people);
}

function wordsOf(content: string, link = ''): Words {
  const [type, id] = numbersIn(link, '*');
  return { content, links: link ? [[type, id]] : [] };
}

function answerLater(player: Player, channel: number, { id }: Person, text: string) {
  const own = pending(player);
  own.all = own.all.filter(
    (one) => one.channel !== channel || (channel === Channel.PRIVATE && one.id !== id),
  );
  own.all.push({ channel, id, text, due: player.world.clock.now() + THINKING });
}

/** The room's next remark. Each room goes through the sheet from a place of its own, so that none is repeated at once. */
function remark(player: Player, channel: number, answered: 'at once' | 'later') {
  const [room, speaker] = [roomOf(player, channel), anybody(player, channel)];
  if (!room) return;
  const { rooms } = gossip(player.world);
  const sheet = channel === Channel.GANG ? legionRemarks : remarks;
  const at = (rooms[room]?.next ?? Math.floor((channel * sheet.length) / Channel.GANG)) % sheet.length;
  rooms[room] = {
    due: player.world.clock.now() + randomOf(player).between(PAUSE.least, PAUSE.most),
    next: speaker ? at + 1 : at,
  };
  // A room without simulated people stays due, since some may yet join a new legion.
  if (!speaker) return;
  const { text, link, answer } = sheet[at];
  say(player, channel, speaker, wordsOf(text, link));
  const other = answer && anybody(player, channel, speaker);
  if (!other) return;
  if (answered === 'later') answerLater(player, channel, other, answer);
  else say(player, channel, other, wordsOf(answer));
}

bystanders.foundEmpty = (player, channel) => {
  for (let count = 0; count < FIRST_REMARKS; count++) remark(player, channel, 'at once');
};

/** A private line always gets an answer, one in a room only when it holds a cue. */
bystanders.heard = (player, channel, { content }, partner) => {
  const cued = answers.filter(({ cues }) => cues?.split(' ').some((cue) => cue && content.includes(cue)));
  const fitting = cued.length || !partner ? cued.slice(0, 2) : answers.filter(({ cues }) => !cues);
  const person = partner ?? anybody(player, channel);
  if (person && !(person instanceof Player) && fitting.length)
    answerLater(player, channel, person, randomOf(player).pick(fitting).text);
};

function answerDue(player: Player) {
  const { all } = pending(player);
  if (!all.length || player.world.clock.until(all[0].due, THINKING)) return;
  const [{ channel, id, text }] = all.splice(0, 1);
  const person = somebody(player, id);
  if (person && channel === Channel.PRIVATE) whisper(person, player, wordsOf(text));
  else if (person && roomOf(player, channel)) say(player, channel, person, wordsOf(text));
}

function tellNews(player: Player) {
  const random = randomOf(player);
  const [id, rest] = random.pick(news);
  const person = anybody(player, Channel.LOCAL);
  if (person) player.send(notice(id, [person.name, ...rest(person, random)]));
}

onSecond((player) => {
  answerDue(player);
  for (const channel of [Channel.WORLD, Channel.LOCAL, Channel.GANG]) {
    const room = isListening(player, channel) && roomOf(player, channel);
    const due = room && gossip(player.world).rooms[room]?.due;
    if (due && !player.world.clock.until(due, PAUSE.most)) remark(player, channel, 'later');
  }
  const seconds = (played.get(player) ?? 0) + 1;
  played.set(player, seconds);
  if (seconds % NEWS.every === NEWS.first) tellNews(player);
});

command(
  'chatter 1 5',
  'People say so many things in a channel: 1 world, 2 server, 3 legion; 5 makes notices',
  (player, words) => {
    const [channel = Channel.WORLD, count = 1] = words.map(Number);
    for (let said = 0; said < count; said++)
      if (channel === Channel.NOTICES) tellNews(player);
      else remark(player, channel, 'at once');
  },
);
