import { BuffVo } from '../../src/config/skills';
import { StruckBattle_Def, StruckBattleReport, StruckHurt_Info } from '../../src/protocol/battle';
import { recordOf } from '../core/sheets';
import { Buff, type Combatant, type HeldBuff } from './Combatant';

const MOST_STACKS = 3;

/** One attack. Life and buffs change only through it, so that the report tells everything that happened. */
export class Blow {
  /** In the order in which they were reached: the client aims at the first. */
  private readonly _reached = new Map<Combatant, StruckHurt_Info[]>();

  get isEmpty(): boolean {
    return this._reached.size === 0;
  }

  /** Adds a fighter to the report, even if only their life or anger bar changes. */
  reach(who: Combatant): StruckHurt_Info[] {
    if (!this._reached.has(who)) this._reached.set(who, []);
    return this._reached.get(who)!;
  }

  note(who: Combatant, type: number, number = 0, raio = 0) {
    this.reach(who).push(new StruckHurt_Info({ type, number, raio }));
  }

  /** A shield absorbs what it can. Reflected damage is reported on the fighter who reflected it. */
  wound(who: Combatant, amount: number, type: number, toldAt = who) {
    const damage = Math.max(1, Math.round(amount));
    this.note(toldAt, type, damage);
    this.reach(who);
    const shield = who.buffs.get(Buff.SHIELD);
    const taken = Math.min(damage, shield?.points ?? 0);
    if (shield) {
      shield.points -= taken;
      if (shield.points <= 0) this.lift(who, Buff.SHIELD);
    }
    const lost = Math.min(who.life, damage - taken);
    who.life -= lost;
    who.lost += lost;
    if (who.isAlive) return;
    who.buffs.clear();
    who.anger = 0;
  }

  heal(who: Combatant, amount: number, type: number, toldAt = who) {
    const healed = Math.round(amount);
    if (!who.isAlive || healed < 1 || who.buffs.has(Buff.NO_HEALING)) return;
    this.note(toldAt, type, healed);
    this.reach(who);
    who.life = Math.min(who.own.hp, who.life + healed);
  }

  /**
   * Applies a buff. A stackable one gains a stack when it comes again at the same strength; otherwise the new one
   * replaces the old. The client adds a stack for every entry and ignores strengths, so the old one is reported as
   * removed.
   */
  lay(who: Combatant, id: number, fresh: Omit<HeldBuff, 'stacks'>) {
    if (!who.isAlive) return;
    const held = who.buffs.get(id);
    const stacks = held?.strength === fresh.strength && recordOf(BuffVo, id)?.is_add ? held.stacks : 0;
    if (!stacks) this.lift(who, id);
    if (stacks < MOST_STACKS) this.note(who, id, 1, fresh.strength);
    const now = Math.min(MOST_STACKS, stacks + 1);
    who.buffs.set(id, { ...fresh, stacks: now, points: Math.round(fresh.points * now) });
  }

  lift(who: Combatant, id: number) {
    const held = who.buffs.get(id);
    if (!held) return;
    who.buffs.delete(id);
    this.note(who, id, 0, held.strength);
  }

  /** The attack as the report carries it, with life and anger as they are now. */
  told(): StruckBattleReport {
    const report = [...this._reached].map(
      ([{ pos, percent, anger }, hurt_info]) => new StruckBattle_Def({ pos, hurt_info, hp: percent, anger }),
    );
    return new StruckBattleReport({ report });
  }
}
