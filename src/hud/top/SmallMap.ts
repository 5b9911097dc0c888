import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { timer } from '../../engine/time/time';
import { MapTypeEnum } from '../../protocol/scene';
import { SceneModel } from '../../world/SceneModel';
import type { TopView } from './TopView';

/** From this map on the button shows the second half of the world. */
const SECOND_HALF = 6;
/** Milliseconds between two steps of the blinking, and its faintest alpha. */
const BLINK = 30;
const FAINT = 0.5;

/** The small map: where the player is, where a god general was born, and whether one waits elsewhere. */
export class SmallMap {
  private _off = 0.01;

  constructor(private readonly _view: TopView) {
    _view.btn_map.listen('tap', undefined, () => UIManager.show(UIEnum.MAP));
    MessageManager.on(EventEnum.MAP_CHANGE, this, this._drawMap);
    MessageManager.on(EventEnum.SHOW_GOD_BORTH, this, this.updateDrop);
  }

  private _drawMap() {
    const { map } = SceneModel.install;
    if (!map || map.type === MapTypeEnum.BATTLE) return;
    const { lb_bt, btn_map, img_zj } = this._view;
    lb_bt.text = map.name;
    btn_map.skin = map.id < SECOND_HALF ? 'topUI/map1.png' : 'topUI/map2.png';
    img_zj.pos(...map.iconPos);
  }

  private updateDrop() {
    const { mapBaseVos, godBorthMapId, godBorthDatas } = SceneModel.install;
    const { img_ts1, img_ts2 } = this._view;
    const birthplace = mapBaseVos.get(godBorthMapId);
    img_ts2.visible = !!birthplace;
    if (birthplace) img_ts2.pos(...birthplace.iconPos);
    img_ts1.visible = godBorthDatas.length > 0;
    img_ts1.alpha = FAINT;
    if (img_ts1.visible) timer.loop(BLINK, this, this.updateState);
    else timer.clear(this, this.updateState);
  }

  private updateState() {
    const { img_ts1 } = this._view;
    img_ts1.alpha += this._off;
    if (img_ts1.alpha >= 1) this._off = -Math.abs(this._off);
    if (img_ts1.alpha < FAINT) this._off = Math.abs(this._off);
  }
}
