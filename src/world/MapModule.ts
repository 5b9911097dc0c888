import { UserModel } from '../account/player/UserModel';
import { assign } from '../basics/assign';
import { sharedTips } from '../config/sharedTips';
import { EventEnum } from '../core/EventEnum';
import { TipManager } from '../core/prompts/TipManager';
import { screen } from '../core/screens/screen';
import { UIBase } from '../core/screens/UIBase';
import { TraceUtils } from '../core/TraceUtils';
import { Image } from '../engine/controls/Image';
import { timer } from '../engine/time/time';
import { mapUIUI } from '../layouts/modules/mapUI/mapUIUI';
import { Rqst10118 } from '../protocol/scene';
import { SceneModel } from './SceneModel';

const MAPS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
const FIRST_OF_SECOND_PAGE = 6;
const BIRTH_MARKERS = 3;
/** From the player's mark on a map to a god general's, within the map's box; and the point of its picture that lies there. */
const BIRTH_SHIFT = { x: -62, y: -355 };
const BIRTH_PIVOT = { pivotX: -18, pivotY: 104 };
/** The markers fade to half and back, a step every so many milliseconds. */
const BLINK = { interval: 30, step: 0.01, faintest: 0.5 };
const tips = { ALREADY_THERE: 193 };

const model = SceneModel.install;

/** The world map: where the player is, where god generals wait, and a tap to travel. */
export class MapModule extends screen(mapUIUI) {
  /** That of the birth map first. */
  private readonly _markers = [
    this.view.img_boss,
    ...Array.from({ length: BIRTH_MARKERS }, () => new Image()),
  ];
  private _blinkStep = BLINK.step;
  private _blinkAlpha = 1;

  constructor() {
    super();
    const { view } = this;
    for (const marker of this._markers)
      assign(marker.removeSelf(), BIRTH_PIVOT, { name: 'img_boss', skin: view.img_boss.skin });
    for (const id of MAPS) {
      view[`lb_name${id}`].text = model.mapBaseVos.get(id)?.name ?? '';
      this.onTap(view[`btn_map${id}`], this.onChageMapHandler, id);
    }
    this.onTap(view.btn_1, this.onTabChangeHandler, false);
    this.onTap(view.btn_2, this.onTabChangeHandler, true);
    view.btn_1.selected = true;
  }

  protected override subscribe() {
    this.hear(EventEnum.SHOW_GOD_BORTH, this._markBirths);
    const isOnSecond = this._placeOf(model.mapID)?.box === this.view.box_map2;
    if (isOnSecond) UIBase.guide?.tapped(this.name, [this.view.btn_2.name]);
    this.onTabChangeHandler(isOnSecond);
  }

  protected override unSubscribe() {
    timer.clear(this, this._blink);
  }

  private onTabChangeHandler(second: boolean) {
    const needed = model.mapBaseVos.get(FIRST_OF_SECOND_PAGE)?.lv ?? 0;
    if (second && needed > UserModel.instance.level)
      TipManager.install.showTip(sharedTips.OPENS_AT_LEVEL, undefined, needed);
    else {
      this.view.btn_1.selected = !second;
      this.view.btn_2.selected = second;
    }
    this.update();
  }

  /** Whether the player may go there is for the server to say. */
  private onChageMapHandler(id: number) {
    if (id === model.mapID) TipManager.install.showTip(tips.ALREADY_THERE);
    new Rqst10118(id).send();
    this.hide();
  }

  private update() {
    const { img_map, img_bt, box_map1, box_map2, img_bz, btn_2 } = this.view;
    const second = btn_2.selected;
    img_map.skin = `mapUI/map${second ? 2 : 1}.png`;
    img_bt.skin = `mapUI/bt${second ? 2 : 1}.png`;
    box_map1.visible = !second;
    box_map2.visible = second;
    const here = this._placeOf(model.mapID);
    img_bz.visible = here?.box.visible ?? false;
    if (here) img_bz.pos(here.x, here.y);
    this._markBirths();
  }

  private _markBirths() {
    const { godBorthMapId, godBorthDatas, mapBaseVos } = model;
    if (godBorthMapId && !mapBaseVos.has(godBorthMapId))
      TraceUtils.log(`map borth mapId error: ${godBorthMapId}`);
    const ids = [godBorthMapId, ...godBorthDatas];
    this._markers.forEach((marker, index) => {
      const place = this._placeOf(ids[index]);
      if (place) place.box.addChildAt(marker, 0).pos(place.x + BIRTH_SHIFT.x, place.y + BIRTH_SHIFT.y);
      else marker.removeSelf();
    });
    if (ids.some(Boolean)) timer.loop(BLINK.interval, this, this._blink);
    else timer.clear(this, this._blink);
  }

  /** Nothing for a map that the pages don't show. */
  private _placeOf(id: number) {
    const map = id <= MAPS.length ? model.mapBaseVos.get(id) : undefined;
    if (!map) return undefined;
    const [x, y] = map.minPos;
    return { x, y, box: id < FIRST_OF_SECOND_PAGE ? this.view.box_map1 : this.view.box_map2 };
  }

  private _blink() {
    this._blinkAlpha = Math.min(1, this._blinkAlpha + this._blinkStep);
    if (this._blinkAlpha >= 1 || this._blinkAlpha < BLINK.faintest) this._blinkStep *= -1;
    for (const marker of this._markers) marker.alpha = this._blinkAlpha;
  }
}
