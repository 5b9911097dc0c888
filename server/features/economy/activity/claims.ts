/** Milestone activities: a counter grows, and each reward row that it reaches can be claimed once a run. */
import { Service_rewardVo, ServiceSignVo, type Step } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import { StruckActivityReward } from '../../../../src/protocol/activities';
import type { Player } from '../../../core/Player';
import { Refusal } from '../../../core/registry';
import { records } from '../../../core/sheets';
import { standing } from '../../account/player';
import { give, shown } from '../../items/bag';
import { activityPart, hasLevelFor, nameOf, needRun, openRun, runOf, schedule } from './calendar';
import { leaveBehind } from './leftBehind';

const empty = () => ({ figure: 0, taken: [] as number[] });
type Progress = ReturnType<typeof empty>;

const all = new Map<number, Claims>();
const progress = activityPart('claims', empty, (player, id, last) => all.get(id)?.end(player, last));

interface Rules {
  /** What the rows measure. By default that is what `advance` has added up. */
  figure?(player: Player): number;
  /** Whether reached rows are paid at all. */
  unlocked?(player: Player): boolean;
  /** Once all is claimed, the activity leaves its list. */
  leaves?: boolean;
  dotFunction?: number;
}

/**
 * The constructor puts the activity on the calendar, with its red dot. Its rows are in `service_reward` or
 * `service_sign`.
 */
export class Claims {
  private readonly _steps: readonly Step[];

  constructor(
    readonly id: number,
    private readonly _rules: Rules = {},
  ) {
    this._steps = [...records(ServiceSignVo), ...records(Service_rewardVo)].filter(
      ({ service_id }) => service_id === id,
    );
    all.set(id, this);
    schedule(id, {
      listed: (player) => !_rules.leaves || this._left(player).length > 0,
      due: (player) => this._ready(player).length > 0,
      dotFunction: _rules.dotFunction,
    });
  }

  figure(player: Player): number {
    return this._current(player).figure;
  }

  /** Counts only while the activity runs. Returns whether it does. */
  advance(player: Player, amount: number): boolean {
    if (!runOf(player, this.id)) return false;
    progress(player, this.id).figure += amount;
    return true;
  }

  /** When it ends; 0 when it doesn't run, or never ends. */
  ends(player: Player): number {
    return openRun(player, this.id)?.ends ?? 0;
  }

  /** The rows that are not claimed yet; none while it doesn't run. */
  list(player: Player): StruckActivityReward[] {
    if (!openRun(player, this.id)) return [];
    const ready = this._ready(player);
    return this._left(player).map(
      (step) => new StruckActivityReward({ id: step.id, param: Number(ready.includes(step)) }),
    );
  }

  claim(player: Player, key: number) {
    needRun(player, this.id);
    const step = this._ready(player).find(({ id }) => id === key);
    if (!step) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
    progress(player, this.id).taken.push(key);
    give(player, step.reward, shown.AT_ONCE);
  }

  /** For messages that both query and claim: claims the row unless `code` is 0, and returns the rows. */
  answer(player: Player, code: number): StruckActivityReward[] {
    if (code) this.claim(player, code);
    return this.list(player);
  }

  /** Sends what a turn that is over has left unclaimed. */
  end(player: Player, last: Progress) {
    if (!hasLevelFor(player, this.id)) return;
    const rewards = this._ready(player, last).flatMap(({ reward }) => reward);
    leaveBehind(player, nameOf(this.id), rewards);
  }

  /** The figure is kept also where a rule measures it: once the turn is over, it pays by its last state. */
  private _current(player: Player): Progress {
    const own = progress(player, this.id);
    if (this._rules.figure) own.figure = this._rules.figure(player);
    return own;
  }

  private _left(player: Player, { taken } = progress(player, this.id)): Step[] {
    return this._steps.filter(({ id }) => !taken.includes(id));
  }

  private _ready(player: Player, own = this._current(player)): Step[] {
    if (this._rules.unlocked?.(player) === false) return [];
    const { vip } = standing(player);
    return this._left(player, own).filter(({ lv, vip_limit }) => lv <= own.figure && vip_limit <= vip);
  }
}
