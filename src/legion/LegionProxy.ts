import { UserModel } from '../account/player/UserModel';
import { assign } from '../basics/assign';
import { EventEnum } from '../core/EventEnum';
import { ClientSocket } from '../core/net/ClientSocket';
import { ProxyBase } from '../core/net/ProxyBase';
import { TipManager } from '../core/prompts/TipManager';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import type { PacketBase } from '../formats/PacketBase';
import * as messages from '../protocol/legion';
import { InfoCode, LegionEnum, Roster, SkillSort, type StruckLegionList } from '../protocol/legion';
import type { StruckMallList } from '../protocol/records';
import { ChatProxy } from '../social/chat/ChatProxy';
import { LegionModel, WELFARE_DOT } from './LegionModel';

/** Why the list of legions is announced. */
export const ListChange = { FRESH: 0, APPLICATION: 1 } as const;

declare module '../core/EventEnum' {
  interface EventArgs {
    LEGION_INFO_UPDATE: [];
    LEGION_LIST_UPDATE: [type: number, list: StruckLegionList[]];
    LEGION_MEMBER_UPDATE: [roster: number];
    LEGION_DANATE_UPDATE: [];
    LEGION_SHOP_INFO: [];
    LEGION_DEPOT_UPDATE: [];
    LEGION_SKILL_UPDATE: [];
    LEGION_WELFARE_UPDATE: [];
    LEGION_WELFARE_REWARD: [rspd: messages.Rspd13613];
    LEGION_BOSS_UPDATE: [rspd: messages.Rspd13615];
    LEGION_BOSS_HURT: [rspd: messages.Rspd13616];
    LEGION_LOG_UPDATE: [rspd: messages.Rspd13618];
  }
}

const model = LegionModel.instance;

/** Hears the legion's replies, and asks again for what an operation has changed. */
export class LegionProxy extends ProxyBase {
  static readonly install = new LegionProxy();

  init() {
    ClientSocket.addRspd(messages.Rspd13600, this, this.onRspd13600);
    ClientSocket.addRspd(messages.Rspd13601, this, this.onRspd13601);
    ClientSocket.addRspd(messages.Rspd13602, this, this.onRspd13602);
    ClientSocket.addRspd(messages.Rspd13603, this, this.onRspd13603);
    ClientSocket.addRspd(messages.Rspd13604, this, this.onRspd13604);
    ClientSocket.addRspd(messages.Rspd13605, this, this.onRspd13605);
    ClientSocket.addRspd(messages.Rspd13606, this, this.onRspd13606);
    ClientSocket.addRspd(messages.Rspd13607, this, this.onRspd13607);
    ClientSocket.addRspd(messages.Rspd13608, this, this.onRspd13608);
    ClientSocket.addRspd(messages.Rspd13609, this, this.onRspd13609);
    ClientSocket.addRspd(messages.Rspd13610, this, this.onRspd13610);
    ClientSocket.addRspd(messages.Rspd13611, this, this.onRspd13611);
    ClientSocket.addRspd(messages.Rspd13612, this, this.onRspd13612);
    ClientSocket.addRspd(messages.Rspd13613, this, this.onRspd13613);
    ClientSocket.addRspd(messages.Rspd13615, this, this.onRspd13615);
    ClientSocket.addRspd(messages.Rspd13616, this, this.onRspd13616);
    ClientSocket.addRspd(messages.Rspd13617, this, this.onRspd13617);
    ClientSocket.addRspd(messages.Rspd13618, this, this.onRspd13618);
  }

  askLegion() {
    new messages.Rqst13600(InfoCode.ASK, '', 0, 0, '').send();
  }

  /** Asks for something that the legion's level limits. Any member's gift may have raised it: it is asked for first. */
  askWithLevel(question: PacketBase) {
    this.askLegion();
    question.send();
  }

  /**
   * On entering the game. The player's own record has room for the last byte of the legion's id only, which a member's
   * legion can have as 0. Without a legion there is no answer.
   */
  askOwn() {
    this.askLegion();
    this.askSkills();
  }

  /** Also outside the legion's screens: the income on the main screen depends on a skill. */
  askSkills() {
    if (model.isMember) new messages.Rqst13610().send();
  }

  askChests() {
    new messages.Rqst13612().send();
  }

  askRoster(roster: number) {
    new messages.Rqst13603(roster, model.id).send();
  }

  /** Whether the player's duty is high enough. If not, it is asked for: after a promotion the next tap will do. */
  mayAct(duty: number, tip: number): boolean {
    if (model.duty >= duty) return true;
    TipManager.install.showTip(tip);
    this.askLegion();
    return false;
  }

  /** `code`: one of `LegionEnum`. */
  operate(code: number, { id = 0, type = 0, duty = 0, str = '' } = {}) {
    new messages.Rqst13604(code, id, type, duty, str).send();
  }

  onRspd13600(rspd: messages.Rspd13600) {
    const wasMember = model.isMember;
    model.dataInfo = rspd;
    const { userData } = UserModel.instance;
    if (userData) userData.corps = rspd.id;
    if (!wasMember) this.askSkills();
    if (ClientSocket.isAwaited(messages.Rspd13600)) this._enter();
    this.sendNotification(EventEnum.LEGION_INFO_UPDATE);
  }

  onRspd13601({ list }: messages.Rspd13601) {
    model.legionList = list;
    this.sendNotification(EventEnum.LEGION_LIST_UPDATE, [ListChange.FRESH, list]);
  }

