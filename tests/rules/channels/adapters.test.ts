/** Every adapter between the stand-in and the real server: start, login, role reports, payment and share. */
import '../../helpers/display';
import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { paidBy } from '../../../server/features/economy/payment';
import { channels, type StandIn, standIn } from '../../../server/host/standIn';
import { RechargePayVo } from '../../../src/config/recharge';
import { developer } from '../../helpers/client';
import { startGame } from '../../helpers/gameServer';

const shown = vi.hoisted(() => [] as unknown[]);
vi.mock('../../../src/core/prompts/AlertMediator', () => ({ ONE_BUTTON: 1 }));
vi.mock('../../../src/core/prompts/TipManager', () => {
  const show = (what: unknown) => shown.push(what);
  return { TipManager: { showAlert: show, install: { showTip: show, showPrompt: show } } };
});
vi.mock('../../../src/channels/shell/TencentLoginModule', () => ({ TencentLoginModule: class {} }));
vi.mock('../../../src/core/screens/UIManager', () => ({
  UIManager: { register() {}, show() {}, after() {} },
}));
// The checkout page, on which the player pays.
vi.mock('../../../src/engine/browser/askPage', () => ({
  askPage: (address: string) => fetch(`${server.address}/host/confirm?${address.split('#')[1]}`),
}));

const server = await startGame();
const SIX_YUAN = new RechargePayVo({
  id: 1,
  pay: 6,
  type: 1,
  explan: '60金币',
  zoneid1: 1001,
  zoneid2: 2001,
});
const PRODUCTS = [SIX_YUAN, new RechargePayVo({ ...SIX_YUAN, id: 4, pay: 98, explan: '980金币' })];
const until = (holds: () => unknown) =>
  vi.waitFor(() => expect(holds(), String(holds)).toBeTruthy(), { timeout: 20_000, interval: 5 });

let runs = 0;
let leave = () => {};
afterEach(() => {
  leave();
  shown.length = 0;
  vi.unstubAllGlobals();
});
afterAll(() => server.stop());

/** A fresh client on a host's page. "Tolvane iOS" is that channel on that system. */
async function start(title: string, answers: Partial<StandIn['answers']> = {}) {
  const [channel, ios] = title.split(' ');
  const secret = `a device of its own ${++runs}`;
  const host = await standIn(channel, { address: `${server.address}/`, secret, isIos: !!ios, answers });
  const page = { ...host.globals, WebSocket, checkout: 'checkout', wss: 'ws://', PlatformMBEnum: undefined };
  for (const [name, value] of Object.entries(page)) vi.stubGlobal(name, value);
  vi.stubGlobal('navigator', { userAgent: ios ? 'iPhone' : 'Android' });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.resetModules();
  const { parseHref, windowDataInit } = await import('../../../src/core/host/startPage');
  const { GameConfig } = await import('../../../src/core/GameConfig');
  const { PlatformEnum } = await import('../../../src/core/host/PlatformEnum');
  const { ClientSocket } = await import('../../../src/core/net/ClientSocket');
  const { timer } = await import('../../../src/engine/time/time');
  leave = () => ClientSocket.close();
  parseHref(host.search);
  windowDataInit();
  const miniGame = await (await import('../../../src/channels/fetchChannel')).fetchChannel();
  const { Entry, session } = await import('../../../src/core/session');
  miniGame?.start({
    baiduInit: parseHref,
    get canResume() {
      return session.at === Entry.OUT;
    },
    suspend() {
      session.at = Entry.HOST;
    },
  });
  PlatformEnum.init();
  PlatformEnum.initLogin();
  if (channel === 'Tencent') (PlatformEnum.gamegd as { call(method: string): void }).call('loginpChoose');
  const called = (name: string) => host.calls.filter(([one]) => one === name).map(([, ...args]) => args);
  return { host, called, miniGame, GameConfig, PlatformEnum, ClientSocket, timer };
}

