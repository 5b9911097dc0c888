/** Rows that the carnival, the merge event and the contests have in common: goals, and places with their prizes. */
import { LanguageManager } from '../../core/data/LanguageManager';
import { GameConfig } from '../../core/GameConfig';
import { type ClaimState, showClaim, showRank, showTone } from '../../core/screens/show';
import type { LayoutOf } from '../../engine/build';
import { GoodsSmallRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import type { goalRowUI, prizeRowUI } from '../../layouts/activity/parts';
import { GoalState } from '../../protocol/carnival';
import type { StruckOpenRank, StruckReward } from '../../protocol/records';

const VACANT = 290;

/** What a goal's button says, by its line of the language table. */
export const goalButtons = { CLAIM: 65, CLAIMED: 293, EXPIRED: 294, GO: 295 } as const;

const ORDER: number[] = [GoalState.READY, GoalState.NOT_YET, GoalState.CLAIMED];

/** Sorts what can be claimed first, and what is claimed last. */
export const byState = (a: { state: number }, b: { state: number }) =>
  ORDER.indexOf(a.state) - ORDER.indexOf(b.state);

interface Goal {
  title: string;
  progress: string;
  reward: readonly StruckReward[];
  /** One of `goalButtons`. */
  button: number;
}

export function drawGoal(row: LayoutOf<typeof goalRowUI>, { title, progress, reward, button }: Goal) {
  const tone = button === goalButtons.GO ? 'second' : 'grand';
  row.lb_bt.text = title;
  row.lb_jd.text = `(${progress})`;
  showGoods(row.list_item, reward, { form: GoodsSmallRender });
  row.btn_lq.label = LanguageManager.getLang(button);
  showTone(row.btn_lq, tone, 'small');
  const seals: Record<number, ClaimState> = {
    [goalButtons.CLAIMED]: 'claimed',
    [goalButtons.EXPIRED]: 'notYet',
  };
  showClaim(row.btn_lq, seals[button] ?? 'ready');
}

interface Prize {
  place: number;
  holder: StruckOpenRank | undefined;
  /** The picture of the title that goes with the place; 0 for none. */
  title: number;
  reward: readonly StruckReward[];
}

export function drawPrize(row: LayoutOf<typeof prizeRowUI>, { place, holder, title, reward }: Prize) {
  showRank(row.box_mc, place);
  row.lb_name.text = holder?.player_name ?? LanguageManager.getLang(VACANT);
  row.img_ch.visible = title > 0;
  row.img_ch.skin = title ? `${GameConfig.titlePath}${title}.png` : '';
  showGoods(row.list_icon, reward, { form: GoodsSmallRender });
}
