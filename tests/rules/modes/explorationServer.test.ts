/** What the server allows on the five-lines board and in the camps. */
import { describe, expect, it } from 'vitest';
import { attributesOf, lineupOf } from '../../../server/features/heroes/heroes';
import { countOf } from '../../../server/features/items/bag';
import { fiveLines } from '../../../server/features/modes/fiveLines';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10111 } from '../../../src/protocol/battle';
import * as realm from '../../../src/protocol/fiveLines';
import { Rqst12612 } from '../../../src/protocol/operator';
import { Rspd11800 } from '../../../src/protocol/player';
import * as camp from '../../../src/protocol/question';
import { developer, register, TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();
const owner = await register(game.address, 'walker');
const client = await TestClient.play(game.address, owner, '行路人');
const [link] = game.world.links;
const player = link.player!;

async function given(...lines: string[]) {
  for (const line of lines) await developer(game.address, line);
  await client.settled();
}
const refusal = async (request: PacketBase) => (await client.ask(request, Rspd11800)).id;
const gold = () => countOf(player, 0, 1);

describe('the five-lines realm', () => {
  const enter = (type: number) => client.ask(new realm.Rqst13900(type), realm.Rspd13900);
  const roll = (type: number) => client.ask(new realm.Rqst13901(type), realm.Rspd13901);
  const claim = (step: number) => client.ask(new realm.Rqst13902(step), realm.Rspd13902);
  const chooser = (type = 0) => client.ask(new realm.Rqst13903(type), realm.Rspd13903);

  it('lays one board at a time, in a realm that the building reaches', async () => {
    await given('building 6 2', 'grant gold 200');
    expect(await refusal(new realm.Rqst13900(3))).toBe(592);
    const { list, ...board } = await enter(1);
    expect(board).toMatchObject({ pass: 0, isPass: 1, num: 8 });
    expect([list.length, list.filter(({ id }) => id).length, list.at(-1)?.id]).toEqual([24, 10, 11]);
    expect(await refusal(new realm.Rqst13900(2))).toBe(155);
    await enter(1);
    expect(await chooser()).toMatchObject({ count: 1, type: 1 });
  });

  it('pays each rolled cell once and in order, and resumes before the first that is unclaimed', async () => {
    await given('realm 1 1 0 2 1');
    expect(await refusal(new realm.Rqst13902(20))).toBe(890);
    const before = gold();
    await roll(4);
    for (const early of [new realm.Rqst13901(1), new realm.Rqst13902(22)])
      expect(await refusal(early)).toBe(890);
    expect(gold()).toBe(before - 5);
    expect((await claim(20)).rewards).toHaveLength(1);
    expect(await refusal(new realm.Rqst13902(20))).toBe(890);
    expect(await enter(0)).toMatchObject({ pass: 21, isPass: 0 });
    await claim(22);
    expect(await refusal(new realm.Rqst13902(23))).toBe(890);
  });

  it('cuts a roll at the boss, who stays when it wins, until the next day', async () => {
    await given('realm 1');
    const before = gold();
    expect([(await roll(6)).result_num, gold()]).toEqual([1, before - 5]);
    expect((await claim(24)).pass).toBe(0);
    client.send(new Rqst10111());
    expect(await enter(0)).toMatchObject({ pass: 24, isPass: 0 });
    await given('shift 1d');
    await expect.poll(() => fiveLines(player).realm, { timeout: 10_000 }).toBe(0);
  });

  it('sells a challenge only when none is left and the VIP level allows it', async () => {
    for (const _ of [1, 2]) {
      await enter(1);
      await enter(6);
    }
    for (const more of [new realm.Rqst13900(1), new realm.Rqst13903(1)])
      expect(await refusal(more)).toBe(891);
    await given('vip 10');
    const before = gold();
    await chooser(1);
    expect(await chooser(1)).toMatchObject({ count: 1, buyCount: 1 });
    expect(gold()).toBe(before - 50);
  });
});

describe('the camps', () => {
  const favour = (code: number) => client.ask(new camp.Rqst14203(2, code), camp.Rspd14203);

  it('turn gifts and sparring into friendship, within the limits of the day', async () => {
    await given('building 4 2', 'grant 4064 9', 'grant 4066 99', 'grant coin 999999');
    expect((await client.ask(new camp.Rqst14200(), camp.Rspd14200)).list).toHaveLength(2);
    for (const code of [1, 1, 1]) await favour(code);
    expect(await favour(3)).toMatchObject({ lv: 2, exp: 40, ws_count: 3, compare: 1 });
  });

  it.each([
    ['a fourth weapon', new camp.Rqst14203(2, 1), 8],
    ['a second bout', new camp.Rqst14203(2, 3), 892],
    ['a locked camp', new camp.Rqst14203(3, 3), 592],
    ['a skill beyond their friendship', new camp.Rqst14204(2, 2), 893],
    ['a skill that they lack', new camp.Rqst14204(2, 4), 153],
  ])('refuse %s', async (_, request, tip) => expect(await refusal(request)).toBe(tip));

  it('strengthen only the heroes of their element', async () => {
    const attack = () => attributesOf(player, lineupOf(player)[0]).att;
    const teach = (type: number) => client.ask(new Rqst12612(2, type, 10, 1), camp.Rspd14201);
    const before = attack();
    await teach(1);
    expect(attack()).toBe(before);
    await teach(2);
    expect(attack()).toBeGreaterThan(before * 1.03);
  });
});
