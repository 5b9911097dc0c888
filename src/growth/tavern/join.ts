import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { sceneNeighbours } from '../../world/sceneNeighbours';
import { SearchModel } from './SearchModel';
import { SearchModule } from './SearchModule';

export function join() {
  UIManager.register(UIEnum.SEARCH, SearchModule);
  sceneNeighbours.search = SearchModel.instance;
}
