/** Red packets: gold that one player puts up and the others grab. The server's people take part in both. */

import { DAY } from '../../../src/basics/seconds';
import { RedPackageConfigVo, RedPackageVo } from '../../../src/config/redPackets';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  PACKET_ITEM,
  Rqst11600,
  Rqst11601,
  Rqst11603,
  Rspd11600,
  Rspd11601,
  Rspd11602,
  Rspd11603,
  StruckRedGiftRecord,
  StruckRedList,
} from '../../../src/protocol/redPackets';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, onEnter, onSecond, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { peopleOf } from '../account/people';
import { headOf, type Somebody } from '../account/somebody';
import { privilegesOf } from '../economy/vip';
import { did, timesToday } from '../hud/deeds';
import { give, money } from '../items/bag';
import { itemUses } from '../items/items';
import { announce } from './notices';

interface Packet {
  id: number;
  sid: string;
  type: number;
  /** Who sent it, by their id; packets of earlier servers don't say. */
  from?: number;
  name: string;
  head: number;
  /** Gold and shares that are left. */
  gold: number;
  shares: number;
  /** When the next of the people comes for a share. */
  due: number;
  grabs: { id: number; name: string; num: number }[];
}

/** Seconds between two grabs by simulated people, who empty every packet in the end. */
const PEOPLES_PACE = 120;
/** Seconds for which an empty packet stays in the list. */
const KEPT = DAY;
/** Seconds of play after which one of the people sends a packet, unless one is there. */
const DRY_SPELL = 1200;
const LOOK_EVERY = 10;
/** A frame has room for somewhat more. */
const MOST_LISTED = 1000;
/** The most that a server has: the latest, and first those with shares left. Players' own stay until they are empty. */
const MOST_KEPT = 150;
/** The most with shares left from one player. Each is announced to everybody, so more would fill the broadcast line. */
const MOST_AT_ONCE = 30;

const SENT_NEWS = 120;
const ALL_GONE = 741;
const ALREADY_GRABBED = 742;
const NO_GRAB_LEFT = 743;
const TOO_MANY = 744;
const SENT = 747;

const [config] = records(RedPackageConfigVo);
const opening = openingOf('RED_PACKAGE');
const stall = part('redPackets', () => ({ next: 1, packets: [] as Packet[] }));

/** For each online player: the seconds since login, and whether the main screen shows the packet. */
const visits = new WeakMap<Player, { seconds: number; isOffered: boolean }>();

const grabsADay = (player: Player) => config.count + privilegesOf(player).red;
const hasGrabbed = (packet: Packet, who: Somebody) => packet.grabs.some(({ id }) => id === who.id);

/** Puts up packets of a type of `redbox` on a player's server, in the name of anybody there. */
export function sendPacket(player: Player, type: RedPackageVo, from: Somebody = player, count = 1) {
  const { world, sid } = player;
  const all = stall(world);
  for (let sent = 0; sent < count; sent++)
    all.packets.push({
      id: all.next++,
      sid,
      type: type.id,
      from: from.id,
      name: from.name,
      head: headOf(from),
      gold: type.yb_max,
      shares: type.num_max,
      due: world.clock.now() + PEOPLES_PACE,
      grabs: [],
    });
  world.afterwards(() => {
    for (const one of world.players)
      if (one.main && one.sid === sid) world.guard(() => offer(one, true, true));
  });
}

/** A share is at least 1 and below twice the mean; the last takes the rest. */
function grab(player: Player, packet: Packet, who: Somebody): number {
  const { gold, shares } = packet;
  const most = Math.floor((2 * gold) / shares) - 1;
  const num = shares > 1 ? player.world.random.between(1, Math.min(most, gold - shares + 1)) : gold;
  packet.gold -= num;
  packet.shares--;
  packet.grabs.push({ id: who.id, name: who.name, num });
  return num;
}

/** The packets of a player's server, once the people have had the shares that were due. */
function packetsOf(player: Player): Packet[] {
  const { world, sid } = player;
  const now = world.clock.now();
  const all = stall(world);
  const latest = all.packets
    .filter((packet) => packet.sid === sid)
    .sort((a, b) => Number(b.shares > 0) - Number(a.shares > 0) || b.id - a.id)
    .filter(({ shares, from = 0 }, place) => place < MOST_KEPT || (shares > 0 && world.player(from)));
  for (const packet of latest) {
    packet.due = Math.min(packet.due, now + PEOPLES_PACE);
    if (!packet.shares || packet.due > now) continue;
    const others = peopleOf(world, sid).filter((one) => one.name !== packet.name && !hasGrabbed(packet, one));
    for (; packet.shares && packet.due <= now; packet.due += PEOPLES_PACE) {
      const [next] = others.splice(world.random.between(0, others.length - 1), 1);
      grab(player, packet, next);
    }
  }
  const own = latest.filter(({ shares, due }) => shares > 0 || due + KEPT > now);
  all.packets = [...all.packets.filter((packet) => packet.sid !== sid), ...own];
  return own;
}

