import { whole } from '../../basics/numbers';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { CrossSocket } from '../../core/net/CrossSocket';
import { Tools } from '../../core/values/Tools';
import {
  Counted,
  Rspd10501,
  Rspd10503,
  Rspd10504,
  Rspd10505,
  Rspd10507,
  Rspd10508,
} from '../../protocol/shooter';
import { getPlayer } from '../../world/figures';
import { SceneModel } from '../../world/SceneModel';
import { DEGREES, FpsAttackCmd } from './FpsAttackCmd';
import { FpsModel } from './FpsModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    FPS_COLLECT_UPDATE: [code: number];
    /** 1: a weapon has changed, 2: a supply. */
    FPS_GOODS_UPDATE: [kind: number];
    FPS_COUNT_UPDATE: [count: number];
  }
}

const model = FpsModel.install;

/** The figure of somebody else. */
const otherPlayer = (id: number) => (id === SceneModel.install.playerID ? undefined : getPlayer(id));

/** Hears the battle server in the shooter. */
export class FpsProxy {
  static readonly install = new FpsProxy();

  init() {
    CrossSocket.addRspd(Rspd10501, this, this.onRspd10501);
    CrossSocket.addRspd(Rspd10503, this, this.onRspd10503);
    CrossSocket.addRspd(Rspd10504, this, this.onRspd10504);
    CrossSocket.addRspd(Rspd10505, this, this.onRspd10505);
    CrossSocket.addRspd(Rspd10507, this, this.onRspd10507);
    CrossSocket.addRspd(Rspd10508, this, this.onRspd10508);
  }

  onRspd10501({ playerid, skill, pox, poy, mousex, mousey, numCode }: Rspd10501) {
    const shooter = otherPlayer(playerid);
    if (!shooter) return;
    const index = whole(numCode.split('_')[1]);
    // The shot ends a walk that may have fallen behind.
    if (Tools.getDistance(shooter.posX, shooter.posY, pox, poy) > 1) {
      shooter.headFor(pox, poy);
      shooter.updatePos();
    }
    shooter.bearing = Tools.getDirByPoint(pox, poy, mousex, mousey, DEGREES);
    const shot = FpsAttackCmd.creat().init(
      shooter,
      { x: mousex, y: mousey },
      skill,
      index,
      { x: pox, y: poy },
      playerid,
    );
    shooter.addAction(shot, false, true);
  }

  onRspd10503({ hp_num }: Rspd10503) {
    model.curHp = hp_num;
    MessageManager.event(EventEnum.FPS_HP_UPDATE);
  }

  onRspd10504({ code }: Rspd10504) {
    MessageManager.event(EventEnum.FPS_COLLECT_UPDATE, code);
  }

  onRspd10505({ equip_type, num, code }: Rspd10505) {
    const entry = code === Counted.ROUNDS ? model.armsList[equip_type] : model.bulletList[equip_type - 1];
    if (!entry) return;
    entry.value = num;
    MessageManager.event(EventEnum.FPS_GOODS_UPDATE, code + 1);
  }

  onRspd10507({ count }: Rspd10507) {
    MessageManager.event(EventEnum.FPS_COUNT_UPDATE, count);
  }

  onRspd10508({ playerid, dir }: Rspd10508) {
    const figure = otherPlayer(playerid);
    if (figure) figure.bearing = dir;
  }
}
