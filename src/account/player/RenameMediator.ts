import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { goods } from '../../core/values/goods';
import { device } from '../../engine/input/device';
import { renameUIUI } from '../../layouts/popupUI/renameUIUI';
import { LegionEnum, Rqst13604 } from '../../protocol/legion';
import { nameWidth, WIDEST_NAME } from '../../protocol/nameWidth';
import { Rqst10705 } from '../../protocol/player';
import { StruckReward } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { neighbours } from './neighbours';
import { UserModel } from './UserModel';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    RENAME: [kind: number];
  }
}

/** Whose name is changed. */
const kinds = { PLAYER: 0, LEGION: 1 };

const hints = { [kinds.PLAYER]: 255, [kinds.LEGION]: 254 };

/** A phone's keyboard covers the lower half. */
const RISE = 200;

/** Changes a name for one rename item. */
export class RenameMediator extends screen(renameUIUI) {
  private _kind = kinds.PLAYER;

  constructor() {
    super();
    const { btn_qd, input_nr } = this.view;
    btn_qd.listen('tap', this, this._confirm);
    input_nr.listen('focus', this, this._clear);
    this._change(kinds.PLAYER);
  }

  override flushData(kind: number) {
    this._change(kind);
    this.show();
  }

  private _change(kind: number) {
    this._kind = kind;
    const { input_nr, img_icon, lb_sl } = this.view;
    input_nr.prompt = LanguageManager.getLang(hints[kind]);
    input_nr.text = '';
    img_icon.skin = goods.icon(new StruckReward({ type: GoodsTypeEnum.ITEM, id: this._item }));
    lb_sl.text = '1';
  }

  override layout() {
    super.layout();
    if (device.mobile) this.view.y -= RISE * this.view.scaleY;
  }

  private get _item(): number {
    return this._kind === kinds.PLAYER
      ? UserModel.instance.gameConfigVo.name_item
      : (neighbours.legion?.config.rename_id ?? 0);
  }

  private _clear() {
    this.view.input_nr.text = '';
  }

  private _confirm() {
    const name = this.view.input_nr.text;
    const refuse = (tip: number) => TipManager.install.showTip(tip);
    if (!name) return refuse(sharedTips.EMPTY);
    if (nameWidth(name) > WIDEST_NAME) return refuse(sharedTips.TOO_LONG);
    if (LanguageManager.hasSensitiveWord(name)) return refuse(sharedTips.SENSITIVE);
    if (!TipManager.checkGoods(this._item, 1)) return;
    if (this._kind === kinds.PLAYER) new Rqst10705(name).send();
    else new Rqst13604(LegionEnum.RENAME, 0, 0, 0, name).send();
    this.hide();
  }
}
