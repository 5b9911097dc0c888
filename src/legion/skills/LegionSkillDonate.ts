import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { Handler } from '../../engine/Handler';
import { leaguedonateUIUI } from '../../layouts/league/leagueskillUI';
import { Rqst13611, SkillSort, type StruckStInfo } from '../../protocol/legion';
import { MoneyTypeEnum } from '../../protocol/things';
import { LegionModel } from '../LegionModel';
import { exactPercent, legionNature } from '../wording';

const model = LegionModel.instance;

/** Taps on plus that reach all that the player can give. */
const STEPS = 100;

/** Gives coins towards the next level of a legion skill. */
export class LegionSkillDonate extends screen(leaguedonateUIUI) {
  constructor() {
    super();
    this.name = 'LegionSkillDonate';
    this.view.hs_pro.changeHandler = Handler.create(this, this.onChangeHandler);
  }

  override flushData({ id, lv, donate }: StruckStInfo) {
    const { view } = this;
    const [now, next] = [lv, lv + 1].map((level) => model.skillOf(SkillSort.LEGION, { id, lv: level }));
    if (!now || !next) return;
    const total = Number(now.money);
    view.lb_name.text = `${now.name} Lv.${lv}`;
    view.lb_lv.text = `Lv.${lv + 1}`;
    view.lb_skill.text = legionNature(now);
    view.lb_jc.text = exactPercent(next.add1);
    view.lb_cost.text = total - donate;
    assign(view.hs_pro, { min: donate, max: total, value: donate });
    const step = Math.floor(Math.min(total - donate, UserModel.instance.userData?.coin ?? 0) / STEPS) + 1;
    this.onTap(view.btn_jia, this._move, step);
    this.onTap(view.btn_jian, this._move, -step);
    this.onTap(view.btn_jx, this.onDonateHandler, id);
    this.onChangeHandler();
    this.show();
  }

  private get _amount(): number {
    return this.view.hs_pro.value - this.view.hs_pro.min;
  }

  /** The amount rides above the knob. */
  onChangeHandler() {
    const { hs_pro, box_sl, lb_sl } = this.view;
    showCost(lb_sl, MoneyTypeEnum.COIN, this._amount);
    box_sl.x = ((box_sl.parent!.width - box_sl.width) * this._amount) / Math.max(1, hs_pro.max - hs_pro.min);
  }

  onDonateHandler(id: number) {
    if (!TipManager.checkMoney(this._amount, MoneyTypeEnum.COIN)) return;
    if (this._amount) new Rqst13611(SkillSort.LEGION, id, this._amount).send();
    this.hide();
  }

  private _move(step: number) {
    this.view.hs_pro.value += step;
  }
}
