/*
 * Connects the wing's replies, screen and dot checks to the rest of the program. The proxy comes
 * first, so that replies to requests sent by a check find their handlers.
 */
import { addDotCheck } from '../../account/player/dotChecks';
import { neighbours } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { WingModule } from './WingModule';
import { WingProxy } from './WingProxy';
import { WingsModel } from './WingsModel';

export function join() {
  WingProxy.instance.init();
  const model = WingsModel.instance;
  neighbours.wings = model;
  UIManager.register(UIEnum.WING, WingModule);
  addDotCheck(UIEnum.WING, () => model.updateTip());
  addDotCheck(UIEnum.WING_SKILL, () => model.updateSkillTip());
  addDotCheck(UIEnum.WING_RUIHUA, () => model.updateRuihuaTip());
}
