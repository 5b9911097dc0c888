import { addDotCheck } from '../../account/player/dotChecks';
import { GeneralAvatar } from '../../battle/figures/GeneralAvatar';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { LingBaoChooseMediator } from './LingBaoChooseMediator';
import { LingBaoExplanMediator } from './LingBaoExplanMediator';
import { LingBaoModel } from './LingBaoModel';
import { LingBaoModule } from './LingBaoModule';
import { LingBaoProxy } from './LingBaoProxy';

export function join() {
  UIManager.register(UIEnum.LINGBAO, LingBaoModule);
  UIManager.register(UIEnum.LINGBAO_CHOICE, LingBaoChooseMediator);
  UIManager.register(UIEnum.LINGBAO_EXPLAN, LingBaoExplanMediator);
  LingBaoProxy.instance.init();
  addDotCheck(UIEnum.LINGBAO, () => LingBaoModel.instance.updateTip());
  GeneralAvatar.talismanOf = (id) => LingBaoModel.instance.baseVos.get(id);
}
