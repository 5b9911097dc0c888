import { Building, CityVo } from '../../config/city';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import type { StruckGoodsAddInfo } from '../../protocol/records';

/** The screen that each building opens, in the order in which the numbered text `NAMES` lists them. */
const buildings = new Map<string, number>([
  [UIEnum.LEGION, Building.LEGION],
  [UIEnum.SEARCH, Building.SEARCH],
  [UIEnum.MATERIAL, Building.MATERIAL],
  [UIEnum.QUESTION, Building.QUESTION],
  [UIEnum.FIVELINES, Building.FIVELINES],
  [UIEnum.SUTRA, Building.SUTRA],
]);
const NAMES = 278;

/** What a building is up to. `locked`: the player's level is too low for its next step. */
export type BuildingPhase = 'top' | 'locked' | 'running' | 'ready';

/** The buildings of the main city, by their number. */
export class CityModel {
  static readonly install = new CityModel();

  /** `add_module` is a building's level, 0 before it stands; `add_num` the time at which its work ends. */
  readonly info = new Map<number, StruckGoodsAddInfo>();

  /** By building and level: "5_1". */
  get baseVos() {
    return Tables.by(CityVo, 'type', 'rank');
  }

  /** A building's top level. */
  baseMax(type: number): number {
    return Tables.group(CityVo, 'type').get(type)?.length ?? 0;
  }

  rowOf(type: number, level = this.getCityLvlByType(type)): CityVo | undefined {
    return this.baseVos.get(`${type}_${level || 1}`);
  }

  getCityLvlByType(type: number): number {
    return this.info.get(type)?.add_module ?? 0;
  }

  /** Tells that a building must rise first. It is named, as a level alone would read as the player's. */
  tellMissing(type: number, level: number) {
    const building = `主城${this.rowOf(type)?.name ?? ''}`;
    TipManager.install.showTip(sharedTips.RISES_AT_LEVEL, undefined, building + level);
  }

  /** The level of the building that unlocks a screen; 0 while it isn't built. */
  getCityLvlByModuleName(name: string): number {
    return this.getCityLvlByType(buildings.get(name) ?? 0);
  }

  getCityName(name: string): string {
    return LanguageManager.getLang(NAMES).split('|')[Math.max(0, [...buildings.keys()].indexOf(name))];
  }

  secondsLeft(type: number): number {
    return (this.info.get(type)?.add_num ?? 0) - GameConfig.severTime;
  }

  /** Nothing while the building's state or its row is unknown. */
  phaseOf(type: number, playerLevel: number): BuildingPhase | undefined {
    const row = this.rowOf(type);
    if (!row || !this.info.has(type)) return undefined;
    if (this.getCityLvlByType(type) && row.rank >= this.baseMax(type)) return 'top';
    if (row.lv > playerLevel) return 'locked';
    return this.secondsLeft(type) > 1 ? 'running' : 'ready';
  }

  /** Whether a building that doesn't stand yet can rise. */
  canFound(level: number): boolean {
    return [...this.info].some(([type, one]) => !one.add_module && this.phaseOf(type, level) === 'ready');
  }

  /** Whether a red dot calls. Laxer than a building's own mark: any idle building below its top level counts. */
  hasWork(playerLevel: number): boolean {
    for (const type of Object.values(Building)) {
      const row = this.rowOf(type);
      if (!row || !this.info.has(type)) break;
      if (!this.getCityLvlByType(type) && row.lv < playerLevel) return true;
      if (row.rank < this.baseMax(type) && this.secondsLeft(type) <= 0) return true;
    }
    return false;
  }
}
