import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';

export const vipPages = { PRIVILEGES: 0, TOP_UPS: 1 };

/** Where every "go and top up" leads. */
export function openTopUps() {
  UIManager.jumpPage(UIEnum.RECHARGE, vipPages.TOP_UPS);
}