/** Shows or hides the packet on the main screen, where a new one shows anew: the client has hidden an emptied one. */
function offer(player: Player, isThere: boolean, isNew = false) {
  const visit = visits.get(player);
  if (!visit || !player.main) return;
  const isOffered = isThere && opening.isOpen(player);
  if (isOffered !== visit.isOffered || (isOffered && isNew))
    player.send(new Rspd11602({ code: isOffered ? 0 : 1 }));
  visit.isOffered = isOffered;
}

const hasOpenPacket = (player: Player) => packetsOf(player).some(({ shares }) => shares > 0);

function somebodySends(player: Player, type: RedPackageVo) {
  sendPacket(player, type, player.world.random.pick(peopleOf(player.world, player.sid)));
}

itemUses[PACKET_ITEM] = (player, item, num) => {
  opening.require(player);
  const type = records(RedPackageVo).find(({ notes }) => Number(notes.item) === item.id);
  if (!type) throw new Refusal(sharedTips.TOO_FEW);
  const waiting = packetsOf(player).filter(({ from, shares }) => from === player.id && shares);
  if (waiting.length + num > MOST_AT_ONCE) throw new Refusal(TOO_MANY, MOST_AT_ONCE);
  sendPacket(player, type, player, num);
  player.tell(SENT);
  announce(player, SENT_NEWS, player.name, item.id, GoodsTypeEnum.ITEM);
};

on(Rqst11600, (player) => {
  const order = (packet: Packet) => (packet.shares ? Number(hasGrabbed(packet, player)) : 2);
  const list = packetsOf(player)
    .sort((a, b) => order(a) - order(b) || b.id - a.id)
    .slice(0, MOST_LISTED)
    .map((packet) => {
      const { name, id, type, grabs, gold } = packet;
      const isGet = Number(hasGrabbed(packet, player));
      return new StruckRedList({ name, id, type, count: grabs.length, surplus: gold, isGet });
    });
  player.send(new Rspd11600({ list, count: grabsADay(player), gain: timesToday(player, 'redbox') }));
});

on(Rqst11601, (player, { id }) => {
  opening.require(player);
  const packet = packetsOf(player).find((one) => one.id === id);
  if (packet && hasGrabbed(packet, player)) throw new Refusal(ALREADY_GRABBED);
  if (!packet?.shares) throw new Refusal(ALL_GONE);
  if (timesToday(player, 'redbox') >= grabsADay(player)) throw new Refusal(NO_GRAB_LEFT);
  const num = grab(player, packet, player);
  did(player, 'redbox');
  give(player, [money(MoneyTypeEnum.GOLD, num)]);
  player.send(new Rspd11601({ num, id }));
});

on(Rqst11603, (player, { id }) => {
  const packet = packetsOf(player).find((one) => one.id === id);
  if (!packet) throw new Refusal(ALL_GONE);
  const { head, name, gold, grabs } = packet;
  const list = grabs.map((one) => new StruckRedGiftRecord({ name: one.name, num: one.num }));
  player.send(new Rspd11603({ headIconId: head, playerName: name, num: gold, list, redId: id }));
});

onEnter((player) => {
  visits.set(player, { seconds: 0, isOffered: false });
  offer(player, hasOpenPacket(player));
});

onSecond((player) => {
  const visit = visits.get(player);
  if (!visit || ++visit.seconds % LOOK_EVERY) return;
  const isThere = hasOpenPacket(player);
  offer(player, isThere);
  if (!isThere && visit.seconds % DRY_SPELL === 0) somebodySends(player, records(RedPackageVo)[0]);
});

command('packet 1', 'Somebody sends a red packet of this type', (player, [id = '1']) => {
  const type = recordOf(RedPackageVo, Number(id));
  if (!type) throw new NotDone(`There is no red packet ${id}`);
  somebodySends(player, type);
});

onVeteran((player) => {
  for (const type of records(RedPackageVo).slice(0, 2)) somebodySends(player, type);
});
