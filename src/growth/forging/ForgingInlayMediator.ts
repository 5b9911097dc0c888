/*
 * Shows the gems in the sockets of the chosen piece and sends requests to put one in or take it
 * out. The forge screen hands over a piece through flushData, and a tap on a socket remembers its
 * index, which the menu, the bag picker and the reply all rely on later. Nothing is changed here
 * when a request goes out: the model takes in the reply first, and the screen then hands the piece
 * over again.
 */
import type { GemstoneVo } from '../../config/items';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { tintCard } from '../../core/screens/show';
import { pickFromBag } from '../../items/bag/picker';
import { GoodsAddSmallRender } from '../../items/cells/forms';
import { GoodsModel } from '../../items/GoodsModel';
import { ListMode } from '../../items/goodsLists';
import { inlaidGemUI, inlayUIUI } from '../../layouts/modules/forgingUI/pages';
import { GEM_SOCKETS, Inlay, Rqst12804, type StruckEquipInfo } from '../../protocol/forging';
import { GoodsTypeEnum } from '../../protocol/things';
import { ForgingModel } from './ForgingModel';
import { PlaceMenu } from './PlaceMenu';
import { celebrate, NO_EQUIP_CHOSEN, showCell, showPiece } from './showForge';

const SAME_TYPE = 75;
const INLAY_LABEL = 150;

const model = ForgingModel.instance;
const bag = GoodsModel.install;

const GemRow = rowOf(inlaidGemUI, (row, gem: GemstoneVo) => {
  // The description holds name and amount around a plus sign: "Attack+120" becomes "Attack" and
  // "+120".
  const [attribute, amount] = gem.des.split('+');
  showCell(row.spr_icon, gem);
  tintCard(row.img_bg, gem.quality);
  row.lb_zt.text = gem.name;
  row.lb_sx.text = attribute;
  row.lb_sz.text = `+${amount}`;
});

/** The three sockets of a piece. An empty one opens the bag for a gem, a filled one a small menu. */
export class ForgingInlayMediator extends screen(inlayUIUI) {
  private _info: StruckEquipInfo | undefined;
  /** The socket that was last tapped, counted from 0. */
  private _socket = 0;
  private readonly _menu = new PlaceMenu(this.view.box_btn, this.container);
  private readonly _gems = rows(this.view.list_sx, GemRow);
  /**
   * View names count from 1, while the array and the remembered socket count from 0. The cells are
   * added once and only get new data afterwards.
   */
  private readonly _sockets = ([1, 2, 3] as const).map((number) => ({
    cell: this.view[`spr_item${number}`].addChild(new GoodsAddSmallRender()),
    name: this.view[`lb_name${number}`],
  }));

  protected override subscribe() {
    for (const [index, { cell }] of this._sockets.entries()) this.onTap(cell, this._openSocket, index);
    this.onTap(this.view.btn_gh, this._pickGem);
    this.onTap(this.view.btn_xx, this._takeOut);
    this.hear(EventEnum.EQUIP_INLAY, this._inlaid);
  }

  override flushData(equipId: string) {
    this._info = model.getEquipById(equipId);
    // An open menu refers to a socket as it was before this data, so it closes first.
    this._menu.close();
    showPiece(this.view.spr_zb, this._info?.id);
    for (const [index, { cell, name }] of this._sockets.entries()) {
      const gem = this._gemAt(index);
      cell.dataSource = gem;
      name.text = gem?.name ?? '';
      // Read after the cell has its gem, because the colour comes from the cell.
      name.color = cell.nameColor;
    }
    this._gems.array = model.gemsIn(this._info);
    for (const [index, vacancy] of this.view.box_vacant.children.entries()) {
      // The list has no gaps, even if the sockets do: gems in the first and third socket fill rows
      // 0 and 1, and only the vacancies from 2 on show.
      vacancy.visible = index >= this._gems.length;
      vacancy.getChildByName('lb_jia')!.visible = !!this._info;
    }
  }

  private _gemAt(index: number): GemstoneVo | undefined {
    return this._info && bag.gemstoneVos.get(this._info[GEM_SOCKETS[index]]);
  }

  private _openSocket(index: number) {
    if (!this._info) return;
    // Stored before the menu or the bag opens, since their answers come later and carry no socket.
    this._socket = index;
    if (this._gemAt(index)) this._menu.openUnder(this._sockets[index].cell);
    else this._pickGem();
  }

  private _pickGem() {
    pickFromBag({
      type: GoodsTypeEnum.GEMSTONE,
      mode: ListMode.INLAY,
      label: LanguageManager.getLang(INLAY_LABEL),
      pick: ({ goods_id }) => this._inlay(goods_id),
    });
  }

  /**
   * The piece is checked here, at the time of the choice, as the bag can be opened without one.
   * The target socket is left out of the comparison, so a gem may replace one of its own type:
   * with type 2 in socket 0, another of type 2 is refused for socket 1 but accepted for socket 0.
   */
  private _inlay(gemId: number) {
    const type = bag.gemstoneVos.get(gemId)?.type;
    if (!this._info) TipManager.install.showTip(NO_EQUIP_CHOSEN);
    else if (GEM_SOCKETS.some((_, index) => index !== this._socket && this._gemAt(index)?.type === type))
      TipManager.install.showTip(SAME_TYPE);
    else new Rqst12804(Inlay.PUT_IN, this._info.id, gemId, this._socket + 1).send();
  }

  private _takeOut() {
    const gem = this._gemAt(this._socket);
    if (this._info && gem) new Rqst12804(Inlay.TAKE_OUT, this._info.id, gem.id, this._socket + 1).send();
  }

  private _inlaid() {
    // The model already holds the reply, so a socket that is now empty gets no celebration.
    if (this._gemAt(this._socket)) celebrate(this._sockets[this._socket].cell);
  }
}
