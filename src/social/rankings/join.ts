/*
 * Starts the ranking proxy's listening, then registers `RankModule` as the ranking screen.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RankModule } from './RankModule';
import { RankProxy } from './RankProxy';

export function join() {
  RankProxy.instance.init();
  UIManager.register(UIEnum.RANK, RankModule);
}
