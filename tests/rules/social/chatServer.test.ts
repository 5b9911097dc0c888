/** Chat and friendship between real players, as the server decides them. */
import { expect, it } from 'vitest';
import { openingOf } from '../../../server/features/account/functions';
import { moneyOf, setLevel } from '../../../server/features/account/money';
import { peopleOf } from '../../../server/features/account/people';
import { standing } from '../../../server/features/account/player';
import { endFight } from '../../../server/features/battle/battle';
import { countOf, give, money } from '../../../server/features/items/bag';
import { admit, found, legionOf } from '../../../server/features/legion/legions';
import { isFriend } from '../../../server/features/social/friends';
import { announce } from '../../../server/features/social/notices';
import { mirror } from '../../../server/fight/mirror';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { isLeft, Rspd10200 } from '../../../src/protocol/battle';
import * as chat from '../../../src/protocol/chat';
import { Rqst10307, Rqst10308, Rspd10307, Rspd10308 } from '../../../src/protocol/crossServer';
import * as friends from '../../../src/protocol/friends';
import { Duty } from '../../../src/protocol/legion';
import { Rqst11803, Rspd11800, Rspd11803 } from '../../../src/protocol/player';
import { StruckMallList } from '../../../src/protocol/records';
import { TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const { LOCAL, GANG } = chat.Channel;
const { APPLY, ACCEPT, DELETE } = friends.FriendOperation;
const [COIN, GIFT, PRICE] = [0, 4351, 100_000];

const game = await gameForFile();

async function play(name: string, level = 20) {
  const { client, player } = await game.join(name);
  game.world.act(player, () => setLevel(player, level));
  /** The tip with which a request is answered. */
  const tipOf = async (request: PacketBase) => (await client.ask(request, Rspd11800)).id;
  return { client, player, id: player.id, tipOf };
}
type Someone = Awaited<ReturnType<typeof play>>;

async function enterWorld({ client, id }: Someone) {
  const { time, sign } = await client.ask(new Rqst10307(), Rspd10307);
  const link = await TestClient.connect(game.address);
  await link.ask(new Rqst10308(id, time, sign), Rspd10308);
  await link.ask(new chat.Rqst10310(id), chat.Rspd10310);
  return link;
}

const operate = ({ client }: Someone, code: number, { id }: Someone) =>
  client.ask(new friends.Rqst11403(id, code), friends.Rspd11403);

async function befriended(first: string, second: string) {
  const [one, other] = [await play(first), await play(second)];
  await operate(one, APPLY, other);
  await operate(other, ACCEPT, one);
  await one.client.next(friends.Rspd11400);
  return [one, other];
}

it('signs a world line with who has logged in, and spares those who have left', async () => {
  const [liar, reader, leaver] = [await play('liar'), await play('reader'), await play('leaver')];
  const links = [await enterWorld(liar), await enterWorld(reader), await enterWorld(leaver)];
  await links[2].ask(new chat.Rqst10309(leaver.id), chat.Rspd10309);
  links[0].send(new chat.Rqst10311(reader.id, 'reader', 216, 15, '是我', []));
  for (const link of links.slice(0, 2))
    expect((await link.next(chat.Rspd10311)).chat_info).toMatchObject([
      { playerid: liar.id, name: 'liar', head: 1, vip: 0, content: '是我' },
    ]);
  await links[2].settled();
  expect(links[2].ids).not.toContain(10311);
});

it('checks a line itself', async () => {
  const { client, tipOf } = await play('rude');
  const line = (text: string, channel: number = LOCAL, links: StruckMallList[] = []) =>
    new chat.Rqst10301(channel, text, links);
  for (const text of ['x'.repeat(65_000), '好'.repeat(51), '我是官方客服', 'a\nb', ' ', '\u3164', '\u202e好'])
    expect(await tipOf(line(text))).toBe(722);
  expect(await tipOf(line('{0}', LOCAL, [new StruckMallList({ id: 3, count: GIFT })]))).toBe(721);
  expect(await tipOf(line('好', GANG))).toBe(128);
  client.send(line('好'));
  expect(await tipOf(line('好'))).toBe(252);
  const young = await play('young', 1);
  expect(await young.tipOf(line('好'))).toBe(86);
  young.player.main!.account!.partid = 8102;
  await young.client.ask(new chat.Rqst10300(LOCAL), chat.Rspd10300);
  expect((await young.client.ask(line('好'), chat.Rspd10301)).info[0].content).toBe('好');
});

it('keeps a legion’s lines among its members, and private ones under the other’s id', async () => {
  const [one, mate, stranger] = [await play('one'), await play('mate'), await play('stranger')];
  for (const [index, { player }] of [one, mate, stranger].entries())
    game.world.act(player, () => Object.assign(standing(player), { corps: index < 2 ? 201 : 202 }));
  one.client.send(new chat.Rqst10301(GANG, '集合', []));
  expect((await mate.client.next(chat.Rspd10301)).info[0].content).toBe('集合');
  const { info } = await stranger.client.ask(new chat.Rqst10300(GANG), chat.Rspd10300);
  expect(info.map(({ content }) => content)).not.toContain('集合');
  expect(stranger.client.ids).not.toContain(10301);

  expect((await one.client.ask(new chat.Rqst10304(mate.id, '嘘', []), chat.Rspd10304)).playerid).toBe(
    mate.id,
  );
  expect((await mate.client.next(chat.Rspd10304)).playerid).toBe(one.id);
  await one.client.ask(new chat.Rqst10302(chat.PartnerList.CLEAR), chat.Rspd10302);
  expect((await one.client.ask(new chat.Rqst10303(mate.id), chat.Rspd10303)).list).toEqual([]);
  expect((await mate.client.ask(new chat.Rqst10303(one.id), chat.Rspd10303)).list).toMatchObject([
    { content: '嘘' },
  ]);
});

it('counts a private line as news until its own conversation, or the list, has been asked for', async () => {
  const [reader, one, other] = [await play('listener'), await play('first'), await play('second')];
  const { id, page } = openingOf('CHAT').dot(chat.Channel.PRIVATE);
  const isNews = async () =>
    (await reader.client.ask(new Rqst11803(), Rspd11803)).list.some(
      (dot) => dot.id === id && dot.page === page,
    );
  for (const { client } of [one, other])
    await client.ask(new chat.Rqst10304(reader.id, '在吗', []), chat.Rspd10304);
  for (const [request, reply, remains] of [
    [new chat.Rqst10303(one.id), chat.Rspd10303, true],
    [new chat.Rqst10303(other.id), chat.Rspd10303, false],
  ] as const) {
    await reader.client.ask(request, reply);
    expect(await isNews()).toBe(remains);
  }
});

it('lets the people speak up in a legion that had none of them when its channel was opened', async () => {
  const { client, player } = await play('founder');
  const { world } = game;
  world.act(player, () => admit(world, found(world, player.sid, { name: '新灯' }), player.id, Duty.LEADER));
  expect((await client.ask(new chat.Rqst10300(GANG), chat.Rspd10300)).info).toEqual([]);
  // Of five people in a row, some are online at any hour.
  const newcomers = peopleOf(world, player.sid)
    .slice(-5)
    .map(({ id }) => id);
  world.act(player, () => {
    for (const id of newcomers) admit(world, legionOf(player)!, id);
  });
  world.guard(() => world.clock.shift(120));
  const { type, info } = await client.next(chat.Rspd10301);
  expect(type).toBe(GANG);
  expect(newcomers).toContain(info[0].playerid);
});

it('makes no friend of one who hasn’t asked, and lets no stranger spar or give', async () => {
  const [{ tipOf, id }, other] = [await play('pushy'), await play('quiet')];
  expect(await tipOf(new friends.Rqst11403(other.id, ACCEPT))).toBe(9);
  expect(await tipOf(new friends.Rqst11403(id, APPLY))).toBe(9);
  expect(await tipOf(new friends.Rqst11403(other.id, APPLY))).toBe(723);
  expect(await tipOf(new friends.Rqst11403(other.id, APPLY))).toBe(725);
  expect(await tipOf(new friends.Rqst11407(other.id))).toBe(728);
  expect(await tipOf(new friends.Rqst11408(other.id))).toBe(728);
});

it('takes one paid gift a day to a friend, also when they part and meet again', async () => {
  const [giver, friend] = await befriended('giver', 'friend');
  const gift = () => new friends.Rqst11408(friend.id);
  expect(await giver.tipOf(gift())).toBe(18);
  game.world.act(giver.player, () => give(giver.player, [money(COIN, 3 * PRICE)]));
  const coins = moneyOf(giver.player, COIN);
  await giver.client.ask(new friends.Rqst11408(friends.EVERYBODY), friends.Rspd11408);
  const { friendLists } = await giver.client.ask(new friends.Rqst11400(), friends.Rspd11400);
  expect(friendLists).toMatchObject([{ playerid: friend.id, is_send: 1 }]);
  expect([moneyOf(giver.player, COIN), countOf(friend.player, 3, GIFT)]).toEqual([coins - PRICE, 1]);

  await operate(giver, DELETE, friend);
  expect(isFriend(friend.player, giver.id)).toBe(false);
  await operate(friend, APPLY, giver);
  await operate(giver, APPLY, friend);
  expect(await giver.tipOf(gift())).toBe(729);
  game.world.guard(() => game.world.clock.shift(86400));
  game.world.checkMidnight();
  await giver.client.ask(gift(), friends.Rspd11408);
  expect(countOf(friend.player, 3, GIFT)).toBe(2);
});

it('replays a spar blow by blow, each from their own side, until the log is cleared', async () => {
  const [bold, calm] = await befriended('bold', 'calm');
  const fought = await bold.client.ask(new friends.Rqst11407(calm.id), Rspd10200);
  endFight(bold.player);
  for (const [{ client, player, tipOf }, other, code] of [
    [bold, calm, 0],
    [calm, bold, 2],
  ] as const) {
    const [entry] = (await client.ask(new friends.Rqst11402(0), friends.Rspd11402)).logLists;
    expect(entry).toMatchObject({ type: 4, playerid: other.id, code: code + (fought.result ? 1 : 0) });
    const replay = await client.ask(new friends.Rqst11409(other.id, entry.time), Rspd10200);
    const [left] = replay.array;
    expect(left).toMatchObject({ pos: 0, name: player.name });
    expect(left.info.every(({ pos }) => isLeft(pos))).toBe(true);
    expect(replay.result).toBe(code ? 1 - fought.result : fought.result);
    expect(isLeft(replay.report[0].pos)).toBe(!code);
    expect(code ? mirror(replay) : replay).toEqual(fought);
    endFight(player);
    client.send(new friends.Rqst11402(1));
    expect(await tipOf(new friends.Rqst11409(other.id, entry.time))).toBe(732);
  }
});

it('tells everybody a few of one player’s deeds, and all that others and the operators have to say', async () => {
  const [eager, other] = [await play('eager'), await play('other')];
  other.client.takeAll();
  game.world.act(eager.player, () => {
    for (let floor = 1; floor <= 5; floor++) announce(eager.player, 51, 'eager', floor);
    announce(other.player, 51, 'other', 1);
    for (let word = 1; word <= 5; word++) announce(game.world, 1, word);
  });
  await other.client.settled();
  expect(other.client.ids.filter((id) => id === chat.Rspd10305.id)).toHaveLength(3 + 1 + 5);
});
