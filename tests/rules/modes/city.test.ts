import '../../helpers/display';
import { beforeEach, expect, it } from 'vitest';
import { CityModel } from '../../../src/account/player/CityModel';
import { CityVo, speedPrice } from '../../../src/config/city';
import { GameConfig } from '../../../src/core/GameConfig';
import { StruckGoodsAddInfo } from '../../../src/protocol/records';
import { holds } from '../../helpers/playing';

const NOW = 1_800_000_000;
const model = CityModel.install;

beforeEach(() => {
  holds(CityVo, ...[20, 30, 40].map((lv, index) => new CityVo({ type: 1, rank: index + 1, lv })));
});

it.each([
  [19, 0, 0, 'locked'],
  [20, 0, 0, 'ready'],
  [20, 0, 5, 'running'],
  [20, 1, 1, 'ready'],
  [29, 2, 0, 'locked'],
  [1, 3, 60, 'top'],
])('a player of level %i, a building of level %i, %i s left: %s', (lv, add_module, left, phase) => {
  GameConfig.setSeverTime(NOW);
  model.info.set(1, new StruckGoodsAddInfo({ pos: 1, add_module, add_num: NOW + left }));
  expect(model.phaseOf(1, lv)).toBe(phase);
});

it('charges every minute that is begun', () => {
  expect([-90, 0, 1, 60, 61].map((seconds) => speedPrice(seconds, '0*1*3'))).toEqual([0, 0, 3, 3, 6]);
});
