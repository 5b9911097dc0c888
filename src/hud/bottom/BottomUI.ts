import { UserModel } from '../../account/player/UserModel';
import { BattleModel } from '../../battle/BattleModel';
import { EventEnum } from '../../core/EventEnum';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { suspense } from '../../core/prompts/suspense';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { VipModel } from '../../economy/vip/VipModel';
import { build } from '../../engine/build';
import { bottomUIUI } from '../../layouts/mainUI/bottomUIUI';
import { followMap } from '../../modes/battlefield/overlays';
import { MapTypeEnum } from '../../protocol/scene';
import { LAST_FREE_VIP } from '../../protocol/vip';
import { SceneModel } from '../../world/SceneModel';
import { sceneNeighbours } from '../../world/sceneNeighbours';
import { Bar } from '../Bar';
import { barNeighbours } from '../barNeighbours';
import { ScreenFrame } from '../frame/ScreenFrame';
import { BottomButtons } from './BottomButtons';
import type { BottomView } from './BottomView';
import { Previews } from './Previews';
import { RedPacket } from './RedPacket';
import { StageBox } from './StageBox';
import { TaskBox } from './TaskBox';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    RANK_SHARE: [kind: number];
  }
}

/** The share pop-up then offers the channel's own way to share. */
const CHANNEL_SHARE = 3;
const rewards = { COLLECT: 0, FOLLOW: 1 };

/** The lower frame of the main screen: the main tabs, the row of functions, the task, the stage, the side buttons. */
export class BottomUI extends Bar<BottomView> {
  private readonly _frame = new ScreenFrame(this.view);
  private readonly _task = new TaskBox(this.view);
  private readonly _redPacket = new RedPacket(this.view.btn_hb);

  constructor() {
    super(build(bottomUIUI));
    const { view } = this;
    new BottomButtons(view, this._frame);
    new StageBox(view);
    new Previews(view);
    view.btn_fx.listen('tap', undefined, () => UIManager.flushdata(UIEnum.RANK_SHARE, CHANNEL_SHARE));
    if (PlatformEnum.isForbid)
      for (const paid of [view.btn_bmdj, view.box_preview, view.btn_vip]) paid.removeSelf();
  }

  protected override subscribe() {
    this.hear(EventEnum.USER_DATA_COMPLETED, this.userDataCompleted);
    this.hear(EventEnum.UPDATE_VIP, this._drawSides);
    this.hear(EventEnum.SHOW, this._followCity);
    this.hear(EventEnum.HIDE, this._followCity);
    this.hear(EventEnum.MAP_CHANGE, this.mapChangeHandler);
    this.hear(EventEnum.UPDATE_SHARE_STATE, this.onShareState);
  }

  override layout() {
    super.layout();
    this._frame.fit();
  }

  private userDataCompleted() {
    this._drawSides();
    this.checkPlatform();
  }

  private _followCity({ name }: UIBase) {
    if (name === UIEnum.CITY) this._drawSides();
  }

  /** The city needs the room of what belongs to the road. */
  private _drawSides() {
    const { box_tz, btn_bmdj, btn_fx, btn_lt, btn_vip } = this.view;
    const isOutside = !UIManager.isShow(UIEnum.CITY);
    box_tz.visible = isOutside;
    btn_lt.visible = isOutside;
    btn_bmdj.visible = isOutside;
    btn_fx.visible = isOutside && PlatformEnum.needShare;
    btn_vip.visible = isOutside && (UserModel.instance.userData?.vip ?? 0) < LAST_FREE_VIP;
    this._task.updateTask();
    this._redPacket.draw();
  }

  private mapChangeHandler() {
    const { map, onBattlefield } = SceneModel.install;
    const inFight = map?.type === MapTypeEnum.BATTLE;
    this.view.visible = !inFight && !onBattlefield;
    if (inFight) return;
    // Also where they are still on their way.
    UIManager.cancel(UIEnum.BATTLE);
    UIManager.cancel(UIEnum.BATTLE_PANEL);
    if (BattleModel.install.phase === 'intro') BattleModel.install.phase = 'none';
    followMap();
    // The pages that led there would cover the map.
    if (onBattlefield) return this._frame.slots.hideSubModule();
    if (sceneNeighbours.passEffect?.state) {
      BattleModel.install.phase = 'celebration';
      UIManager.show(UIEnum.PASS_EFFECT);
    }
    if (VipModel.instance.hasFreeVipEffect) suspense.tell(() => UIManager.show(UIEnum.FREE_VIP));
  }

  private onShareState() {
    this._drawSides();
    this.checkPlatform();
  }

  private checkPlatform() {
    if (PlatformEnum.needCollection) barNeighbours.platform?.rqst14505(rewards.COLLECT, 0);
    else if (PlatformEnum.needConcern) barNeighbours.platform?.rqst14505(rewards.FOLLOW, 0);
  }
}
