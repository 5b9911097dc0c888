import { LanguageManager } from '../../core/data/LanguageManager';
import { showShortage } from '../../core/screens/show';
import type { Label } from '../../engine/controls/Label';
import { GoodsModel } from '../../items/GoodsModel';

const AT_THE_TOP = 235;

/**
 * Writes what the bag holds of an item against what the next step takes, red when it is too little. At the top there is
 * no `cost`, and it says so.
 */
export function showStepPrice(label: Label, item: number, cost: number | undefined) {
  const owned = GoodsModel.install.getGoodsCount(item);
  label.text = cost === undefined ? LanguageManager.getLang(AT_THE_TOP) : `${owned}/${cost}`;
  showShortage(label, cost !== undefined && owned < cost);
}