/** Logs in with what the host gave, makes a role and enters, as the loader does. */
async function enter(client: Awaited<ReturnType<typeof start>>) {
  const { GameConfig, PlatformEnum, ClientSocket } = client;
  const { Rqst10000 } = await import('../../../src/protocol/login');
  const { Rqst10001 } = await import('../../../src/protocol/role');
  const { Rqst10002, Rspd10002, Rspd10006 } = await import('../../../src/protocol/player');
  const { Entry, session } = await import('../../../src/core/session');
  const { PlatformProxy } = await import('../../../src/channels/PlatformProxy');
  const { game } = await import('../../../src/channels/game');
  const { states } = (await import('../../../src/channels/PlatformModel')).PlatformModel.instance;
  const proxy = PlatformProxy.instance;
  proxy.init();
  game.product = (id) => PRODUCTS.find((one) => one.id === id);
  game.claim = (type) => proxy.rqst14505(type, 1);
  ClientSocket.addRspd(Rspd10006, undefined, () => PlatformEnum.updateRoleCallWithBack(2));
  ClientSocket.addRspd(Rspd10002, undefined, (record) => {
    GameConfig.roleID = String(record.playerid);
    session.at = Entry.PLAYING;
    game.player = () => record;
  });

  ClientSocket.connect(server.address.replace('http', 'ws'));
  await until(() => GameConfig.uid && ClientSocket.isConnected());
  Object.assign(GameConfig, { sid: 's59', serverName: '山河', roleName: `Role${runs}` });
  const { partid, sid, uid, ftime, sign } = GameConfig;
  new Rqst10000(partid, sid, uid, ftime, 0, GameConfig.client, sign, PlatformEnum.other).send();
  new Rqst10001(1, `Role${runs}`, 1).send();
  new Rqst10002().send();
  await until(() => session.isLoggedIn);
  PlatformEnum.createRole();
  PlatformEnum.login();
  PlatformEnum.upadateLevel();
  return { states, paid: () => paidBy(server.world.playerOf(uid, sid)!) };
}

const ROLE =
  'roleCreateTime serverId serverName userRoleName sexName userRoleId userRoleBalance vipLevel userRoleLevel partyId partyName power state';
const PAY =
  'money productname serverId serverName userRoleId userRoleName orderid productId sgin gameBalance rechargeId level vip roleCreateTime count ext';
const IOS_SHELL = { 'ViewController setUserInfo:': ROLE, 'ViewController doNowZhiFu:': PAY };
const ANDROID_SHELL = { 'demo.MainActivity loginInit': '', 'demo.MainActivity doNowPay': PAY };

