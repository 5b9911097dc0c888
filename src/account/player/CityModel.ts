import { UIEnum } from '../../core/screens/UIEnum';
import type { StruckGoodsAddInfo } from '../../protocol/records';

/** The screen that each building of the main city opens. */
const buildings: Record<string, number> = {
  [UIEnum.LEGION]: 1,
  [UIEnum.SEARCH]: 2,
  [UIEnum.MATERIAL]: 3,
  [UIEnum.QUESTION]: 4,
  [UIEnum.SUTRA]: 5,
  [UIEnum.FIVELINES]: 6,
};

/** The buildings of the main city, by their number. */
export class CityModel {
  static readonly install = new CityModel();

  readonly info = new Map<number, StruckGoodsAddInfo>();

  /** The level of the building that unlocks a screen; 0 while it isn't built. */
  getCityLvlByModuleName(name: string): number {
    return this.info.get(buildings[name])?.add_module ?? 0;
  }
}
