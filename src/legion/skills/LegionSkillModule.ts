import { UserModel } from '../../account/player/UserModel';
import type { LeagueSkillVo } from '../../config/legion';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { inRows, rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showProgress, showShortage } from '../../core/screens/show';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import type { LayoutOf } from '../../engine/build';
import { Handler } from '../../engine/Handler';
import { leagueskillUIUI, skillRowUI } from '../../layouts/league/leagueskillUI';
import { Rqst13610, Rqst13611, SkillSort, type StruckStInfo } from '../../protocol/legion';
import { LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { tell } from '../showLegion';
import { exactPercent, legionNature, nature, natureOther, say } from '../wording';
import { LegionSkillDonate } from './LegionSkillDonate';

const model = LegionModel.instance;

const tips = { LEGION_TOO_LOW: 118, NO_CRYSTALS: 120 };
const captions = { AT_TOP: 235, RAISE: 236, DONATE: 237 };

/** Personal skills, which crystals raise, and the legion's, which all members raise together with coins. */
export class LegionSkillModule extends screen(leagueskillUIUI) {
  private readonly _rows = rows(
    this.view.list_sp,
    rowOf(skillRowUI, (row, skill: StruckStInfo) => this.onRenderHandler(row, skill)),
  );

  constructor() {
    super();
    this.view.btn_yq.selectedIndex = 0;
    this.view.btn_yq.selectHandler = Handler.create(this, this._turn);
  }

  protected override subscribe() {
    this.hear(EventEnum.LEGION_SKILL_UPDATE, this.updateView);
    this.restDuring([Rqst13611], inRows(this._rows, 'btn_sj', 'btn_jx'));
    this.hear(EventEnum.OWNED_UPDATE, this.updateMoney);
    LegionProxy.install.askWithLevel(new Rqst13610());
  }

  private get _sort(): number {
    return this.view.btn_yq.selectedIndex + 1;
  }

  private _turn() {
    this._rows.clear();
    this.updateView();
  }

  updateView() {
    this.updateMoney();
    if (model.skill)
      this._rows.array = this._sort === SkillSort.PERSONAL ? model.skill.p_st : model.skill.l_st;
  }

  updateMoney() {
    if (model.skill) this.view.lb_sj.text = MoneyUtil.getLabel(model.skill.st_point);
    this.view.lb_xmb.text = MoneyUtil.getLabel(UserModel.instance.userData?.corps_coin ?? 0);
  }

  onRenderHandler(row: LayoutOf<typeof skillRowUI>, skill: StruckStInfo) {
    const record = model.skillOf(this._sort, skill);
    if (!record) return;
    const isPersonal = this._sort === SkillSort.PERSONAL;
    row.lb_name.text = `${record.name}Lv.${skill.lv}`;
    row.img_sikll.skin = `${GameConfig.iconPath}skill/${record.icon}.png`;
    row.box_skill1.visible = isPersonal;
    row.box_skill2.visible = !isPersonal;
    if (isPersonal) {
      row.lb_skill1.text = `${nature(record)}\n${natureOther(record)}`;
      row.lb_sl.text = record.cost;
      showShortage(row.lb_sl, skill.lv < model.config.myskill && record.cost > (model.skill?.st_point ?? 0));
    } else {
      row.lb_skill2.text = legionNature(record);
      row.lb_jc.text = `→${exactPercent(record.add1)}`;
      showProgress(row.pgb_jd, skill.donate, Number(record.money));
    }
    const [button, caption, top] = isPersonal
      ? [row.btn_sj, captions.RAISE, model.config.myskill]
      : [row.btn_jx, captions.DONATE, model.config.skill];
    button.disabled = skill.lv >= top;
    button.label = say(skill.lv >= top ? captions.AT_TOP : caption);
    this.onTap(button, () => (isPersonal ? this._raise(record) : this._donate(skill)));
  }

  private _raise({ id, lv, cost }: LeagueSkillVo) {
    if (cost > (model.skill?.st_point ?? 0)) tell(tips.NO_CRYSTALS);
    else if (lv > model.level) tell(tips.LEGION_TOO_LOW);
    else new Rqst13611(SkillSort.PERSONAL, id, 0).send();
  }

  /** A legion skill opens at the legion level of its number. */
  private _donate(skill: StruckStInfo) {
    if (skill.id > model.level) return tell(sharedTips.OPENS_AT_LEGION_LEVEL, skill.id);
    this.child(LegionSkillDonate).flushData(skill);
  }
}
