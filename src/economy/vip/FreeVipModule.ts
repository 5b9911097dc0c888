import { UserModel } from '../../account/player/UserModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { Layers } from '../../core/screens/Layers';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { Box } from '../../engine/controls/Box';
import type { Control } from '../../engine/controls/Control';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { presentvipUIUI } from '../../layouts/modules/vipUI/presentvipUIUI';
import { Rqst12204 } from '../../protocol/vip';
import { VipModel } from './VipModel';

const model = VipModel.instance;

const CONDITION = 316;
const LEVEL_TOO_LOW = 249;

/** The card grows out of a point this far inside its button. */
const FLIGHT = { inset: 40, scale: 0.1, time: 800 };

/** Offers the free VIP levels, one after the other. The first offer flies in from its button. */
export class FreeVipModule extends screen(presentvipUIUI) {
  /** Everything but the dimmed stage. */
  private readonly _card = new Box();

  constructor() {
    super();
    const { view } = this;
    this._card.name = 'box_a';
    for (const part of view.children.filter((one) => one !== view.img_black)) this._card.addChild(part);
    view.addChild(this._card);
  }

  override show() {
    const flies = model.hasFreeVipEffect;
    model.hasFreeVipEffect = false;
    this.flushData();
    if (this.isShow || model.freeVipLevel === undefined) return;
    this.motion = flies ? 'none' : 'panel';
    Tween.clearAll(this._card);
    this._card.scale(1).pos(0, 0);
    super.show();
    if (flies) this._flyIn();
  }

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_VIP, this.flushData);
    this.hear(EventEnum.UPDATE_LV, () => this.flushData());
    this.onTap(this.view.btn_lq, this._claim);
  }

  override flushData() {
    const needed = model.freeVipLevel;
    model.updateFreeVipDot();
    if (needed === undefined) return this.hide();
    this.view.img_res.skin = `presentvipUI/VIP${model.vip + 1}.png`;
    this.view.lb_tj.text = LanguageManager.getLang(CONDITION, needed);
    this.view.btn_lq.gray = needed > UserModel.instance.level;
  }

  private _claim() {
    const needed = model.freeVipLevel;
    if (needed === undefined) return;
    if (needed > UserModel.instance.level) TipManager.install.showTip(LEVEL_TOO_LOW, undefined, needed);
    else new Rqst12204().send();
  }

  private _flyIn() {
    const name = UserModel.instance.functionByModule.get(UIEnum.FREE_VIP)?.btn ?? '';
    const button = (Layers.bottomContainer.getView() as unknown as Record<string, Control | undefined>)[name];
    if (!button) return;
    const { view } = this;
    const { inset, scale, time } = FLIGHT;
    const onStage = button.toStage(inset, inset);
    const { x, y } = view.fromStage(onStage.x, onStage.y);
    const start = {
      x: x - (view.width * scale) / 2,
      y: y - (view.height * scale) / 2,
      scaleX: scale,
      scaleY: scale,
    };
    Tween.from(this._card, start, time, ease.linear);
  }
}
