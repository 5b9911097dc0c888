import { SkillVo } from '../../config/skills';
import { Tables } from '../../core/data/Tables';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { traceOnce } from '../../engine/diagnostics/trace';
import { Pool } from '../../engine/Pool';
import { Rqst14606, Rqst14616 } from '../../protocol/scene';
import { Assist } from '../Assist';
import { ActionEnum } from '../actors/ActionEnum';
import type { ActionProxy } from '../actors/ActionProxy';
import { DropAvator } from '../actors/DropAvator';
import type { MyAvatar } from '../actors/MyAvatar';
import { PlayerAvatar } from '../actors/PlayerAvatar';
import { GameMap } from '../map/GameMap';
import { SceneModel } from '../SceneModel';
import { myMove } from '../walking';
import { launch, playedSkill, STRUCK } from './blows';
import { CmdBase } from './CmdBase';
import { MoveMode } from './MoveCmd';

const POOL = 'MyAttackCmd';
/** Cells that the two bodies take up between them. */
const VOLUME = 2;
/** On the battlefield the server fights: the command only asks, from this near and this often. */
const BATTLEFIELD = { distance: 2, life: 1000 };
/** The skill motion in which the role vanishes. */
const VANISH = 3;

const model = SceneModel.install;

/**
 * What the player does to a chosen figure: strikes it, picks it up or meets it. While it is too far away, a copy of
 * the command is put aside and runs when the walk there has ended.
 */
export class MyAttackCmd extends CmdBase {
  override readonly isAttack = true;
  skillid = 0;
  skillBase: SkillVo | undefined;
  life = 0;
  private _target: ActionProxy | undefined;
  /** Whom the target shows: once they have left, its figure is soon somebody else's. */
  private _record: object | undefined;

  static creat(): MyAttackCmd {
    return Pool.take(POOL, () => new MyAttackCmd());
  }

  init(target: ActionProxy, skillid = 0): this {
    this._target = target;
    this._record = target.baseData;
    this.skillid = playedSkill(skillid);
    return this;
  }

  get isOver(): boolean {
    return this._pastTime >= this.life;
  }

  override execute() {
    const my = Assist.master;
    const target = this._target;
    // The target may have left while the player walked up to it.
    if (!my || !target?.baseData || target.baseData !== this._record) return;
    if (model.inUnrealScene) this.skillid = model.getSkill();
    this.skillBase = Tables.byId(SkillVo).get(this.skillid);
    const rules = model.battlefieldRuns ? BATTLEFIELD : this.skillBase;
    if (!rules) return traceOnce(`No skill ${this.skillid}`);
    const gap = my.distanceTo(target) - VOLUME;
    if (gap > rules.distance) this._approach(my, target, gap, rules.distance);
    else {
      this.life = rules.life;
      this._act(my, target);
    }
    if (model.inUnrealScene) Assist.start();
  }

  override recovery() {
    super.recovery();
    this.life = 0;
    this._target = undefined;
    this._record = undefined;
    const my = Assist.master;
    my?.body.unlisten('end', this, this.completeHandler);
    if (my) my.visible = true;
    Pool.give(POOL, this);
  }

  private _approach(my: MyAvatar, target: ActionProxy, gap: number, reach: number) {
    const [x, y] = aimAt(target);
    const walk = (short: number, mode: number = MoveMode.WALK) => myMove(x, y, short, mode);
    const { CHARGE_DISTANCE, MINI_CHARGE_DISTANCE } = GameConfig;
    if (model.inUnrealScene && (target instanceof PlayerAvatar || target instanceof DropAvator)) {
      walk(1, MoveMode.CHARGE);
      return;
    }
    Assist.lastMyAttackCmd = MyAttackCmd.creat().init(target, this.skillid);
    my.clearAllAction();
    let walks = false;
    if (!model.battlefieldRuns) {
      if (gap > reach + CHARGE_DISTANCE) walks = walk(reach + CHARGE_DISTANCE + VOLUME);
      else if (gap <= MINI_CHARGE_DISTANCE) walks = walk(reach + VOLUME);
      else walks = walk(1, MoveMode.CHARGE);
    }
    if (!walks) walk(1);
  }

  /** Meeting a player and taking a drop clear the queue, this command too. */
  private _act(my: MyAvatar, target: ActionProxy) {
    my.face(target);
    if (target instanceof DropAvator) MessageManager.event(EventEnum.GET_DROP, target);
    else if (model.inUnrealScene && target instanceof PlayerAvatar)
      UIManager.flushdata(UIEnum.ENCOUNTER, target);
    else if (model.battlefieldRuns) {
      my.setAction(ActionEnum.WAIT);
      if (target instanceof PlayerAvatar) new Rqst14606(target.struck.playerid).sendCross();
      else if (target.isMonster()) new Rqst14616(target.struck.id).sendCross();
    } else if (this.skillBase) this._strike(my, target, this.skillBase);
  }

  private _strike(my: MyAvatar, target: ActionProxy, { id, act, effect, sound }: SkillVo) {
    my.setAction(ActionEnum.ATTACK + act);
    const struck = launch(String(effect), my, target) ? model.findTarget(id, target) : [];
    if (sound) SoundManager.playSound(`${GameConfig.soundPath}${sound}.wav`);
    my.body.listen('end', this, this.completeHandler);
    if (model.inUnrealScene) MessageManager.event(EventEnum.UNREAL_MY_ATTACK, [struck, id]);
    for (const monster of struck) launch(STRUCK, my, monster);
    model.setSkill();
    if (!model.newWave) return;
    model.newWave = false;
    MessageManager.event(EventEnum.UPDATE_DROP_POS);
  }

  private completeHandler() {
    const my = Assist.master!;
    my.body.unlisten('end', this, this.completeHandler);
    if (!model.inUnrealScene) my.setAction(ActionEnum.WAIT);
    else if (this.skillBase?.act === VANISH) my.visible = false;
  }
}

/** The target's cell; while it cuts a blocked corner, the cell that it heads for. */
function aimAt(target: ActionProxy): [x: number, y: number] {
  const map = GameMap.instance;
  if (map.walkabel(target.posX, target.posY) || !(target instanceof PlayerAvatar || target.isMonster()))
    return [target.posX, target.posY];
  const { x, y } = target.struck;
  if (!map.walkabel(x, y)) Assist.target = undefined;
  return [x, y];
}
