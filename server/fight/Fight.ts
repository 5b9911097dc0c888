import { sumOf } from '../../src/basics/numbers';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import {
  FighterType,
  FULL,
  HurtType,
  isLeft,
  LEFT_TALISMAN,
  RIGHT_TALISMAN,
  SIDE,
  StruckBattle_Att,
  StruckBattleArray,
  StruckBattleArrayInfo,
  type StruckBattleReport,
} from '../../src/protocol/battle';
import type { Random } from '../core/Random';
import { withBonuses } from '../features/heroes/attributes';
import { Blow } from './Blow';
import { Cast } from './Cast';
import { Buff, Combatant, type HeldBuff } from './Combatant';
import { firstStriker, type Side } from './sides';
import { shareOf, skillOf } from './skills';

export interface Outcome {
  /** All foes have fallen; a fight that runs out of rounds is lost. */
  won: boolean;
  rounds: number;
  /** Life that the foes have lost. */
  damage: number;
  /** Both sides with the life and anger that they have left. */
  own: Side;
  foe: Side;
}

const ROUNDS = 20;
/** Bytes of steps after which a fight is called off, so that its report fits a frame with room for a last turn. */
const LONGEST_REPORT = 60_000;
const ANGER_A_TURN = 35;
/** Talismans open every second round. */
const TALISMAN_EVERY = 2;
/** Pressure takes a share of maximum life, capped at that share of this many attacks, or it would melt bosses. */
const HARDEST_PRESSURE = 15;
const NO_SKILL = 0;

/** A fight from the first blow to the last. The same sides and the same chance give the same fight. */
export class Fight {
  /** What the report says of both sides before the first blow, and its steps. */
  readonly array: StruckBattleArray[];
  readonly steps: StruckBattle_Att[] = [];
  readonly outcome: Outcome;
  /** In the order of their turns: slot by slot, the left one first unless the foe begins. */
  private readonly _field: Combatant[];
  private readonly _talismans: Combatant[];
  private readonly _written = new ByteBuffer();
  private _round = 0;

  constructor(
    own: Side,
    foe: Side,
    private readonly _random: Random,
    rounds = ROUNDS,
    foeBegins = firstStriker(own, foe) === foe,
  ) {
    const sides = [enter(own, 0), enter(foe, SIDE)];
    this._talismans = [...hover(own, LEFT_TALISMAN), ...hover(foe, RIGHT_TALISMAN)];
    if (foeBegins) for (const both of [sides, this._talismans]) both.reverse();
    this._field = sides.flat().sort((a, b) => a.entrant.slot - b.entrant.slot);
    this.array = [this._describe(own, true), this._describe(foe, false)];
    while (this._goesOn && this._round < rounds) this._playRound();
    this.outcome = {
      won: !this._stands(false),
      rounds: this._round,
      damage: sumOf(this._field, (one) => (isLeft(one.pos) ? 0 : one.lost)),
      own: this._whatIsLeft(own),
      foe: this._whatIsLeft(foe),
    };
  }

  private get _goesOn(): boolean {
    return this._stands(true) && this._stands(false) && this._written.length < LONGEST_REPORT;
  }

  private _stands(left: boolean): boolean {
    return this._field.some((one) => one.isAlive && isLeft(one.pos) === left);
  }

  private _playRound() {
    this._round++;
    if (this._round % TALISMAN_EVERY === 0)
      for (const talisman of this._talismans) {
        const { skill } = talisman.entrant;
        if (this._goesOn) this._tell(talisman, skill, [this._cast(talisman, skill).told()]);
      }
    for (const one of this._field) if (one.isAlive && this._goesOn) this._playTurn(one);
  }

