/** Mail, red packets, rankings and revenge, as the server decides them. */
import { expect, it } from 'vitest';
import { records } from '../../../server/core/sheets';
import { moneyOf, setLevel } from '../../../server/features/account/money';
import { peopleOf } from '../../../server/features/account/people';
import { setVip } from '../../../server/features/account/player';
import { endFight } from '../../../server/features/battle/battle';
import { countOf, give, items, MOST_SINGLES, money, take } from '../../../server/features/items/bag';
import { road } from '../../../server/features/modes/encounter';
import { sendLetter } from '../../../server/features/social/mail';
import { sendPacket } from '../../../server/features/social/redPackets';
import { wronged } from '../../../server/features/social/revenge';
import { RedPackageVo } from '../../../src/config/redPackets';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10803 } from '../../../src/protocol/bag';
import { Rqst13204, Rspd13204 } from '../../../src/protocol/encounter';
import * as mail from '../../../src/protocol/mail';
import { Rspd11800 } from '../../../src/protocol/player';
import * as ranks from '../../../src/protocol/rankings';
import { StruckReward } from '../../../src/protocol/records';
import * as packets from '../../../src/protocol/redPackets';
import * as revenge from '../../../src/protocol/revenge';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { gameForFile } from '../../helpers/gameForFile';

const { GOLD } = MoneyTypeEnum;
const [SMALL_PACKET, TICKET, SILVER_KEY, CHEST] = [4121, 4074, 4061, 4062];

const game = await gameForFile();

async function play(name: string, level = 40) {
  const { client, player } = await game.join(name);
  const act = (run: () => void) => game.world.act(player, run);
  act(() => setLevel(player, level));
  /** The tip with which a request is answered. */
  const tipOf = async (request: PacketBase) => (await client.ask(request, Rspd11800)).id;
  return { client, player, act, tipOf, gold: () => moneyOf(player, GOLD) };
}

it('pays an attachment once, and deletes none that waits', async () => {
  const { client, player, act, tipOf, gold } = await play('reader');
  const { CLAIM, DELETE } = mail.MailOrder;
  const [WELCOME, GIFT] = [1, 2];
  act(() => {
    sendLetter(player, '礼', '', [money(GOLD, 7)]);
    for (let count = 0; count < 110; count++) sendLetter(player, '闲话', '');
  });
  await client.ask(new mail.Rqst11701(GIFT), mail.Rspd11701);
  expect(await tipOf(new mail.Rqst11702(DELETE, GIFT))).toBe(11);
  expect((await client.ask(new mail.Rqst11703(DELETE), mail.Rspd11703)).state).toBe(0);
  const before = gold();
  await client.ask(new mail.Rqst11702(CLAIM, GIFT), mail.Rspd11702);
  expect(await tipOf(new mail.Rqst11702(CLAIM, GIFT))).toBe(10);
  await client.ask(new mail.Rqst11703(CLAIM), mail.Rspd11703);
  expect(gold() - before).toBe(7 + 50);
  await client.ask(new mail.Rqst11703(DELETE), mail.Rspd11703);
  expect(await tipOf(new mail.Rqst11701(WELCOME))).toBe(740);
  const { mailList } = await client.ask(new mail.Rqst11700(), mail.Rspd11700);
  expect(mailList).toHaveLength(100);
  expect(mailList.filter(({ mailState }) => mailState === mail.MailState.NEW)).toEqual([]);
});

it('keeps a letter that is only to be read beside many that wait to be claimed', async () => {
  const { client, player, act } = await play('idler');
  act(() => {
    for (let count = 0; count < 110; count++) sendLetter(player, '礼', '', [money(GOLD, 3)]);
    for (const title of ['集合', '告别']) sendLetter(player, title, '');
  });
  await client.settled();
  client.takeAll();
  const { mailList } = await client.ask(new mail.Rqst11700(), mail.Rspd11700);
  expect(mailList.slice(-2).map(({ welfareTitle }) => welfareTitle)).toEqual(['集合', '告别']);
});

