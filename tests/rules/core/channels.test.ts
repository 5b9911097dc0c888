import { afterEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../../../src/core/GameConfig';
import { Global } from '../../../src/core/Global';
import { ChannelFlags } from '../../../src/core/host/ChannelFlags';
import { PlatformEnum } from '../../../src/core/host/PlatformEnum';

const OPEN_DATA = { openkey: 'k', appid: '9', pf: 'wanba', qua: { meybeQua: 'q' } };

afterEach(() => vi.unstubAllGlobals());

test('the flags follow the channel id', () => {
  GameConfig.partid = 8901;
  expect([PlatformEnum.is_H54399, ChannelFlags.is_H54399, PlatformEnum.isH5WanBa]).toEqual([
    true,
    true,
    false,
  ]);
  GameConfig.partid = 8900;
  expect([PlatformEnum.is_H54399, PlatformEnum.isH5WanBa]).toEqual([false, true]);
});

test.each([
  ['an app shell', { partid: 8900, client: 1 }, 'own'],
  ['Tolvane', { partid: 8102 }, ''],
  ['WanBa with its data', { partid: 8900 }, 'k-9-wanba-q'],
  ['Meizu', { partid: 8903 }, 'T'],
  ['TAMSIN', { partid: 8912 }, 'S'],
  ['no channel', { partid: 0 }, ''],
])('the login of %s tells the server more', (_, settings, other) => {
  vi.stubGlobal('OPEN_DATA', OPEN_DATA);
  Object.assign(GameConfig.argsformat, { token: 'T', session: 'S' });
  Object.assign(GameConfig, { client: 0, other: 'own', ...settings });
  expect(PlatformEnum.other).toBe(other);
});

test('the game restarts though its host has no such call', () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });
  vi.stubGlobal('H5API', {});
  GameConfig.partid = 8901;
  Global.reload();
  expect(reload).toHaveBeenCalledOnce();
});

test.each([
  ['s2', 2],
  ['c15', 15],
  ['s', 0],
])('server %s has the number %i', (sid, number) => {
  GameConfig.sid = sid;
  expect(PlatformEnum.getServerID()).toBe(number);
});
