/** Who may do what in a legion, and what its members' gifts and fights come to. */
import { expect, it } from 'vitest';
import { moneyOf, setLevel } from '../../../server/features/account/money';
import { heroAt, powerOf } from '../../../server/features/heroes/heroes';
import { give, money } from '../../../server/features/items/bag';
import { summon, wound } from '../../../server/features/legion/legionBoss';
import { live } from '../../../server/features/legion/legionLife';
import {
  admit,
  isFull,
  legionary,
  legionOf,
  legionsOf,
  memberOf,
  release,
} from '../../../server/features/legion/legions';
import { addChest } from '../../../server/features/legion/legionWelfare';
import { city } from '../../../server/features/modes/city';
import { mailbox } from '../../../server/features/social/mail';
import { Building } from '../../../src/config/city';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10111 } from '../../../src/protocol/battle';
import * as wire from '../../../src/protocol/legion';
import { Duty, LegionEnum, Verdict } from '../../../src/protocol/legion';
import { Rspd11800 } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { developer } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const { MEMBER, ELITE, DEPUTY, LEADER } = Duty;
const { COIN, GOLD, CORPS } = MoneyTypeEnum;

const game = await gameForFile();

async function play(name: string) {
  const { client, player } = await game.join(name);
  const act = (run: () => void) => game.world.act(player, run);
  act(() => {
    setLevel(player, 30);
    city(player).levels[Building.LEGION] = 1;
    give(player, [money(COIN, 1_000_000), money(GOLD, 1000)]);
  });
  return {
    client,
    player,
    act,
    legion: () => legionOf(player)!,
    refusal: async (rqst: PacketBase) => (await client.ask(rqst, Rspd11800)).id,
    send: (...requests: PacketBase[]) => {
      for (const rqst of requests) client.send(rqst);
      return client.settled();
    },
  };
}

const founding = (name: string) => new wire.Rqst13600(1, name, 1, 1, '欢迎');
const operation = (code: number, id = 0, type = 0, duty = 0) =>
  new wire.Rqst13604(code, id, type, duty, '你好');

async function lead(name: string) {
  const leader = await play(name);
  await leader.client.ask(founding(name), wire.Rspd13600);
  return leader;
}

it('founding is paid once, and the new id comes before the legion itself', async () => {
  const { client, player, refusal } = await play('founder');
  expect(await refusal(founding('万家灯火'))).toBe(501);
  client.send(founding('founders'));
  expect((await client.next(wire.Rspd13617)).legion_id).toBe(10);
  expect(await client.next(wire.Rspd13600)).toMatchObject({ duty: LEADER, member: 1 });
  expect(await refusal(founding('second'))).toBe(760);
  expect(moneyOf(player, GOLD)).toBe(700);
});

it('every duty can do to every other only what is its due, and nothing to a stranger', async () => {
  const { player, act, legion, send } = await lead('duties');
  const [OTHER, BYSTANDER] = [199, 200];
  const stranger = legionsOf(game.world, player.sid)[0].members[9];
  const actions = {
    expel: (id: number) => operation(LegionEnum.REMOVE, id),
    deputy: (id: number) => operation(LegionEnum.APPOINT, id, Verdict.YES, DEPUTY),
    elite: (id: number) => operation(LegionEnum.APPOINT, id, Verdict.YES, ELITE),
    demote: (id: number) => operation(LegionEnum.APPOINT, id, Verdict.NO, ELITE),
    crown: (id: number) => operation(LegionEnum.APPOINT, id, Verdict.YES, LEADER),
    handOver: (id: number) => operation(LegionEnum.ASSIGNOR, id),
    impeach: (id: number) => operation(LegionEnum.ACCUSE, id),
  };
  const done: string[] = [];
  for (const own of [MEMBER, ELITE, DEPUTY, LEADER])
    for (const other of [MEMBER, ELITE, DEPUTY, LEADER].filter((duty) => duty < LEADER || own < LEADER))
      for (const [name, request] of Object.entries(actions)) {
        const seats = [
          [player.id, own],
          [OTHER, other],
          [BYSTANDER, own === LEADER || other === LEADER ? MEMBER : LEADER],
        ];
        act(() => {
          legion().members = seats.map(([id, duty]) => ({ id, duty, total: 0, today: 0, day: 0 }));
        });
        await send(request(stranger.id), request(OTHER));
        if (memberOf(legion(), OTHER)?.duty !== other) done.push(`${own} ${name} ${other}`);
        expect(legion().members.filter(({ duty }) => duty === LEADER)).toHaveLength(1);
      }
  expect(done.join(', ')).toBe(
    '3 expel 1, 3 elite 1, 3 expel 2, 3 demote 2, ' +
      '4 expel 1, 4 deputy 1, 4 elite 1, 4 handOver 1, 4 expel 2, 4 deputy 2, 4 demote 2, 4 handOver 2, ' +
      '4 expel 3, 4 elite 3, 4 demote 3, 4 handOver 3',
  );
  expect(memberOf(legionsOf(game.world, player.sid)[0], stranger.id)?.duty).toBe(MEMBER);
});

