/** The camps' red dots light only for what the server would grant, and go out with it. */
import '../../helpers/display';
import { expect, it, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { FunctionOpenVo } from '../../../src/config/player';
import { QuestionConfigVo, QuestionVo } from '../../../src/config/question';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { goods } from '../../../src/core/values/goods';
import { GoodsModel } from '../../../src/items/GoodsModel';
import { QuestionModel } from '../../../src/modes/question/QuestionModel';
import { Rspd14201 } from '../../../src/protocol/question';
import { StruckReward } from '../../../src/protocol/records';
import { enter, holds } from '../../helpers/playing';

const books = (num: number) => new StruckReward({ type: 3, id: 4066, num });
const level = (skill_lv: number, price: number) =>
  new QuestionVo({ type: 1, skill_type: 1, skill_lv, lv: 1, cost_item: books(price) });
holds(QuestionVo, level(1, 2), level(2, 3));
holds(QuestionConfigVo, new QuestionConfigVo({ skill_max: 2, friendship_max: 10, item3: books(1) }));
holds(
  FunctionOpenVo,
  new FunctionOpenVo({ id: 26, sub: 2, module: UIEnum.QUESTION }),
  new FunctionOpenVo({ id: 26, sub: 3, module: UIEnum.QUESTION }),
);
const model = QuestionModel.instance;
enter();

it.each([
  { fs_lv: 0, owned: 2, lit: true },
  { fs_lv: 1, owned: 2, lit: false },
  { fs_lv: 1, owned: 3, lit: true },
  { fs_lv: 2, owned: 9, lit: false },
])('a skill of level $fs_lv with $owned books has a dot: $lit', ({ fs_lv, owned, lit }) => {
  vi.spyOn(goods, 'count').mockReturnValue(owned);
  model.buildInfo.set(1, new Rspd14201({ type: 1, fs_lv, friendship_lv: 1 }));
  expect(model.hasSkillDot(1, 1)).toBe(lit);
});

it.each([
  [9, true],
  [10, false],
])('wine at friendship %i has a dot: %s', (friendship_lv, lit) => {
  vi.spyOn(GoodsModel.install, 'getGoodsCount').mockReturnValue(1);
  model.buildInfo.set(1, new Rspd14201({ type: 1, friendship_lv }));
  expect(model.hasGiftDot(1)).toBe(lit);
});

it('the last gift, to whomever, puts out the dots of all camps; a new day lights them', () => {
  const wine = vi.spyOn(GoodsModel.install, 'getGoodsCount').mockReturnValue(1);
  const lit = () => [1, 2].map((camp) => UserModel.instance.getReddotStatusById(26, camp + 1));
  for (const type of [1, 2]) model.buildInfo.set(type, new Rspd14201({ type, compare: 1 }));
  model.updateCampDots();
  expect(lit()).toEqual([true, true]);
  wine.mockReturnValue(0);
  model.updateCampDots();
  expect(lit()).toEqual([false, false]);
  model.beginDay();
  expect(lit()).toEqual([true, true]);
});
