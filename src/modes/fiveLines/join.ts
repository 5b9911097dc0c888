import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FiveLinesCopyMediator } from './FiveLinesCopyMediator';
import { FiveLinesModule } from './FiveLinesModule';
import { FiveLinesProxy } from './FiveLinesProxy';

export function join() {
  FiveLinesProxy.instance.init();
  UIManager.register(UIEnum.FIVELINES, FiveLinesModule);
  UIManager.register(UIEnum.FIVELINES_COPY, FiveLinesCopyMediator);
}
