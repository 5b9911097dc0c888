import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { ShopModel } from './ShopModel';

export function join() {
  addDotCheck(UIEnum.SHOP, () => ShopModel.instance.checkRed());
}
