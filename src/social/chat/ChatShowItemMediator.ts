import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { layout } from '../../engine/build';
import { GoodsBaseRender } from '../../items/cells/GoodsBaseRender';
import { GoodsModel } from '../../items/GoodsModel';
import { chatshowUIUI, shownThingUI } from '../../layouts/modules/chatUI/chatshowUIUI';
import type { StruckGoods } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** An entry of the bag, by its instance id. */
    CHAT_SHOW_ITEM: [instance: string];
  }
}

/** In the order of their buttons. */
const kinds = [GoodsTypeEnum.ITEM, GoodsTypeEnum.GENERAL, GoodsTypeEnum.EQUIP];

class ThingCell extends layout(shownThingUI) {
  private readonly _item = this.spr_item.addChild(new GoodsBaseRender({ name: true }));

  draw(entry: StruckGoods) {
    this._item.dataSource = entry;
  }
}

/** Picks a thing of the bag to link in a line. */
export class ChatShowItemMediator extends screen(chatshowUIUI) {
  private readonly _cells = rows(this.view.list_item, ThingCell, (entry) => this._choose(entry));
  private _kind: number = GoodsTypeEnum.ITEM;

  protected override subscribe() {
    const { btn_1, btn_2, btn_3 } = this.view;
    for (const [index, button] of [btn_1, btn_2, btn_3].entries()) this.onTap(button, this._list, index);
    this.hear(EventEnum.OWNED_UPDATE, this._draw);
    this._list(0);
  }

  private _list(chosen: number) {
    const { selectBox1, selectBox2, selectBox3 } = this.view;
    for (const [index, mark] of [selectBox1, selectBox2, selectBox3].entries())
      mark.visible = index === chosen;
    this._kind = kinds[chosen];
    this._draw();
    this._cells.scrollTo(0);
  }

  private _draw() {
    this._cells.array = [...(GoodsModel.install.goodsType.get(this._kind)?.values() ?? [])];
  }

  private _choose({ id }: StruckGoods) {
    MessageManager.event(EventEnum.CHAT_SHOW_ITEM, id);
    this.hide();
  }
}
