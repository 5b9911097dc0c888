/** What the client takes from its start page and its address. */
import '../../helpers/display';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { ChannelFlags } from '../../../src/core/host/ChannelFlags';
import { parseHref, windowDataInit } from '../../../src/core/host/startPage';
import { MessageManager } from '../../../src/core/MessageManager';
import { stageSize } from '../../../src/engine/stageSize';
import { time } from '../../../src/engine/time/time';

beforeEach(() => {
  Object.assign(GameConfig, {
    uid: '',
    partid: 0,
    sign: '',
    ftime: 0,
    client: 0,
    indulge: 0,
    localUid: undefined,
  });
  for (const key in GameConfig.argsformat) delete GameConfig.argsformat[key];
});
afterEach(() => vi.unstubAllGlobals());

const packed = (text: string) => `data=${btoa(text).replace(/=+$/, '')}&sign=abc`;

test.each([
  ['partid=7&uid=abc', { partid: 7, uid: 'abc', sign: '' }],
  ['uid=first&uid=last', { uid: 'last' }],
  [
    `uid=plain&${packed('client=1&uid=u5&partid=12&ftime=99&indulge=1')}`,
    { uid: 'u5', partid: 12, ftime: 99, client: 1, indulge: 1, sign: 'abc' },
  ],
  // An account id may hold the name of another key.
  [packed('uid=mypartid9&partid=3'), { uid: 'mypartid9', partid: 3 }],
  [packed('partid:8'), { partid: 8 }],
  // "uid=??>1": its signs and padding, encoded or written otherwise.
  [`data=${encodeURIComponent(btoa('uid=??>1'))}`, { uid: '??>1' }],
  [`data=${btoa('uid=??>1').replaceAll('/', '_').replaceAll('+', '-')}`, { uid: '??>1' }],
  ['data=%%%&uid=other', { uid: '', sign: '' }],
])('the address %s', (query, wanted) => {
  parseHref(`http://localhost/?${query}`);
  const { uid, partid, sign, ftime, client, indulge } = GameConfig;
  expect({ uid, partid, sign, ftime, client, indulge }).toMatchObject(wanted);
});

test('the start page wins over the address, and only operators may name their account there', () => {
  for (const [isGM, uid] of [
    [undefined, 'a'],
    [true, 'b'],
  ] as const) {
    vi.stubGlobal('partid', '8900');
    vi.stubGlobal('isGM', isGM);
    vi.stubGlobal('uid', 'b');
    parseHref('http://localhost/?partid=7&uid=a&isNuddle=1');
    windowDataInit();
    expect([GameConfig.partid, GameConfig.uid, ChannelFlags.isNuddle]).toEqual([8900, uid, true]);
  }
  GameConfig.checkNoPay([8903, '8900']);
  expect(GameConfig.argsformat.closePay).toBe(true);
});

test.each([
  ['?partid=7', 7],
  ['', 8901],
])('a start page without a channel of its own at the address "%s"', (query, partid) => {
  vi.stubGlobal('defaultPartid', 8901);
  parseHref(`http://localhost/${query}`);
  windowDataInit();
  expect(GameConfig.partid).toBe(partid);
});

test('a new account is told unless its servers were asked for already', () => {
  const heard = vi.fn();
  MessageManager.on(EventEnum.INITED_UID, heard, heard);
  GameConfig.localUid = 'u1';
  GameConfig.uid = 'u1';
  expect(heard).not.toHaveBeenCalled();
  GameConfig.uid = 'u2';
  GameConfig.uid = 'u2';
  expect(heard).toHaveBeenCalledTimes(2);
});

test("the server's time goes on between two messages", () => {
  const now = vi.spyOn(time, 'now').mockReturnValue(5000);
  GameConfig.setSeverTime(1000);
  now.mockReturnValue(7500);
  expect(GameConfig.severTime).toBe(1002);
});

test.each([
  [720, 1280, 1],
  [600, 1280, 600 / 720],
  [900, 1280, 1],
  [900, 640, 0.5],
])('a stage of %i x %i scales screens by %f', (width, height, scale) => {
  Object.assign(stageSize, { width, height });
  GameConfig.changeScale();
  expect(GameConfig.xScale).toBe(scale);
});
