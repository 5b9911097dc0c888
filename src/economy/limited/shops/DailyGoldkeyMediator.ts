import type { Control } from '../../../engine/controls/Control';
import { goldkeyUIUI } from '../../../layouts/actlimitUI/shopPages';
import { ShopPage } from './ShopPage';

/** Golden keys at a lower price. */
export class DailyGoldkeyMediator extends ShopPage<typeof goldkeyUIUI> {
  constructor(container: Control) {
    super(goldkeyUIUI, container);
  }
}
