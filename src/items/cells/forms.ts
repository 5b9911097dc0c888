/** The ready-made forms of the item cell: a screen or a list picks one by its name. */
import { MonsterBaseVo } from '../../config/world';
import { Tables } from '../../core/data/Tables';
import type { GoodsValue } from '../GoodsTool';
import { type CellForm, GoodsBaseRender } from './GoodsBaseRender';

const form = (look: CellForm): (new () => GoodsBaseRender) =>
  class extends GoodsBaseRender {
    constructor() {
      super(look);
    }
  };

export class GoodsBagRender extends form({ tip: true, name: true }) {
  setScaleStateType(state: GoodsBaseRender['scaleState']) {
    this.scaleState = state;
  }
}
/** The same on lacquer or a picture. */
export class GoodsLacquerRender extends form({ tip: true, name: true, onLacquer: true }) {}
export class GoodsTipRender extends form({ tip: true }) {}
export class GoodsBagSmallRender extends form({ small: true, tip: true }) {}
export class GoodsSmallRender extends form({ small: true, tip: true, name: true }) {}

// Slots that wait for something.
export class GoodsAddRender extends form({ plus: true }) {}
export class GoodsAddSmallRender extends form({ small: true, plus: true }) {}
export class GoodsAddTipRender extends form({ tip: true, plus: true }) {}

// Cells to choose from.
export class GoodsSelectRender extends form({ plus: true, selectable: true }) {}
export class GoodsSelectNoAddRender extends form({ name: true, selectable: true }) {}
export class GoodsSelectSmallRender extends form({ small: true, selectable: true }) {}
export class GoodsSeletNameRender extends form({ small: true, name: true, selectable: true }) {}

/** A monster, by its record or its id, in the frame of its grade. It has no tip. */
export class GoodsMonsterSmallRender extends form({ small: true, name: true }) {
  monster: MonsterBaseVo | undefined;

  override get dataSource(): GoodsValue | undefined {
    return this.monster?.id;
  }

  override set dataSource(value: MonsterBaseVo | GoodsValue | undefined) {
    const monster = typeof value === 'number' ? Tables.byId(MonsterBaseVo).get(value) : value;
    this.monster = monster instanceof MonsterBaseVo ? monster : undefined;
    this.updateView();
  }

  override getQuality(): number {
    return this.monster?.star ?? 0;
  }

  protected override face() {
    return this.monster;
  }
}