it('gathers what the oldest of too many mails hold in one, and loses none of it', async () => {
  const { client, player, act, gold } = await play('hoarder');
  const before = gold();
  act(() => {
    for (let count = 0; count < 610; count++) sendLetter(player, '礼', '', [money(GOLD, 3)]);
  });
  client.takeAll();
  const { mailList } = await client.ask(new mail.Rqst11700(), mail.Rspd11700);
  expect(mailList.length).toBeLessThanOrEqual(500);
  await client.ask(new mail.Rqst11703(mail.MailOrder.CLAIM), mail.Rspd11703);
  expect(gold() - before).toBe(1830 + 50);
});

it('keeps what a full bag has no room for in one letter, which gives as much as fits', async () => {
  const { client, player, act, tipOf } = await play('collector');
  const heroes = (id: number, num: number) => new StruckReward({ type: GoodsTypeEnum.GENERAL, id, num });
  const [KEPT, MORE] = [11100, 11200];
  act(() => give(player, [heroes(KEPT, MOST_SINGLES), heroes(MORE, 3), money(GOLD, 7)]));
  act(() => give(player, [heroes(MORE, 1)]));
  const claim = new mail.Rqst11703(mail.MailOrder.CLAIM);
  expect(await tipOf(claim)).toBe(749);
  act(() => take(player, [heroes(KEPT, 3)]));
  await client.settled();
  client.takeAll();
  await client.ask(claim, mail.Rspd11703);
  const { mailList } = await client.next(mail.Rspd11700);
  const waiting = mailList.filter(({ opptionState }) => opptionState === mail.Attachment.WAITING);
  expect(waiting).toHaveLength(1);
  const { oppList } = await client.ask(new mail.Rqst11701(waiting[0].mail_id), mail.Rspd11701);
  // One place was taken by the hero whom everybody begins with.
  expect(oppList.map(({ goods_id, num }) => [goods_id, num])).toEqual([[MORE, 2]]);
  expect(countOf(player, GoodsTypeEnum.GENERAL, MORE)).toBe(2);
});

it('hands out a red packet to the last coin, once to each and within the grabs of a day', async () => {
  const [sender, other] = [await play('sender'), await play('grabber')];
  let stack = '';
  sender.act(() => ([stack] = give(sender.player, [items(SMALL_PACKET, 6)])));
  expect(await sender.tipOf(new Rqst10803(stack, 6, 0, 0))).toBe(747);
  expect((await other.client.next(packets.Rspd11602)).code).toBe(0);
  const { list } = await other.client.ask(new packets.Rqst11600(), packets.Rspd11600);
  const grab = (index: number) => new packets.Rqst11601(list[index].id);
  const before = other.gold();
  const { num, id } = await other.client.ask(grab(0), packets.Rspd11601);
  expect(await other.tipOf(grab(0))).toBe(742);
  expect(other.gold()).toBe(before + num);
  for (const index of [1, 2, 3, 4]) await other.client.ask(grab(index), packets.Rspd11601);
  expect(await other.tipOf(grab(5))).toBe(743);

  game.world.guard(() => game.world.clock.shift(3600));
  expect(await sender.tipOf(grab(0))).toBe(741);
  const record = await sender.client.ask(new packets.Rqst11603(id), packets.Rspd11603);
  expect(new Set(record.list.map(({ name }) => name)).size).toBe(10);
  expect(record.list.reduce((sum, one) => sum + one.num, 0)).toBe(30);

  // The main screen has hidden the empty ones by itself.
  sender.act(() => ([stack] = give(sender.player, [items(SMALL_PACKET, 31)])));
  expect(await sender.tipOf(new Rqst10803(stack, 31, 0, 0))).toBe(744);
  expect(await sender.tipOf(new Rqst10803(stack, 30, 0, 0))).toBe(747);
  expect((await other.client.next(packets.Rspd11602)).code).toBe(0);
  expect(await sender.tipOf(new Rqst10803(stack, 1, 0, 0))).toBe(744);

  other.act(() => sendPacket(other.player, records(RedPackageVo)[0], other.player, 180));
  const { list: all } = await other.client.ask(new packets.Rqst11600(), packets.Rspd11600);
  expect(all.filter(({ name, surplus }) => name === 'sender' && surplus)).toHaveLength(30);
});

