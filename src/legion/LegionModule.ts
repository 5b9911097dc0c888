import { UserModel } from '../account/player/UserModel';
import { sharedTips } from '../config/sharedTips';
import { EventEnum } from '../core/EventEnum';
import { askFirst } from '../core/prompts/askPrice';
import { screen } from '../core/screens/screen';
import { showDot, showProgress } from '../core/screens/show';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { MoneyUtil } from '../core/values/MoneyUtil';
import { StringUtils } from '../core/values/StringUtils';
import { leaguemainUIUI } from '../layouts/league/leaguemainUIUI';
import { Duty, LegionEnum } from '../protocol/legion';
import { LegionModel, WELFARE_DOT } from './LegionModel';
import { LegionProxy } from './LegionProxy';
import { showStandard, tell } from './showLegion';
import { say } from './wording';

const model = LegionModel.instance;

const tips = { DISSOLVE: 107, LEAVE: 108 };
const captions = { LEAVE: 181, DISSOLVE: 182 };
/** What the rename pop-up calls a legion's name. */
const RENAME_LEGION = 1;

const doors = [
  ['btn_jx', UIEnum.LEGION_DONATE],
  ['btn_jn', UIEnum.LEGION_SKILL],
  ['btn_boss', UIEnum.LEGION_BOSS],
  ['btn_lb', UIEnum.LEGION_LIST],
  ['btn_cy', UIEnum.LEGION_MEMBER],
  ['btn_fl', UIEnum.LEGION_WELFARE],
  ['btn_rz', UIEnum.LEGION_LOG],
  ['btn_ck', UIEnum.LEGION_DEPOT],
] as const;

/** What links reach through this screen, by their page. */
const jumps: Record<number, (() => void) | undefined> = {
  1: () => UIManager.show(UIEnum.LEGION_SKILL),
  2: () => UIManager.jumpPage(UIEnum.LEGION_DONATE, 0),
  3: () => UIManager.show(UIEnum.LEGION_BOSS),
  4: () => UIManager.jumpPage(UIEnum.LEGION_DONATE, 1),
  5: () => UIManager.show(UIEnum.LEGION_WELFARE),
};

/** The player's legion and the ways to all its pages. Who has none is sent on to found or join one. */
export class LegionModule extends screen(leaguemainUIUI) {
  override showBg = true;

  override show() {
    if (!model.isMember) {
      UIManager.show(UIEnum.LEGION_CREATE_MAIN);
      return this.hide();
    }
    super.show();
  }

  override jump(index: number) {
    if (!model.isMember) {
      tell(sharedTips.NO_LEGION);
      return this.hide();
    }
    this.show();
    jumps[index]?.();
  }

  protected override subscribe() {
    const { view } = this;
    for (const [button, name] of doors) this.onTap(view[button], () => UIManager.show(name));
    this.onTap(view.btn_sr, this._editNotice);
    this.onTap(view.btn_gm, this._rename);
    this.onTap(view.btn_tcxm, this._leave);
    this.hear(EventEnum.LEGION_INFO_UPDATE, this.updateView);
    this.hear(EventEnum.LEGION_DANATE_UPDATE, this.updateView);
    this.hear(EventEnum.LEGION_MEMBER_UPDATE, this.updatePeople);
    this.hear(EventEnum.LEGION_SKILL_UPDATE, this.updateMoney);
    this.hear(EventEnum.OWNED_UPDATE, this.updateMoney);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.updateRedDot(UIEnum.LEGION);
    this.keepAsking(() => LegionProxy.install.askLegion());
  }

  /** Whoever is sent away has nothing left to write for it. */
  protected override unSubscribe() {
    for (const popup of [UIEnum.LEGION_NOVITE, UIEnum.RENAME]) UIManager.hide(popup);
  }

  updateView() {
    if (!model.dataInfo) return;
    const { view } = this;
    const { icon, skin, name, lv, donate, player_name, member, manifest, duty } = model.dataInfo;
    showStandard(view, icon, skin);
    view.lb_name1.text = name;
    if (lv >= model.config.max_lv) showProgress(view.pgb_jd, 1, 1, String(donate));
    else showProgress(view.pgb_jd, donate, model.levelVos.get(lv)?.exp ?? 0);
    view.lb_lv.text = `Lv.${lv}`;
    view.lb_name2.text = player_name;
    view.lb_cysl.text = `${member}/${model.capacity()}`;
    view.lb_smgx.text = donate + model.contributionBelow(lv);
    view.lb_xynr.text = manifest;
    view.btn_tcxm.label = say(duty === Duty.LEADER ? captions.DISSOLVE : captions.LEAVE);
    this.updateMoney();
  }

  updatePeople() {
    if (model.dataInfo && model.member) model.dataInfo.member = model.member.member;
    this.updateView();
  }

  updateMoney() {
    this.view.lb_xmb.text = MoneyUtil.getLabel(UserModel.instance.userData?.corps_coin ?? 0);
    if (model.dataInfo) this.view.lb_sj.text = MoneyUtil.getLabel(model.dataInfo.crystal);
  }

  updateRedDot(name: string) {
    if (name === UIEnum.LEGION)
      showDot(this.view.btn_fl, UserModel.instance.getReddotStatusBySub(name, WELFARE_DOT));
  }

  private _editNotice() {
    if (LegionProxy.install.mayAct(Duty.DEPUTY, sharedTips.OFFICERS_ONLY))
      UIManager.show(UIEnum.LEGION_NOVITE);
  }

  private _rename() {
    if (LegionProxy.install.mayAct(Duty.LEADER, sharedTips.LEADER_ONLY))
      UIManager.flushdata(UIEnum.RENAME, RENAME_LEGION);
  }

  private _leave() {
    if (!model.dataInfo) return;
    const [tip, code] =
      model.duty === Duty.LEADER ? [tips.DISSOLVE, LegionEnum.DISSOLVE] : [tips.LEAVE, LegionEnum.OUT];
    const go = () => {
      LegionProxy.install.operate(code);
      // It is refused when the leader has changed since: then the hall must say so.
      LegionProxy.install.askLegion();
    };
    askFirst(tip, go, StringUtils.escape(model.dataInfo.name));
  }
}
