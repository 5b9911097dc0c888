/*
 * Raises a hero's level in steps, each described by a table row that stepOf finds for a reply;
 * without a row the hero counts as full. ask and the button send Rqst10906, and the reply comes
 * back with GENERAL_CULTRUE_UPDATE to be drawn. Price, terms and checks are derived from the last
 * reply, so the class has no fields of its own. The number of copies also goes into
 * model.cultrueDic, and a change there renews the red dots.
 */
import { UserModel } from '../../account/player/UserModel';
import type { GeneralCultureVo } from '../../config/heroes';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { showProgress } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import { GeneralModel } from '../../heroes/GeneralModel';
import { updateTip } from '../../heroes/heroDots';
import { SuccessKind } from '../../heroes/Success';
import { GoodsTool } from '../../items/GoodsTool';
import { cultureUIUI } from '../../layouts/generalUI/growupUI/pages';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../protocol/things';
import { Culture, Rqst10906, type Rspd10906 } from '../../protocol/training';
import { type Price, priceOf, showFigures, showPrice } from './showStep';
import { TrainPage } from './TrainPage';

const tips = { PLAYER_TOO_LOW: 5, FULL: 67 };

const model = GeneralModel.instance;

/**
 * Rows are keyed by level and type, as 12_2 for level 12 and type 2. From cultrue_max on there is
 * no step.
 */
const stepOf = ({ lv, type }: Rspd10906) =>
  lv < model.config.cultrue_max ? model.cultrueVos.get(`${lv}_${type}`) : undefined;

const isOutOfReach = ({ role_lv }: GeneralCultureVo) => UserModel.instance.level < role_lv;

/** A hero is cultivated level by level; every few levels a breakthrough asks for more. */
export class GeneralTrainCultrue extends TrainPage<typeof cultureUIUI, Rspd10906> {
  constructor(container: Control) {
    super(cultureUIUI, container);
    this.onTap(this.view.btn_py, this.onClickHandler);
    this.onTap(this.view.lb_hq, () => this.held && GoodsTool.showPath(this._priceOf(this.held).thing));
    this._drawTerms(undefined, 0);
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_CULTRUE_UPDATE, this.update);
    this.restDuring([Rqst10906], [this.view.btn_py]);
    this.hear(EventEnum.OWNED_UPDATE, this._recount);
  }

  /** The server counts a hero's copies, and a copy has come or left. */
  private _recount() {
    // An entry of -1 is what makes it ask again; draw then puts the reply's num in its place.
    if (model.cultrueDic.get(this.hero.goods_id) === -1) this.ask();
  }

  protected override ask() {
    new Rqst10906(Culture.ASK, this.hero.id).send();
  }

  protected override draw(reply: Rspd10906, before?: Rspd10906) {
    const { hero, view } = this;
    const step = stepOf(reply);
    // A level gained is tested first: going from level 9 to 10 celebrates, while staying at 9 with
    // the count going from 4 to 5 cheers. The first reply does neither.
    if (before && reply.lv === before.lv + 1) this.celebrate(SuccessKind.GROWTH, reply);
    else if (before && reply.count > before.count) this.cheer();
    showFigures(view, reply.info, !!step);
    showPrice(view, () => this._priceOf(reply));
    view.btn_py.label = step?.type === Culture.BREAKTHROUGH ? '突破' : '培养';
    view.img_max.visible = !step;
    this._drawTerms(step, reply.count);
    // Has to stay behind the drawing, since it leaves the method: the dots are renewed when the
    // number of copies has changed.
    if (model.cultrueDic.get(hero.goods_id) === reply.num) return;
    model.cultrueDic.set(hero.goods_id, reply.num);
    updateTip();
  }

  /** The progress of a step, the talent that it brings and the level that it waits for. */
  private _drawTerms(step: GeneralCultureVo | undefined, reached: number) {
    const { view } = this;
    // The talent is looked up for the next level: a record with talent 3 at level 9 takes 3_10.
    const talent =
      step?.type === Culture.BREAKTHROUGH && model.strengVos.get(`${this.record.talent}_${step.lv + 1}`);
    view.box_py.visible = !!step?.count;
    view.box_tf.visible = !!talent;
    view.box_tptj.visible = !!step && isOutOfReach(step);
    // A step without a count has no bar, which also avoids dividing by 0. Reaching 3 of 8 reads
    // 37.50%.
    if (step?.count)
      showProgress(view.pgb_jd, reached, step.count, `${((100 * reached) / step.count).toFixed(2)}%`);
    view.lb_tips1.text = talent ? talent.tips : '';
    view.lb_lv.text = step?.role_lv ?? '';
  }

  private _priceOf(reply: Rspd10906): Price {
    const step = stepOf(reply);
    if (!step) return { thing: this.record, owned: 0, cost: 0, coin: 0 };
    const { type, generals, coin } = step;
    // The copies owned come from the reply, not from the bag. A breakthrough without generals
    // falls through and is paid with cultrue1.
    if (type === Culture.BREAKTHROUGH && generals)
      return { thing: [GoodsTypeEnum.GENERAL, this.record.reborn], owned: reply.num, cost: generals, coin };
    return priceOf(type === Culture.ADVANCED ? model.config.cultrue2 : model.config.cultrue1, step);
  }

  private onClickHandler() {
    if (!this.held) return;
    const step = stepOf(this.held);
    const { owned, cost, coin } = this._priceOf(this.held);
    // The first obstacle found is the one told; the request goes out when there is none.
    if (!step) TipManager.install.showTip(tips.FULL);
    else if (isOutOfReach(step)) TipManager.install.showTip(tips.PLAYER_TOO_LOW);
    else if (owned < cost) TipManager.install.showTip(sharedTips.TOO_FEW);
    else if (TipManager.checkMoney(coin, MoneyTypeEnum.COIN)) new Rqst10906(step.type, this.hero.id).send();
  }
}
