import { BuffVo } from '../../config/skills';
import { Tables } from '../../core/data/Tables';
import { REVIVE, type StruckHurt_Info } from '../../protocol/battle';

export interface ShownBuff {
  id: number;
  raio: number;
  number: number;
  stacks: number;
}

export const buffOf = (id: number): BuffVo | undefined => Tables.byId(BuffVo).get(id);

/** The buffs that a fighter carries, as far as the report has told them. */
export class CardBuffs {
  private readonly _buff = new Map<number, ShownBuff>();

  /**
   * Another strength than the one held is ignored and the number 0 lifts the buff. A higher number is only taken over;
   * any other adds a stack. Returns what the entry did.
   */
  take({ type: id, raio, number }: StruckHurt_Info): 'laid' | 'lifted' | 'nothing' {
    if (id === REVIVE) return 'laid';
    const held = this._buff.get(id);
    if (held && held.raio !== raio) return 'nothing';
    if (!number) return this._buff.delete(id) ? 'lifted' : 'nothing';
    const stacks = held ? held.stacks + (number > held.number ? 0 : 1) : 1;
    this._buff.set(id, { id, raio, number, stacks });
    return 'laid';
  }

  /** Those with an icon, the highest id first. */
  getBuffArr(): ShownBuff[] {
    return [...this._buff.values()].filter(({ id }) => buffOf(id)?.icon).sort((a, b) => b.id - a.id);
  }

  clear() {
    this._buff.clear();
  }
}
