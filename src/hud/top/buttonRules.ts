/** Which of the top bar's event buttons are there, where they stand, and which of them have a dot. */

import type { FunctionOpenVo } from '../../config/player';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { UIEnum } from '../../core/screens/UIEnum';
import { ActivityModel } from '../../economy/activity/ActivityModel';
import { spendGifts } from '../../economy/activity/ActivityProxy';
import { FirstChargeModel } from '../../economy/packs/FirstChargeModel';
import { PackType } from '../../protocol/packs';

/** The limited event behind the reels. */
const REELS = 25;

/** These stand under each other at the left, in this order; those after `LAST_UNMOVED` fill a grid around them. */
const FIXED = ['btn_qvtn', 'btn_qrkh', 'btn_schl', 'btn_sjlb'];
const LAST_UNMOVED = 207;
const INTERVAL = 100;
const COLUMNS = 3;
/** Below this many rows the left edge belongs to the lower bar's buttons. */
const FULL_ROWS = 4;

const isTaken = (pack: number) => FirstChargeModel.instance.isClaimed(pack);
const activities = ActivityModel.instance;
const runs = (event: number) => activities.limitStateInfo.has(event);

/** Whether an open function has anything to offer now. */
export function hasOffer({ module, sub, id, condition }: FunctionOpenVo): boolean {
  // A short cut's condition may name its activity behind the level: it comes and goes with it.
  if (module === UIEnum.ACTIVITY_LIMIT && sub > 1 && condition.length === 2)
    return runs(Number(condition[1]));
  if (module === UIEnum.ONEMUCH) return runs(REELS);
  if (module === UIEnum.SILKROAD) return activities.isHeld(activities.silkroad);
  if (module === UIEnum.SACRIFICE) return activities.isHeld(activities.Sacrifice);
  if (module === UIEnum.COSTGIFT)
    return [...activities.limitStateInfo].some((event) => spendGifts[event] === id);
  if (module !== UIEnum.FIRST_CHARGE) return true;
  const firstTaken = (
    ChannelFlags.isH5WanBa ? [PackType.STARTER, PackType.SIX_YUAN] : [PackType.FIRST]
  ).every(isTaken);
  if (sub === 1) return !firstTaken;
  if (sub === 2) return firstTaken && !isTaken(PackType.SECOND);
  return !isTaken(PackType.SUPER) || !isTaken(PackType.SUPER_2);
}

/** The WanBa host has two packs in the place of the first. */
export const wanBaPackSkin = () => (isTaken(PackType.STARTER) ? 'topUI/btn_ly.png' : 'topUI/btn_sc.png');

/** The places of the buttons that are seen, by their names. */
export function placesOf(
  shown: readonly Pick<FunctionOpenVo, 'btn' | 'pos'>[],
): Map<string, [x: number, y: number]> {
  const fixed = FIXED.filter((name) => shown.some(({ btn }) => btn === name));
  const places = new Map<string, [number, number]>(
    fixed.map((name, row) => [name, [0, (row + 1) * INTERVAL]]),
  );
  let cell = 0;
  for (const { btn, pos } of shown) {
    if (pos <= LAST_UNMOVED) continue;
    const row = cell / COLUMNS;
    if (cell % COLUMNS === 0 && (row < fixed.length || row >= FULL_ROWS)) cell++;
    places.set(btn, [(cell % COLUMNS) * INTERVAL, (Math.floor(cell / COLUMNS) + 1) * INTERVAL]);
    cell++;
  }
  return places;
}

/** A function's own button has a dot for any of its tabs; a short cut to one of its pages only for that page's. */
export function hasDot({ module, sub }: Pick<FunctionOpenVo, 'module' | 'sub'>, word: number): boolean {
  const has = (tab: number) => ((word >>> (tab - 1)) & 1) === 1;
  if (module === UIEnum.FIRST_CHARGE)
    return sub > 2 ? has(PackType.SUPER) || has(PackType.SUPER_2) : has(sub);
  return sub === 1 ? word !== 0 : has(sub - 1);
}
