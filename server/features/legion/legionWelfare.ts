/** What a legion shares out: the chests that top-ups bring, and the depot that beaten bosses fill. */

import { DAY } from '../../../src/basics/seconds';
import { parseRewards } from '../../../src/config/kinds';
import { LeagueWelfareVo } from '../../../src/config/legion';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  Duty,
  LogKind,
  Rqst13608,
  Rqst13609,
  Rqst13612,
  Rqst13613,
  Rspd13608,
  Rspd13609,
  Rspd13612,
  Rspd13613,
  StruckBoxGetRecord,
  StruckTreasureBox,
  StruckWareHouseInfo,
} from '../../../src/protocol/legion';
import { Rspd11803, StruckReddot } from '../../../src/protocol/player';
import { StruckReward } from '../../../src/protocol/records';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import type { World } from '../../core/World';
import { dotsFrom } from '../account/player';
import { onPaid } from '../economy/payment';
import { give } from '../items/bag';
import { sendMail } from '../social/mail';
import { announce } from '../social/notices';
import {
  type Chest,
  faceOf,
  type Legion,
  legionOf,
  log,
  type Member,
  memberOf,
  playersOf,
  seatOf,
  type Thing,
  tips,
  whoIs,
} from './legions';

const CHEST_LASTS = 3 * DAY;
/** More than a keen legion gets in that time. Thousands would slow down all that the server does for it. */
const MOST_CHESTS = 300;
const EMPTY = 770;
const CHEST_GIVEN = 94;
const ALLOTTED = 13;
const DOT = { id: 11, page: 1, state: 1 };

// Chests

export const sharesLeft = ({ kind, shares }: Chest) =>
  Math.max(0, (recordOf(LeagueWelfareVo, kind)?.count ?? 0) - shares.length);
export const shareOf = (chest: Chest, id: number) => chest.shares.find((share) => share.id === id);

/** One that a wrong clock has dated a little ahead isn't lost. */
export const chestsOf = (world: World, legion: Legion): Chest[] =>
  legion.chests.filter(({ time }) => Math.abs(world.clock.now() - time) < CHEST_LASTS);

/** Whoever joins later has no share in it: else chests could be gathered from one legion after the other. */
export const chestsFor = (world: World, legion: Legion, id: number): Chest[] =>
  chestsOf(world, legion).filter(({ members }) => !members || members.includes(id));

export function addChest(
  world: World,
  legion: Legion,
  giver: Member,
  kind: number,
  time = world.clock.now(),
) {
  const members = legion.members.map(({ id }) => id);
  const chest = {
    id: legion.nextChest++,
    kind,
    time,
    giver: giver.id,
    duty: giver.duty,
    members,
    shares: [],
  };
  legion.chests = [...chestsOf(world, legion), chest].slice(-MOST_CHESTS);
  for (const player of playersOf(world, legion)) {
    player.send(new Rspd11803({ list: [new StruckReddot(DOT)] }));
    tellChests(player);
  }
}

/** A share is the kind's reward, with luck in the amount of its first thing. */
export function takeShare(world: World, chest: Chest, id: number, time = world.clock.now()): Thing[] {
  const things = parseRewards(recordOf(LeagueWelfareVo, chest.kind)?.reward ?? '').map((thing, index) => ({
    ...thing,
    num: index ? thing.num : Math.ceil(thing.num * (0.5 + world.random.fraction())),
  }));
  chest.shares.push({ id, time, things });
  return things;
}

onPaid((player, { pay }) => {
  const legion = legionOf(player);
  const kind = records(LeagueWelfareVo).findLast(({ notes }) => pay >= Number(notes.pay));
  if (!legion || !kind) return;
  addChest(player.world, legion, seatOf(player).member, kind.id);
  announce(player, CHEST_GIVEN, player.name);
});

dotsFrom((player) => {
  const legion = legionOf(player);
  const chests = legion ? chestsFor(player.world, legion, player.id) : [];
  return chests.some((chest) => sharesLeft(chest) && !shareOf(chest, player.id))
    ? [new StruckReddot(DOT)]
    : [];
});

function tellChests(player: Player) {
  const { world } = player;
  const { legion } = seatOf(player);
  const list = chestsFor(world, legion, player.id).map((chest) => {
    const { id, kind: quality, time, duty } = chest;
    const { lv: _lv, ...giver } = faceOf(whoIs(world, legion, chest.giver));
    const state = shareOf(chest, player.id) ? 1 : 0;
    return new StruckTreasureBox({ ...giver, id, quality, time, duty, surplus: sharesLeft(chest), state });
  });
  player.send(new Rspd13612({ list }));
}

on(Rqst13612, tellChests);

/** A chest that is opened again shows the share that the player got the first time. */
on(Rqst13613, (player, { id }) => {
  const { world } = player;
  const { legion } = seatOf(player);
  const chest = chestsFor(world, legion, player.id).find((one) => one.id === id);
  if (!chest) throw new Refusal(EMPTY);
  const asRewards = (things: Thing[] = []) => things.map((thing) => new StruckReward(thing));
  const isFirst = !shareOf(chest, player.id);
  if (isFirst && sharesLeft(chest)) give(player, asRewards(takeShare(world, chest, player.id)));
  else if (isFirst) player.tell(EMPTY);
  const openers = chest.shares.map(({ id: opener, time, things }) => {
    const { vip: _vip, ...face } = faceOf(whoIs(world, legion, opener));
    return new StruckBoxGetRecord({ ...face, time, list: things.map((one) => new StruckWareHouseInfo(one)) });
  });
  const reward = asRewards(shareOf(chest, player.id)?.things);
  player.send(new Rspd13613({ code: Number(isFirst), reward, log: openers.reverse(), quality: chest.kind }));
});

// The depot

export function stock(legion: Legion, things: readonly Thing[]) {
  for (const { type, id, num } of things) {
    const held = legion.depot.find((one) => one.id === id);
    if (held) held.num += num;
    else legion.depot.push({ type, id, num });
  }
}

on(Rqst13608, (player) => {
  const list = seatOf(player).legion.depot.map((thing) => new StruckWareHouseInfo(thing));
  player.send(new Rspd13608({ list }));
});

on(Rqst13609, (player, { player_id, item_id, num }) => {
  const { world } = player;
  const { legion } = seatOf(player, Duty.LEADER, sharedTips.LEADER_ONLY);
  const held = legion.depot.find(({ id }) => id === item_id);
  if (!memberOf(legion, player_id)) throw new Refusal(tips.NOT_LISTED);
  if (!held || num < 1 || num > held.num) throw new Refusal(sharedTips.TOO_FEW);
  held.num -= num;
  legion.depot = legion.depot.filter((one) => one.num);
  const { name } = whoIs(world, legion, player_id);
  log(legion, LogKind.DEPOT, { name, time: world.clock.now(), type: held.type, item_id, item_num: num });
  const receiver = world.player(player_id);
  if (receiver)
    sendMail(receiver, ALLOTTED, [player.name, held.type, item_id], [new StruckReward({ ...held, num })]);
  player.send(new Rspd13609());
});
