import { expect, it } from 'vitest';
import { changeMoney, setLevel } from '../../../server/features/account/money';
import { fightersOf, heroAt, heroOf, train } from '../../../server/features/heroes/heroes';
import { bag, countOf, give, kindOf } from '../../../server/features/items/bag';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rspd10702, Rspd11800 } from '../../../src/protocol/player';
import { StruckIdList, StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import {
  Culture,
  FIRST_GAIN,
  Refining,
  Rqst10905,
  Rqst10906,
  Rqst10907,
  Rqst10908,
  Rqst10911,
  Rspd10905,
  Rspd10906,
  Rspd10907,
  Rspd10908,
  Rspd10911,
} from '../../../src/protocol/training';
import { developer } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const FIRST_HERO = 12200;
const [SMALL, MEDIUM, LARGE, TEA, FLAME, RESET, SAND, OIL, DEW] = [
  4012, 4013, 4014, 4015, 4017, 4018, 4022, 4024, 4027,
];

const game = await gameForFile();

async function play(name: string, level: number, things: Record<number, number> = {}) {
  const { client, player } = await game.join(name);
  const act = (run: () => void) => game.world.act(player, run);
  act(() => {
    setLevel(player, level);
    give(player, [
      new StruckReward({ type: GoodsTypeEnum.MONEY, id: MoneyTypeEnum.COIN, num: 9_000_000 }),
      ...Object.entries(things).map(([id, num]) => new StruckReward({ type: kindOf(+id), id: +id, num })),
    ]);
  });
  const { id } = heroAt(player, 2)!;
  return {
    client,
    player,
    id,
    act,
    owned: (thing: number) => countOf(player, kindOf(thing)!, thing),
    attack: () => fightersOf(player)[0].attributes.att,
    refusal: async (rqst: PacketBase) => (await client.ask(rqst, Rspd11800)).id,
    refine: (type: number, ...options: number[]) =>
      client.ask(
        new Rqst10908(
          type,
          id,
          options.map((one) => new StruckIdList({ id: one })),
        ),
        Rspd10908,
      ),
  };
}

it('gives the next fight exactly the gain that each step promised, and tells the power afterwards', async () => {
  const things = { [SMALL]: 1, [TEA]: 2, [SAND]: 420, [OIL]: 1, [FLAME]: 20 };
  const { client, id, attack, owned } = await play('grower', 60, things);
  const steps: [(type: number) => Promise<{ info: Rspd10905['info'] }>, number][] = [
    [(type) => client.ask(new Rqst10906(type, id), Rspd10906), 1],
    ...[1, 1, 2].map((step): (typeof steps)[0] => [
      (type) => client.ask(new Rqst10907(id, type), Rspd10907),
      step,
    ]),
    [(code) => client.ask(new Rqst10911(id, code), Rspd10911), 1],
  ];
  for (const [ask, step] of steps) {
    const [before, promised] = [attack(), (await ask(0)).info[FIRST_GAIN].add_num];
    expect(promised).toBeGreaterThan(0);
    expect((await ask(step)).info[0].add_num).toBe(before + promised);
    expect((await client.next(Rspd10702)).att).toBe(String(promised));
    expect(attack()).toBe(before + promised);
  }
  expect([TEA, SAND, OIL, FLAME].map(owned)).toEqual([0, 0, 0, 0]);
});

it('feeds a hero with the least waste, and turns what is over into levels as the player rises', async () => {
  const { client, player, id, act, owned, refusal } = await play('feeder', 4, {
    [SMALL]: 3,
    [MEDIUM]: 1,
    [LARGE]: 1,
  });
  const feed = (type: number) => client.ask(new Rqst10905(type, id), Rspd10905);
  expect(await feed(4)).toMatchObject({ lv: 4, exp: 130 });
  expect(await refusal(new Rqst10905(1, id))).toBe(4);
  act(() => setLevel(player, 5));
  expect(await feed(2)).toMatchObject({ lv: 5, exp: 4950 });
  act(() => setLevel(player, 7));
  expect(await feed(0)).toMatchObject({ lv: 7, exp: 4460 });
  expect([SMALL, MEDIUM, LARGE].map(owned)).toEqual([2, 0, 1]);
  // Both bars are exactly full.
  act(() => train(player, id, { exp: 320 }));
  act(() => changeMoney(player, new Map([[MoneyTypeEnum.EXP, 5000]])));
  expect(heroOf(player, id)).toMatchObject({ lv: 8, exp: 0 });
});

it('refuses steps that the player has no right to, and takes nothing', async () => {
  const things = { [SMALL]: 9, [TEA]: 99, [SAND]: 59, [OIL]: 99, [FLAME]: 99, [DEW]: 99 };
  const { player, id, act, refusal } = await play('refused', 10, things);
  const before = structuredClone(bag(player).pieces);
  for (const [tip, rqst, state] of [
    [540, new Rqst10905(1, '__proto__')],
    [546, new Rqst10905(5, id)],
    [545, new Rqst10905(4, id), { lv: 120 }],
    [546, new Rqst10906(Culture.ADVANCED, id)],
    [5, new Rqst10906(Culture.BREAKTHROUGH, id), { streng: 2 }],
    [67, new Rqst10906(Culture.PLAIN, id), { streng: 15 }],
    [18, new Rqst10907(id, 1)],
    [546, new Rqst10907(id, 2)],
    [86, new Rqst10911(id, 1)],
    [86, new Rqst10908(Refining.NORMAL, id, [])],
  ] as const) {
    act(() => train(player, id, { ...state }));
    expect(await refusal(rqst), JSON.stringify(rqst)).toBe(tip);
  }
  expect(bag(player).pieces).toEqual(before);
});

it('consumes only spare copies in a breakthrough: never the hero itself, nor a trained one', async () => {
  const { client, player, id, act, refusal } = await play('copier', 40, { [FIRST_HERO]: 2 });
  const { pieces } = bag(player);
  const [trained, spare] = Object.keys(pieces).filter((one) => pieces[one].id === FIRST_HERO && one !== id);
  act(() => train(player, trained, { lv: 2 }));
  act(() => train(player, spare, { streng: 5 }));
  expect(await refusal(new Rqst10906(Culture.BREAKTHROUGH, spare))).toBe(13);
  act(() => train(player, spare, { streng: 0 }));
  act(() => train(player, id, { streng: 5 }));
  expect(await client.ask(new Rqst10906(Culture.BREAKTHROUGH, id), Rspd10906)).toMatchObject({
    lv: 6,
    num: 0,
  });
  expect([heroOf(player, trained).lv, bag(player).pieces[spare]]).toEqual([2, undefined]);
});

it('counts a normal refining only when it is kept, stops auto refining by itself, and refunds all', async () => {
  const things = { [DEW]: 20, [RESET]: 1, [FIRST_HERO]: 2 };
  const { client, id, attack, owned, refine, refusal } = await play('refiner', 50, things);
  const untrained = attack();
  await developer(game.address, 'aptitude 50', 'refiner');
  const [{ att: half }, before] = [await refine(Refining.ASK), attack()];
  await refine(Refining.NORMAL);
  expect([(await refine(Refining.ASK)).att, (await refine(Refining.KEEP)).att]).toEqual([half, half]);
  const offer = await refine(Refining.NORMAL);
  expect(attack()).toBe(before);
  await refine(Refining.KEEP);
  // Mount, wing and the like add their few percent to the change.
  const change = offer.att - half;
  expect(Math.abs(attack() - before - change)).toBeLessThanOrEqual(Math.abs(change) / 5);
  expect(await refusal(new Rqst10908(Refining.BREAK_BY_COPIES, id, []))).toBe(293);

  const run = [
    await refine(Refining.AUTO, 1, 2, 3),
    await client.next(Rspd10908),
    await client.next(Rspd10908),
  ];
  expect(run.map(({ type }) => type)).toEqual([Refining.AUTO, Refining.AUTO, Refining.STOP]);
  for (const kind of ['att', 'def', 'hp'] as const) expect(run[2][kind]).toBeGreaterThanOrEqual(offer[kind]);

  await developer(game.address, 'aptitude 100', 'refiner');
  expect((await refine(Refining.BREAK_BY_COPIES)).isbreak).toBe(2);
  expect([DEW, FIRST_HERO].map(owned)).toEqual([0, 1]);
  expect(await refine(Refining.RESET)).toMatchObject({ att: 0, isbreak: 0 });
  expect([attack(), ...[DEW, FIRST_HERO, RESET].map(owned)]).toEqual([untrained, 20, 3, 0]);
});