/** The calls that each host must get, with the keys of their record in order. */
const table: Record<string, Record<string, string>> = {
  Quessa: IOS_SHELL,
  'TolvaneQV iOS': IOS_SHELL,
  Tolvane: ANDROID_SHELL,
  Ombrel: ANDROID_SHELL,
  JiuYou: ANDROID_SHELL,
  FendryH5: ANDROID_SHELL,
  'Fendry iOS': { 'ViewController doNowZhiFu:': PAY },
  Tencent: { 'demo.MainActivity getPayInfo': PAY },
  Brastel: { 'demo.MainActivity doSetUserInfo': ROLE, 'demo.MainActivity doNowPay': PAY },
  'Brastel iOS': { 'JSBridge doSetUserInfo:': ROLE, 'JSBridge doNowPay:': PAY },
  Dravenholt: { 'demo.MainActivity doSetUserInfo': ROLE, 'demo.MainActivity doNowPay': PAY },
  Google: {},
  WanBa: {
    'mqq.ui.showShareMenu': 'title desc share_type share_url image_url back',
    'TDGA.Account': 'accountId level gameServer accountType age accountName gender',
    'TDGA.onChargeSuccess': 'orderId iapId currencyAmount currencyType virtualCurrencyAmount paymentType',
    reportRegister: '',
  },
  QQ: {
    'qq.shareAppMessage': 'title imageUrl',
    'qq.showShareMenu': 'showShareItems success',
    reportLogin: '',
  },
  Baidu: { 'swan.requestPolymerPayment': 'orderInfo success fail', 'button.destroy': '' },
  4399: { 'H5API.shareGame': '' },
  Dorrit: {
    'KELVO_SDK.auth': 'appKey kelvo_gw userToken callback',
    'KELVO_SDK.roleInfo': 'serverId serverName isNewRole roleId roleName roleLevel roleCoins roleCreateTime',
  },
  Meizu: { 'mz.getToken': 'success fail complete' },
  Brindle: {
    'roveGame.jointCreateRole': 'user_id game_appid server_id server_name role_id role_name level sign',
  },
  Orskel: { tindgame: 'app_key' },
  Sallow: { Marlgame: 'uid token' },
  MOSK: { MoskSv: 'uid token' },
  Wifi: {},
  Huawei: {
    'HwFastappObject.gameLogin': 'appid forceLogin',
    'HwFastappObject.savePlayerInfo': 'appid area rank role',
  },
  Brisko: {
    'BriskoSDK.uploadGameRoleInfo':
      'isCreateRole uid username serverId serverName userRoleId userRoleName roleCreateTime userRoleBalance vipLevel userRoleLevel partyId partyName',
  },
  PLOVNA: { 'PLOVNASDK.start': '' },
  TAMSIN: { 'vq_wy_sdk.ready': 'zIndex pin' },
  GURNET: { 'WebViewJavascriptBridge.callHandler': '' },
  Wembly: {},
};
const UNPAID = ['Google', 'Wembly'];

const keysOf = (record: unknown) =>
  Object.keys(typeof record === 'string' ? JSON.parse(record) : record).join(' ');

test.each(Object.entries(table))('%s logs in, reports the role, pays and shares', async (title, wanted) => {
  const client = await start(title);
  const { states, paid } = await enter(client);
  expect(client.GameConfig.partid).toBe(channels[title.split(' ')[0]]);
  // The second tap of a hasty finger.
  for (const id of [1, 1]) client.PlatformEnum.pay(id);
  client.PlatformEnum.share();
  await until(() => paid() === (UNPAID.includes(title) ? 0 : 6));
  await until(() => states[2] === Number(['WanBa', 'QQ', '4399', 'Dorrit'].includes(title)));
  for (const [name, keys] of Object.entries(wanted)) {
    await until(() => client.called(name).length);
    if (keys) expect(keysOf(client.called(name)[0][0]), name).toBe(keys);
    if (keys === PAY) expect(client.called(name), name).toHaveLength(1);
  }
});

test.each([
  ['Tencent', 'demo.MainActivity getPayInfo', { serverId: 1, productId: '1' }],
  [
    'Fendry iOS',
    'ViewController doNowZhiFu:',
    { serverId: 's59', ext: expect.stringMatching(/^8106\|.+\|6\.00\|1$/) },
  ],
  ['TolvaneQV iOS', 'ViewController doNowZhiFu:', { serverId: 59, productId: 'qvtn_6_1' }],
  ['Quessa', 'ViewController doNowZhiFu:', { orderid: '' }],
  ['Brastel', 'demo.MainActivity doNowPay', { orderid: expect.stringMatching(/^CP\d+$/), count: 1 }],
])('%s gets its own pay record, and is charged once though it answers twice', async (title, call, values) => {
  const client = await start(title, { pay: 'twice' });
  const { paid, states } = await enter(client);
  client.PlatformEnum.pay(1);
  await until(paid);
  // A later request's answer shows that the server has seen all before it.
  (await import('../../../src/channels/game')).game.claim(0);
  await until(() => states[0]);
  const [[record]] = client.called(call);
  expect(typeof record === 'string' ? JSON.parse(record) : record).toMatchObject(values);
  expect(paid()).toBe(6);
});