  onRspd13602({ legion_id, state }: messages.Rspd13602) {
    for (const legion of model.legionList) if (legion.id === legion_id) legion.state = state;
    this.sendNotification(EventEnum.LEGION_LIST_UPDATE, [ListChange.APPLICATION, model.legionList]);
  }

  onRspd13603(rspd: messages.Rspd13603) {
    model.member = rspd;
    const own = rspd.list.find(({ player_id }) => player_id === UserModel.instance.userData?.playerid);
    if (own && model.dataInfo && rspd.code === Roster.MEMBERS) model.dataInfo.duty = own.duty;
    this.sendNotification(EventEnum.LEGION_MEMBER_UPDATE, rspd.code);
  }

  /** Whoever has gone on to another page finds all this anew on coming back. */
  onRspd13604({ code }: messages.Rspd13604) {
    if (!ClientSocket.isAwaited(messages.Rspd13604)) return;
    switch (code) {
      case LegionEnum.APPLY:
      case LegionEnum.AUTO_ADD:
      case LegionEnum.APPOINT:
      case LegionEnum.REMOVE:
        return this.askRoster(Roster.MEMBERS);
      case LegionEnum.AUTO_STATE:
        return this.askRoster(Roster.APPLICANTS);
      case LegionEnum.NOTICE:
      case LegionEnum.OUT:
      case LegionEnum.RENAME:
      case LegionEnum.DISSOLVE:
        return this.askLegion();
      case LegionEnum.ASSIGNOR:
      case LegionEnum.ACCUSE:
        this.askRoster(Roster.MEMBERS);
        return this.askLegion();
      case LegionEnum.NOTICE_FAIL:
        return UIManager.show(UIEnum.LEGION_NOVITE);
    }
  }

  onRspd13605(rspd: messages.Rspd13605) {
    model.donate = rspd;
    if (model.dataInfo) model.dataInfo.donate = rspd.donate;
    this._setCrystals(rspd.st_point);
    this.sendNotification(EventEnum.LEGION_DANATE_UPDATE);
  }

  /** Lists what was bought today. */
  onRspd13606({ list }: messages.Rspd13606) {
    for (const article of model.shopVos.values()) article.count = 0;
    this._count(list);
  }

  onRspd13607(rspd: messages.Rspd13607) {
    this._count([rspd]);
  }

  onRspd13608(rspd: messages.Rspd13608) {
    model.depot = rspd;
    this.sendNotification(EventEnum.LEGION_DEPOT_UPDATE);
  }

  onRspd13609() {
    new messages.Rqst13608().send();
  }

  onRspd13610(rspd: messages.Rspd13610) {
    model.skill = rspd;
    this._setCrystals(rspd.st_point);
    this.sendNotification(EventEnum.LEGION_SKILL_UPDATE);
  }

  onRspd13611({ st_point, type, id, lv, donate }: messages.Rspd13611) {
    const isPersonal = type === SkillSort.PERSONAL;
    for (const skill of model.skill?.[isPersonal ? 'p_st' : 'l_st'] ?? [])
      if (skill.id === id) assign(skill, isPersonal ? { lv } : { lv, donate });
    this._setCrystals(st_point);
    this.sendNotification(EventEnum.LEGION_SKILL_UPDATE);
  }

  onRspd13612({ list }: messages.Rspd13612) {
    model.welfare = list.sort((a, b) => b.time - a.time);
    UserModel.instance.updateReddotStatus(UIEnum.LEGION, WELFARE_DOT, Number(model.hasChestToOpen));
    this.sendNotification(EventEnum.LEGION_WELFARE_UPDATE);
  }

  onRspd13613(rspd: messages.Rspd13613) {
    if (rspd.code) this.askChests();
    // The page tells what the chest held; whoever has left it by then hears it here.
    if (rspd.code && !UIManager.isShow(UIEnum.LEGION_WELFARE)) TipManager.install.showPrompt(rspd.reward);
    this.sendNotification(EventEnum.LEGION_WELFARE_REWARD, rspd);
  }

  onRspd13615(rspd: messages.Rspd13615) {
    this.sendNotification(EventEnum.LEGION_BOSS_UPDATE, rspd);
  }

  onRspd13616(rspd: messages.Rspd13616) {
    this.sendNotification(EventEnum.LEGION_BOSS_HURT, rspd);
  }

  onRspd13617({ legion_id }: messages.Rspd13617) {
    const { userData } = UserModel.instance;
    if (userData) userData.corps = legion_id;
    ChatProxy.instance.changeGang();
    if (!legion_id) UserModel.instance.resetReddot(UIEnum.LEGION);
    if (model.dataInfo?.id !== legion_id) model.dataInfo = undefined;
    model.skill = undefined;
    this.sendNotification(EventEnum.LEGION_SKILL_UPDATE);
    this.askSkills();
    this._enter();
  }

  onRspd13618(rspd: messages.Rspd13618) {
    this.sendNotification(EventEnum.LEGION_LOG_UPDATE, rspd);
  }

  /** Only who stands before the legion's gate, or in its hall, is taken along. */
  private _enter() {
    if ([UIEnum.LEGION, UIEnum.LEGION_CREATE_MAIN].some(UIManager.isShow)) UIManager.show(UIEnum.LEGION);
  }

  private _setCrystals(crystals: number) {
    if (model.dataInfo) model.dataInfo.crystal = crystals;
    if (model.skill) model.skill.st_point = crystals;
  }

  private _count(purchases: readonly Pick<StruckMallList, 'id' | 'count'>[]) {
    for (const { id, count } of purchases) {
      const article = model.shopVos.get(id);
      if (article) article.count = count;
    }
    this.sendNotification(EventEnum.LEGION_SHOP_INFO);
  }
}
