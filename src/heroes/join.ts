/*
 * Joins the heroes to the rest of the program: the items get the team, both proxies are
 * initialised, and the hero screens and their red-dot checks are entered under UIEnum names. Other
 * code can then open those screens by name through UIManager, without importing them.
 */
import { addDotCheck } from '../account/player/dotChecks';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { GoodsModel } from '../items/GoodsModel';
import { HandbookModule } from './collection/HandbookModule';
import { HandbookProxy } from './collection/HandbookProxy';
import { RecommendModule } from './collection/RecommendModule';
import { GeneralInfoMediator } from './details/GeneralInfoMediator';
import { GeneralInfoModule } from './details/GeneralInfoModule';
import { GeneralInfoSoulMediator } from './details/GeneralInfoSoulMediator';
import { GeneralInfoUpstarMediator } from './details/GeneralInfoUpstarMediator';
import { GeneralModel } from './GeneralModel';
import { GeneralProxy } from './GeneralProxy';
import { updateTip, updateTrainTip } from './heroDots';
import { GeneralModule } from './lineup/GeneralModule';
import { GeneralPosModule } from './lineup/GeneralPosModule';

export function join() {
  // Set before the proxies' init runs, so the team is already in place by then.
  GoodsModel.install.team = GeneralModel.instance;
  GeneralProxy.install.init();
  HandbookProxy.instance.init();
  UIManager.register(UIEnum.GENERAL, GeneralModule);
  UIManager.register(UIEnum.GENERAL_POS, GeneralPosModule);
  UIManager.register(UIEnum.GENERAL_INFO, GeneralInfoModule);
  UIManager.register(UIEnum.GENERAL_INFO_TABLE, GeneralInfoMediator);
  UIManager.register(UIEnum.GENERAL_STAR_EXPLAIN, GeneralInfoUpstarMediator);
  UIManager.register(UIEnum.GENERAL_SOUL_EXPLAIN, GeneralInfoSoulMediator);
  UIManager.register(UIEnum.HANDBOOK, HandbookModule);
  UIManager.register(UIEnum.RECOMMEND, RecommendModule);
  // A dot check needs no screen of the same name: GENERAL_TRAIN has none registered here, yet the
  // lineup listens for its dot.
  addDotCheck(UIEnum.GENERAL, updateTip);
  addDotCheck(UIEnum.GENERAL_TRAIN, updateTrainTip);
}
