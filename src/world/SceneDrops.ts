import { UserModel } from '../account/player/UserModel';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { TraceUtils } from '../core/TraceUtils';
import { CELL } from '../formats/walkGrid';
import type { StruckIdList, StruckSceneMon } from '../protocol/records';
import { DropKind, Rqst10119 } from '../protocol/scene';
import { Assist } from './Assist';
import { ActionProxy } from './actors/ActionProxy';
import { DropAvator } from './actors/DropAvator';
import { dropName, getDrop } from './figures';
import { selectedTarget } from './orders';
import { SceneModel } from './SceneModel';
import { sceneNeighbours } from './sceneNeighbours';

/** Drops follow the fight with every third wave. */
const WAVES_A_MOVE = 3;

const model = SceneModel.install;

/** The drops beside the player's figure, one of a kind: putting them there, and what taking one leads to. */
export class SceneDrops {
  private _offTimes = 0;

  constructor() {
    MessageManager.on(EventEnum.ADD_DROP, this, this.addDrop);
    MessageManager.on(EventEnum.GET_DROP, this, this.getDrop);
    MessageManager.on(EventEnum.REMOVE_DROP, this, this.removeDrop);
    MessageManager.on(EventEnum.UPDATE_DROP_POS, this, this.DropUpdatePos);
  }

  addDrop(record: StruckSceneMon) {
    const kind = record.mon_type;
    TraceUtils.log(`添加掉落物: ${kind}`);
    if (isRecruit(kind) && !UserModel.instance.checkFunctionOpenByName(UIEnum.SEARCH, 1, false)) return;
    this.removeDropById(kind);
    TraceUtils.log(`成功添加掉落物: ${kind}`);
    this._offTimes = 0;
    model.allDrops.set(kind, record);
    const drop = DropAvator.create();
    drop.init(record);
    drop.name = dropName(kind);
    placeNearPlayer(drop);
    Layers.sceneContainer.addChild(drop).listen('tap', this, this.onDropHandler, [drop]);
  }

  getDrop(drop: DropAvator) {
    const kind = drop?.baseData?.mon_type;
    if (kind === undefined) return;
    Assist.master?.forceClear();
    Assist.stop();
    if (!isRecruit(kind)) return new Rqst10119(kind).send();
    if (sceneNeighbours.search) sceneNeighbours.search.mon_type = kind;
    UIManager.jumpPage(UIEnum.SEARCH, kind);
  }

  removeDrop({ id }: StruckIdList) {
    model.conquerDropMap.delete(id);
    this.removeDropById(id);
  }

  removeDropById(kind: number) {
    const drop = getDrop(kind);
    if (!drop) return;
    TraceUtils.log(`成功移除DROP: ${kind}`);
    drop.destory();
    model.allDrops.delete(kind);
  }

  DropUpdatePos() {
    if (++this._offTimes < WAVES_A_MOVE) return;
    this._offTimes = 0;
    const { target } = Assist;
    const unit = target instanceof ActionProxy ? 1 : CELL;
    for (const kind of model.allDrops.keys()) {
      const drop = getDrop(kind);
      if (target) drop?.pos(target.x * unit, target.y * unit);
      else if (drop) placeNearPlayer(drop);
    }
  }

  private onDropHandler(drop: DropAvator) {
    TraceUtils.log('Drop click', drop.name, drop.getBounds().width, drop.getBounds().height);
    Assist.lastMyAttackCmd = undefined;
    selectedTarget(drop);
  }
}

const isRecruit = (kind: number) => kind < DropKind.CHALLENGE;

/** In the player's cell or next to it; before the player is there, in the cell of its record. */
function placeNearPlayer(drop: DropAvator) {
  const my = Assist.master;
  const aside = () => (Math.random() < 0.5 ? 0 : CELL) * (Math.random() < 0.5 ? -1 : 1);
  if (my) drop.pos(my.x + aside(), my.y + aside());
  else drop.updatePos();
}
