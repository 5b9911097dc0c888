import { renewed } from '../../account/player/renewed';
import { Starmap_configVo, StarmapVo } from '../../config/stars';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { TipManager } from '../../core/prompts/TipManager';
import { ELEMENTS, type StruckConstellation } from '../../protocol/stars';

/** The names of the other elements follow it. */
const GOLD_NAME = 247;

/** Where the five star maps stand. */
export class StarModel {
  static readonly instance = renewed(new StarModel());

  private readonly _states = new Map<number, StruckConstellation>();

  get hasData(): boolean {
    return this._states.size > 0;
  }

  get starConfigVo(): Starmap_configVo {
    return Tables.one(Starmap_configVo);
  }

  initStarInfos(infos: readonly StruckConstellation[]) {
    for (const info of infos) this.updateStarInfos(info);
  }

  updateStarInfos(info: StruckConstellation) {
    this._states.set(info.id, info);
  }

  getStarInfosByType(type: number): StruckConstellation | undefined {
    return this._states.get(type);
  }

  getStarTypeName(type: number): string {
    return type >= 1 && type <= ELEMENTS.length ? LanguageManager.getLang(GOLD_NAME + type - 1) : '';
  }

  getStarVoByNature(type: number, step: number, level: number): StarmapVo | undefined {
    return Tables.by(StarmapVo, 'attribute', 'rank', 'lv').get(`${type}_${step}_${level}`);
  }

  currentOf(element: number): StarmapVo | undefined {
    const state = this._states.get(element);
    return state && this.getStarVoByNature(element, state.lv, state.star);
  }

  /** Where the next lighting leads; nothing at the top. */
  nextOf(element: number): StarmapVo | undefined {
    const state = this._states.get(element);
    const step = state && this.starConfigVo.stepAfter(state.lv, state.star);
    return step && this.getStarVoByNature(element, ...step);
  }

  isAffordable(element: number): boolean {
    const current = this.currentOf(element);
    const item = this.starConfigVo.starmap_item_id;
    return !!current && !!this.nextOf(element) && TipManager.checkGoods(item, current.cost, false);
  }

  stepText({ rank, lv }: StarmapVo): string {
    return `${rank}阶${lv}级`;
  }

  counterText({ attribute, restraint }: StarmapVo): string {
    return `${this.getStarTypeName(attribute)}克制${this.getStarTypeName(restraint)}`;
  }
}
