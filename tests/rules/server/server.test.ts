import { rmSync } from 'node:fs';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { command, NotDone } from '../../../server/core/registry';
import { peopleOf } from '../../../server/features/account/people';
import { give } from '../../../server/features/items/bag';
import { parseRewards } from '../../../src/config/kinds';
import { Rqst10800, Rspd10800 } from '../../../src/protocol/bag';
import { Rqst10307, Rqst10308, Rspd10307, Rspd10308 } from '../../../src/protocol/crossServer';
import { Rqst10003, Rspd10003, Rspd10005 } from '../../../src/protocol/login';
import {
  Rqst10002,
  Rqst10705,
  Rqst10706,
  Rspd10002,
  Rspd10702,
  Rspd10705,
  Rspd10706,
  Rspd11800,
  Rspd11804,
} from '../../../src/protocol/player';
import { Rqst10001, Rspd10001 } from '../../../src/protocol/role';
import { Rqst11200, Rqst11201, Rspd11200, Rspd11201 } from '../../../src/protocol/tasks';
import { type Account, account, developer, register, TestClient } from '../../helpers/client';
import { startGame } from '../../helpers/gameServer';

let game: Awaited<ReturnType<typeof startGame>>;
beforeAll(async () => {
  game = await startGame();
});
afterAll(() => {
  game.stop();
  rmSync(game.folder, { recursive: true });
});

const newAccount = (username: string) => register(game.address, username);
const play = async (name: string) => TestClient.play(game.address, await newAccount(`${name}1`), name);

describe('accounts', () => {
  it('answers each request with its code', async () => {
    const good = { username: 'ferryman', password: 'lantern', repassword: 'lantern' };
    for (const [action, change, code] of [
      ['register', { username: 'x' }, 3],
      ['register', { username: '__proto__' }, 3],
      ['register', { password: 'short' }, 4],
      ['register', { repassword: 'another' }, 5],
      ['register', {}, 1],
      ['register', {}, 2],
      ['login', {}, 1],
      ['login', { password: 'wrong one' }, 2],
      ['login', { username: 'nobody' }, 2],
    ] as const)
      expect((await account(game.address, action, { ...good, ...change })).code, `${action} ${code}`).toBe(
        code,
      );
  });

  it('lets nobody in without a fresh signature of their own', async () => {
    const mine = await newAccount('potter');
    const other = await newAccount('weaver');
    const enter = async (given: Account) => {
      const client = await TestClient.connect(game.address);
      return (await client.logIn(given)).login_state;
    };
    expect(await enter(mine)).toBe(1);
    expect(await enter({ ...mine, sign: '' })).toBe(2);
    expect(await enter({ ...mine, username: other.username })).toBe(2);
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * 86_400_000 });
    expect(await enter(mine)).toBe(2);
    vi.useRealTimers();
  });
});

describe('a role', () => {
  it('is created once, with a name that nobody has', async () => {
    const client = await TestClient.connect(game.address);
    await client.logIn(await newAccount('bellfounder'));
    const taken = peopleOf(game.world, 's59')[0].name;
    const create = (name: string, sex = 1) => client.ask(new Rqst10001(sex, name, 2), Rspd10001);
    for (const [name, code] of [
      [taken, 2],
      ['<b>hi</b>', 3],
      ['一二三四五六七', 4],
      ['傻逼', 5],
      ['', 3],
    ] as const)
      expect((await create(name)).code, name).toBe(code);
    expect((await create('阿铃', 9)).code).toBe(0);
    const { code, id } = await create('阿铃');
    expect(code).toBe(1);
    expect(await create('阿铃')).toMatchObject({ code: 1, id });
    expect(await client.ask(new Rqst10002(), Rspd10002)).toMatchObject({ nickname: '阿铃', lv: 1, stage: 1 });
    const { generalInfo } = await client.ask(new Rqst10800(), Rspd10800);
    expect(generalInfo).toMatchObject([{ goods_id: 13200, pos: 2 }]);
  });

  it('plays in one place at a time, and survives a restart of the server', async () => {
    const owner = await newAccount('ropemaker');
    const first = await TestClient.play(game.address, owner, '老绳');
    await developer(game.address, 'grant gold 70', '老绳');
    const second = await TestClient.play(game.address, owner, '老绳');
    expect(await first.next(Rspd10005)).toMatchObject({ code: 1 });
    game.stop();
    expect(await second.next(Rspd10005)).toMatchObject({ code: 0 });
    game = await startGame(game.folder);
    const again = await account(game.address, 'login', { username: 'ropemaker', password: 'lantern' });
    const third = await TestClient.connect(game.address);
    expect(await third.logIn(again)).toMatchObject({ login_state: 0 });
    expect(await third.ask(new Rqst10002(), Rspd10002)).toMatchObject({ nickname: '老绳', gold: 70 });
  });
});

