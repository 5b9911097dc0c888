import { clamp } from '../basics/numbers';
import { BloodEffect } from '../core/effects/BloodEffect';
import { GameConfig } from '../core/GameConfig';
import { Layers } from '../core/screens/Layers';
import { timer } from '../engine/time/time';
import { HurtType } from '../protocol/battle';
import { HALF_CELL } from './BattleModel';
import { skillOf } from './field';
import type { GeneralBase } from './figures/GeneralBase';

/** Milliseconds from a blow to its first number, between two at a target, and between two at the attacker. */
const AFTER_BLOW = 500;
const AT_TARGET = 150;
const AT_ATTACKER = 250;
/** Milliseconds for which a number flies, and the lines that it may start in, in pixels below its place. */
const FLIGHT = 800;
const LINE = 80;
const LINES = [0, LINE, 2 * LINE];

/** The numbers of an attack, in real time: those on one fighter follow each other, so that none covers another. */
export class HitNumbers {
  static readonly install = new HitNumbers();

  /** By figure: after how many milliseconds the next number on it may start, as a target and as the attacker. */
  private readonly _bloodTargetTime = new Map<GeneralBase, number>();
  private readonly _bloodSourceTime = new Map<GeneralBase, number>();
  private _flying: { x: number; y: number; reach: number; end: number }[] = [];

  /** With every new attack. */
  clearBloodTime() {
    this._bloodTargetTime.clear();
    this._bloodSourceTime.clear();
  }

  /** Numbers that are still to come never do. */
  clear() {
    this.clearBloodTime();
    this._flying = [];
    timer.clearAll(this);
  }

  /** Damage, and the healing of a healing skill, comes in as many parts as the skill has blows. */
  showHit(target: GeneralBase, amount: number, type: number, skillId: number) {
    const { count = 0, interval = 0, isMedical = false } = skillOf(skillId) ?? {};
    const isSplit = type < HurtType.HEAL || (type === HurtType.HEAL && isMedical);
    const parts = isSplit ? Math.max(1, count) : 1;
    // A skill of one blow has no interval, yet it may bring a target several numbers.
    const start = this._reserve(target, interval * count || AT_TARGET);
    for (let part = 0; part < parts; part++)
      this._showAtHome(target, Math.floor(amount / parts), type, start + part * interval);
  }

  showDodge(target: GeneralBase) {
    this._showAtHome(target, '', HurtType.DODGE, this._reserve(target, AT_TARGET));
  }

  /** What comes back to the attacker shows at once, where it stands now. */
  showAtAttacker(attacker: GeneralBase, amount: number, type: number) {
    const start = this._bloodSourceTime.get(attacker) ?? 0;
    this._bloodSourceTime.set(attacker, start + AT_ATTACKER);
    this.showBattleBloodEffect(amount, attacker.posX, attacker.posY, type, start);
  }

  /** At a half cell of the field. */
  showBattleBloodEffect(value: number | string, x: number, y: number, type: number, delay = 0) {
    if (delay > 0) timer.once(delay, this, this._show, [value, x, y, type], { replace: false });
    else this._show(value, x, y, type);
  }

  /** A long number at the back of a side moves inwards, so that the screen's edge doesn't cut it. */
  private _show(value: number | string, x: number, y: number, type: number) {
    const reach = BloodEffect.reachOf(value, type);
    const middle = clamp(x * HALF_CELL, reach, GameConfig.gameWidth - reach);
    const line = this._takeLine(middle, (y - 1) * HALF_CELL, reach);
    Layers.effectContainer.addChild(BloodEffect.creat()).start(value, middle, line, type);
  }

  /** A number starts below those that it would cover. When all lines are taken, it gets the one that is free first. */
  private _takeLine(x: number, top: number, reach: number): number {
    this._flying = this._flying.filter(({ end }) => end > timer.now);
    const beside = this._flying.filter((other) => Math.abs(other.x - x) < other.reach + reach);
    const freeAt = (y: number) =>
      Math.max(0, ...beside.filter((other) => Math.abs(other.y - y) < LINE).map(({ end }) => end));
    const [y] = LINES.map((below) => top + below).sort((a, b) => freeAt(a) - freeAt(b));
    this._flying.push({ x, y, reach, end: timer.now + FLIGHT });
    return y;
  }

  private _reserve(target: GeneralBase, time: number): number {
    const start = this._bloodTargetTime.get(target) ?? 0;
    this._bloodTargetTime.set(target, start + time);
    return start;
  }

  private _showAtHome(target: GeneralBase, value: number | string, type: number, start: number) {
    this.showBattleBloodEffect(value, target.initPosX, target.initPosY, type, start + AFTER_BLOW);
  }
}
