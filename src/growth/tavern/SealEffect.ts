import { EventEnum } from '../../core/EventEnum';
import { Effect } from '../../core/effects/Effect';
import type { PartBase } from '../../core/effects/PartBase';
import { MessageManager } from '../../core/MessageManager';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { SEALED } from '../../protocol/tavern';
import { EffectChain } from '../recruit/EffectChain';

/** A stone's effects bear its number in the hundreds. */
const steps = { FLIES: 1, WORKS: 2, BREAKS: 3, HOLDS: 4 };
const FLIGHT = 400;
const RING_SCALE = 1.3;

/** An attempt to seal: the stone flies to the hero, turns three times, and holds or breaks. */
export class SealEffect {
  private readonly _chain = new EffectChain();
  private _attempt: { type: number; from: Control } | undefined;
  private _stone: PartBase | undefined;
  /** What is told at the end: the hero is sealed (1) or gone (0). Nothing while there are further attempts. */
  private _outcome: number | undefined;

  constructor(private readonly _holder: Control) {}

  /** An attempt waits for its answer. */
  get isInited(): boolean {
    return !!this._attempt;
  }

  get isRuning(): boolean {
    return !!this._stone || this._chain.isRunning;
  }

  /** `type`: the stone, from 1; `from`: where it lies. */
  initData(type: number, from: Control) {
    this._attempt = { type, from };
  }

  play(result: number, leftTimes: number) {
    if (!this._attempt) return;
    const { type, from } = this._attempt;
    this._attempt = undefined;
    if (result === SEALED || leftTimes < 1) this._outcome = Number(result === SEALED);
    const start = middleOf(from, this._holder);
    this._stone = Effect.addEffect(`${type * 100 + steps.FLIES}`, this._holder, start.x, start.y).scale(0.1);
    const landed = Handler.create(this, this._work, [type * 100, result]);
    Tween.to(
      this._stone,
      { x: 0, y: 0, scaleX: RING_SCALE, scaleY: RING_SCALE },
      FLIGHT,
      ease.quadOut,
      landed,
    );
  }

  /** Returns the outcome that was still to be told. */
  end(): number | undefined {
    const outcome = this._outcome;
    this._outcome = undefined;
    this.destory();
    return outcome;
  }

  destory() {
    this._attempt = undefined;
    this._stone?.recovery();
    this._stone = undefined;
    this._chain.clear();
  }

  private _work(stone: number, result: number) {
    const last = result === SEALED ? steps.HOLDS : steps.BREAKS;
    const effects = [steps.WORKS, steps.WORKS, steps.WORKS, last];
    this.destory();
    this._chain.play(
      effects.map((step) => stone + step),
      { parent: this._holder, scale: RING_SCALE },
      () => {
        const outcome = this.end();
        if (outcome !== undefined) MessageManager.event(EventEnum.SEARCH_SUCCESS_EFFECT, outcome);
      },
    );
  }
}

/** The middle of a control, as a place in another. */
export function middleOf(control: Control, within: Control) {
  const { x, y } = control.toStage(control.width / 2, control.height / 2);
  return within.fromStage(x, y);
}
