/** What players do with the things in their bag: open packages, fuse fragments, compound gems. */
import { EquipConfigVo } from '../../../src/config/forging';
import { BaseItemVo, BasePackageVo, GemCompoundVo, GemstoneVo } from '../../../src/config/items';
import { parseRewards } from '../../../src/config/kinds';
import { sharedTips } from '../../../src/config/sharedTips';
import { Rqst10801, Rqst10803 } from '../../../src/protocol/bag';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { details, give, kindOf, LARGEST_STACK, pieceOf, shown, take, takePiece } from './bag';

/** What usable items do that are no packages, by the `type` of their record. They have left the bag by then. */
export const itemUses: Record<number, ((player: Player, item: BaseItemVo, num: number) => void) | undefined> =
  {};

details[GoodsTypeEnum.GEMSTONE] = (player, instance) => ({
  lv: recordOf(GemstoneVo, pieceOf(player, instance)!.id)?.lv,
});

on(Rqst10803, (player, { id, num, index }) => {
  const piece = pieceOf(player, id);
  const item = piece && recordOf(BaseItemVo, piece.id);
  if (!item?.is_use) throw new Refusal(sharedTips.TOO_FEW);
  const use = itemUses[item.type];
  const rewards = use ? [] : contentsOf(item, num, index);
  takePiece(player, id, num);
  use?.(player, item, num);
  give(player, rewards, shown.AT_ONCE);
});

on(Rqst10801, (player, { id, type }) => {
  if (kindOf(id) !== type) throw new Refusal(sharedTips.TOO_FEW);
  if (type === GoodsTypeEnum.GEMSTONE) compound(player, id);
  else fuse(player, id, type);
});

/** What this many of a package bring. `index`: the player's choice, counted from 1. */
function contentsOf(item: BaseItemVo, times: number, index: number): StruckReward[] {
  const pack = recordOf(BasePackageVo, item.store);
  if (!pack) throw new Refusal(sharedTips.CLOSED);
  const rewards = parseRewards(pack.one_prop)
    .filter((_, place) => !pack.isChoice || place + 1 === index)
    .map(({ type, id, num }) => new StruckReward({ type, id, num: num * times }));
  if (!rewards.length || rewards.some(({ num }) => num > LARGEST_STACK))
    throw new Refusal(sharedTips.TOO_FEW);
  return rewards;
}

const [limits] = records(EquipConfigVo);

/** Whether a gem can be compounded to one of the next level. */
export const canRise = ({ id, nextID }: GemCompoundVo) =>
  nextID > 0 && (recordOf(GemstoneVo, id)?.lv ?? 0) < limits.gemlv_max;

function compound(player: Player, id: number) {
  const step = recordOf(GemCompoundVo, id);
  if (!step || !canRise(step)) throw new Refusal(sharedTips.GEM_AT_TOP);
  const gems = (gem: number, num: number) => [
    new StruckReward({ type: GoodsTypeEnum.GEMSTONE, id: gem, num }),
  ];
  take(player, gems(id, step.cost));
  give(player, gems(step.nextID, 1), shown.AT_ONCE);
}

function fuse(player: Player, id: number, type: number) {
  const fragment = recordOf(BaseItemVo, id);
  if (!fragment?.isFragment) throw new Refusal(sharedTips.TOO_FEW);
  take(player, [new StruckReward({ type, id, num: fragment.fuse_num })]);
  give(player, parseRewards(fragment.fuse_item), shown.AT_ONCE);
}
