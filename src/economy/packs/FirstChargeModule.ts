import { ChannelFlags } from '../../core/host/ChannelFlags';
import { type PageClass, PagedPopup } from '../../core/screens/PagedPopup';
import { PackType } from '../../protocol/packs';
import { FirstChargeModel } from './FirstChargeModel';
import {
  FirstChargeMediator,
  SecondChargeMediator,
  SuperPackageMediator,
  ZeroChargeMediator,
} from './PackPage';

/** The charge packs: page 0 the first, 1 the second, 2 the super packs. */
export class FirstChargeModule extends PagedPopup {
  protected classOf(page: number): PageClass {
    if (page > 0) return page === 1 ? SecondChargeMediator : SuperPackageMediator;
    const hasStarter = ChannelFlags.isH5WanBa && !FirstChargeModel.instance.isClaimed(PackType.STARTER);
    return hasStarter ? ZeroChargeMediator : FirstChargeMediator;
  }
}
