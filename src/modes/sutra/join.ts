import { celebration } from '../../battle/stages/celebration';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { SutraModel } from './SutraModel';
import { SutraModule } from './SutraModule';
import { SutraProxy } from './SutraProxy';

export function join() {
  SutraProxy.instance.init();
  const model = SutraModel.instance;
  UIManager.register(UIEnum.SUTRA, SutraModule);
  celebration.sutraBonus = () => model.lastBonus;
}
