/*
 * Starts the search proxy, registers the search screen under its id and puts the search model
 * where the scene code looks it up.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { sceneNeighbours } from '../../world/sceneNeighbours';
import { SearchModel } from './SearchModel';
import { SearchModule } from './SearchModule';
import { SearchProxy } from './SearchProxy';

export function join() {
  SearchProxy.instance.init();
  UIManager.register(UIEnum.SEARCH, SearchModule);
  sceneNeighbours.search = SearchModel.instance;
}
