import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { Global } from '../../../src/core/Global';
import { MessageManager } from '../../../src/core/MessageManager';
import { ClientSocket } from '../../../src/core/net/ClientSocket';
import { CrossServer } from '../../../src/core/net/CrossServer';
import { CrossSocket } from '../../../src/core/net/CrossSocket';
import { Turns } from '../../../src/core/net/Turns';
import { Rqst14500 } from '../../../src/protocol/channels';
import { Rqst10003, Rspd10000, Rspd10003 } from '../../../src/protocol/login';

let server: WebSocketServer;
let port: number;
/** The latest connection as the server sees it, and the frames that came on any. */
let client: WebSocket;
const frames: string[] = [];
const events: string[] = [];

const wait = (condition: () => unknown) =>
  vi.waitFor(() => expect(condition()).toBeTruthy(), { interval: 5 });

beforeAll(async () => {
  vi.stubGlobal('WebSocket', WebSocket);
  server = new WebSocketServer({ port: 0 });
  server.on('connection', (link) => {
    client = link;
    link.on('message', (data: Buffer) => frames.push(data.toString('hex')));
  });
  await once(server, 'listening');
  port = (server.address() as AddressInfo).port;
  GameConfig.ws = 'ws://';
  GameConfig.roleID = '258';
  for (const name of [EventEnum.SOCKET_CONNETED, EventEnum.SOCKET_ERROR, EventEnum.SOCKET_CLOSE])
    MessageManager.on(name, events, () => events.push(name));
});

beforeEach(() => {
  frames.length = events.length = 0;
});

afterAll(() => {
  for (const link of server.clients) link.terminate();
  server.close();
});

async function connect() {
  ClientSocket.connect(`ws://localhost:${port}`);
  await wait(() => ClientSocket.isConnected());
}

test('a request reaches the server, and its reply the latest handler; the rest is dropped', async () => {
  const heard: unknown[] = [];
  const proxy = {
    old: () => heard.push('old'),
    onRspd10003: (rspd: Rspd10003) => heard.push(rspd.unixtime),
  };
  ClientSocket.addRspd(Rspd10003, proxy, proxy.old);
  ClientSocket.addRspd(Rspd10003, proxy, proxy.onRspd10003);
  new Rqst10003().send();
  await connect();
  new Rqst10003().send();
  await wait(() => frames.length);

  client.send('text');
  for (const frame of [
    '00',
    '00042713',
    '0008271300',
    '000527100000',
    '0008271300000007',
    '0000271300000008ff',
  ])
    client.send(Buffer.from(frame, 'hex'));
  await wait(() => heard.length > 1);
  expect(frames, 'what was sent before the connection is lost').toEqual(['00042713']);
  expect(heard).toEqual([7, 8]);
  expect(ClientSocket.isConnected()).toBe(true);
});

test('a lost connection and an address without a server are told once each', async () => {
  await connect();
  client.close();
  await wait(() => GameConfig.socketState === 3);
  expect(events).toEqual([EventEnum.SOCKET_CONNETED, EventEnum.SOCKET_CLOSE]);

  for (const address of ['ws://localhost:1', 'nowhere']) {
    events.length = 0;
    ClientSocket.connect(address);
    expect(GameConfig.socketState).toBe(0);
    await wait(() => events.includes(EventEnum.SOCKET_ERROR));
    expect(ClientSocket.isConnected()).toBe(false);
  }
});

test('an order on a line that was given up does not hold up those on the next', async () => {
  await connect();
  new Rqst14500().send();
  expect(Turns.isUnderWay(Rqst14500)).toBe(true);
  ClientSocket.close();
  await connect();
  expect(Turns.isUnderWay(Rqst14500)).toBe(false);
});

test('the cross-server socket logs in anew and has replies of its own', async () => {
  const heard: string[] = [];
  const proxy = { main: () => heard.push('main'), cross: () => heard.push('cross') };
  ClientSocket.addRspd(Rspd10000, proxy, proxy.main);
  CrossSocket.addRspd(Rspd10000, proxy, proxy.cross);
  new Rqst10003().sendCross();

  CrossServer.instance.onRspdCross('localhost', port, 'a');
  CrossServer.instance.connect();
  await wait(() => frames.length === 1);
  const first = client;
  CrossServer.instance.onRspdCross('localhost', port, 'b');
  CrossServer.instance.connect();
  await wait(() => frames.length === 2 && first.readyState === WebSocket.CLOSED);
  expect(frames).toEqual(['000b28a1000001020001' + '61', '000b28a1000001020001' + '62']);
  expect(Global.crossing, 'the first connection ends unheard').toBe(true);

  client.send(Buffer.from('0005271000', 'hex'));
  await wait(() => heard.length);
  expect(heard).toEqual(['cross']);
  CrossSocket.close();
  await wait(() => !Global.crossing);
  expect(events).toEqual([]);
});
