import { FirstChargeVo } from '../../config/packs';
import { Tables } from '../../core/data/Tables';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { PackState, PackType } from '../../protocol/packs';

/** The charge packs and how far the player is with each. */
export class FirstChargeModel {
  static readonly instance = new FirstChargeModel();

  /** The `PackState` of each `PackType`. */
  readonly info: Record<number, number> = Object.fromEntries(
    Object.values(PackType).map((type) => [type, PackState.UNPAID]),
  );

  get rechargeReward(): ReadonlyMap<number, FirstChargeVo> {
    return Tables.byId(FirstChargeVo);
  }

  /** The pack that leads to the second one in this edition. */
  get firstPack(): number {
    return ChannelFlags.isH5WanBa ? PackType.SIX_YUAN : PackType.FIRST;
  }

  isClaimed(type: number): boolean {
    return this.info[type] === PackState.CLAIMED;
  }
}
