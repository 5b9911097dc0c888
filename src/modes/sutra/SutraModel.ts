import { CityModel } from '../../account/player/CityModel';
import { Building } from '../../config/city';
import { LEVELS, SutraVo } from '../../config/sutra';
import { Tables } from '../../core/data/Tables';

/** What the lower panel shows: three fights, how many of them are won, and how far its bar runs. */
export interface SutraPanel {
  title: string;
  slots: (SutraVo | undefined)[];
  cleared: number;
  bar: number;
}

const SLOTS = [0, 1, 2];

/** Where the player stands on the normal and the hard road, and which of them is looked at. */
export class SutraModel {
  static readonly instance = new SutraModel();

  normalChapter = 1;
  /** The next level of the chapter; one above the last when the whole road is cleared. */
  level = 1;
  hardChapter = 1;
  isHardFull = false;
  isHardMode = false;

  get chapter(): number {
    return this.isHardMode ? this.hardChapter : this.normalChapter;
  }

  get lastChapter(): number {
    return this.isHardMode ? this.sutraHardDatas.size : this.max;
  }

  /** Nothing is left to fight in the chosen mode. */
  get isComplete(): boolean {
    return this.isHardMode ? this.isHardFull : this.level > LEVELS;
  }

  get sutraHardDatas(): ReadonlyMap<number, SutraVo> {
    return new Map(Tables.all(SutraVo).flatMap((one) => (one.isHard ? [[one.chapter, one]] : [])));
  }

  /** The last normal chapter. */
  get max(): number {
    return Math.max(0, ...Tables.all(SutraVo).map((one) => (one.isHard ? 0 : one.chapter)));
  }

  /** The record with the bonus of the normal chapter that was completed last. */
  get lastBonus(): SutraVo | undefined {
    return this.getSutraVoByTypeId(this.level > LEVELS ? this.normalChapter : this.normalChapter - 1, LEVELS);
  }

  /** The level of the city's building that the chosen mode's chapter waits for; 0 when it may be fought. */
  get missingLevel(): number {
    const city = CityModel.install;
    const built = city.getCityLvlByType(Building.SUTRA);
    return built && this.chapter <= Number(city.rowOf(Building.SUTRA)?.open) ? 0 : built + 1;
  }

  get panel(): SutraPanel {
    return this.isHardMode ? this._hardPanel() : this._normalPanel();
  }

  getSutraVoByTypeId(chapter: number, level: number): SutraVo | undefined {
    return level > LEVELS ? undefined : Tables.by(SutraVo, 'chapter', 'level').get(`${chapter}_${level}`);
  }

  /** Takes the server's position, in which a chapter beyond the last means that all are cleared. */
  reach(chapter: number, level: number, hard: number) {
    const [max, lastHard] = [this.max, this.sutraHardDatas.size];
    this.normalChapter = Math.min(chapter, max);
    this.level = chapter > max ? LEVELS + 1 : level;
    this.hardChapter = Math.min(hard, lastHard);
    this.isHardFull ||= hard > lastHard;
  }

  private _normalPanel(): SutraPanel {
    const slots = SLOTS.map((index) => this.getSutraVoByTypeId(this.normalChapter, index + 1));
    const current = Math.min(this.level, LEVELS) - 1;
    return { title: slots[current]?.tips ?? '', slots, cleared: this.level - 1, bar: current / 2 };
  }

  /** The current chapter stands in the middle, but for the road's two ends. */
  private _hardPanel(): SutraPanel {
    const { hardChapter, isHardFull, sutraHardDatas: road } = this;
    const lastThree = road.size - 2;
    const first = hardChapter >= lastThree ? lastThree : Math.max(1, hardChapter - 1);
    return {
      title: road.get(hardChapter)?.tips ?? '',
      slots: SLOTS.map((index) => road.get(first + index)),
      cleared: isHardFull ? SLOTS.length : hardChapter - first,
      bar: isHardFull ? 1 : hardChapter > first ? 0.5 : 0,
    };
  }
}
