import { beforeEach, expect, test } from 'vitest';
import { Turns } from '../../../src/core/net/Turns';
import { timer } from '../../../src/engine/time/time';
import { u8 } from '../../../src/formats/kinds';
import { inTurn, request } from '../../../src/formats/message';
import { PacketBase } from '../../../src/formats/PacketBase';

const TIME = 10003;
const NOTICE = 11800;
const STATE = 60002;

class Pay extends inTurn(request(60000, ['code', u8]), { asks: 'code' }) {}
class Step extends inTurn(request(60001), { until: [STATE] }) {}

const sent: number[] = [];
const turns = new Turns('main');
PacketBase.routes.main = (_, id, rqst) => {
  if (turns.take(id, rqst)) sent.push(id);
};

beforeEach(() => {
  turns.clear();
  sent.length = 0;
});

const pay = () => new Pay(1).send();

test('a price that changes is paid once, until the answer shows the next', () => {
  pay();
  pay();
  new Pay(0).send();
  expect(sent, 'asking costs nothing').toEqual([Pay.id, Pay.id]);
  turns.heard(Pay.id);
  pay();
  expect(sent).toHaveLength(3);
});

test('the answer to an earlier question is not taken for that of the payment', () => {
  new Pay(0).send();
  pay();
  turns.heard(Pay.id);
  expect(Turns.isUnderWay(Pay)).toBe(true);
  turns.heard(Pay.id);
  expect(Turns.isUnderWay(Pay)).toBe(false);
});

test('a step whose price comes with a later reply waits for that', () => {
  new Step().send();
  turns.heard(STATE);
  turns.heard(Step.id);
  expect(Turns.isUnderWay(Step)).toBe(true);
  turns.heard(STATE);
  expect(Turns.isUnderWay(Step)).toBe(false);
});

test('a passing notice ends no wait, a refusal, silence and a lost connection do', () => {
  pay();
  turns.heard(NOTICE);
  expect(sent.splice(0), 'the time is asked for behind the payment').toEqual([Pay.id, TIME]);
  turns.heard(Pay.id);
  pay();
  turns.heard(TIME);
  expect(Turns.isUnderWay(Pay), 'the notice was about something else').toBe(true);

  turns.heard(NOTICE);
  turns.heard(TIME);
  expect(Turns.isUnderWay(Pay)).toBe(false);

  pay();
  timer.step(4900);
  expect(Turns.isUnderWay(Pay)).toBe(true);
  timer.step(200);
  expect(Turns.isUnderWay(Pay)).toBe(false);

  pay();
  turns.clear();
  expect(Turns.isUnderWay(Pay)).toBe(false);
});
