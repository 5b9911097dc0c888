import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import Database from 'libsql';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { derived } from '../../../server/core/derived';
import { part } from '../../../server/core/part';
import { prove } from '../../../server/core/proof';
import { on, onSettle, Refusal } from '../../../server/core/registry';
import { SaveFile } from '../../../server/core/SaveFile';
import { makeVeteran } from '../../../server/core/veteran';
import { World } from '../../../server/core/World';
import { moneyOf } from '../../../server/features/account/money';
import { talismans } from '../../../server/features/growth/talisman';
import { lineupOf } from '../../../server/features/heroes/heroes';
import { bag, give } from '../../../server/features/items/bag';
import { legionOf } from '../../../server/features/legion/legions';
import { relic } from '../../../server/features/modes/relic';
import { parseRewards } from '../../../src/config/kinds';
import { request } from '../../../src/formats/message';
import { Rqst10800, Rspd10800 } from '../../../src/protocol/bag';
import { Rqst13615, Rspd13615 } from '../../../src/protocol/legion';
import { Rspd11800 } from '../../../src/protocol/player';
import { RankType, Rqst12300, Rspd12300 } from '../../../src/protocol/rankings';
import { Rqst14000, Rspd14000 } from '../../../src/protocol/relic';
import { Rqst10001, Rspd10001 } from '../../../src/protocol/role';
import { Rqst11200, Rspd11200, StruckTaskInfo } from '../../../src/protocol/tasks';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { account, register, TestClient } from '../../helpers/client';
import { startGame } from '../../helpers/gameServer';

const orchard = part('orchard', () => ({
  trees: [] as { age: number }[],
  shed: { rakes: 1, pots: 2 } as Record<string, number>,
}));
const EMPTY = { trees: [], shed: { rakes: 1, pots: 2 } };

let game: Awaited<ReturnType<typeof startGame>>;
let folder: string;
beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'saving-'));
  game = await startGame(folder);
});
afterEach(() => {
  vi.restoreAllMocks();
  game.stop();
  rmSync(folder, { recursive: true });
});

const add = (name: string) => game.world.addPlayer({ uid: name, sid: 's59', name, sex: 1 });
const login = { username: 'gardener', password: 'lantern', repassword: 'lantern' };
const silence = () => vi.spyOn(console, 'error').mockImplementation(() => {});

async function restart(meanwhile = () => {}) {
  game.stop();
  meanwhile();
  game = await startGame(folder);
}

describe('all or nothing', () => {
  it('takes back what a refused request did to its player, to others and to the world, and sends none of it', async () => {
    class RqstPlant extends request(65001) {}
    const other = add('other');
    orchard(other).trees.push({ age: 1 }, { age: 2 });
    const before = structuredClone(orchard(other));
    on(RqstPlant, (player) => {
      give(player, parseRewards(`0*${MoneyTypeEnum.GOLD}*50`));
      player.state.name = 'renamed';
      orchard(other).trees.shift();
      orchard(other).trees[0].age++;
      game.world.act(other, () => delete orchard(other).shed.rakes);
      orchard(game.world).shed.spades = 1;
      add('newcomer');
      throw new Refusal(86);
    });
    const client = await TestClient.play(
      game.address,
      await account(game.address, 'register', login),
      '园丁',
    );
    const gold = moneyOf(game.world.playerNamed('园丁')!, MoneyTypeEnum.GOLD);
    await client.settled();
    const heard = client.ids.length;
    await client.ask(new RqstPlant(), Rspd11800);
    expect(client.ids.slice(heard)).toEqual([11800]);
    for (const _ of ['in memory', 'as saved']) {
      const { world } = game;
      expect([...world.players].map(({ name }) => name)).toEqual(['other', '园丁']);
      expect(moneyOf(world.playerNamed('园丁')!, MoneyTypeEnum.GOLD)).toBe(gold);
      expect([orchard(world.player(other.id)!), orchard(world)]).toEqual([before, EMPTY]);
      await restart();
    }
  });

  it('lets a deed within a deed fail alone, and leaves alone what the state only points at', () => {
    const errors = silence();
    const player = add('one');
    const tableRow = { age: 7 };
    game.world.act(player, () => {
      const own = orchard(player);
      own.trees.push({ age: 1 });
      game.world.act(player, () => {
        own.trees[0] = tableRow;
        throw new Error('a fault');
      });
    });
    expect([orchard(player).trees, tableRow]).toEqual([[{ age: 1 }], { age: 7 }]);
    expect(errors).toHaveBeenCalledOnce();
  });

  it('keeps a deed whose news are too long for somebody', async () => {
    await TestClient.play(game.address, await account(game.address, 'register', login), '园丁');
    const errors = silence();
    const [player, other] = [add('one'), game.world.playerNamed('园丁')!];
    game.world.act(player, () => {
      orchard(player).shed.pots++;
      other.send(new Rspd11800({ param: '长'.repeat(22_000) }));
      other.send(new Rspd11200({ task_info: Array(30_000).fill(new StruckTaskInfo()) }));
    });
    expect([orchard(player).shed.pots, errors.mock.calls.length]).toEqual([3, 2]);
  });
});

