/*
 * Connects the titles with the rest of the game: starts the proxy, hands the model to the player
 * code, and registers the screen and its red dot check.
 */
import { addDotCheck } from '../../account/player/dotChecks';
import { neighbours } from '../../account/player/neighbours';
import { BloodBar } from '../../core/effects/BloodBar';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RoleModel } from '../role/RoleModel';
import { TitleModel } from './TitleModel';
import { TitleModule } from './TitleModule';
import { TitleProxy } from './TitleProxy';

export function join() {
  TitleProxy.instance.init();
  const model = TitleModel.instance;
  neighbours.titles = model;
  // A function, so that each call looks the title up anew.
  BloodBar.titleOf = (id) => model.titleDatas.get(id);
  UIManager.register(UIEnum.TITLE, TitleModule);
  addDotCheck(UIEnum.TITLE, () => RoleModel.instance.updateTitleTip());
}
