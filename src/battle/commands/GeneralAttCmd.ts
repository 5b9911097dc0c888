import type { SkillVo } from '../../config/skills';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { Pool } from '../../engine/Pool';
import { FULL, isLeft, SIDE, type StruckBattle_Def } from '../../protocol/battle';
import { MagicManager } from '../../skills/MagicManager';
import { ActionEnum } from '../../world/actors/ActionEnum';
import { CmdBase } from '../../world/commands/CmdBase';
import { BattleModel } from '../BattleModel';
import { effectOf, generals, skillOf, soundSkill } from '../field';
import type { GeneralBase } from '../figures/GeneralBase';
import { HitNumbers } from '../HitNumbers';

const POOL = 'GeneralAttCmd';

/** Milliseconds: a turn without action, the pause after a skill, the shortest attack, and what rage adds. */
const IDLE = 300;
const PAUSE = 300;
const SHORTEST = 1500;
const RAGE = 500;

/** Half cells between an attacker and the target that it steps up to. */
const IN_FRONT = 2;

type Place = readonly [x: number, y: number];
interface Way {
  motion: string;
  /** Where it strikes from; without one, from where it stands. */
  place?: Place | 'target';
}

/** By a skill's `act`. Those above the last are the same again as rage skills. */
const WAYS: readonly Way[] = [
  { motion: ActionEnum.ATTACK, place: [12, 21] },
  { motion: ActionEnum.B_ATTACK, place: 'target' },
  { motion: ActionEnum.B_BACKAGO, place: 'target' },
  { motion: ActionEnum.B_ATTACK, place: [15, 31] },
  { motion: ActionEnum.B_ATTACK },
  { motion: ActionEnum.B_BACKAGO },
  { motion: ActionEnum.B_AGOATTACK },
];
const LAST_WAY = WAYS.length - 1;
/** For a skill that the tables don't know. */
const IN_PLACE = 4;

const model = BattleModel.install;

/** One attack of a step: the fighter steps up if it must, grows for a rage skill, and strikes. */
export class GeneralAttCmd extends CmdBase {
  life = 0;
  private _source!: GeneralBase;
  private _battle: readonly StruckBattle_Def[] = [];
  private _skillid = 0;

  static creat(): GeneralAttCmd {
    return Pool.take(POOL, () => new GeneralAttCmd());
  }

  /** In the story a fighter's anger chooses the skill. */
  init(source: GeneralBase, battle: readonly StruckBattle_Def[], skillid: number): this {
    this._source = source;
    this._battle = battle;
    this._skillid = model.isStory ? source.ownSkill : skillid;
    return this;
  }

  override execute() {
    const source = this._source;
    const skill = skillOf(this._skillid);
    const act = skill?.act ?? (this._skillid && IN_PLACE);
    const way = WAYS[act > LAST_WAY ? act - LAST_WAY : act] ?? WAYS[IN_PLACE];
    const isIdle = !act && !this._skillid;
    const target = isIdle ? undefined : this._chooseTarget(skill);
    if (target !== undefined) {
      source.parent?.addChild(source);
      const place = way.place === 'target' ? placeBefore(target) : way.place;
      if (place && !source.standsOn(...place)) return this._stepUp(place);
    }
    source.countAttack();
    HitNumbers.install.clearBloodTime();
    if (isIdle) this._sitOut();
    else if (target !== undefined) this._strike(skill, way.motion, act > LAST_WAY);
  }

  get isOver(): boolean {
    return this._pastTime >= this.life;
  }

  override recovery() {
    super.recovery();
    this.life = 0;
    this._battle = [];
    Pool.give(POOL, this);
  }

  /** The foremost of the living who are listed; one of its own side only where that is listed first. */
  private _chooseTarget(skill: SkillVo | undefined): number | undefined {
    const bound = this._source.isAttacker() ? SIDE : 0;
    let chosen: number | undefined;
    for (const { pos } of this._battle) {
      const figure = generals.get(pos);
      if (!figure || figure.isDie || (figure === this._source && !skill?.isMedical)) continue;
      if (!chosen || (pos < chosen && pos > bound)) chosen = pos;
    }
    return chosen;
  }

  /** The battle screen answers by handing the step over again, and its attacks queue behind the move. */
  private _stepUp(place: Place) {
    this._source.clearAllAction();
    this._source.moveToPos(...place);
    MessageManager.event(EventEnum.BATTLE_ROUND_OVER, [false]);
  }

  /** Who can't act still suffers what the step lists. */
  private _sitOut() {
    this.life = IDLE;
    this._raiseHits();
  }

  private _strike(skill: SkillVo | undefined, usual: string, isEnlarged: boolean) {
    const source = this._source;
    const motion = (GameConfig.isGM && model.tried.act) || usual;
    this.life = Math.max(SHORTEST, (skill?.life ?? 0) + PAUSE) + (isEnlarged ? RAGE : 0);
    source.visible = true;
    if (motion === ActionEnum.ATTACK) this._strikeAtOnce(skillOf(source.lingBaoSkillID) ?? skill);
    if (isEnlarged) source.setAction(ActionEnum.B_ENLARGE);
    source.setAction(motion, false, source.posY, this._battle, this._skillid);
    if (model.isStory) source.mp = source.mp >= FULL ? 0 : source.mp + model.plotConfig.anger;
  }

  /** Talismans have no motion that would bring the blow at its time. */
  private _strikeAtOnce(skill: SkillVo | undefined) {
    soundSkill(skill);
    for (const { pos } of this._battle) {
      const figure = generals.get(pos);
      if (figure) MagicManager.createMagic(effectOf(skill?.effect), this._source, [figure]);
    }
    this._raiseHits();
  }

  private _raiseHits() {
    for (const target of this._battle)
      if (generals.has(target.pos))
        MessageManager.event(EventEnum.GENNERAL_BUFF, [target, this._skillid, this._source.baseData]);
  }
}

function placeBefore(target: number): Place | undefined {
  const home = model.pos[target];
  return home && [home[0] + (isLeft(target) ? IN_FRONT : -IN_FRONT), home[1]];
}
