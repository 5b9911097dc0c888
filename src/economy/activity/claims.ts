/** Rows to claim, wherever they are listed. */
import type { Step } from '../../config/activities';
import type { CompoundKey } from '../../core/data/Tables';
import { type ClaimState, showClaim } from '../../core/screens/show';
import type { LayoutOf } from '../../engine/build';
import { GoodsSmallRender } from '../../items/cells/forms';
import { type StripLook, showGoods } from '../../items/cells/strip';
import type { claimRowUI } from '../../layouts/activity/parts';
import type { StruckActivityReward } from '../../protocol/activities';

/** A row that is not claimed yet, and whether it can be. */
export interface Claim {
  step: Step;
  ready: boolean;
}

/** The rows to claim of a table, by activity and key. */
export type Steps = ReadonlyMap<CompoundKey, Step>;

/** The rows of a reply, in its order. One that the table doesn't know is left out. */
export function claimsOf(steps: Steps, activity: number, list: readonly StruckActivityReward[]): Claim[] {
  return list.flatMap(({ id, param }) => {
    const step = steps.get(`${activity}_${id}`);
    return step ? [{ step, ready: param > 0 }] : [];
  });
}

export function drawClaim(
  row: LayoutOf<typeof claimRowUI>,
  { step, ready }: Claim,
  caption: string,
  note = '',
  look: StripLook = { form: GoodsSmallRender },
  unready: ClaimState = 'notYet',
) {
  row.lb_bt.text = caption;
  row.lb_cs.text = note;
  showGoods(row.list_icon, step.reward, look);
  showClaim(row.btn_lq, ready ? 'ready' : unready);
}
