import { giftsOf, type Nature, type Skill } from '../../config/ladder';
import { LanguageManager } from '../../core/data/LanguageManager';
import { screen } from '../../core/screens/screen';
import { NatureEnum } from '../../core/values/NatureEnum';
import { giftCellUI, giftsCellUI, previewUI, topCellUI } from '../../layouts/modules/companions';
import { natureList, type Pair, pairList } from './cells';

const RANK = 125;
/** The most gifts that a row has room for. */
const MOST_GIFTS = 2;

const giftText = ([type, value]: Nature) => `${NatureEnum.getNameByType(type)}:${value / 100}%`;

/** What a skill gives at its very top, and the gift of each rank: grey until the rank is reached. */
export abstract class SkillPreview extends screen(previewUI) {
  private readonly _top = natureList(this.view.list_maxed, topCellUI);
  private readonly _single = pairList(this.view.list_break1, giftCellUI, (pair: Pair) => pair);
  private readonly _several = pairList(this.view.list_break2, giftsCellUI, (pair: Pair) => pair);

  protected abstract readonly skill: Skill;
  /** Stands before each rank. */
  protected abstract readonly title: string;
  /** 0 while it isn't known. */
  protected abstract get rank(): number;

  override show() {
    const { ladder, at } = this.skill;
    const gifts = giftsOf(this.skill);
    const pairOf = ({ rank, extras }: (typeof gifts)[number]): Pair => ({
      name: this.title + rank + LanguageManager.getLang(RANK),
      value: extras.slice(0, MOST_GIFTS).map(giftText).join('、'),
      isAhead: this.rank < rank,
    });
    this._top.array = [...(at([ladder.topRank, ladder.topStep])?.natures ?? [])];
    this._single.array = gifts.filter(({ extras }) => extras.length === 1).map(pairOf);
    this._several.array = gifts.filter(({ extras }) => extras.length > 1).map(pairOf);
    super.show();
  }
}
