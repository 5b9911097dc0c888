/** A player in the game without a server: tables and replies are given by the test, requests are written down. */
import './display';
import { vi } from 'vitest';
import { UserProxy } from '../../src/account/player/UserProxy';
import { Tables } from '../../src/core/data/Tables';
import { GameConfig } from '../../src/core/GameConfig';
import { ClientSocket } from '../../src/core/net/ClientSocket';
import { Loader } from '../../src/engine/pictures/Loader';
import { PacketBase } from '../../src/formats/PacketBase';
import { Rspd10002 } from '../../src/protocol/player';

// Pictures and effects never come.
vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);

/** Ids of the requests, in their order. */
export const sent: number[] = [];
PacketBase.routes.main = (_, id) => sent.push(id);

const handlers = new Map<number, (reply: unknown) => void>();
vi.spyOn(ClientSocket, 'addRspd').mockImplementation((reply, caller, method) => {
  handlers.set(reply.id, (rspd) => (method as (reply: unknown) => void).call(caller, rspd));
});
UserProxy.install.init();

/** Something that the server sends. */
export const hear = (reply: object) =>
  handlers.get((reply.constructor as unknown as { id: number }).id)!(reply);

const tables = new Map<unknown, readonly unknown[]>();
vi.spyOn(Tables, 'all').mockImplementation((table) => (tables.get(table) ?? []) as never);

/** Says what a table holds. Records are read once: before the first use. */
export function holds<T>(table: new (values: never) => T, ...records: T[]) {
  tables.set(table, records);
}

export const enter = (values: Partial<Rspd10002> = {}) =>
  hear(new Rspd10002({ playerid: 12345, nickname: '云中客', lv: 1, sex: 1, ...values }));

/** Sets the server's clock to a moment of the device's calendar. */
export function setClock(...moment: [year: number, month: number, day: number, ...time: number[]]) {
  vi.spyOn(GameConfig, 'severTime', 'get').mockReturnValue(seconds(...moment));
}

export function seconds(year: number, month: number, day: number, h = 0, m = 0, s = 0): number {
  return new Date(year, month - 1, day, h, m, s).getTime() / 1000;
}
