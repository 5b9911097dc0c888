import { moments } from '../account/player/neighbours';
import { PlatformEnum } from '../core/host/PlatformEnum';
import { startPage } from '../core/host/startPage';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { barNeighbours } from '../hud/barNeighbours';
import { DevelopmentChannel } from './DevelopmentChannel';
import { PlatformProxy } from './PlatformProxy';
import { ShareModule } from './share/ShareModule';

export function join() {
  if (PlatformEnum.is_H54399 && startPage.checkout)
    PlatformEnum.use(new DevelopmentChannel(startPage.checkout));
  UIManager.register(UIEnum.RANK_SHARE, ShareModule);
  moments.entered.push(() => PlatformProxy.instance);
  barNeighbours.platform = { rqst14505: (type, state) => PlatformProxy.instance.rqst14505(type, state) };
}
