import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import {
  PromoteType,
  resetFigures,
  TalismanConfigVo,
  TalismanPromoteVo,
  TalismanVo,
} from '../../config/talisman';
import { Tables } from '../../core/data/Tables';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { Rqst11900, type Rspd11900 } from '../../protocol/talisman';
import { RoleTab } from '../role/roleTabs';

/** Which dots of growth are computed anew. */
export const Dots = { BOTH: 0, GOD_POWER: 1, LEVEL: 2 } as const;

/** The record of a step, and the one after it; none at the top. */
export interface Step {
  current: TalismanPromoteVo;
  next: TalismanPromoteVo | undefined;
}

/** The player's talismans. */
export class LingBaoModel {
  static readonly instance = renewed(new LingBaoModel());

  /** Nothing until the server has told it. */
  rspd: Rspd11900 | undefined;

  get isChosen(): boolean {
    return !!UserModel.instance.userData?.lingbao;
  }

  get configVo(): TalismanConfigVo {
    return Tables.one(TalismanConfigVo);
  }

  get baseVos() {
    return Tables.byId(TalismanVo);
  }

  get baseTypeVos() {
    return Tables.group(TalismanVo, 'type');
  }

  /** The owned ones in the server's order, then the rest of their row. */
  get lingbaoList(): TalismanVo[] {
    const { type = 1, list = [] } = this.rspd ?? {};
    const row = this.baseTypeVos.get(type) ?? [];
    return [...list.flatMap(({ id }) => this.baseVos.get(id) ?? []), ...row.slice(list.length)];
  }

  get curLingBaoIndex(): number {
    return Math.max(
      0,
      this.lingbaoList.findIndex(({ id }) => id === this.rspd?.id),
    );
  }

  get level(): Step | undefined {
    if (!this.rspd) return undefined;
    const { lv, type } = this.rspd;
    return stepOf(PromoteType.LEVEL, [lv, type], lv < this.configVo.max_lv ? [lv + 1, type] : undefined);
  }

  get godPower(): Step | undefined {
    if (!this.rspd) return undefined;
    const { plv, pstar } = this.rspd;
    return stepOf(PromoteType.GOD_POWER, [plv, pstar], this.configVo.stepAfter(plv, pstar));
  }

  /** The level can't pass the stage of the god power. */
  get isLevelHeld(): boolean {
    return !!this.rspd && this.rspd.lv >= this.rspd.plv;
  }

  isActivate(record: TalismanVo): boolean {
    return !!this.rspd?.list.some(({ id }) => id === record.id);
  }

  getNature(): [type: number, value: number][] {
    const { level, godPower } = this;
    return level && godPower ? level.current.withGodPower(godPower.current) : [];
  }

  resetCost() {
    const { type = 1, list = [] } = this.rspd ?? {};
    return resetFigures(this.baseTypeVos.get(type)?.slice(0, list.length) ?? []);
  }

  updateTip(which: number = Dots.BOTH) {
    const user = UserModel.instance;
    const mark = (tab: number, isDue: boolean) => user.updateReddotStatus(UIEnum.LINGBAO, tab, Number(isDue));
    if (!user.checkFunctionOpenByName(UIEnum.LINGBAO, RoleTab.TALISMAN_CHOICE, false)) return;
    mark(RoleTab.TALISMAN_CHOICE, !this.isChosen);
    if (!this.isChosen) return;
    if (!this.rspd) return new Rqst11900().send();
    const { god_id, upgrade_id } = this.configVo;
    if (which !== Dots.LEVEL) mark(RoleTab.TALISMAN_POWER, canPay(this.godPower, god_id));
    if (which !== Dots.GOD_POWER)
      mark(RoleTab.TALISMAN_LEVEL, !this.isLevelHeld && canPay(this.level, upgrade_id));
  }
}

function stepOf(
  kind: number,
  now: readonly number[],
  after: readonly number[] | undefined,
): Step | undefined {
  const steps = Tables.all(TalismanPromoteVo).filter((one) => one.kind === kind);
  const find = ([lv, star]: readonly number[]) => steps.find((one) => one.lv === lv && one.star === star);
  const current = find(now);
  return current && { current, next: after && find(after) };
}

const canPay = (step: Step | undefined, item: number) =>
  !!step?.next && TipManager.checkGoods(item, step.current.cost, false);
