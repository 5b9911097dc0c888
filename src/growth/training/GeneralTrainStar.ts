/*
 * Shows a hero's present star beside the next one and sends the request to rise. By the time draw
 * runs, TrainingProxy has written the new goods_id into the hero, so this.record is already the
 * risen record, and its next points to the one after it. The skill texts are built as HTML, with
 * the changed figures marked.
 */
import type { GeneralBaseVo } from '../../config/heroes';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { StringUtils } from '../../core/values/StringUtils';
import type { Control } from '../../engine/controls/Control';
import { GeneralModel } from '../../heroes/GeneralModel';
import { SuccessKind } from '../../heroes/Success';
import { skillsOf } from '../../heroes/showHero';
import { GoodsTool } from '../../items/GoodsTool';
import { starUIUI } from '../../layouts/generalUI/growupUI/pages';
import { ink } from '../../layouts/kit/look';
import { Rising, Rqst10907, type Rspd10907 } from '../../protocol/training';
import { checkPrice, priceOf, showFigures, showPrice } from './showStep';
import { TrainPage } from './TrainPage';

const LAST_STAR = 6;
const SKILL_KINDS = [36, 37];
/**
 * Takes a number with its dots and percent sign as one piece, so 12.5% is compared whole.
 */
const FIGURE = /[\d.]+%?/g;
/** The side of a skill's picture. */
const SIGN = 40;

const model = GeneralModel.instance;

/** A hero rises by a star: it becomes the next record of its line, with that one's figures and skills. */
export class GeneralTrainStar extends TrainPage<typeof starUIUI, Rspd10907> {
  constructor(container: Control) {
    super(starUIUI, container);
    this.onTap(this.view.btn_sx, this.onClickHandler);
    this.onTap(this.view.lb_hq, () => GoodsTool.showPath(model.config.star_id));
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_STAR_UPDATE, this.update);
    this.restDuring([Rqst10907], [this.view.btn_sx]);
  }

  protected override ask() {
    new Rqst10907(this.hero.id, Rising.ASK).send();
  }

  protected override draw(reply: Rspd10907, before?: Rspd10907) {
    const { view } = this;
    // A rise by one star raises general_id by exactly 1, as from 1203 to 1204. The first reply,
    // and one without a rise, celebrate nothing.
    if (before && reply.general_id === before.general_id + 1) this.celebrate(SuccessKind.STAR, reply);
    const { hasNextStar, next } = this.record;
    showFigures(view, reply.info, hasNextStar);
    view.box_after.visible = view.list_skill2.visible = view.box_end.visible = hasNextStar;
    view.img_max.visible = !hasNextStar;
    view.txt_skill1.innerHTML = describeSkills(this.record);
    // With no next record there is neither a second text nor a price to draw.
    if (!hasNextStar) return;
    view.txt_skill2.innerHTML = describeSkills(model.baseVos.get(next), this.record);
    showPrice(view, () => this._price);
  }

  private get _price() {
    return priceOf(model.config.star_id, model.starVos.get(this.record.star));
  }

  private onClickHandler() {
    if (!this.held) return;
    if (!this.record.hasNextStar) TipManager.install.showTip(LAST_STAR);
    else if (checkPrice(this._price)) new Rqst10907(this.hero.id, Rising.STAR).send();
  }
}

/** Figures that differ from those of the step `before` are marked. */
function describeSkills(record: GeneralBaseVo | undefined, before = record): string {
  const { bold, color } = StringUtils;
  // Skills are paired by position below, so before has to yield its skills in the same order and
  // no fewer of them.
  const former = skillsOf(before, SKILL_KINDS);
  return skillsOf(record, SKILL_KINDS)
    .map(({ kind, name, des, icon }, index) => {
      const known: string[] = former[index].des.match(FIGURE) ?? [];
      // From 'deals 120% for 2 turns' to 'deals 150% for 2 turns', known holds 120% and 2, so only
      // 150% is marked. Position does not matter: a figure found anywhere in the former text stays
      // plain.
      const marked = des.replace(FIGURE, (figure) =>
        known.includes(figure) ? figure : bold(color(figure, ink.gain)),
      );
      const sign = icon && `<img src='${icon}' width='${SIGN}' height='${SIGN}'></img>`;
      return `${sign} ${bold(`${color(name, ink.heading)} ${color(kind, ink.value)}`)}<br/>${marked}`;
    })
    .join('<br/>');
}
