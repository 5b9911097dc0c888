/*
 * Draws a tile for each gift of one camp and sends the gift whose button is tapped. `flushData`
 * stores the camp that both the tiles and the request read, so it has to run before the first
 * draw. Nothing is counted down locally: events about the camp or the bag fill the list again from
 * the model.
 */
import type { QuestionLockVo } from '../../config/question';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { GoodsAddTipRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import { GoodsTool } from '../../items/GoodsTool';
import { giftTileUI, questionpopupUI } from '../../layouts/copyUI/questionUI/popups';
import { Rqst14203 } from '../../protocol/question';
import { GoodsTypeEnum } from '../../protocol/things';
import { QuestionModel } from './QuestionModel';

const texts = { ENDLESS: 243, LEFT: 244 };

const model = QuestionModel.instance;

/** Grain, weapons and wine for a camp, with what the bag holds and what the camp still takes today. */
export class QuestionGiftMediator extends screen(questionpopupUI) {
  private _camp = 0;
  private readonly _gifts = rows(
    this.view.list_a,
    rowOf(giftTileUI, (tile, id: number, gift) => {
      // The row index `gift` runs from 0 to 2 and picks the item, the daily limit and the
      // friendship gain alike, so these lists must keep the same order.
      const { friendship1, friendship2, friendship3 } = model.config;
      const owned = GoodsTool.getReward(id, GoodsTypeEnum.ITEM, GoodsModel.install.getGoodsCount(id));
      const left = model.giftsLeft(this._camp, gift);
      const [cell] = showGoods(tile.spr_item, [owned], { form: GoodsAddTipRender, align: 'center' });
      tile.lb_name.text = cell.data?.name ?? '';
      tile.lb_gain.text = `友好度+${[friendship1, friendship2, friendship3][gift]}`;
      // The third gift has no limit and comes back as infinity, which gets a text instead of a
      // number.
      tile.lb_num.text = Number.isFinite(left)
        ? `${LanguageManager.getLang(texts.LEFT)}:${left}`
        : LanguageManager.getLang(texts.ENDLESS);
      this.onTap(tile.btn_sl, this._give, gift);
    }),
  );

  override flushData({ id }: QuestionLockVo) {
    this._camp = id;
    this._draw();
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.QUESTION_DETAILS, this._draw);
    this.hear(EventEnum.OWNED_UPDATE, this._draw);
  }

  private _draw() {
    this._gifts.array = model.gifts;
  }

  private _give(gift: number) {
    // The limit is tested before the bag: with 5 allowed and 5 given, 0 are left and the tip
    // appears, whatever the player owns.
    if (!model.giftsLeft(this._camp, gift)) TipManager.install.showTip(sharedTips.GIFTS_USED_UP);
    else if (TipManager.checkGoods(model.gifts[gift], 1)) new Rqst14203(this._camp, gift).send();
  }
}