  private _playTurn(one: Combatant) {
    const aging = new Map(one.buffs);
    const lasting = sufferBuffs(one);
    const isStunned = one.buffs.has(Buff.STUNNED);
    if (isStunned) age(one, aging, lasting);
    if (!lasting.isEmpty) this._tell(one, NO_SKILL, [lasting.told()]);
    if (isStunned || !one.isAlive) return;

    const isRage = one.anger >= FULL && !one.buffs.has(Buff.SEALED);
    const skill = isRage ? one.entrant.rage : one.entrant.skill;
    one.addAnger(isRage ? -FULL : ANGER_A_TURN);
    const attacks: StruckBattleReport[] = [];
    let blow = this._cast(one, skill);
    if (one.isAlive && this._goesOn && this._random.fraction() < shareOf(skillOf(skill), 'again')) {
      attacks.push(blow.told());
      blow = this._cast(one, skill);
    }
    const bleeding = one.buffs.get(Buff.BLEEDING);
    if (bleeding) blow.wound(one, bleeding.points, HurtType.HIT);
    age(one, aging, blow);
    this._tell(one, skill, [...attacks, blow.told()]);
  }

  /** The caster is listed too, so that their bars are updated. */
  private _cast(user: Combatant, skill: number): Blow {
    const { blow } = new Cast(user, skillOf(skill), this._field, this._random);
    if (this._field.includes(user)) blow.reach(user);
    return blow;
  }

  private _tell({ pos }: Combatant, skill: number, battle: StruckBattleReport[]) {
    const step = new StruckBattle_Att({ round: this._round, pos, skill, battle });
    step.writeToByte(this._written);
    this.steps.push(step);
  }

  private _describe({ name, head }: Side, left: boolean): StruckBattleArray {
    const info = [...this._field, ...this._talismans]
      .filter(({ pos }) => isLeft(pos) === left)
      .map(({ pos, percent, anger, entrant: { id, type, form, isGod } }) => {
        return new StruckBattleArrayInfo({ pos, mod_id: id, type, hp: percent, anger, form, warrior: isGod });
      });
    return new StruckBattleArray({ pos: left ? 0 : 1, name, head, info });
  }

  private _whatIsLeft(side: Side): Side {
    const fighters = side.fighters.map((entrant) => {
      const fought = this._field.find((one) => one.entrant === entrant);
      return fought ? { ...entrant, life: fought.life, anger: fought.anger } : entrant;
    });
    return { ...side, fighters };
  }
}

const enter = ({ fighters }: Side, before: number): Combatant[] =>
  fighters.map((entrant) => new Combatant(entrant, before + entrant.slot)).filter((one) => one.isAlive);

/** A talisman as a fighter: it can't be targeted, and has its side's mean attack. */
function hover({ talisman, fighters }: Side, pos: number): Combatant[] {
  if (!talisman || !fighters.length) return [];
  const att = sumOf(fighters, ({ attributes }) => attributes.att) / fighters.length;
  const attributes = withBonuses({ att, def: 0, hp: 1 });
  const plain = { slot: 2, faction: 0, career: 0, rage: NO_SKILL, anger: 0 };
  return [new Combatant({ ...plain, ...talisman, type: FighterType.TALISMAN, attributes }, pos)];
}

/** What lasting buffs do as their holder's turn begins. */
function sufferBuffs(one: Combatant): Blow {
  const blow = new Blow();
  for (const [id, { points }] of one.buffs)
    if (id === Buff.REGROWTH) blow.heal(one, points, HurtType.HEAL);
    else if (id === Buff.BURNING || id === Buff.POISONED) blow.wound(one, points, HurtType.HIT);
    else if (id === Buff.PRESSED)
      blow.wound(one, Math.min(one.own.hp * one.share(id), points * HARDEST_PRESSURE), HurtType.PRESSURE);
  return blow;
}

/** Counts down the buffs that the holder had when the turn began, not those applied since. */
function age(one: Combatant, aging: ReadonlyMap<number, HeldBuff>, blow: Blow) {
  if (one.buffs.has(Buff.STUNNED)) blow.reach(one);
  for (const [id, held] of aging) if (one.buffs.get(id) === held && --held.rounds <= 0) blow.lift(one, id);
}
