import { LanguageManager } from '../../core/data/LanguageManager';
import { GoodsModel } from '../../items/GoodsModel';

const AT_THE_TOP = 235;

/** What the bag holds of an item against what the next step takes. At the top there is no `cost`, and it says so. */
export const stepPrice = (item: number, cost: number | undefined): string =>
  cost === undefined
    ? LanguageManager.getLang(AT_THE_TOP)
    : `${GoodsModel.install.getGoodsCount(item)}/${cost}`;