it('a chest pays those who belonged to the legion when it was given', async () => {
  const [leader, latecomer] = [await lead('giver'), await play('latecomer')];
  const give = () => addChest(game.world, leader.legion(), leader.legion().members[0], 1);
  const open = (id: number) => new wire.Rqst13613(id);
  leader.act(() => {
    give();
    admit(game.world, leader.legion(), latecomer.player.id);
    give();
  });
  expect(await latecomer.refusal(open(1))).toBe(770);
  expect((await latecomer.client.ask(open(2), wire.Rspd13613)).reward).not.toEqual([]);
  expect((await leader.client.ask(open(1), wire.Rspd13613)).reward).not.toEqual([]);
});

it("the chests of a legion's quiet hours are not for whoever joins after them", async () => {
  const { client, legion } = await play('hopper');
  await client.ask(new wire.Rqst13602(1, 2), wire.Rspd13617);
  await client.ask(new wire.Rqst13600(2, '', 0, 0, ''), wire.Rspd13600);
  expect(legion().chests).not.toEqual([]);
  expect((await client.ask(new wire.Rqst13612(), wire.Rspd13612)).list).toEqual([]);
});

it('whoever goes from legion to legion gets the spoils of one boss a day', async () => {
  const { player, act } = await play('mercenary');
  act(() => {
    for (const legion of legionsOf(game.world, player.sid).slice(0, 2)) {
      summon(game.world, legion);
      wound(game.world, legion, player.id, legion.boss.life);
    }
  });
  expect(mailbox(player).mails.filter(({ template }) => template === 15)).toHaveLength(1);
});

it("a plain member can do none of the officers' work", async () => {
  const { client, refusal } = await play('plain');
  await client.ask(new wire.Rqst13602(1, 2), wire.Rspd13617);
  const { APPLY, RENAME, NOTICE, DISSOLVE, AUTO_ADD, AUTO_STATE } = LegionEnum;
  for (const code of [APPLY, RENAME, NOTICE, DISSOLVE, AUTO_ADD, AUTO_STATE])
    expect(await refusal(operation(code))).toBe(764);
  expect(await refusal(new wire.Rqst13603(2, 2))).toBe(105);
  expect(await refusal(new wire.Rqst13609(1, 4352, 1))).toBe(157);
  expect(await refusal(new wire.Rqst13615(1))).toBe(87);
});

it('the last place is given once, and so is the leadership', async () => {
  const { act, legion, send } = await lead('crowded');
  const [first, second] = legion().applicants;
  act(() => {
    for (let id = 150; !isFull(legion()); id++)
      if (!legion().applicants.includes(id)) admit(game.world, legion(), id);
    release(game.world, legion(), legion().members[1].id);
  });
  await send(
    operation(LegionEnum.APPLY, first, Verdict.YES),
    operation(LegionEnum.APPLY, second, Verdict.YES),
  );
  expect([legion().members.length, legion().applicants.includes(second)]).toEqual([20, true]);
  await send(operation(LegionEnum.ASSIGNOR, first), operation(LegionEnum.ASSIGNOR, legion().members[2].id));
  expect(legion().members.filter(({ duty }) => duty === LEADER)).toMatchObject([{ id: first }]);
});

it('another player applies, is accepted while away, and loses the legion with its dissolution', async () => {
  const [leader, other] = [await lead('host'), await play('guest')];
  const { id } = leader.legion();
  expect((await other.client.ask(new wire.Rqst13602(1, id), wire.Rspd13602)).state).toBe(1);
  await other.send(new wire.Rqst13602(1, 1));
  other.client.close();
  await leader.send(operation(LegionEnum.APPLY, other.player.id, Verdict.YES));
  expect([other.legion().id, legionary(other.player).applied]).toEqual([id, {}]);
  await leader.send(operation(LegionEnum.DISSOLVE));
  expect([other.legion(), leader.legion()]).toEqual([undefined, undefined]);
});

