import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { timer } from '../engine/time/time';
import { isTalisman } from '../protocol/battle';
import { BattleModel, type BattleStep, type Fighter } from './BattleModel';
import { generals, skillOf } from './field';

declare module '../core/EventEnum' {
  interface EventArgs {
    /** A figure or the dialogue is done. With false: the step's actor wants the same step again, after a move. */
    BATTLE_ROUND_OVER: [advance?: boolean];
  }
}

declare module '../core/screens/UIEnum' {
  interface ScreenData {
    /** The step that is played. */
    BATTLE_PANEL: [step: BattleStep];
    /** A step with a line; the dialogue raises `BATTLE_ROUND_OVER` when it has been read. */
    DIALOGUE: [step: BattleStep];
  }
}

/** What sets the stage for rage skills. */
export interface Herald {
  playSkillPreEffect(skill: number, actor: Fighter): void;
  /** The call has been seen, and then the skill itself is over. */
  endCall(): void;
  endSkill(): void;
}

/** The `type` of a rage skill, and the milliseconds for which it is called out, whatever the speed. */
const RAGE_SKILL = 2;
const CALL = 800;

const model = BattleModel.install;

/** Hands the steps of the report to their actors, each when all cards have come to rest. */
export class Playback {
  constructor(private readonly _herald: Herald) {}

  /** Places both sides, the talismans above all others, and takes the first step. */
  addGeneral() {
    const fighters = model.rspd.array.flatMap(({ info }) => info);
    const talismans = fighters.filter(({ pos }) => isTalisman(pos)).sort((a, b) => a.pos - b.pos);
    for (const fighter of [...fighters.filter(({ pos }) => !isTalisman(pos)), ...talismans])
      MessageManager.event(EventEnum.ADD_GENNERAL, fighter);
    lineUp();
    model.curBattleInfo = model.rspd.report.shift();
  }

  start() {
    model.phase = 'playing';
    MessageManager.on(EventEnum.BATTLE_ROUND_OVER, this, this.updateBattle);
    this._playFromHere();
  }

  stop() {
    MessageManager.off(EventEnum.BATTLE_ROUND_OVER, this, this.updateBattle);
    timer.clearAll(this);
    this._herald.endCall();
    this._herald.endSkill();
  }

  updateBattle(advance = true) {
    const step = model.curBattleInfo;
    if (model.phase !== 'playing' || !step) return;
    const actor = generals.get(step.pos);
    if (!advance) return actor?.addBattleInfo(step);
    for (const figure of generals.values()) if (!figure.isWait) return;
    if (actor && !isTalisman(step.pos)) lineUp();
    this._herald.endSkill();
    model.curBattleInfo = model.rspd.report.shift();
    this._playFromHere();
  }

  /** Steps that nobody can play are passed over. */
  private _playFromHere() {
    while (model.curBattleInfo && !isPlayable(model.curBattleInfo))
      model.curBattleInfo = model.rspd.report.shift();
    const step = model.curBattleInfo;
    if (!step) {
      model.phase = 'over';
      MessageManager.event(EventEnum.BATTLE_END);
      return;
    }
    UIManager.flushdata(UIEnum.BATTLE_PANEL, step);
    if (step.addGeneral) this.aloneAddGeneral(step.addGeneral);
    else if (step.dialogue !== undefined) UIManager.flushdata(UIEnum.DIALOGUE, step);
    else this._act(step);
  }

  private aloneAddGeneral(fighter: Fighter) {
    fighter.aloneAdd = true;
    MessageManager.event(EventEnum.ADD_GENNERAL, fighter);
    timer.once(model.plotConfig.addtime, this, this.updateBattle, [true]);
  }

  private _act({ skill, pos }: BattleStep) {
    const actor = generals.get(pos)?.baseData;
    if (!actor || skillOf(skill)?.type !== RAGE_SKILL) return this.updateBattle(false);
    this._herald.playSkillPreEffect(skill, actor);
    timer.once(CALL, this, this._called);
  }

  private _called() {
    this._herald.endCall();
    this.updateBattle(false);
  }
}

function isPlayable({ pos, battle, addGeneral, dialogue }: BattleStep): boolean {
  if (addGeneral) return true;
  const actor = generals.get(pos);
  if (!actor) return false;
  return dialogue !== undefined || (battle.length > 0 && !(model.isStory && actor.isDie));
}

/** Whoever has acted stood over all others. In its row a figure hides nobody nearer, and a boss's name stays in sight. */
function lineUp() {
  const figures = [...generals].flatMap(([pos, figure]) => (isTalisman(pos) ? [] : figure));
  figures.sort((a, b) => a.y - b.y);
  for (const [index, figure] of figures.entries()) Layers.fightContainer.setChildIndex(figure, index);
}
