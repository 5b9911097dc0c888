import { CityModel } from '../../account/player/CityModel';
import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { Building } from '../../config/city';
import {
  CopyMaterConfigVo,
  copyResVo,
  EQUIPMENT_COPY,
  MATERIAL_GROUP,
  MaterialBaseVo,
  PAID_SWEEPS,
} from '../../config/material';
import { sharedTips } from '../../config/sharedTips';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { PrivilegeModel } from '../../economy/cards/PrivilegeModel';
import { GoodsModel } from '../../items/GoodsModel';
import { Attempt, type StruckCopyMaterialInfo } from '../../protocol/material';

/** The screen's own dot, and the function whose pages from `firstTab` on are the dots of the six tabs. */
const DOT_TAB = 4;
const TAB_DOTS = { id: 20, firstTab: 2 };

const tips = { TOO_POOR: 52 };

/** What stands in a request's way: nothing, a tip, or attempts that are to be paid. */
export type Hurdle = undefined | { tip: number } | { price: number; attempts: number };

const user = UserModel.instance;

/** The six material copies: their levels, and what the server last said of their attempts. */
export class MaterialModel {
  static readonly instance = new MaterialModel();

  get materialDatas() {
    return Tables.group(MaterialBaseVo, 'id');
  }

  get copyResDatas() {
    return Tables.group(copyResVo, 'id');
  }

  get copyMaterialConfigVo(): CopyMaterConfigVo {
    return Tables.one(CopyMaterConfigVo);
  }

  /** In the order of the copies. */
  get tabs(): readonly copyResVo[] {
    return this.copyResDatas.get(MATERIAL_GROUP) ?? [];
  }

  /** The tickets that still pay an attempt: none does once the day's purchases are used up. */
  get tickets(): number {
    const isSoldOut = this.tabs[EQUIPMENT_COPY - 1].butTimes < 1;
    return isSoldOut ? 0 : GoodsModel.install.getGoodsCount(this.copyMaterialConfigVo.item_id);
  }

  getMaterialBaseVoById(id: number, level: number): MaterialBaseVo | undefined {
    return Tables.by(MaterialBaseVo, 'id', 'level').get(`${id}_${level}`);
  }

  isOpen({ city_open }: copyResVo): boolean {
    return CityModel.install.getCityLvlByType(Building.MATERIAL) >= Math.max(1, city_open);
  }

  canPlay(tab: copyResVo): boolean {
    return this.isOpen(tab) && (tab.leftTimes > 0 || (tab.subType === EQUIPMENT_COPY && this.tickets > 0));
  }

  /** Whether an attempt is left today, free or to be paid for. */
  hasAttempts(copy: number): boolean {
    const { leftTimes, butTimes } = this.tabs[copy - 1];
    return leftTimes > 0 || (copy === EQUIPMENT_COPY && butTimes > 0);
  }

  /** A day's attempts: the privilege cards add to all copies but the first. */
  totalOf(copy: number): number {
    const cards = copy === EQUIPMENT_COPY ? [] : PrivilegeModel.instance.held;
    return cards.reduce((sum, card) => sum + card.copy_num, this.copyMaterialConfigVo.free_num1);
  }

  /** What a level offers the player. */
  offerOf(level: MaterialBaseVo): 'nothing' | 'challenge' | 'sweep' {
    const { lv = 0, vip = 0 } = user.userData ?? {};
    if (!level.state) return level.open_lv > lv ? 'nothing' : 'challenge';
    return this.copyMaterialConfigVo.allowsSweep(level, lv, vip) ? 'sweep' : 'challenge';
  }

  /** Before a challenge or a sweep. */
  hurdleOf(copy: number, type: number): Hurdle {
    const { leftTimes, butTimes } = this.tabs[copy - 1];
    if (!this.hasAttempts(copy))
      return { tip: copy === EQUIPMENT_COPY ? sharedTips.USED_UP_TODAY : sharedTips.NO_CHALLENGE_LEFT };
    if (leftTimes > 0 || this.tickets > 0) return undefined;
    return this._priceOf(type === Attempt.SWEEP ? Math.min(butTimes, PAID_SWEEPS) : 1);
  }

  /** Before the purchase of one attempt. */
  get purchaseHurdle(): Hurdle {
    return this.tabs[EQUIPMENT_COPY - 1].butTimes < 1
      ? { tip: sharedTips.NO_PURCHASE_LEFT }
      : this._priceOf(1);
  }

  updateMaterialInfo(list: readonly StruckCopyMaterialInfo[]) {
    let total = 0;
    for (const { copy, count, refresh, buy, states } of list) {
      const tab = this.tabs[copy - 1];
      if (!tab) continue;
      assign(tab, {
        leftTimes: count,
        recoversAt: refresh && GameConfig.severTime + refresh,
        butTimes: buy,
      });
      if (!this.isOpen(tab)) continue;
      total += count;
      for (const { id } of states) {
        const level = this.getMaterialBaseVoById(copy, id);
        if (level) level.state = 1;
      }
    }
    user.updateReddotStatus(UIEnum.MATERIAL, DOT_TAB, Number(total > 0));
  }

  updateMaterialTimes(times: number) {
    this.tabs[EQUIPMENT_COPY - 1].leftTimes = times;
  }

  /** Unlike a reply, this counts tickets. */
  updateRedDot() {
    const due = this.tabs.map((tab) => this.canPlay(tab));
    for (const [index, one] of due.entries())
      user.updateReddotStatusByID(TAB_DOTS.id, TAB_DOTS.firstTab + index, Number(one));
    user.updateReddotStatus(UIEnum.MATERIAL, DOT_TAB, Number(due.includes(true)));
  }

  private _priceOf(attempts: number): Hurdle {
    const { id, num } = this.copyMaterialConfigVo.cost_hb;
    const price = num * attempts;
    return TipManager.checkMoney(price, id, false) ? { price, attempts } : { tip: tips.TOO_POOR };
  }
}
