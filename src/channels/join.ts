/*
 * Connects the channel code to the game's models. `join` starts the proxy, registers the share
 * screen and fills in the functions of `game`, through which the adapters reach player, products
 * and rewards without importing the models.
 */
import { UserModel } from '../account/player/UserModel';
import { texts } from '../core/data/texts';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { VipModel } from '../economy/vip/VipModel';
import { barNeighbours } from '../hud/barNeighbours';
import { LegionModel } from '../legion/LegionModel';
import { HostRewardAction } from '../protocol/channels';
import { game } from './game';
import { PlatformProxy } from './PlatformProxy';
import { ShareModule } from './share/ShareModule';

const words = texts({ none: 41 });

export function join() {
  PlatformProxy.instance.init();
  UIManager.register(UIEnum.RANK_SHARE, ShareModule);
  barNeighbours.platform = { rqst14505: (type, state) => PlatformProxy.instance.rqst14505(type, state) };
  tellAdapters();
}

function tellAdapters() {
  // Taken before the replacement, to serve until user data exist. Calling `game.player()` inside
  // the new function would recurse without end.
  const nobody = game.player();
  game.player = () => UserModel.instance.userData ?? nobody;
  game.partyName = () => LegionModel.instance.dataInfo?.name ?? words.none;
  game.product = (id) => VipModel.instance.rechargeVos.get(id);
  // `recharge` is grouped by type, so the list is found first and then the id within it; a miss at
  // either step gives undefined.
  game.goldOf = ({ id, type }) => VipModel.instance.recharge.get(type)?.find((one) => one.id === id)?.hdyb;
  game.claim = (type) => PlatformProxy.instance.rqst14505(type, HostRewardAction.CLAIM);
}