test('a low WanBa balance is filled and the order repeated, once', async () => {
  const client = await start('WanBa', { pay: 'twice' });
  const { paid } = await enter(client);
  await developer(server.address, 'balance 0');
  client.PlatformEnum.pay(1);
  await until(paid);
  expect(client.called('openTopUp')).toHaveLength(1);

  // Now the host says that it has filled the balance, and hasn't.
  const openTopUp = vi.fn(({ success }) => success());
  vi.stubGlobal('openTopUp', openTopUp);
  await developer(server.address, 'balance 0');
  client.PlatformEnum.pay(4);
  await until(() => shown.includes(253));
  expect([openTopUp.mock.calls.length, paid()]).toEqual([1, 6]);
});

test.each([
  ['Meizu', 'mz.getToken', 200, 25, 19],
  ['Huawei', 'HwFastappObject.gameLogin', 500, 6, 4],
])('%s pauses before it repeats a refused login', async (title, call, step, steps, requests) => {
  const { called, timer } = await start(title, { login: 'refusal' });
  for (let done = 0; done < steps; done++) {
    await new Promise((resolve) => setTimeout(resolve));
    timer.step(step);
  }
  expect(called(call)).toHaveLength(requests);
});

test.each(['refusal', 'throws', 'silence'] as const)(
  'after a mini-game login ends in %s, a reload works',
  async (way) => {
    const { host, called, miniGame, timer } = await start('QQ');
    await until(() => called('qq.request').length === 2);
    host.answers.login = way;
    miniGame!.reload();
    if (way === 'silence') timer.step(20_000);
    await until(() => called('qq.showModal').length);
    host.answers.login = 'success';
    miniGame!.reload();
    miniGame!.reload();
    expect(called('qq.login')).toHaveLength(4);
  },
);

test('the profile button outlasts a refusal, and a consent logs in again with the profile', async () => {
  const { called } = await start('QQ');
  const { qq } = globalThis as unknown as { qq: object };
  const button = { onTap: vi.fn(), hide() {}, destroy: vi.fn() };
  const authSetting = { 'scope.userInfo': false };
  const getSetting = ({ success }: { success(answer: object): void }) => success({ authSetting });
  vi.stubGlobal('qq', { ...qq, getSetting, createUserInfoButton: () => button });
  await until(() => button.onTap.mock.calls.length);
  const [[tap]] = button.onTap.mock.calls;
  tap({});
  expect(button.destroy).not.toHaveBeenCalled();
  authSetting['scope.userInfo'] = true;
  tap({ userInfo: {} });
  await until(() => called('qq.request').length === 2);
  expect(called('qq.request')[1]).toMatchObject([{ data: { encryptData: 'profile' } }]);
  expect(button.destroy).toHaveBeenCalledOnce();
});

test('a login is checked again when the line has lost the answer', async () => {
  const { fetch } = globalThis;
  const lost = vi.fn().mockRejectedValueOnce(new Error('lost')).mockImplementation(fetch);
  const onLine = (url: string, ...more: []) =>
    url.includes('/fdrsy') ? lost(url, ...more) : fetch(url, ...more);
  vi.stubGlobal('fetch', onLine);
  const { GameConfig, timer } = await start('Fendry');
  await until(() => lost.mock.calls.length);
  await until(() => {
    timer.step(1000);
    return GameConfig.uid;
  });
});

/** Begins a payment of 98 yuan and one of 6, and returns the host's answers, which it has yet to give. */
async function payTwice<Answers>(client: Awaited<ReturnType<typeof start>>, object: object, method: string) {
  const asked: Answers[] = [];
  Object.assign(object, { [method]: (request: Answers) => asked.push(request) });
  for (const id of [4, 1]) {
    client.PlatformEnum.pay(id);
    await until(() => asked.length === (id === 4 ? 1 : 2));
  }
  return asked;
}

test.each([
  ['QQ', 'qq', 'requestPayment'],
  ['Baidu', 'swan', 'requestPolymerPayment'],
])('a payment that %s refuses is over, and the next is not', async (title, object, method) => {
  const client = await start(title);
  await enter(client);
  const api = (globalThis as unknown as Record<string, object>)[object];
  const [first] = await payTwice<{ fail(error: object): void }>(client, api, method);
  first.fail({ errCode: -2 });
  expect([4, 1].map((id) => client.PlatformEnum.mayBePaid(id))).toEqual([false, true]);
});