it("the server's people answer an application, and live on in their legion", async () => {
  const { client, legion, send } = await play('patient');
  await send(new wire.Rqst13602(1, 5));
  await developer(game.address, 'shift 30s');
  expect((await client.next(wire.Rspd13617)).legion_id).toBe(5);
  await send(new wire.Rqst13600(2, '', 0, 0, ''));
  expect(legion().logs[wire.LogKind.DONATIONS].length).toBeGreaterThan(5);
  expect(legion().boss.hits.length).toBeGreaterThan(5);
  expect(legion().boss.life).toBeGreaterThan(0);
});

it('donations are limited by the day, and skills by crystals, levels and what is still needed', async () => {
  const { client, player, act, legion, send, refusal } = await lead('donor');
  const donation = new wire.Rqst13605(1, 3, '');
  await send(donation);
  expect(await refusal(donation)).toBe(112);
  expect(await refusal(new wire.Rqst13605(1, 4, heroAt(player, 2)!.id))).toBe(13);
  expect(await refusal(new wire.Rqst13607(19, 1))).toBe(89);
  await developer(game.address, 'shift 1d');
  await send(donation);
  expect([legion().lv, legion().donate, moneyOf(player, CORPS)]).toEqual([2, 240, 2240]);

  const raise = new wire.Rqst13611(1, 1, 0);
  expect(await refusal(raise)).toBe(120);
  act(() => {
    legionary(player).crystal = 1000;
  });
  const power = powerOf(player);
  await send(raise, raise);
  expect(await refusal(raise)).toBe(118);
  expect(powerOf(player)).toBeGreaterThan(power);

  const coins = moneyOf(player, COIN);
  await client.ask(new wire.Rqst13611(2, 1, 150_000), wire.Rspd13611);
  expect(await client.ask(new wire.Rqst13611(2, 1, 150_000), wire.Rspd13611)).toMatchObject({
    lv: 2,
    donate: 0,
  });
  expect(coins - moneyOf(player, COIN)).toBe(200_000);
  expect(await refusal(new wire.Rqst13611(2, 3, 1))).toBe(89);
});

it('a top-up brings a chest that gives each member one share, however many follow', async () => {
  const { client, player, act, legion } = await lead('patron');
  await developer(game.address, 'pay 1', 'patron');
  const { list } = await client.ask(new wire.Rqst13612(), wire.Rspd13612);
  act(() => {
    for (let count = 0; count < 100; count++) addChest(game.world, legion(), legion().members[0], 1);
  });
  const opening = () => client.ask(new wire.Rqst13613(list[0].id), wire.Rspd13613);
  const { reward } = await opening();
  expect(await opening()).toMatchObject({ code: 0, log: [{ name: 'patron' }] });
  expect(moneyOf(player, CORPS)).toBe(reward[0].num);
});

it('a simulated leader gives a seat to a player who has earned it', async () => {
  const { player, act, legion } = await play('diligent');
  act(() => {
    const { world, sid } = player;
    admit(world, legionsOf(world, sid).find((one) => !isFull(one) && !one.members[0].goneSince)!, player.id);
    memberOf(legion(), player.id)!.total = 5000;
  });
  const duties = [0, 1, 2].map(() => {
    game.world.guard(() => game.world.clock.shift(600));
    act(() => live(game.world, legion()));
    return memberOf(legion(), player.id)!.duty;
  });
  expect(duties).toEqual([ELITE, DEPUTY, DEPUTY]);
});

it('the boss stays hurt, falls once a day and fills the depot', async () => {
  const { client, act, legion, send, refusal } = await lead('hunter');
  const challenge = new wire.Rqst13615(28001);
  expect(await refusal(challenge)).toBe(768);
  await send(new wire.Rqst13615(1));
  const whole = legion().boss.life;
  await send(challenge, new Rqst10111());
  expect(legion().boss.life).toBe(whole - legion().boss.hits[0].hurt);
  expect(await refusal(challenge)).toBe(131);

  await developer(game.address, 'veteran', 'hunter');
  await developer(game.address, 'shift 60s');
  act(() => Object.assign(legion(), { depot: [], boss: { ...legion().boss, life: 1 } }));
  expect(await client.ask(challenge, wire.Rspd13615)).toMatchObject({ state: 1, life: 0 });
  expect(await refusal(new wire.Rqst13615(1))).toBe(767);
  const [{ id, num }] = legion().depot;
  expect(await refusal(new wire.Rqst13609(legion().members[0].id, id, num + 1))).toBe(13);
});
