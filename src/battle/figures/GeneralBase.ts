import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { isLeft, type StruckBattle_Att, type StruckBattle_Def } from '../../protocol/battle';
import { ActionEnum } from '../../world/actors/ActionEnum';
import { ActionProxy } from '../../world/actors/ActionProxy';
import { BattleModel, type Fighter, HALF_CELL } from '../BattleModel';
import { GeneralAttCmd } from '../commands/GeneralAttCmd';
import { GeneralMoveCmd } from '../commands/GeneralMoveCmd';
import type { ActionBase } from '../motions/ActionBase';
import { ActionManager } from '../motions/ActionManager';

const NOWHERE = [0, 0] as const;

/**
 * Whoever stands in a fight. It turns a step of the report into commands, and beside them plays motions, one after
 * the other; no command starts while a motion plays. Back at home with nothing left to do, it says that its turn is over.
 */
export class GeneralBase extends ActionProxy<Fighter> {
  private readonly _listAct: ActionBase[] = [];
  private _curAct: ActionBase | undefined;
  /** The step that it was given last, and how many of its attacks it has made. */
  private _step: StruckBattle_Att | undefined;
  private _attacksMade = 0;

  // ── Place, in half cells

  override get posX(): number {
    return Math.floor(this.x / HALF_CELL);
  }

  override get posY(): number {
    return Math.floor(this.y / HALF_CELL);
  }

  get initPosX(): number {
    return this._home[0];
  }

  get initPosY(): number {
    return this._home[1];
  }

  standsOn(x: number, y: number): boolean {
    return this.posX === x && this.posY === y;
  }

  /** The left side is the player's. */
  isAttacker(): boolean {
    return isLeft(this._baseData?.pos ?? 0);
  }

  get strikesLeftwards(): boolean {
    return !this.isAttacker();
  }

  override updatePos() {
    const { x, y = 0 } = this._baseData ?? {};
    if (x !== undefined) this.pos(x * HALF_CELL, y * HALF_CELL);
  }

  override headFor(x: number, y: number) {
    if (this._baseData) assign(this._baseData, { x, y });
  }

  moveToPos(x: number, y: number) {
    this.addAction(GeneralMoveCmd.creat().init(this, x, y));
  }

  // ── What only cards or only talismans have

  override get hp(): number {
    return this._baseData?.hp ?? 0;
  }

  /** Anger. */
  get mp(): number {
    return 0;
  }

  set mp(_value: number) {}

  get isBoss(): boolean {
    return false;
  }

  /** The skill that it would use now by itself. */
  get ownSkill(): number {
    return 0;
  }

  get lingBaoSkillID(): number {
    return 0;
  }

  changePlay(_playName: string, _loop: boolean) {}

  /** Milliseconds of the animation that plays. */
  getPlayTime(): number {
    return 0;
  }

  /** Milliseconds from the start of a skill's animation until its weapon arrives. */
  get_attack_effect_delay_time(_skillId: number): number {
    return 0;
  }

  // ── Commands and motions

  /** Motions don't count: who only shakes is idle. */
  override get isWait(): boolean {
    return super.isWait && !this._queue.length;
  }

  /** Whether a motion plays or waits. */
  get isMoving(): boolean {
    return this._curAct !== undefined || this._listAct.length > 0;
  }

  /** The same step comes again after every move to another place: attacks that were made aren't repeated. */
  addBattleInfo(info: StruckBattle_Att) {
    if (info.pos !== this._baseData?.pos) return;
    if (info !== this._step) this._attacksMade = 0;
    this._step = info;
    for (const { report } of info.battle.slice(this._attacksMade))
      this.addAction(GeneralAttCmd.creat().init(this, report, info.skill));
  }

  countAttack() {
    this._attacksMade++;
  }

  /** A motion goes to the end of the list; a shake is dropped while the figure is busy with another. */
  override setAction(act: string, force = false, initY = 0, info?: readonly StruckBattle_Def[], skill = 0) {
    if (act === ActionEnum.B_SUFFER && (this._listAct.length || ActionManager.isMotion(this._act))) return;
    const motion = ActionManager.addAction(act, this, initY, info, skill);
    if (!motion) return super.setAction(act, force);
    this._act = act;
    this._listAct.push(motion);
  }

  override update(tick: number) {
    if (!this._curAct || this._curAct.isOver) this.actNext();
    if (!this._curAct && (!this._curCmd || this._curCmd.isOver)) this.findNext();
    this._curCmd?.update(tick);
    this._curAct?.update(tick);
    if (!this._curCmd && !this.isMoving && this._act !== ActionEnum.WAIT) this.wait();
  }

  override recovery() {
    super.recovery();
    this._curAct?.recovery();
    this._curAct = undefined;
    for (const motion of this._listAct.splice(0)) motion.recovery();
    this._step = undefined;
    this.pos(0, 0).scale(1);
  }

  protected actNext() {
    this._curAct?.recovery();
    this._curAct = this._listAct.shift();
    this._curAct?.execute();
  }

  /** The next step may be handed out while the event is raised, also to this figure: it is idle before. */
  protected override findNext() {
    if (this._curCmd && !this._queue.length && !this.standsOn(...this._home)) this.moveToPos(...this._home);
    if (this._queue.length) return super.findNext();
    if (!this._curCmd) return;
    this.wait();
    MessageManager.event(EventEnum.BATTLE_ROUND_OVER, [true]);
  }

  private get _home() {
    return BattleModel.install.pos[this._baseData?.pos ?? -1] ?? NOWHERE;
  }
}
