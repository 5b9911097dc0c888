import { UserModel } from '../account/player/UserModel';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { TraceUtils } from '../core/TraceUtils';
import { CELL, MapGridEnum } from '../formats/walkGrid';
import type { StruckIdList } from '../protocol/records';
import { DropKind, Rqst10119, type StruckSceneMon } from '../protocol/scene';
import { Assist } from './Assist';
import { ActionProxy } from './actors/ActionProxy';
import { DropAvator } from './actors/DropAvator';
import { dropName, getDrop } from './figures';
import { GameMap } from './map/GameMap';
import { dismiss, selectedTarget } from './orders';
import { SceneModel } from './SceneModel';
import { sceneNeighbours } from './sceneNeighbours';

/** Drops follow the fight with every third wave. */
const WAVES_A_MOVE = 3;
/** Where they lie, in cells from the player's figure: beyond its wings and its mount. */
const PLACES = [
  [2, 1],
  [-2, 1],
  [2, 0],
  [-2, 0],
  [1, 2],
  [-1, 2],
] as const;

const model = SceneModel.install;

/** To the tavern, to seal a hero who waits by the road. They wait there until it opens: another page may overtake it. */
export function toTavern(kind: number) {
  if (!UserModel.instance.checkFunctionOpenByName(UIEnum.SEARCH)) return;
  UIManager.after(UIEnum.SEARCH, () => {
    model.conquerDropMap.delete(kind);
    if (sceneNeighbours.search) sceneNeighbours.search.mon_type = kind;
  });
  UIManager.jumpPage(UIEnum.SEARCH, kind);
}

/** The drops beside the player's figure, one of a kind: putting them there, and what taking one leads to. */
export class SceneDrops {
  private _offTimes = 0;

  constructor() {
    MessageManager.on(EventEnum.ADD_DROP, this, this.addDrop);
    MessageManager.on(EventEnum.GET_DROP, this, this.getDrop);
    MessageManager.on(EventEnum.REMOVE_DROP, this, this.removeDrop);
    MessageManager.on(EventEnum.UPDATE_DROP_POS, this, this.DropUpdatePos);
    // Only now it is known where trees stand.
    MessageManager.on(EventEnum.LOAD_MAPDATA_COMPLETE, this, () => this._drops.forEach(placeNearPlayer));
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
    toTavern(kind);
  }

  removeDrop({ id }: StruckIdList) {
    model.conquerDropMap.delete(id);
    this.removeDropById(id);
  }

  removeDropById(kind: number) {
    const drop = getDrop(kind);
    if (!drop) return;
    TraceUtils.log(`成功移除DROP: ${kind}`);
    dismiss(drop);
    model.allDrops.delete(kind);
  }

  DropUpdatePos() {
    if (++this._offTimes < WAVES_A_MOVE) return;
    this._offTimes = 0;
    const { target } = Assist;
    const unit = target instanceof ActionProxy ? 1 : CELL;
    for (const drop of this._drops)
      if (target) drop.pos(target.x * unit, target.y * unit);
      else placeNearPlayer(drop);
  }

  private get _drops(): DropAvator[] {
    return [...model.allDrops.keys()].flatMap((kind) => getDrop(kind) ?? []);
  }

  private onDropHandler(drop: DropAvator) {
    TraceUtils.log('Drop click', drop.name, drop.getBounds().width, drop.getBounds().height);
    selectedTarget(drop);
  }
}

const isRecruit = (kind: number) => kind < DropKind.CHALLENGE;

/** Where nothing hides it; before the player is there, in the cell of its record. */
function placeNearPlayer(drop: DropAvator) {
  const my = Assist.master;
  if (!my) return drop.updatePos();
  const map = GameMap.instance;
  const others = Layers.sceneContainer.children.filter((one) => one instanceof DropAvator && one !== drop);
  const isFree = (x: number, y: number) =>
    map.walkabel(x, y) &&
    !map.inGridType(x, y, MapGridEnum.OCCLUSION) &&
    !(others as DropAvator[]).some(({ posX, posY }) => posX === x && posY === y);
  const [x, y] = PLACES.find(([x, y]) => isFree(my.posX + x, my.posY + y)) ?? PLACES[0];
  drop.pos((my.posX + x + 0.5) * CELL, (my.posY + y + 0.5) * CELL);
}
