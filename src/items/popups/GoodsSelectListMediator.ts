/*
 * Lets the player pick one reward of a package and uses the package for it. flushData has to come
 * first: it keeps the entry, fills the list and marks the first reward. The mark lives in the
 * list's selectedIndex, which the rows read to draw themselves and _take reads to tell GoodsModel
 * the choice.
 */
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { choicelistUIUI, choiceUI } from '../../layouts/popupUI/choicelistUIUI';
import type { StruckGoods } from '../../protocol/records';
import type { GoodsTriple } from '../../protocol/things';
import { GoodsSelectNoAddRender } from '../cells/forms';
import { showGoods } from '../cells/strip';
import { GoodsModel } from '../GoodsModel';

const COLUMNS = 4;
const ROWS = 2;

/** The rewards of a package: the player marks one and takes it. */
export class GoodsSelectListMediator extends screen(choicelistUIUI) {
  private static _instance: GoodsSelectListMediator | undefined;

  static get instance(): GoodsSelectListMediator {
    GoodsSelectListMediator._instance ??= new GoodsSelectListMediator();
    return GoodsSelectListMediator._instance;
  }

  private readonly _choices = rows(
    this.view.list_item,
    rowOf(choiceUI, ({ spr_item }, reward: GoodsTriple, index) => {
      const [cell] = showGoods(spr_item, [reward], { form: GoodsSelectNoAddRender });
      cell.select = index === this.view.list_item.selectedIndex;
    }),
  );
  /**
   * Taken before _centre first moves the list. Each shift starts from here, so shifts don't add up
   * from one opening to the next.
   */
  private readonly _origin = { x: this._choices.x, y: this._choices.y };
  private _package: StruckGoods | undefined;

  constructor() {
    super();
    this.view.name = 'GoodsSelectListMediator';
    this.onTap(this.view.btn_qd, this._take);
  }

  override flushData(entry: StruckGoods) {
    this._package = entry;
    // A package that isn't found gives an empty list, and the pop-up is shown all the same.
    this._choices.array = [...(GoodsModel.install.getPackage(entry)?.rewards ?? [])];
    this._choices.selectedIndex = 0;
    this._choices.scrollTo(0);
    this._centre();
    this.show();
  }

  /** A few choices stand in the middle of the room for eight. */
  private _centre() {
    // Three rewards leave one column and one row free, so the list moves right by an eighth of its
    // width and down by a quarter of its height. From eight on, both shifts are 0.
    const { length, width, height } = this._choices;
    const freeColumns = Math.max(0, COLUMNS - length);
    const freeRows = Math.max(0, ROWS - Math.ceil(length / COLUMNS));
    this._choices.pos(
      this._origin.x + (freeColumns * width) / COLUMNS / 2,
      this._origin.y + (freeRows * height) / ROWS / 2,
    );
  }

  private _take() {
    // Choices are counted from 1 here: the first reward, index 0, is sent as 1.
    if (this._package) GoodsModel.install.usegoods(this._package, 1, this._choices.selectedIndex + 1);
    this.hide();
  }
}
