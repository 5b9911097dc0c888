import type { UIBase } from '../../core/screens/UIBase';
import type { Control } from '../../engine/controls/Control';

/** What the summons bring to the mall; their `join` sets both. */
interface MallNeighbours {
  /** The first tab's page, made with the mall's view as its container. */
  SummonPage: new (
    container: Control,
  ) => UIBase;
  /** Takes what a summons brought: hero record ids. */
  recruit: { type: number; readonly tenGenerals: number[]; readonly normalGenerals: number[] };
}

export const mallNeighbours: Partial<MallNeighbours> = {};
