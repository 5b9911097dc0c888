/*
 * Plugs the item code into the rest of the program: `join` registers the bag and reward screens
 * and fills the hooks for popups, counts and the bag's dot, while `start` sets up the proxy and
 * the resume request.
 */
import { addDotCheck } from '../account/player/dotChecks';
import { moments } from '../account/player/neighbours';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { goods } from '../core/values/goods';
import { Rqst10800 } from '../protocol/bag';
import { BagModule } from './bag/BagModule';
import { GoodsModel } from './GoodsModel';
import { GoodsProxy } from './GoodsProxy';
import { GoodsTool } from './GoodsTool';
import { GainRewardModule } from './popups/GainRewardModule';
import { GoodsInfoMediator } from './popups/GoodsInfoMediator';
import { GoodsPathMediator } from './popups/GoodsPathMediator';

export function join() {
  const model = GoodsModel.install;
  UIManager.register(UIEnum.BAG, BagModule);
  UIManager.register(UIEnum.GAINREWARD, GainRewardModule);
  GoodsTool.popups = {
    // The mediator's `instance` is read only when a popup is asked for, not during `join`.
    info: (record) => GoodsInfoMediator.instance.flushData(record),
    path: (record) => GoodsPathMediator.instance.flushData(record),
  };
  goods.count = (id, debris) => model.getGoodsCount(id, debris);
  goods.showPath = GoodsTool.showPath;
  addDotCheck(UIEnum.BAG, () => model.updateBagTip());
}

export function start() {
  GoodsProxy.install.init();
  // The handler is added, not replaced: a second `start` would send this request twice per resume.
  moments.resumed.push(() => new Rqst10800().send());
}
