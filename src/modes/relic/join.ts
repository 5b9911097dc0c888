import { addDotCheck } from '../../account/player/dotChecks';
import { UserModel } from '../../account/player/UserModel';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RelicModule } from './RelicModule';
import { RelicProxy } from './RelicProxy';

export function join() {
  const proxy = RelicProxy.instance;
  proxy.init();
  UIManager.register(UIEnum.RELIC, RelicModule);
  // Its stones lie in the bag, but only the server counts them.
  addDotCheck(UIEnum.RELIC, () => {
    if (UserModel.instance.checkFunctionOpenByName(UIEnum.RELIC, 1, false)) proxy.ask();
  });
}
