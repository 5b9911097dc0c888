import { assign } from '../../basics/assign';
import { clamp } from '../../basics/numbers';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { askFirst } from '../../core/prompts/askPrice';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { build, type LayoutOf } from '../../engine/build';
import type { Touch } from '../../engine/controls/Control';
import { kfbossMarkUI, mapUIUI, VIEWPORT } from '../../layouts/copyUI/kffightUI/bosses';
import { Rqst14607 } from '../../protocol/battlefield';
import { MoneyTypeEnum } from '../../protocol/things';
import { GameMap } from '../../world/map/GameMap';
import { steer } from '../../world/orders';
import { SceneModel } from '../../world/SceneModel';
import { cellOn, MapSign } from './MapSign';
import { RunningModel } from './RunningModel';
import { returnWords } from './words';

/** From a mark's upper edge to the middle of its head. */
const HEAD = 30;
const SECOND = 1000;
const tips = { NO_WAY: 261, REALLY_BUY: 263 };

const model = RunningModel.instance;

/** The battlefield from above, with its bosses: a tap walks there. Attacks on them are bought here too. */
export class RunningMapMediator extends screen(mapUIUI) {
  private readonly _mySign = this.view.box_map.addChild(new MapSign(this.view.img_map));
  private readonly _marks: LayoutOf<typeof kfbossMarkUI>[] = [];

  constructor() {
    super();
    this.view.name = 'kfmapUI';
    this.view.box_view.clip = true;
    this.view.img_map.listen('tap', this, this.onClickHandler);
    this.onTap(this.view.btn_jh, this.onAddCountHandler);
  }

  protected override subscribe() {
    this.hear(EventEnum.RUNNING_BOSS_UPDATE, this.bossUpdate);
    this.restDuring([Rqst14607], [this.view.btn_jh]);
    this.every(SECOND, this.flushData);
    this.bossUpdate();
  }

  /** The picture follows the player as far as its edges allow. */
  override flushData() {
    const { box_map, img_map } = this.view;
    const sign = this._mySign;
    sign.follow();
    const scroll = (at: number, seen: number, whole: number) => clamp(seen / 2 - at, seen - whole, 0);
    box_map.pos(
      scroll(sign.x, VIEWPORT.width, img_map.width),
      scroll(sign.y, VIEWPORT.height, img_map.height),
    );
    this.updateView();
  }

  private bossUpdate() {
    this.view.lb_num.text = `${model.info?.boss_skill ?? 0}/${model.configVo.attack_max}`;
    this.flushData();
  }

  private updateView() {
    const cell = cellOn(this.view.img_map);
    for (const mark of this._marks) mark.visible = false;
    if (!cell) return;
    model.getBossArr().forEach(({ id, name, posX, posY }, index) => {
      this._marks[index] ??= this._addMark(index);
      const mark = this._marks[index].pos(posX * cell.x - this._marks[index].width / 2, posY * cell.y - HEAD);
      mark.visible = true;
      mark.img_head.skin = SceneModel.install.monsterBaseVos.get(id)?.skin ?? '';
      mark.lb_name.text = name;
      mark.lb_time.text = returnWords(id);
      mark.lb_fh.visible = mark.img_head.gray = model.secondsToBoss(id) > 0;
    });
  }

  /** Beneath the player's mark. */
  private _addMark(index: number) {
    const mark = this.view.box_map.addChildAt(build(kfbossMarkUI), index + 1);
    return assign(mark, { name: `box_${index + 1}`, mouseEnabled: false });
  }

  private onClickHandler(touch: Touch) {
    const { img_map } = this.view;
    const cell = cellOn(img_map);
    if (!cell) return;
    const { x, y } = img_map.fromStage(touch.x, touch.y);
    const [column, row] = [Math.floor(x / cell.x), Math.floor(y / cell.y)];
    if (!GameMap.instance.walkabel(column, row)) return TipManager.install.showTip(tips.NO_WAY);
    if (column > 0 && row > 0) steer(column, row);
    this.hide();
  }

  private onAddCountHandler() {
    const { info, configVo, costBuyCount } = model;
    if (!info) return;
    if (info.buy_count >= configVo.buy_max) TipManager.install.showTip(sharedTips.NO_PURCHASE_LEFT);
    else if (info.boss_skill >= configVo.attack_max) TipManager.install.showTip(sharedTips.NO_MORE);
    else askFirst(tips.REALLY_BUY, () => this.onPay(), costBuyCount);
  }

  private onPay() {
    if (TipManager.checkMoney(model.costBuyCount, MoneyTypeEnum.GOLD)) new Rqst14607().sendCross();
  }
}
