import { celebration } from '../../battle/stages/celebration';
import { LEVELS } from '../../config/sutra';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd13300 } from '../../protocol/sutra';
import { Celebrated } from '../../world/sceneNeighbours';
import { SutraModel } from './SutraModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** Without the argument only the panel is drawn again. */
    UPDATE_SUTRA: [withMap?: 1];
  }
}

const model = SutraModel.instance;

/** Hears where the player stands on both roads. */
export class SutraProxy extends ProxyBase {
  static readonly instance = new SutraProxy();

  init() {
    ClientSocket.addRspd(Rspd13300, this, this.onRspd13300);
  }

  onRspd13300({ chapter, level, hard }: Rspd13300) {
    if (model.level === LEVELS && level === 1) celebration.state = Celebrated.SUTRA;
    model.reach(chapter, level, hard);
    this.sendNotification(EventEnum.UPDATE_SUTRA, 1);
  }
}
