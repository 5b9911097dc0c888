import { UserModel } from '../account/player/UserModel';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIBase } from '../core/screens/UIBase';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { MoneyUtil } from '../core/values/MoneyUtil';
import { build } from '../engine/build';
import { Sprite } from '../engine/controls/Sprite';
import { topbarUI } from '../layouts/topbarUI';
import { ButtonGrid } from './ButtonGrid';
import { onFunctionsChange, openFunctions } from './openFunctions';
import { hideBehindPages } from './pages';

/** Rows of the table whose buttons stand here. */
const FUNCTIONS = 1;
const ACTIVITIES = 2;

/** The experience ring around the head: its start at the lower left and its full length, in degrees. */
const RING_START = 130;
const RING_LENGTH = 280;
const RING_MIDDLE = 56;

/** What the rename screen is told to change. */
const PLAYER = 0;

/** The bar at the head of the main screen: the player, the money, and the buttons of what is open. */
export class TopUI extends UIBase {
  private readonly _view = build(topbarUI);
  private readonly _ring = new Sprite();
  private readonly _buttons = new ButtonGrid(this._view.box_btn, {
    atlas: 'topUI',
    columns: 7,
    stepX: 103,
    stepY: 104,
    dotX: 18,
  });

  constructor() {
    super(Layers.popContainer);
    this._enableUI = true;
    this._view.img_exp.mask = this._ring;
    this._view.box_head.listen('tap', undefined, () => UIManager.flushdata(UIEnum.RENAME, PLAYER));
    hideBehindPages(this._view.box_state, this._view.box_page);
    const { USER_DATA_COMPLETED, UPDATE_LV, UPDATE_MY_NAME, UPDATE_POWER, UPDATE_MONEY } = EventEnum;
    for (const event of [USER_DATA_COMPLETED, UPDATE_LV, UPDATE_MY_NAME, UPDATE_POWER, UPDATE_MONEY])
      MessageManager.on(event, this, this._drawPlayer);
    onFunctionsChange(this, this._drawButtons);
  }

  override getView() {
    return this._view;
  }

  override layout() {
    super.layout(true);
  }

  private _drawPlayer() {
    const { userData, levelShare } = UserModel.instance;
    if (!userData) return;
    const { lb_name, lb_lv, lb_coin, lb_gold, lb_chip, fc_zdl, fc_page, img_tx, img_gm } = this._view;
    lb_name.text = userData.nickname;
    img_gm.x = lb_name.x + lb_name.textWidth + 6;
    lb_lv.text = userData.lv;
    lb_coin.text = MoneyUtil.formatNum(userData.coin);
    lb_gold.text = MoneyUtil.formatNum(userData.gold);
    lb_chip.text = MoneyUtil.formatNum(userData.chip);
    fc_zdl.value = MoneyUtil.formatNumber(userData.power);
    fc_page.value = fc_zdl.value;
    img_tx.skin = `icon/head/${userData.sex}.png`;
    const end = RING_START + RING_LENGTH * levelShare;
    this._ring.drawing.clear().pie(RING_MIDDLE, RING_MIDDLE, RING_MIDDLE, RING_START, end, '#ffffff');
  }

  private _drawButtons() {
    this._buttons.show(openFunctions(FUNCTIONS, ACTIVITIES));
  }
}
