import { beforeEach, expect, test } from 'vitest';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { Turns } from '../../../src/core/net/Turns';
import { timer } from '../../../src/engine/time/time';
import { u8 } from '../../../src/formats/kinds';
import { claim, inTurn, request, vagueQuestion } from '../../../src/formats/message';
import { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10003 } from '../../../src/protocol/login';

const TIME = 10003;
const NOTICE = 11800;
const STATE = 60002;
const LOSS = 60005;

class Pay extends inTurn(request(60000, ['code', u8]), { free: ({ code }) => !code }) {}
class Claim extends claim(request(60004, ['row', u8]), { free: ({ row }) => !row, until: [STATE, LOSS] }) {}
class Vague extends vagueQuestion(request(60003, ['kind', u8])) {}
class Order extends inTurn(request(60006), { isOrder: true }) {}
class Step extends inTurn(request(60001), { until: [60001, STATE] }) {}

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
  turns.heard(Pay.id);
  pay();
  expect(sent).toHaveLength(3);
});

test('what is written by hand goes out at once, as often as it is sent', () => {
  pay();
  for (const _ of [1, 2]) {
    const written = new PacketBase();
    written.writeHead(Pay.id);
    written.send();
  }
  expect(sent).toHaveLength(3);
});

test('nothing is paid while the price is still being asked for', () => {
  new Pay(0).send();
  new Pay(0).send();
  turns.heard(Pay.id);
  pay();
  expect(sent).toHaveLength(2);
  turns.heard(Pay.id);
  pay();
  expect(sent).toHaveLength(3);
});

test('what is sent when a wait ends begins one of its own', () => {
  const next = () => {
    MessageManager.off(EventEnum.TURN_ENDED, sent, next);
    pay();
  };
  MessageManager.on(EventEnum.TURN_ENDED, sent, next);
  pay();
  turns.heard(Pay.id);
  expect(Turns.isUnderWay(Pay)).toBe(true);
});

test('of replies that do not say what they answer only the last counts', () => {
  new Vague(1).send();
  new Vague(2).send();
  const dropped = [1, 2].map(() => {
    turns.heard(Vague.id);
    return turns.isOvertaken(Vague.id);
  });
  expect([sent.length, dropped]).toEqual([2, [true, false]]);

  // One of two was refused: the only reply answers the other.
  new Vague(1).send();
  new Vague(2).send();
  turns.heard(NOTICE);
  turns.heard(Vague.id);
  expect(turns.isOvertaken(Vague.id)).toBe(false);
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

  // One that nobody has asked for.
  turns.heard(TIME);
  new Rqst10003().send();
  pay();
  turns.heard(NOTICE);
  turns.heard(TIME);
  expect(Turns.isUnderWay(Pay), 'that time was asked for before').toBe(true);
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

test('an order outlasts silence, but not the time that is asked for behind it', () => {
  new Order().send();
  timer.step(5100);
  expect(sent).toEqual([Order.id, TIME]);
  expect(Turns.isUnderWay(Order)).toBe(true);
  turns.heard(TIME);
  expect(Turns.isUnderWay(Order)).toBe(false);
});

test('the same reward is claimed once until there is an answer, and others at once', () => {
  const send = (...rows: number[]) => {
    for (const row of rows) new Claim(row).send();
    return sent.splice(0).length;
  };
  expect(send(0, 0, 1, 1, 2)).toBe(4);
  turns.heard(Claim.id);
  expect(send(1, 2), 'the list still shows both').toBe(0);
  turns.heard(STATE);
  expect(send(1, 2), 'the first was answered').toBe(1);
  turns.heard(LOSS);
  expect(send(1, 2), 'the second was answered by another change').toBe(1);
  turns.heard(NOTICE);
  expect(send(1, 2), 'any of them may have been refused').toBe(2);
  timer.step(6000);
  expect(send(1, 2)).toBe(2);
});