describe('developer commands', () => {
  it('say whether they were done', async () => {
    await play('阿试');
    const say = (line: string) => developer(game.address, line, '阿试');
    expect(await say('grant gold 5')).toBe('Done');
    expect(await say('grant gold -6')).toMatch(/^Not done/);
    expect(await say('grant lamps')).toBe('There is no "lamps"');
    expect(await say('dance')).toMatch(/^alert 5/m);
  });

  it('leave nothing behind when they refuse half-way', async () => {
    const client = await play('阿半');
    command('gamble', 'Gives gold, then thinks better of it', (player) => {
      give(player, parseRewards('0*1*100'));
      throw new NotDone('Better not');
    });
    expect(await developer(game.address, 'gamble', '阿半')).toBe('Better not');
    expect(await client.ask(new Rqst10002(), Rspd10002)).toMatchObject({ gold: 0 });
  });
});

it('outlives a connection that names no proper address', async () => {
  const link = new WebSocket(game.address.replace('http', 'ws'), { headers: { host: 'no address' } });
  await new Promise((resolve) => link.once('error', resolve));
  await (await TestClient.connect(game.address)).ask(new Rqst10003(), Rspd10003);
});

describe('the player', () => {
  it('hands in a task: gains first, then the reply, then what follows', async () => {
    const client = await play('阿交');
    await client.ask(new Rqst11200(), Rspd11200);
    client.send(new Rqst11201(1061, 1));
    expect(await client.next(Rspd11800)).toMatchObject({ id: 282 });
    await developer(game.address, 'finish', '阿交');
    expect(await client.next(Rspd11200)).toMatchObject({ task_info: [{ TaskId: 1061, TaskState: 1 }] });
    const before = client.ids.length;
    await client.ask(new Rqst11201(1061, 1), Rspd11201);
    expect(await client.next(Rspd11200)).toMatchObject({ task_info: [{ TaskId: 1062, TaskState: 0 }] });
    expect(client.ids.slice(before)).toEqual([10700, 10805, 11801, 11201, 11200]);
  });

  it('goes on with a story that has got longer since they finished it', async () => {
    const owner = await newAccount('reader1');
    const enter = () => TestClient.play(game.address, owner, '阿终');
    (await enter()).close();
    const saved = game.world.playerNamed('阿终')!.shelf.use('tasks', Object);
    Object.assign(saved, { main: 1163, finished: true });
    const { task_info } = await (await enter()).ask(new Rqst11200(), Rspd11200);
    expect(task_info[0]).toMatchObject({ TaskId: 1164, TaskState: 0 });
  });

  it('pays for a new name, and only for one that is free', async () => {
    const client = await play('旧名');
    client.send(new Rqst10705('新名'));
    expect(await client.next(Rspd11800)).toMatchObject({ id: 18, param: 'item,4001,3,1' });
    await developer(game.address, 'grant 4001 1', '旧名');
    client.send(new Rqst10705(peopleOf(game.world, 's59')[3].name));
    expect(await client.next(Rspd11800)).toMatchObject({ id: 501 });
    expect(await client.ask(new Rqst10705('新名'), Rspd10705)).toMatchObject({ name: '新名' });
    const { goodsInfo } = await client.ask(new Rqst10800(), Rspd10800);
    expect(goodsInfo.some(({ goods_id }) => goods_id === 4001)).toBe(false);
  });

  it('redeems a gift code once', async () => {
    const client = await play('阿码');
    await client.ask(new Rqst10706('lantern'), Rspd10706);
    client.send(new Rqst10706('lantern'));
    expect(await client.next(Rspd11800)).toMatchObject({ id: 504 });
  });

  it('learns of more power, and of midnight', async () => {
    const client = await play('阿力');
    await developer(game.address, 'train 11', '阿力');
    expect((await client.next(Rspd10702)).power).toBeGreaterThan(5000);
    const { unixtime } = await client.ask(new Rqst10003(), Rspd10003);
    await developer(game.address, 'shift 1d');
    await client.next(Rspd11804);
    expect((await client.ask(new Rqst10003(), Rspd10003)).unixtime).toBeGreaterThanOrEqual(unixtime + 86400);
  });

  it('joins the chat server with what the game server handed out, and with nothing else', async () => {
    const client = await play('阿聊');
    const { playerid } = await client.ask(new Rqst10002(), Rspd10002);
    const { ip, port, time, sign } = await client.ask(new Rqst10307(), Rspd10307);
    const chat = await TestClient.connect(`http://${ip}:${port}`);
    chat.send(new Rqst10308(playerid, time, 'x'.repeat(sign.length)));
    chat.send(new Rqst10308(playerid + 1, time, sign));
    await chat.ask(new Rqst10003(), Rspd10003);
    expect(chat.ids).toEqual([10003]);
    await chat.ask(new Rqst10308(playerid, time, sign), Rspd10308);
  });
});
