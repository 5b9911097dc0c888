/** Fills what the legion's screens share. */

import { sharedTips } from '../config/sharedTips';
import { GameConfig } from '../core/GameConfig';
import { TipManager } from '../core/prompts/TipManager';
import { DateUtils } from '../core/values/DateUtils';
import type { GoodsRecord } from '../core/values/goods';
import type { Control } from '../engine/controls/Control';
import type { Image } from '../engine/controls/Image';
import type { Label } from '../engine/controls/Label';
import type { TextInput } from '../engine/controls/TextInput';
import { ink, qualityInkOnPaper } from '../layouts/kit/look';
import { dutySkin, flagSkin, totemSkin } from '../layouts/league/parts';
import type { StruckLegionList, StruckMemberList } from '../protocol/legion';
import { nameWidth } from '../protocol/nameWidth';
import { showHeadOf, showVip } from '../social/showPerson';
import { LegionModel } from './LegionModel';
import { say } from './wording';

type Labels<Name extends string> = Record<Name, Label>;
type Standard = Record<'img_qz' | 'img_tt', Image>;
type Face = Labels<'lb_lv'> & { img_head: Image; img_vip: Control };

const ONLINE = 46;
const AGO = 193;

export const tell = (tip: number, ...values: unknown[]) =>
  TipManager.install.showTip(tip, undefined, ...values);

export function showStandard(view: Standard, flag: number, totem: number) {
  view.img_qz.skin = flagSkin(flag);
  view.img_tt.skin = totemSkin(totem);
}

export function showLegion(row: Standard & Labels<'lb_name' | 'lb_lv' | 'lb_rs'>, legion: StruckLegionList) {
  showStandard(row, legion.icon, legion.skin);
  row.lb_name.text = legion.name;
  row.lb_lv.text = legion.lv;
  row.lb_rs.text = `${legion.menber}/${LegionModel.instance.capacity(legion.lv)}`;
}

export function showFace(row: Face, { head, sex, vip, lv }: StruckMemberList) {
  showHeadOf(row.img_head, head, sex);
  showVip(row.img_vip, vip);
  row.lb_lv.text = lv;
}

export function showMember(
  row: Face & Labels<'lb_zl' | 'lb_gx1' | 'lb_gx2'> & { img_sf: Image },
  member: StruckMemberList,
) {
  showFace(row, member);
  row.img_sf.skin = dutySkin(member.duty);
  row.lb_zl.text = member.power;
  row.lb_gx1.text = member.s_donate;
  row.lb_gx2.text = member.d_donate;
}

const since = (time: number) => DateUtils.floorDateFormat(GameConfig.severTime - time);
export const ago = (time: number) => since(time) + say(AGO);

/** `state`: when somebody left the game, or 0. */
export function showPresence(label: Label, state: number) {
  label.text = state ? since(state) : say(ONLINE);
  label.color = state ? ink.faint : ink.gain;
}

export function showItemName(label: Label, item: GoodsRecord | undefined, otherwise = '') {
  label.text = item?.name ?? otherwise;
  label.color = qualityInkOnPaper[item?.quality ?? 0];
}

/** A field that begins anew whenever it is tapped, cuts what grows too long, and counts the rest. */
export class LimitedField {
  /** `measure` says how long a text is for the cut; the counter always shows its width. */
  constructor(
    private readonly _input: TextInput,
    private readonly _limit: number,
    private readonly _counter?: Label,
    private readonly _measure = (text: string) => text.length,
  ) {
    _input.listen('focus', this, this.clear).listen('change', this, this._changed);
    this.clear();
  }

  clear() {
    this._input.text = '';
    this._count(0);
  }

  private _changed() {
    const { text } = this._input;
    if (this._measure(text) <= this._limit) return this._count(nameWidth(text));
    let kept = text.slice(0, this._limit - 1);
    while (this._measure(kept) > this._limit) kept = kept.slice(0, -1);
    this._input.text = kept;
    this._count(this._limit);
    tell(sharedTips.TOO_LONG);
  }

  private _count(width: number) {
    if (this._counter) this._counter.text = width ? `${width}/${this._limit}` : `(0/${this._limit})`;
  }
}
