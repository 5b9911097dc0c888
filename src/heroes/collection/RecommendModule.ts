/*
 * Two rows of tabs lead to a lineup: the first picks a level and names the tabs of the second, and
 * the second picks the lineup whose tips and heroes are shown. `_lineups` carries the choice of
 * the first handler over to the second. Both rows are started by `chooseFirst`, so opening the
 * screen runs the whole chain down to the list of heroes.
 */
import { type GeneralBaseVo, RecommendBaseVo } from '../../config/heroes';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import type { Tab } from '../../engine/controls/Tab';
import { Handler } from '../../engine/Handler';
import { recommendUIUI } from '../../layouts/modules/recommendUIUI';
import { GeneralModel } from '../GeneralModel';
import { HeroPlace } from '../HeroPlace';

const texts = { LEVELS: 126, KINDS: 127 };
const STARS = 6;

class RecommendedPlace extends HeroPlace {
  draw(record: GeneralBaseVo) {
    // The first `star` marks of six are 1 and the rest 0: 4 stars give 1, 1, 1, 1, 0, 0.
    this.showHero(
      record,
      Array.from({ length: STARS }, (_, index) => (index < record.star ? 1 : 0)),
    );
  }
}

/** Lineups worth trying, a few for each level of play. */
export class RecommendModule extends screen(recommendUIUI) {
  override showBg = true;
  private readonly _heroes = rows(this.view.list_lb, RecommendedPlace);
  private _lineups: readonly RecommendBaseVo[] = [];

  constructor() {
    super();
    this.view.tab_btn1.selectHandler = Handler.create(this, this.onSelectHandler);
    this.view.tab_btn2.selectHandler = Handler.create(this, this.onLstSelectHandler);
  }

  protected override subscribe() {
    chooseFirst(this.view.tab_btn1);
  }

  protected override unSubscribe() {
    // Closing empties the places; the next opening fills them again, as `chooseFirst` runs the
    // handler even for a tab already chosen.
    for (const place of this._heroes.cells) (place as RecommendedPlace).showHero();
  }

  onSelectHandler(level: number) {
    const { lb_bt, tab_btn2 } = this.view;
    // The table counts levels from 1, the tabs from 0.
    this._lineups = Tables.group(RecommendBaseVo, 'id').get(level + 1) ?? [];
    lb_bt.text = nameIn(texts.LEVELS, level);
    tab_btn2.labels = this._lineups.map(({ type }) => nameIn(texts.KINDS, type - 1)).join();
    chooseFirst(tab_btn2);
  }

  onLstSelectHandler(index: number) {
    // A level without lineups has nothing at this index; the defaults then clear the tips and the
    // list.
    const { tips = '', generalIds = [] } = this._lineups[index] ?? {};
    this.view.txt_tips.text = tips;
    this._heroes.array = generalIds.flatMap((id) => GeneralModel.instance.baseVos.get(Number(id)) ?? []);
  }
}

const nameIn = (text: number, index: number) => LanguageManager.getLang(text).split('|')[index] ?? '';

/** Runs the tabs' handler also when the first is chosen already. */
function chooseFirst(tabs: Tab) {
  if (tabs.selectedIndex === 0) tabs.selectHandler?.run(0);
  else tabs.selectedIndex = 0;
}