describe('the saved world', () => {
  it('leaves what follows from a deed until the day of an absent player has begun', () => {
    const settled = vi.fn();
    onSettle(settled);
    const player = add('away');
    player.state.day = game.world.clock.day() - 1;
    game.world.act(player, () => orchard(player).shed.rakes++);
    expect(settled).not.toHaveBeenCalled();
    player.state.day++;
    game.world.act(player, () => orchard(player).shed.rakes++);
    expect(settled).toHaveBeenCalledOnce();
  });

  it('works something out again once what it came from has changed, or was taken back', () => {
    const player = add('gardener');
    const work = vi.fn((who: typeof player) => orchard(who).shed.pots);
    const pots = derived(work);
    const twice = derived((who) => 2 * pots(who));
    const before = twice(player);
    silence();
    game.world.guard(() => {
      const { shed } = orchard(player);
      twice(player);
      shed.pots += 5;
      expect(twice(player)).toBe(before + 10);
      throw new Error('Rain');
    }, player);
    expect(twice(player)).toBe(before);
    work.mockClear();
    game.world.guard(() => orchard(player).trees.push({ age: 3 }), player);
    expect([twice(player), twice(player), work.mock.calls.length]).toEqual([before, before, 1]);
  });

  it('is written by itself, and only where it has changed', async () => {
    const [reader, writer] = [add('reader'), add('writer')];
    game.world.save();
    const write = vi.spyOn(SaveFile.prototype, 'write');
    game.world.guard(() => orchard(reader).trees.length);
    game.world.guard(() => orchard(writer).shed.pots++);
    await vi.waitFor(() => expect(write).toHaveBeenCalled());
    expect(write.mock.calls.map((call) => call.slice(0, 2))).toMatchObject([
      [[], [{ state: { name: 'writer' } }]],
    ]);
    expect(Object.keys([...write.mock.calls[0][1]][0].parts)).toEqual(['orchard']);
  });

  it('confirms no account while the disk is full, plays on, and catches up', async () => {
    const errors = silence();
    const write = vi.spyOn(SaveFile.prototype, 'write').mockImplementation(() => {
      throw new Error('database or disk is full');
    });
    orchard(add('patient')).shed.pots = 9;
    const answer = await fetch(`${game.address}/account/index.php?a=register&${new URLSearchParams(login)}`);
    expect(answer.status).toBe(503);
    expect(await account(game.address, 'login', login)).toMatchObject({ code: 2 });
    expect(errors).toHaveBeenCalledOnce();
    write.mockRestore();
    const again = vi.spyOn(SaveFile.prototype, 'write');
    await vi.waitFor(() => expect(again).toHaveReturned(), 10_000);
    await restart();
    expect(orchard(game.world.playerNamed('patient')!).shed.pots).toBe(9);
    expect(await account(game.address, 'register', login)).toMatchObject({ code: 1 });
  });

  it('belongs to one server at a time', () => {
    expect(() => new World(folder, 1)).toThrow(/^Another server/);
  });

  it.each<[string, (file: string) => void]>([
    ['no database', (file) => writeFileSync(file, 'lamp '.repeat(2000))],
    ['cut off', (file) => writeFileSync(file, readFileSync(file).subarray(0, 6000))],
    ['a broken row', (file) => new Database(file).exec(`UPDATE players SET state = '{"ba'`)],
  ])('stops the start and stays as it is when it is %s', (_, damage) => {
    add('precious');
    game.stop();
    const file = join(folder, 'world.db');
    damage(file);
    const { length } = readFileSync(file);
    for (const _ of ['first', 'second'])
      expect(() => new World(folder, 1)).toThrow(/^.*can't be read.*backup.*$/);
    expect(readFileSync(file)).toHaveLength(length);
  });

  it('is left alone by a server that is older than it', async () => {
    add('precious');
    const setVersion = (version: number) =>
      new Database(join(folder, 'world.db')).exec(`PRAGMA user_version = ${version}`);
    game.stop();
    setVersion(99);
    expect(() => new World(folder, 1)).toThrow(/newer server/);
    await restart(() => setVersion(0));
    expect(game.world.playerNamed('precious')).toBeDefined();
  });

  it('says so when it begins anew because the file was emptied', async () => {
    const warnings = vi.spyOn(console, 'warn').mockImplementation(() => {});
    await restart();
    expect(warnings).not.toHaveBeenCalled();
    await restart(() => writeFileSync(join(folder, 'world.db'), ''));
    expect(warnings.mock.calls).toEqual([[expect.stringMatching(/was empty: a new world begins/)]]);
  });

  it('forgets the oldest of a thousand roles that were never entered', async () => {
    const [first, entered] = [add('first'), add('entered')];
    entered.state.day = 1;
    for (let made = 1; made < 1000; made++) add(`role${made}`);
    for (const isThere of [true, false]) {
      const client = await TestClient.connect(game.address);
      await client.logIn(await register(game.address, `newcomer${isThere}`));
      await client.ask(new Rqst10001(1, `new${isThere}`, 1), Rspd10001);
      expect(!!game.world.player(first.id)).toBe(isThere);
      client.close();
      await vi.waitFor(() => expect(game.world.links.size).toBe(0));
    }
    await restart();
    expect([first, entered].map(({ id }) => !!game.world.player(id))).toEqual([false, true]);
  });

  it('converts a database with all parts of a player in one column, and all accounts in one part', async () => {
    const { id } = add('early');
    await account(game.address, 'register', login);
    await restart(() =>
      new Database(join(folder, 'world.db')).exec(`
        INSERT INTO world
          SELECT list, json_object('list', json_group_array(json_insert(value, '$.name', key))) FROM entries;
        DROP TABLE entries;
        DROP TABLE parts;
        PRAGMA user_version = 0;
        ALTER TABLE players ADD COLUMN parts TEXT NOT NULL DEFAULT '{"orchard":{"shed":{"pots":5}}}'`),
    );
    orchard(game.world.player(id)!).shed.rakes = 2;
    await restart();
    expect(orchard(game.world.player(id)!).shed).toEqual({ rakes: 2, pots: 5 });
    expect(await account(game.address, 'login', login)).toMatchObject({ code: 1 });
  });

  it('mends what the tables no longer know, so that neither its owner nor anybody else is stopped by it', async () => {
    const [owner, other] = [add('owner'), add('other')];
    game.world.act(owner, () => {
      makeVeteran(owner);
      talismans(owner).plv = 99;
      Object.assign(relic(owner), { level: 99, buildings: { 1: { lv: 99, stock: 0, began: 0, worked: 0 } } });
      bag(owner).pieces[lineupOf(owner)[1].id].id = 999_999;
      Object.assign(legionOf(owner)!, { lv: 99, boss: { ...legionOf(owner)!.boss, id: 999_999 } });
    });
    await restart();
    const errors = silence();
    const play = async ({ uid }: { uid: string }) => {
      const { time: ftime, sign } = prove(game.world, 'login', uid);
      return TestClient.play(game.address, { username: uid, ftime, sign }, '');
    };
    const client = await play(owner);
    expect(lineupOf(game.world.player(owner.id)!)).toHaveLength(5);
    await client.ask(new Rqst14000(), Rspd14000);
    await client.ask(new Rqst13615(0), Rspd13615);
    await (await play(other)).ask(new Rqst12300(RankType.TALISMAN), Rspd12300);
    expect(errors.mock.calls).toEqual([]);
  });

  it('takes over an older world once: new fields get defaults, ids that are gone keep nobody out', async () => {
    const old = join(folder, 'world.json');
    const gone = { id: 999_999, num: 1 };
    const pieces = { 1: { ...gone, type: GoodsTypeEnum.GENERAL }, 2: { ...gone, type: GoodsTypeEnum.EQUIP } };
    const parts = { orchard: { shed: { pots: 5 } }, tasks: { main: 1001 }, bag: { next: 3, pieces } };
    const errors = silence();
    const player = {
      id: 10001,
      uid: 'u1001',
      sid: 's59',
      name: '老人',
      sex: 1,
      created: 1,
      day: 0,
      chance: 1,
      parts,
    };
    game.stop();
    rmSync(join(folder, 'world.db'));
    writeFileSync(old, '{"players');
    expect(() => new World(folder, 1)).toThrow(/world\.json can't be read/);
    writeFileSync(
      old,
      JSON.stringify({ shift: 0, chance: 1, nextId: 10002, players: { 10001: player }, parts: {} }),
    );
    await restart();
    expect(existsSync(old)).toBe(false);
    await restart(() => writeFileSync(old, 'not looked at again'));
    expect(orchard(game.world.player(10001)!)).toEqual({ trees: [], shed: { rakes: 1, pots: 5 } });
    expect(add('next').id).toBe(10002);
    const { time: ftime, sign } = prove(game.world, 'login', player.uid);
    const client = await TestClient.play(game.address, { username: player.uid, ftime, sign }, '');
    expect((await client.ask(new Rqst11200(), Rspd11200)).task_info[0]).toMatchObject({ TaskId: 1061 });
    await client.ask(new Rqst10800(), Rspd10800);
    expect(errors.mock.calls).toEqual([]);
  });
});
