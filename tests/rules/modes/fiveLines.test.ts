/** The board's side of rolls and claims that are refused, late or empty. */

import '../../helpers/display';
import { beforeEach, expect, it, vi } from 'vitest';
import { FiveLinesConfigVo } from '../../../src/config/fiveLines';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { timer } from '../../../src/engine/time/time';
import { FiveLinesModel } from '../../../src/modes/fiveLines/FiveLinesModel';
import { FiveLinesProxy } from '../../../src/modes/fiveLines/FiveLinesProxy';
import { Rspd13900, Rspd13901, Rspd13902 } from '../../../src/protocol/fiveLines';
import { StruckIdList } from '../../../src/protocol/records';
import { enter, hear, holds, sent } from '../../helpers/playing';

const model = FiveLinesModel.instance;
const proxy = FiveLinesProxy.instance;
holds(FiveLinesConfigVo, new FiveLinesConfigVo({ step_max: 4 }));
enter();
proxy.init();

beforeEach(() => {
  const list = [0, 1, 3, 11].map((id) => new StruckIdList({ id }));
  hear(new Rspd13900({ list, num: 3, pass: 2, isPass: 1 }));
  sent.length = 0;
});

it.each([
  ['is refused', () => MessageManager.event(EventEnum.TURN_ENDED, [13901, false])],
  ['moves no cell', () => hear(new Rspd13901({ step: 3, result_num: 0 }))],
  ['is never answered', () => timer.step(60_000)],
])('frees the board and asks for it when a roll %s', (_, happen) => {
  proxy.roll(0);
  expect(model.isRunning).toBe(true);
  happen();
  expect([model.isRunning, sent]).toEqual([false, [13901, 13900]]);
});

it.each([
  ['a box', 1, true],
  ['the boss', 11, false],
])(
  '%s on the last cell: whether the board is finished before the answer, as it is afterwards',
  (_, id, isSure) => {
    model.passInfo!.list[3] = new StruckIdList({ id });
    model.passInfo!.pass = 3;
    if (!isSure) proxy.challenge(4);
    model.arrive();
    model.rest();
    expect(model.isFinished).toBe(isSure);
    const close = vi.fn();
    MessageManager.on(EventEnum.FIVELINES_STEP_OVER, close, close);
    hear(new Rspd13902({ step: 4, pass: 1 }));
    expect([model.isFinished, close.mock.calls.length]).toEqual([true, 1]);
  },
);