it('ranks by what stands now, and pays a share only to the best, once a ranking', async () => {
  const { client, player, act, tipOf } = await play('climber', 17);
  const { LEVEL, POWER, HEROES } = ranks.RankType;
  const share = (type: number) => new ranks.Rqst12301(type, ranks.RankDeed.SHARE);
  expect(await tipOf(share(POWER))).toBe(53);
  act(() => setLevel(player, 90));
  const { myrank, rank_list } = await client.ask(new ranks.Rqst12300(LEVEL), ranks.Rspd12300);
  expect([myrank, rank_list[0].nickname]).toEqual([1, 'climber']);
  expect((await client.ask(new ranks.Rqst12302(), ranks.Rspd12302)).state).toBe(0);
  await client.ask(share(LEVEL), ranks.Rspd12301);
  expect(await tipOf(share(LEVEL))).toBe(48);
  act(() => setVip(player, 5));
  await client.ask(new ranks.Rqst12302(), ranks.Rspd12302);
  await client.ask(new ranks.Rqst12301(HEROES + 2, ranks.RankDeed.WORSHIP), ranks.Rspd12301);
  const { share_list, worship } = await client.ask(new ranks.Rqst12303(), ranks.Rspd12303);
  expect(share_list.length).toBeGreaterThan(1);
  expect(countOf(player, GoodsTypeEnum.ITEM, TICKET)).toBe(new Set(share_list.map(({ id }) => id)).size);
  expect(worship).toMatchObject([{ id: HEROES }]);
});

it('lets only listed foes be challenged, three times a day; a chest takes its key', async () => {
  const [{ client, player, act, tipOf }, bully] = [await play('avenger'), await play('bully')];
  const { REVENGE, NEMESES } = revenge.RevengeList;
  const challenge = (list: number) => new revenge.Rqst13203(bully.player.id, list);
  expect(await tipOf(challenge(REVENGE))).toBe(746);
  act(() => wronged(player, bully.player));
  expect(await tipOf(challenge(NEMESES))).toBe(746);
  await client.ask(new revenge.Rqst13201(revenge.NemesisOrder.MARK, bully.player.id), revenge.Rspd13201);
  for (let time = 0; time < 3; time++) {
    await client.ask(challenge(NEMESES), revenge.Rspd13203);
    endFight(player);
  }
  expect(await tipOf(challenge(REVENGE))).toBe(50);

  act(() => give(player, [items(CHEST, 1), items(SILVER_KEY, 1)]));
  expect(await tipOf(new revenge.Rqst13202(revenge.ChestKey.GOLD))).toBe(18);
  const opened = await client.ask(new revenge.Rqst13202(revenge.ChestKey.SILVER), revenge.Rspd13202);
  expect(opened).toMatchObject({ caseNum: 0, silverKeyNum: 0 });
});

it('keeps a defeat on the road on the revenge list, also when its quarrels are picked anew', async () => {
  const { client, player, act } = await play('wayfarer');
  const [strongest] = peopleOf(game.world, player.sid).toSorted((a, b) => b.power - a.power);
  act(() => road(player).met.push(strongest.id));
  expect((await client.ask(new Rqst13204(strongest.id), Rspd13204)).state).toBe(0);
  endFight(player);
  const first = async () =>
    (await client.ask(new revenge.Rqst13200(revenge.RevengeList.REVENGE), revenge.Rspd13200)).list[0];
  expect(await first()).toMatchObject({ playerId: strongest.id, isPass: 0 });
  act(() => give(player, [money(GOLD, revenge.REFRESH_PRICE)]));
  await client.ask(new revenge.Rqst13205(), revenge.Rspd13205);
  expect((await first()).playerId).toBe(strongest.id);
});
