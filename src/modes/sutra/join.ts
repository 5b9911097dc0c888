import { celebration } from '../../battle/stages/celebration';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { SutraModel } from './SutraModel';
import { SutraModule } from './SutraModule';

export function join() {
  const model = SutraModel.instance;
  UIManager.register(UIEnum.SUTRA, SutraModule);
  celebration.sutraBonus = () => model.lastBonus;
}