test('two payments on their way buy a product each', async () => {
  const wanba = await start('WanBa');
  const { paid } = await enter(wanba);
  await developer(server.address, 'balance 0');
  const answers = await payTwice<{ success(): void }>(wanba, globalThis, 'openTopUp');
  await developer(server.address, 'balance 104');
  for (const { success } of answers) success();
  await until(() => paid() === 104);

  const tencent = await start('Tencent');
  const charged = await enter(tencent);
  for (const id of [4, 1]) tencent.PlatformEnum.pay(id);
  await until(() => charged.paid() === 104);
});

test('a silent line charges nobody twice, and gives each payment its own order', async () => {
  const client = await start('Baidu');
  const { paid } = await enter(client);
  const { ClientSocket, PlatformEnum, timer } = client;
  const late: ArrayBuffer[] = [];
  const receive = vi.spyOn(ClientSocket, 'receive').mockImplementation((data) => late.push(data));
  for (const id of [1, 1, 4]) {
    PlatformEnum.pay(id);
    timer.step(5100);
  }
  await until(() => late.length);
  receive.mockRestore();
  for (const data of late) ClientSocket.receive(data);
  await until(() => paid() === 6);
  PlatformEnum.pay(4);
  await until(() => paid() === 104);
  const orders = client.called('swan.requestPolymerPayment') as [{ orderInfo: { totalAmount: string } }][];
  expect(orders.map(([{ orderInfo }]) => orderInfo.totalAmount)).toEqual(['600', '9800']);
});

test('what was topped up for without a line is bought after the next login', async () => {
  const kept = new Map<string, string>();
  const client = await start('WanBa');
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key),
    setItem: (key: string, value: string) => kept.set(key, value),
    removeItem: (key: string) => kept.delete(key),
  });
  const { openTopUp } = globalThis as unknown as Record<string, (request: object) => void>;
  const filled = vi.fn();
  vi.stubGlobal('openTopUp', (request: { success(): void }) =>
    openTopUp({ ...request, success: () => filled(request) }),
  );
  const { paid } = await enter(client);
  await developer(server.address, 'balance 0');
  client.PlatformEnum.pay(1);
  await until(() => filled.mock.calls.length);
  client.ClientSocket.close();
  await until(() => !client.ClientSocket.isConnected());
  filled.mock.lastCall![0].success();
  expect(shown).toEqual([]);
  // Nobody expects one of long ago any more.
  for (const [key, unsent] of kept) if (key !== '8900') kept.set(key, ` 4,-600${unsent}`);

  await enter(client);
  await until(() => shown.length);
  expect([paid(), shown, [...kept.keys()]]).toEqual([6, [297], ['8900']]);
});

test('a WanBa shortcut earns its reward', async () => {
  const client = await start('WanBa');
  const { states } = await enter(client);
  client.PlatformEnum.collection();
  await until(() => states[0] === 1);
});

test.each(['throws', 'missing'] as const)('a host that %s stops nothing', async (login) => {
  for (const title of ['Quessa', 'Dorrit', 'TAMSIN']) {
    expect((await start(title, { login })).GameConfig.uid).toBe('');
    vi.unstubAllGlobals();
  }
});

test("a ticket proves its own account and nobody else's", async () => {
  const ask = async (path: string) => (await fetch(`${server.address}/${path}`)).json();
  const { uid, ticket } = await ask('host/login?secret=one-long-secret-of-a-device');
  const check = (who: string, token: string) => ask(`verify/index.php?m=BriskoNew&uid=${who}&token=${token}`);
  expect((await check(uid, ticket)).code).toBe(1);
  expect((await check('u1001', ticket)).code).toBe(0);
  expect((await check('u1001', ticket.replace(uid, 'u1001'))).code).toBe(0);
});
