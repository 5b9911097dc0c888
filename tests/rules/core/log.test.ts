import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../../../src/core/GameConfig';
import { TraceUtils } from '../../../src/core/TraceUtils';
import { LogPanel } from '../../../src/engine/browser/LogPanel';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  TraceUtils.clearLog();
  GameConfig.isGM = GameConfig.isLog = false;
});

test('log lines are for operators, trace lines for everybody', () => {
  TraceUtils.log('nobody');
  TraceUtils.trace('A', 1, [2, null, undefined], {});
  GameConfig.isGM = true;
  TraceUtils.log('console only');
  GameConfig.isLog = true;
  TraceUtils.log('kept');
  TraceUtils.trace();
  expect(TraceUtils.records).toEqual(['A,1,2,,,[object Object]', 'kept', '']);
  expect(console.log).toHaveBeenCalledTimes(4);
});

test.each([
  [['login', 'uid=7&sign=ab12&ftime=9'], 'login,uid=7&sign=***&ftime=9'],
  [['{"userToken":"x y","id":3}'], '{"userToken":***,"id":3}'],
  [['password', 'geheim'], 'password,***'],
  [['sent s3cr3t!'], 'sent ***'],
])('no line shows a secret: %j', (values, line) => {
  GameConfig.sign = 's3cr3t!';
  TraceUtils.trace(...values);
  expect(TraceUtils.records).toEqual([line]);
});

test('the records keep one line more than their bound, and none once the panel has them', () => {
  TraceUtils.setMaxLog(3);
  for (let i = 0; i < 6; i++) TraceUtils.trace(i);
  expect(TraceUtils.records).toEqual(['2', '3', '4', '5']);
  vi.spyOn(LogPanel, 'open').mockImplementation(() => {});
  TraceUtils.enableLog();
  TraceUtils.trace('panel');
  expect(TraceUtils.records).toHaveLength(4);
});
