/*
 * Sets up the reply handlers of the merge event and registers its window under COMBINE.
 */
import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import { CombineMoudle } from './CombineMoudle';
import { CombineProxy } from './CombineProxy';

export function join() {
  CombineProxy.instance.init();
  UIManager.register(UIEnum.COMBINE, CombineMoudle);
}
