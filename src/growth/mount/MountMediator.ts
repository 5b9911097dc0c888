import type { MountVo } from '../../config/mount';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { mountsUIUI } from '../../layouts/modules/mountsUI';
import { Rqst11500, Rqst11501, Rqst11504, type Rspd11500, type Rspd11501 } from '../../protocol/mount';
import { LevelPage } from '../companions/LevelPage';
import { MountModel } from './MountModel';

const AT_THE_TOP = 57;
const LEVEL = 7;

const model = MountModel.instance;

/** The mount's level, and the looks that it has brought. */
export class MountMediator extends LevelPage<MountVo, LayoutOf<typeof mountsUIUI>> {
  constructor(container: Control) {
    const view = build(mountsUIUI);
    super(view, container, {
      looks: model.MountTypes,
      icons: 'mount',
      wearButton: view.btn_cq,
      itemId: model.mountConfigVo.mountItemID,
      atTheTop: AT_THE_TOP,
      unit: LEVEL,
    });
  }

  protected override subscribe() {
    super.subscribe();
    this.hear(EventEnum.MOUNT_MESSAGE, this._told);
    this.hear(EventEnum.MOUNT_UPGRADE, this._fed);
    this.hear(EventEnum.MOUNT_APPAREL, this.drawLook);
    new Rqst11500().send();
  }

  protected lookId({ level }: MountVo) {
    return level;
  }

  protected next({ level }: MountVo) {
    return level < model.mountConfigVo.maxLevel ? model.getMountVo(level + 1) : undefined;
  }

  protected isWorn(look: MountVo) {
    return look.res_id === model.appID;
  }

  protected choose(look: MountVo) {
    MessageManager.event(EventEnum.MOUNT_CHOOSE, look);
  }

  protected wear(lookId: number) {
    new Rqst11504(lookId).send();
  }

  protected feed(autoBuy: number, kind: number) {
    new Rqst11501(autoBuy, kind).send();
  }

  private _told({ level, exp }: Rspd11500) {
    this.stand(model.getMountVo(level), exp);
  }

  private _fed({ level, exp }: Rspd11501) {
    this.grow(model.getMountVo(level), exp);
  }
}
