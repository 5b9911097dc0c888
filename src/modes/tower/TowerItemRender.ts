import type { TowerVo } from '../../config/tower';
import { LanguageManager } from '../../core/data/LanguageManager';
import { build } from '../../engine/build';
import { Box } from '../../engine/controls/Box';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { FLOOR, fuben1UI, fuben2UI } from '../../layouts/copyUI/towerUI/towerUIUI';
import { TowerModel } from './TowerModel';

const FLOOR_NUMBER = 175;
const KEEPER_SCALE = 0.5;

export const floorCaption = (floor: number) => LanguageManager.getLang(FLOOR_NUMBER, floor);

/** A storey with its keeper, who stands left and right by turns. */
export class TowerItemRender extends Box {
  private readonly _sides = [this.addChild(build(fuben1UI)), this.addChild(build(fuben2UI))];
  private readonly _card = new CardGeneralRender();

  constructor() {
    super();
    this.size(FLOOR.width, FLOOR.height);
  }

  draw({ id, monsterId }: TowerVo, index: number) {
    const { layer } = TowerModel.instance;
    const side = this._sides[index % 2];
    for (const one of this._sides) one.visible = one === side;
    side.lb_cj.text = floorCaption(id);
    side.img_tz.visible = side.img_dtz.visible = id === layer + 1;
    side.img_ytz.visible = this._card.gray = id <= layer;
    this._card.dataSource = { id: monsterId };
    this._card.standOn(side.spr_card, KEEPER_SCALE);
    // Whoever stands at the right looks at the stairs.
    side.spr_card.scaleX = index % 2 ? -1 : 1;
  }

  removeCard() {
    this._card.dataSource = undefined;
  }
}
