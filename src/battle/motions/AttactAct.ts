import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TraceUtils } from '../../core/TraceUtils';
import { MagicManager } from '../../skills/MagicManager';
import { BattleModel } from '../BattleModel';
import { effectOf, generals, isRage, skillOf, soundSkill } from '../field';
import type { GeneralBase } from '../figures/GeneralBase';
import { ActionBase } from './ActionBase';

const LIFE = 1000;
/** The motion goes on for at least this long after its blow. */
const FOLLOW_THROUGH = 50;

/** An attack: the figure strikes, and when its weapon arrives the skill's effect starts and every target is hit. */
export class AttactAct extends ActionBase {
  private _attack_delay_time = 0;
  private _isMagicStart = false;

  protected begin(): number {
    this._isMagicStart = false;
    this._attack_delay_time = this._source.get_attack_effect_delay_time(this._skill);
    this.showAttack();
    return Math.max(this.length, this._attack_delay_time + FOLLOW_THROUGH);
  }

  /** How long it lasts when the blow comes early. */
  protected get length(): number {
    return Math.max(this.tuned(LIFE), this._source.getPlayTime());
  }

  /** The operators' bench may try out another life. */
  protected tuned(life = LIFE): number {
    return BattleModel.install.actData?.ztime ?? life;
  }

  protected override advance() {
    if (this._pastTime >= this._attack_delay_time) this.magicExecute();
  }

  protected magicExecute() {
    if (this._isMagicStart) return;
    this._isMagicStart = true;
    if (!this._info.length) return;
    this._showSkill(this._info.flatMap(({ pos }) => generals.get(pos) ?? []));
    for (const target of this._info)
      if (generals.has(target.pos))
        MessageManager.event(EventEnum.GENNERAL_BUFF, [target, this._skill, this._source.baseData]);
  }

  private _showSkill(reached: GeneralBase[]) {
    const { _source: source, _skill: id } = this;
    const skill = skillOf(id);
    const magic = effectOf(skill?.effect);
    soundSkill(skill);
    TraceUtils.log(`特效技能_skill===========${id},特效技能_effect_id===========${magic?.res ?? ''}`);
    BattleModel.install.curSkillId = id;
    if (!skill || !magic) return;
    magic.isSkillMask = isRage(id);
    if (magic.allTarget) {
      const targets = reached.filter((one) => skill.isMedical || one !== source);
      MagicManager.createMagic(magic, source, targets);
      return;
    }
    for (const one of reached)
      if (skill.isMedical || one.isAttacker() !== source.isAttacker())
        MagicManager.createMagic(magic, source, [one]);
  }
}
