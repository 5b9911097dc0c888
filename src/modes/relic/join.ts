import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RelicModel } from './RelicModel';
import { RelicModule } from './RelicModule';
import { RelicProxy } from './RelicProxy';

export function join() {
  RelicProxy.instance.init();
  UIManager.register(UIEnum.RELIC, RelicModule);
  addDotCheck(UIEnum.RELIC, () => RelicModel.instance.checkRedDot());
}
