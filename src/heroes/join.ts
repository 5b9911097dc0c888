import { addDotCheck } from '../account/player/dotChecks';
import { UIEnum } from '../core/screens/UIEnum';
import { GoodsModel } from '../items/GoodsModel';
import { GeneralModel } from './GeneralModel';
import { GeneralProxy } from './GeneralProxy';
import { updateTip, updateTrainTip } from './heroDots';

export function join() {
  GoodsModel.install.team = GeneralModel.instance;
  GeneralProxy.install.init();
  addDotCheck(UIEnum.GENERAL, updateTip);
  addDotCheck(UIEnum.GENERAL_TRAIN, updateTrainTip);
}
