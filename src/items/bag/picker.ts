/** The bag as a picker: a feature says what it wants and what becomes of it, and the bag knows none of them. */
import { EventEnum } from '../../core/EventEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { StruckGoods } from '../../protocol/records';

declare module '../../core/EventEnum' {
  interface EventArgs {
    BAG_GOODS_JUMP: [picker: BagPicker];
  }
}

export interface BagPicker {
  /** The item type that is wanted; the bag opens on its tab. */
  type: number;
  /** The player can't leave that tab. Where that is allowed, the other tabs are the plain bag. */
  locked?: boolean;
  /** Things of every tab can be picked. */
  anyType?: boolean;
  /** Which entries are listed: a `ListMode`. */
  mode?: number;
  /** Leaves out more than the mode does, such as what is chosen already. */
  offers?(entry: StruckGoods): boolean;
  /** The caption of the rows' button. Without one there is no button, and a tap on the row picks. */
  label?: string;
  /** A tip that the player has to agree to first. */
  warning?(entry: StruckGoods): number | undefined;
  /** Takes the entry; the bag closes. */
  pick(entry: StruckGoods): void;
  /** While this holds, the picker outlasts a close without a pick: the bag opens as the picker again. */
  lasts?(): boolean;
}

/**
 * Opens the bag for the player to pick one entry:
 * `pickFromBag({ type: GoodsTypeEnum.GEMSTONE, mode: ListMode.INLAY, label: '镶嵌', pick: (gem) => inlay(gem) })`
 */
export function pickFromBag(picker: BagPicker) {
  UIManager.dispatch(UIEnum.BAG, EventEnum.BAG_GOODS_JUMP, picker);
}
