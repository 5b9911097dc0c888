/** The camps' red dots light only for what the server would grant. */
import '../../helpers/display';
import { expect, it, vi } from 'vitest';
import { QuestionConfigVo, QuestionVo } from '../../../src/config/question';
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
const model = QuestionModel.instance;
enter();

it.each([
  { fs_lv: 0, owned: 2, lit: true },
  { fs_lv: 1, owned: 2, lit: false },
  { fs_lv: 1, owned: 3, lit: true },
  { fs_lv: 2, owned: 9, lit: false },
])('a skill of level $fs_lv with $owned books has a dot: $lit', ({ fs_lv, owned, lit }) => {
  vi.spyOn(goods, 'count').mockReturnValue(owned);
  model.buildInfo = new Rspd14201({ type: 1, fs_lv, friendship_lv: 1 });
  expect(model.hasSkillDot(1, 1)).toBe(lit);
});

it.each([
  [9, true],
  [10, false],
])('wine at friendship %i has a dot: %s', (friendship_lv, lit) => {
  vi.spyOn(GoodsModel.install, 'getGoodsCount').mockReturnValue(1);
  model.buildInfo = new Rspd14201({ type: 1, friendship_lv });
  expect(model.hasGiftDot(1)).toBe(lit);
});
