import '../../helpers/display';
import { expect, it, vi } from 'vitest';
import { RelicConfigVo, RelicEfficiencyVo } from '../../../src/config/relic';
import { DateUtils } from '../../../src/core/values/DateUtils';
import { goods } from '../../../src/core/values/goods';
import { time } from '../../../src/engine/time/time';
import { RelicModel } from '../../../src/modes/relic/RelicModel';
import { RelicProxy } from '../../../src/modes/relic/RelicProxy';
import { StruckReward } from '../../../src/protocol/records';
import {
  Rspd14000,
  Rspd14002,
  Rspd14003,
  Rspd14004,
  StruckAdventureMember,
  StruckAdventureReward,
} from '../../../src/protocol/relic';
import { enter, hear, holds } from '../../helpers/playing';

const step = (star: number, level: number, num: number) =>
  new RelicEfficiencyVo({ type: 1, star, level, cost: new StruckReward({ type: 3, id: 4068, num }) });
const [second, third] = [step(2, 0, 5), step(3, 0, 3)];
holds(RelicEfficiencyVo, step(1, 1, 0), second, step(2, 1, 9), third, step(3, 1, 2));
holds(RelicConfigVo, new RelicConfigVo({ strength_1: 3 }));
const building = (type: number, next_time = 0) => new StruckAdventureReward({ type, next_time });

it('ignores what comes too early or empty, and counts later countdowns from the last state', () => {
  const model = RelicModel.instance;
  const clock = vi.spyOn(time, 'now').mockReturnValue(1000);
  enter();
  RelicProxy.instance.init();
  for (const early of [new Rspd14002({}), new Rspd14003({ lv: 2 }), new Rspd14004({})]) hear(early);
  expect(model.relicInfo).toBeUndefined();
  hear(new Rspd14000({ skill_list: [building(3, 100), building(1), building(2, 5)] }));
  clock.mockReturnValue(3300);
  hear(new Rspd14002({ reward: [building(2, 60)] }));
  hear(new Rspd14004({ info: [building(1)] }));
  hear(new Rspd14002({ num: 7 }));
  expect(model.relicInfo?.skill_list.map((one) => model.getLeftTime(one.next_time))).toEqual([0, 61, 98]);
  expect(model.points).toBe(7);
});

it('shows long countdowns in full', () => {
  expect(DateUtils.secondsFormat('h:m:s', 25 * 3600)).toBe('25:00:00');
  expect(DateUtils.secondsFormat('m:s', 125 * 60)).toBe('125:00');
});

// The dots: rows of grade 2 and 3, their tabs, the castle's button.
it.each([
  ['nothing worn', 3, [], 0, 5, '11000'],
  ['a castle too low', 2, [1], 1, 5, '00111'],
  ['only the third grade can be activated', 3, [1], 1, 4, '01010'],
  ['the third can be raised, without the second', 3, [3], 3, 2, '01010'],
  ['the third can be raised, with the second', 3, [2, 3], 2, 2, '01011'],
])('red dots with %s', (_, level, grades, worn, owned, dots) => {
  const model = new RelicModel();
  vi.spyOn(goods, 'count').mockReturnValue(owned);
  model.updateRelicInfo(new Rspd14000({ level }));
  model.updateStrengthState(
    grades.map(
      (star) => new StruckAdventureMember({ type: 1, star, lv: 1, if_fight: Number(star === worn) }),
    ),
  );
  const lit = [
    model.isDue(second),
    model.isDue(third),
    model.isGradeDue(2),
    model.isGradeDue(3),
    model.checkStrengthRedDot(),
  ];
  expect(lit.map(Number).join('')).toBe(dots);
});
