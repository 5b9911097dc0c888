import type { GeneralBaseVo, HandbookVo } from '../../config/heroes';
import { centreFew, rowOf, rows } from '../../core/screens/rows';
import { tintCard, tints } from '../../core/screens/show';
import { NatureEnum } from '../../core/values/NatureEnum';
import { layout } from '../../engine/build';
import { GoodsBagRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { ink } from '../../layouts/kit/look';
import { COLLECTED_WIDTH, collectedUI, handbookRowUI } from '../../layouts/modules/handbookUIUI';
import { GeneralModel } from '../GeneralModel';
import { starColor } from '../HeroPlace';
import { HandbookModel } from './HandbookModel';

const Collected = rowOf(collectedUI, (place, record: GeneralBaseVo) => {
  showGoods(place.spr_dj, [record], { form: GoodsBagRender })[0].enabledName = false;
  place.lb_name.text = record.name;
  place.gray = !HandbookModel.instance.generals.has(record.id);
  // Most colours are too dark to read once they are grey.
  place.lb_name.color = place.gray ? ink.light : starColor(record);
});

/** A group of the collection: its name, the first thing that it brings, and its heroes, grey until they were owned. */
export class HandbookRow extends layout(handbookRowUI) {
  private readonly _heroes = rows(this.list_item, Collected);

  draw({ name, num, bonuses: [bonus] }: HandbookVo) {
    this.lb_jin.text = name;
    this.lb_sxjc.text = bonus ? NatureEnum.getNameByType(bonus[0]) : '';
    this.lb_sx.text = bonus ? valueText(...bonus) : '';
    this._heroes.array = num.flatMap((id) => GeneralModel.instance.baseVos.get(Number(id)) ?? []);
    centreFew(this._heroes, COLLECTED_WIDTH);
    const isComplete = num.every((id) => HandbookModel.instance.generals.has(Number(id)));
    this.img_done.visible = isComplete;
    this.img_open.visible = !isComplete;
    tintCard(this.img_bg, isComplete ? tints.GOLD : undefined);
  }
}

/** A percentage is rounded down: the group never promises more than it gives. */
const valueText = (type: number, value: number) =>
  type <= NatureEnum.HP ? `+${value}` : `${Math.floor(value / 100)}%`;
