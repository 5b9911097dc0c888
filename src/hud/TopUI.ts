import { UserModel } from '../account/UserModel';
import type { FunctionOpenVo } from '../config/player';
import { EventEnum } from '../core/EventEnum';
import { Layers } from '../core/Layers';
import { MessageManager } from '../core/MessageManager';
import { MoneyUtil } from '../core/MoneyUtil';
import { UIBase } from '../core/UIBase';
import { build } from '../engine/build';
import type { Button } from '../engine/controls/Button';
import { topbarUI } from '../layouts/topbarUI';
import { functionButton, showDot } from './functionButton';
import { hideBehindPages } from './pages';

/** Places of the table whose buttons stand here, and how. */
const GROUPS = [1, 2];
const COLUMNS = 7;
const STEP_X = 100;
const STEP_Y = 104;
const DOT_X = 56;

/** The bar at the head of the main screen: the player, the money, and the buttons of what is open. */
export class TopUI extends UIBase {
  private readonly _view = build(topbarUI);
  private readonly _buttons: [Button, FunctionOpenVo][] = [];

  constructor() {
    super(Layers.popContainer);
    this._enableUI = true;
    MessageManager.on(EventEnum.USER_DATA_COMPLETED, this, this._draw);
    MessageManager.on(EventEnum.UPDATE_MY_NAME, this, this._drawPlayer);
    MessageManager.on(EventEnum.UPDATE_MONEY, this, this._drawPlayer);
    MessageManager.on(EventEnum.UPDATE_POWER, this, this._drawPlayer);
    MessageManager.on(EventEnum.UPDATE_LV, this, this._draw);
    MessageManager.on(EventEnum.REDDOT_UPDATE, this, this._drawDots);
    MessageManager.on(EventEnum.REDDOT_UPDATE_INIT, this, this._draw);
    this._view.fc_page.visible = false;
    hideBehindPages(this._view.box_player, this._view.fc_page);
  }

  override getView() {
    return this._view;
  }

  private _draw() {
    this._drawPlayer();
    this._placeButtons();
    this._drawDots();
  }

  private _drawPlayer() {
    const { userData } = UserModel.instance;
    if (!userData) return;
    const { lb_name, lb_lv, lb_coin, lb_gold, lb_chip, fc_zdl, fc_page, img_tx } = this._view;
    lb_name.text = userData.nickname;
    lb_lv.text = userData.lv;
    lb_coin.text = MoneyUtil.formatNum(userData.coin);
    lb_gold.text = MoneyUtil.formatNum(userData.gold);
    lb_chip.text = MoneyUtil.formatNum(userData.chip);
    fc_zdl.value = MoneyUtil.formatNumber(userData.power);
    fc_page.value = fc_zdl.value;
    img_tx.skin = `icon/head/${userData.sex}.png`;
  }

  private _placeButtons() {
    const model = UserModel.instance;
    const open = GROUPS.flatMap((group) => model.functionByPos.get(group) ?? []).filter(
      ({ id, sub, btn }) => btn && model.checkFunctionOpen(id, sub, false),
    );
    if (open.length === this._buttons.length) return;
    for (const [button] of this._buttons) button.destroy();
    this._buttons.length = 0;
    for (const [index, record] of open.entries()) {
      const button = this._view.box_btn.addChild(functionButton('topUI', record));
      button.pos((index % COLUMNS) * STEP_X, Math.floor(index / COLUMNS) * STEP_Y);
      this._buttons.push([button, record]);
    }
  }

  private _drawDots() {
    for (const [button, record] of this._buttons) showDot(button, record, DOT_X);
  }
}
