import { expect, it } from 'vitest';
import { FSM, type State } from '../../../src/world/FSM';

it('a state thinks once per delay, and is left before the next is entered', () => {
  const log: string[] = [];
  const state = (name: string): State => ({
    enter: (...params) => log.push(`enter ${name}(${params})`),
    tick: () => log.push(`tick ${name}`),
    exit: () => log.push(`exit ${name}`),
  });
  const machine = new FSM();
  machine.start(100);
  machine.changeState(state('free'));
  for (const tick of [60, 40, 99]) machine.update(tick);
  machine.changeState(undefined);
  machine.changeState(state('fight'), 7);
  machine.destory();
  machine.update(100);
  expect(log).toEqual(['enter free()', 'tick free', 'exit free', 'enter fight(7)', 'exit fight']);
});
