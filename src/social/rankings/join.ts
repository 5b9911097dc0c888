import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RankModule } from './RankModule';

export function join() {
  UIManager.register(UIEnum.RANK, RankModule);
}
