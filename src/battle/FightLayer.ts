import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { battleTimer } from '../engine/time/time';
import { isTalisman, RIGHT_TALISMAN } from '../protocol/battle';
import { emptyLayer, guarded } from '../world/Scene';
import { BattleModel, type Fighter } from './BattleModel';
import { generals } from './field';
import { BattleGeneralAvator } from './figures/BattleGeneralAvator';
import { GeneralAvatar } from './figures/GeneralAvatar';
import { generalBuff } from './generalBuff';
import { HitNumbers } from './HitNumbers';

/** Their pictures are as large as their own screen shows them. */
const TALISMAN_SCALE = 0.55;
/** They float so high above their cells that the panel's banners would hide them: drawn this many pixels lower. */
const TALISMAN_SINKS = 115;

/** Puts fighters on the field, moves them in battle time, and takes them off when the map changes. */
export class FightLayer {
  constructor() {
    MessageManager.on(EventEnum.ADD_GENNERAL, this, this.addGeneral);
    MessageManager.on(EventEnum.GENNERAL_BUFF, undefined, generalBuff);
    MessageManager.on(EventEnum.MAP_CHANGE, this, this.clear);
  }

  /** One whose position doesn't exist is left out. A talisman stays hidden until it acts. */
  addGeneral(fighter: Fighter) {
    const { pos } = fighter;
    const home = BattleModel.install.pos[pos];
    if (!home) return;
    [fighter.x, fighter.y] = home;
    generals.get(pos)?.destory();
    const figure = isTalisman(pos) ? GeneralAvatar.create() : BattleGeneralAvator.create();
    generals.set(pos, Layers.fightContainer.addChild(figure));
    figure.init(fighter);
    figure.name = `general${pos}`;
    figure.visible = !isTalisman(pos);
    if (isTalisman(pos)) figure.scale(TALISMAN_SCALE).pivotY = -TALISMAN_SINKS / TALISMAN_SCALE;
    if (pos === RIGHT_TALISMAN) figure.scaleX = -TALISMAN_SCALE;
    battleTimer.frameLoop(1, this, this._update);
  }

  clear() {
    battleTimer.clearAll(this);
    generals.clear();
    HitNumbers.install.clear();
    emptyLayer(Layers.fightContainer);
    emptyLayer(Layers.effectContainer);
  }

  private _update() {
    for (const figure of generals.values()) guarded(figure, battleTimer.delta);
  }
}
