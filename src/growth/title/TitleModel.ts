import { renewed } from '../../account/player/renewed';
import { TitleBaseVo } from '../../config/title';
import { Tables } from '../../core/data/Tables';
import { GoodsModel } from '../../items/GoodsModel';
import type { StruckIdList, StruckNatureVo } from '../../protocol/records';

/** The titles, which of them the player has, and how far the others are. */
export class TitleModel {
  static readonly instance = renewed(new TitleModel());

  /** What all activated titles add. */
  allNatures: StruckNatureVo[] = [];
  /** Whether a kind that has a red dot was told of. */
  initAfter = false;

  get titleDatas(): ReadonlyMap<number, TitleBaseVo> {
    return Tables.byId(TitleBaseVo);
  }

  getTitleVosByType(kind: number): readonly TitleBaseVo[] {
    return Tables.group(TitleBaseVo, 'type').get(kind) ?? [];
  }

  /** Whether the bag holds what activates it. */
  canActivate({ state, item_id, item_num }: TitleBaseVo): boolean {
    return state !== 1 && item_id > 0 && GoodsModel.install.getGoodsCount(item_id) >= item_num;
  }

  /**
   * An earned title lasts only while the server lists it; one activated by an item lasts for good.
   * All progress is forgotten, since it has grown while nobody looked.
   */
  updateTitles(activated: readonly StruckIdList[]) {
    const listed = new Set(activated.map(({ id }) => id));
    for (const title of this.titleDatas.values()) {
      if (listed.has(title.id) || !title.item_id) title.state = Number(listed.has(title.id));
      title.hasData = false;
    }
  }

  updateOneTitles(id: number) {
    const title = this.titleDatas.get(id);
    if (title) title.state = 1;
  }

  updateConditionData(id: number, value: number) {
    const title = this.titleDatas.get(id);
    if (!title) return;
    title.hasData = true;
    title.conditionData = value;
  }
}
