import { UserModel } from '../../account/player/UserModel';
import type { MountVo } from '../../config/mount';
import { EventEnum } from '../../core/EventEnum';
import { PartBase } from '../../core/effects/PartBase';
import { GameConfig } from '../../core/GameConfig';
import { build, type LayoutOf } from '../../engine/build';
import { mainUI } from '../../layouts/modules/mountsUI';
import { Rqst11500, Rqst11501, Rqst11502, Rqst11503 } from '../../protocol/mount';
import { hasMount } from '../../world/actors/looks';
import { CompanionScreen } from '../companions/CompanionScreen';
import { RoleTab } from '../role/roleTabs';
import { MountMediator } from './MountMediator';
import { MountModel } from './MountModel';
import { MountSkillMediator } from './MountSkillMediator';

const SCALE = 1.1;
/** Where the rider's feet would stand, from the mount's. */
const SADDLE = { x: -22, y: -64 };

const model = MountModel.instance;

/** The mount's screen: its level and looks, and its skill. */
export class MountModule extends CompanionScreen<LayoutOf<typeof mainUI>, MountVo> {
  private _rider: PartBase | undefined;

  constructor() {
    const view = build(mainUI);
    const { tips, skillTips } = model.mountConfigVo;
    super(view, view.spr_mount, [
      { Page: MountMediator, dot: RoleTab.MOUNT, help: tips },
      { Page: MountSkillMediator, dot: RoleTab.MOUNT_SKILL, help: skillTips },
    ]);
    view.spr_mount.scale(SCALE);
  }

  protected override subscribe() {
    super.subscribe();
    this.restDuring([Rqst11500, Rqst11501, Rqst11502, Rqst11503], [this.view.btn_sj1, this.view.btn_sj2]);
    this.hear(EventEnum.MOUNT_CHOOSE, this._showLook);
    this.hear(EventEnum.MOUNT_UPGRADE, this.onUpgrade);
    this.hear(EventEnum.MOUNT_MESSAGE, this.onUpgrade);
  }

  protected override unSubscribe() {
    super.unSubscribe();
    this._rider?.recovery();
    this._rider = undefined;
  }

  /** Until it has a look it goes by the name of the first. */
  protected onUpgrade() {
    if (this.browsed) return this._showLook(this.browsed);
    const own = model.getMountVo(model.level);
    const [lowest] = model.MountTypes;
    if (own) this._showLook(own, own.level < lowest.level ? lowest.name : own.name);
  }

  private _showLook(look: MountVo, name = look.name) {
    if (look.res_id) this.showFigure(`${GameConfig.mountPath}${look.res_id}_ui.atlas`);
    this._seatRider(look.level <= model.level && hasMount(look.level));
    this.view.lb_name.text = `${name}lv.${model.level}`;
  }

  /** The role sits only on a mount that it has won. */
  private _seatRider(isWon: boolean) {
    if (isWon && !this._rider) {
      this._rider = this.view.spr_mount.addChild(PartBase.create()).pos(SADDLE.x, SADDLE.y);
      this._rider.name = 'rider';
      this._rider.loadAction(`${GameConfig.mountPath}rider${UserModel.instance.userData?.sex}.atlas`);
    }
    if (this._rider) this._rider.visible = isWon;
  }
}
