import { UserModel } from '../../account/player/UserModel';
import { HOUR } from '../../basics/seconds';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { askFirst } from '../../core/prompts/askPrice';
import { TipManager } from '../../core/prompts/TipManager';
import { PopMenu } from '../../core/screens/PopMenu';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import type { Control } from '../../engine/controls/Control';
import { leaguememberUIUI, memberRowUI } from '../../layouts/league/leaguememberUI';
import { FriendOperation } from '../../protocol/friends';
import { Duty, LegionEnum, Roster, type StruckMemberList, Verdict } from '../../protocol/legion';
import { MoneyTypeEnum } from '../../protocol/things';
import { FriendsProxy } from '../../social/friends/FriendsProxy';
import { LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { showMember, showPresence, tell } from '../showLegion';
import { say } from '../wording';
import { LegionMemberApplyMediator } from './LegionMemberApplyMediator';
import { Action, menuOf } from './menuOf';

const model = LegionModel.instance;
const proxy = LegionProxy.install;

const tips = { NO_APPLICATIONS: 105, ONESELF: 245, LEADER_IS_HERE: 247, IMPEACH: 248 };

function impeach({ player_id: id, state }: StruckMemberList) {
  const { delate_time, delate_money } = model.config;
  if (!state || GameConfig.severTime - state < delate_time * HOUR) return tell(tips.LEADER_IS_HERE);
  const pay = () => {
    if (TipManager.checkMoney(delate_money, MoneyTypeEnum.GOLD)) proxy.operate(LegionEnum.ACCUSE, { id });
  };
  askFirst(tips.IMPEACH, pay, delate_money);
}

const operation =
  (code: number, type = 0, duty = 0) =>
  ({ player_id: id }: StruckMemberList) =>
    proxy.operate(code, { id, type, duty });

const actions: Record<Action, (member: StruckMemberList) => void> = {
  [Action.HAND_OVER]: operation(LegionEnum.ASSIGNOR),
  [Action.DEPUTY]: operation(LegionEnum.APPOINT, Verdict.YES, Duty.DEPUTY),
  [Action.ELITE]: operation(LegionEnum.APPOINT, Verdict.YES, Duty.ELITE),
  [Action.DEMOTE]: operation(LegionEnum.APPOINT, Verdict.NO, Duty.ELITE),
  [Action.EXPEL]: operation(LegionEnum.REMOVE),
  [Action.BEFRIEND]: ({ player_id }) => FriendsProxy.instance.operate(FriendOperation.APPLY, player_id),
  [Action.IMPEACH]: impeach,
};

/** The legion's members, each with a menu of what the player may do with them. */
export class LegionMemberModule extends screen(leaguememberUIUI) {
  private readonly _menu = new PopMenu<StruckMemberList>(this.view.box_cz, this.view.btn_cd, []);
  private readonly _rows = rows(
    this.view.list_lb,
    rowOf(memberRowUI, (row, member: StruckMemberList) => {
      showMember(row, member);
      showPresence(row.lb_zt, member.state);
      row.lb_name.text = member.name;
      this.onTap(row.btn_gd, this.onClickHandler, row.btn_gd, member);
    }),
  );

  protected override subscribe() {
    this.onTap(this.view.btn_sh, this._review);
    this.hear(EventEnum.LEGION_MEMBER_UPDATE, this.updateView);
    this.hear(EventEnum.LEGION_INFO_UPDATE, this._drawCount);
    // Others were faster: members leave and are promoted meanwhile.
    this.hear(EventEnum.CLAIM_REFUSED, () => model.isMember && proxy.askRoster(Roster.MEMBERS));
    this.keepAsking(() => proxy.askRoster(Roster.MEMBERS));
  }

  protected override unSubscribe() {
    this._menu.hide();
  }

  updateView(code: number) {
    if (code !== Roster.MEMBERS || !model.member) return;
    this._rows.array = model.member.list;
    this._drawCount();
  }

  /** A link can open the page before the legion's level is known, and with it the most members. */
  private _drawCount() {
    const count = model.member?.member ?? '';
    this.view.lb_sl.text = model.dataInfo ? `${count}/${model.capacity()}` : count;
  }

  onClickHandler(button: Control, member: StruckMemberList) {
    if (member.player_id === UserModel.instance.userData?.playerid) return tell(tips.ONESELF);
    this._menu.offer(menuOf(model.duty, member.duty).map((action) => [say(action), actions[action]]));
    this._menu.swap(button, member);
  }

  private _review() {
    if (proxy.mayAct(Duty.ELITE, tips.NO_APPLICATIONS))
      this.child(LegionMemberApplyMediator, this.view).show();
  }
}
