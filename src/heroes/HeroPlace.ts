import type { GeneralBaseVo } from '../config/heroes';
import { goodsTxtColor } from '../core/values/goods';
import { layout } from '../engine/build';
import { type HeroLight, haloSkin, heroPlaceUI } from '../layouts/generalUI/parts';
import { CardGeneralRender } from './CardGeneralRender';
import { GeneralModel } from './GeneralModel';
import { showStarList } from './showHero';

const SCALE = 0.56;

/** A small hero on a disc, with its name in the colour of its star and the stars of its line. */
export class HeroPlace extends layout(heroPlaceUI) {
  readonly card = new CardGeneralRender().standOn(this.spr_card, SCALE);

  /** Without a record the disc is empty, and the skeleton goes back to its pool. */
  showHero(record?: GeneralBaseVo, marks = GeneralModel.instance.getStarList(record?.id ?? 0)) {
    this.card.dataSource = record;
    this.lb_name.text = record?.name ?? '';
    this.lb_name.color = starColor(record);
    showStarList(this.list_xx, marks);
  }

  /** Where several forms of one hero stand side by side. */
  set light(light: HeroLight | undefined) {
    this.img_halo.skin = light ? haloSkin(light) : '';
  }
}

export const starColor = (record?: GeneralBaseVo): string =>
  goodsTxtColor[(record?.star ?? 0) - 1] ?? goodsTxtColor[0];
