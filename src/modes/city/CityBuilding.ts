import { CityModel } from '../../account/player/CityModel';
import { UserModel } from '../../account/player/UserModel';
import type { ScreenName } from '../../config/screens';
import { sharedTips } from '../../config/sharedTips';
import { Effect } from '../../core/effects/Effect';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown, stopCountDown } from '../../core/screens/countDown';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DateUtils } from '../../core/values/DateUtils';
import { build, type LayoutOf } from '../../engine/build';
import type { Control, Touch } from '../../engine/controls/Control';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { SPOT, type xmUI } from '../../layouts/modules/cityUI/cityUIUI';
import { Rqst13100 } from '../../protocol/city';

/** A building that doesn't stand yet is only a pale plan. */
const PLANNED = 0.62;
const RISING = { height: 26, time: 420 };

const model = CityModel.install;

/** One building on its spot: its name, its level, what can be done with it, and the way into its mode. */
export class CityBuilding {
  private readonly _view: LayoutOf<typeof xmUI>;
  private readonly _ground: number;
  /** The level that was drawn last. */
  private _level: number | undefined;

  constructor(
    spot: Control,
    layout: typeof xmUI,
    private readonly _type: number,
    private readonly _screen: ScreenName,
  ) {
    this._view = spot.addChild(build(layout));
    const { img_house } = this._view;
    // Beneath all signs and buttons, also those of the buildings behind it.
    const houses = spot.parent!.getChildByName('spr_houses')!;
    houses.addChild(img_house).pos(spot.x + img_house.x, spot.y + img_house.y);
    this._ground = img_house.y;
    this._view.listen('tap', this, this._enter);
    this._view.img_ksj.listen('tap', this, this._ask, [UIEnum.CITY_UPGRADE]);
    this._view.btn_js.listen('tap', this, this._ask, [UIEnum.CITY_SPEED]);
  }

  flushData() {
    const view = this._view;
    const phase = model.phaseOf(this._type, UserModel.instance.level);
    const level = model.getCityLvlByType(this._type);
    view.lb_name.text = model.rowOf(this._type)?.name ?? '';
    view.lb_lv.text = phase === 'top' ? 'MAX' : `LV${level}`;
    view.img_house.gray = !level;
    view.img_house.alpha = level ? 1 : PLANNED;
    view.img_wjs.visible = phase === 'locked' || !level;
    view.img_kjs.visible = phase === 'ready' && !level;
    view.img_ksj.visible = phase === 'ready' && level > 0;
    view.img_hdts.visible = phase === 'ready';
    view.box_sjz.visible = phase === 'running';
    if (phase === 'running') this._countDown();
    else stopCountDown(view.lb_time);
    if (level > (this._level ?? level)) this._celebrate();
    if (phase) this._level = level;
  }

  /** Only the server raises the level, so the building stays at work until its answer is there. */
  private _countDown() {
    countDown(this._view.lb_time, model.info.get(this._type)?.add_num ?? 0, {
      format: (seconds) => DateUtils.secondsFormat('h:m:s', seconds),
      ended: () => new Rqst13100().send(),
    });
  }

  private _celebrate() {
    const { img_house, box_city } = this._view;
    img_house.y = this._ground - RISING.height;
    Tween.to(img_house, { y: this._ground }, RISING.time, ease.backOut);
    Effect.addEffect('levelup', box_city, SPOT.width / 2, SPOT.height, false);
  }

  private _enter() {
    const state = model.info.get(this._type);
    const first = model.rowOf(this._type, 1);
    if (!state || !first) return;
    if (first.lv > UserModel.instance.level)
      TipManager.install.showTip(sharedTips.RISES_AT_LEVEL, undefined, first.lv);
    else if (state.add_module) UIManager.show(this._screen);
    else UIManager.flushdata(UIEnum.CITY_UPGRADE, state);
  }

  private _ask(popup: typeof UIEnum.CITY_UPGRADE | typeof UIEnum.CITY_SPEED, touch: Touch) {
    touch.stop();
    const state = model.info.get(this._type);
    if (state) UIManager.flushdata(popup, state);
  }
}
