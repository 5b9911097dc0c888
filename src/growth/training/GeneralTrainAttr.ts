/*
 * Refines a hero's attack, defence and life through Rqst10908, whose type says which step is
 * meant. Replies come with GENERAL_ATTR_UPDATE and reach draw, which shows the values and, unless
 * they are an offer, stores them in _confirmed; changes and fullness are measured against that
 * field. A NORMAL reply opens the choice to keep or drop. Auto refining starts through the
 * GeneralTrainAttrCheck popup, whose event calls updateAuto, and _setAuto keeps the flag and the
 * buttons in step. Breaking through and resetting have popups of their own.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { showItemCost, showProgress } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import { GeneralModel } from '../../heroes/GeneralModel';
import { aptitudeRowUI, aptitudeUIUI } from '../../layouts/generalUI/growupUI/pages';
import { ink } from '../../layouts/kit/look';
import type { StruckGeneral, StruckIdList } from '../../protocol/records';
import { Refining, Rqst10908, type Rspd10908 } from '../../protocol/training';
import { GeneralTrainAttrBreak } from './GeneralTrainAttrBreak';
import { GeneralTrainAttrCheck } from './GeneralTrainAttrCheck';
import { GeneralTrainAttrReset } from './GeneralTrainAttrReset';
import { TrainPage } from './TrainPage';

/**
 * FIRST_APTITUDE is the first of three ids in a row: the aptitudes at index 0 to 2 use 67, 68 and
 * 69.
 */
const texts = { FIRST_APTITUDE: 67, STOP: 70, START: 71 };
const tips = { FULL: 62, BROKEN_THROUGH: 292, NOT_FULL: 293 };

/** Replies that show the values without their changes. */
const QUIET: number[] = [Refining.RESET, Refining.KEEP, Refining.STOP, Refining.ASK];

const model = GeneralModel.instance;

interface Aptitude {
  value: number;
  limit: number;
  change?: number;
}

/**
 * A change of 5 shows as +5 in the gain ink, -3 and 0 as they are in the short ink, and undefined
 * as nothing.
 */
const AptitudeRow = rowOf(aptitudeRowUI, (row, { value, limit, change }: Aptitude, index) => {
  const isGain = !!change && change > 0;
  row.lb_zzsx.text = LanguageManager.getLang(texts.FIRST_APTITUDE + index) + value;
  showProgress(row.pgb_jd, value, limit);
  row.lb_bh.text = isGain ? `+${change}` : (change ?? '');
  row.lb_bh.color = isGain ? ink.gain : ink.short;
});

/** A hero's three aptitudes against their limits. A normal refining is only an offer, which is kept or dropped. */
export class GeneralTrainAttr extends TrainPage<typeof aptitudeUIUI, Rspd10908> {
  private readonly _rows = rows(this.view.list_zz, AptitudeRow);
  /** Attack, defence and life as the hero really has them: never those of an offer. */
  private _confirmed: number[] = [];
  private _isAuto = false;

  constructor(container: Control) {
    super(aptitudeUIUI, container);
    const { view } = this;
    this.onTap(view.btn_ptxl, () => this._refine(Refining.NORMAL, model.config.scrutiny_id1));
    this.onTap(view.btn_gjxl, () => this._refine(Refining.ADVANCED, model.config.scrutiny_id2));
    this.onTap(view.btn_qr, () => this.held && this._send(Refining.KEEP));
    this.onTap(view.btn_qx, this._drop);
    this.onTap(view.btn_zdxl, this.onAutoClickHandler);
    this.onTap(view.btn_tp, this.onBreakHandler);
    this.onTap(view.btn_cz, this.onResetHandler);
  }

  /**
   * Judged by the confirmed values, so an offer cannot make a hero full. While they are empty the
   * answer is false, since undefined >= limit is false.
   */
  get isMaxValue(): boolean {
    return this._limits.every((limit, index) => this._confirmed[index] >= limit);
  }

  override flushData(hero: StruckGeneral) {
    // STOP carries this.hero.id, so it has to go out before super takes over the new hero.
    this._stopAuto();
    // Empty values make isMaxValue false and let no change be computed, so nothing of the former
    // hero counts for the new one.
    this._confirmed = [];
    this.view.box_choice.visible = false;
    super.flushData(hero);
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_ATTR_UPDATE, this.update);
    const { btn_ptxl, btn_gjxl, btn_qr, btn_qx } = this.view;
    // Kept meanwhile, it would be the next offer, which nobody has seen.
    this.restDuring([Rqst10908], [btn_ptxl, btn_gjxl, btn_qr, btn_qx]);
    this.hear(EventEnum.GENERAL_ATTR_AUTO_UPDATE, this.updateAuto);
  }

  protected override unSubscribe() {
    this._stopAuto();
  }

  /** Starts auto refining. The server takes the steps and says when they end. */
  updateAuto(options: StruckIdList[]) {
    this._setAuto(true);
    this._send(Refining.AUTO, options);
  }

  /** Once: a question takes back an offer and ends auto refining, and nothing but its own steps changes an aptitude. */
  protected override ask() {
    if (!this.held) this._send(Refining.ASK);
  }

  protected override draw({ att, def, hp, type, isbreak }: Rspd10908, before?: Rspd10908) {
    const { view } = this;
    const { scrutiny_id1, scrutiny_id2, scrutiny_cost } = model.config;
    const values = [att, def, hp];
    const isOffer = type === Refining.NORMAL;
    // Drawn before _confirmed is replaced, as the changes are taken from it: confirmed 100, 80, 90
    // and an ADVANCED reply of 103, 79, 90 give +3, -1 and 0. The first reply and the quiet ones
    // show none.
    this._drawRows(values, before && !QUIET.includes(type) ? this._confirmed : undefined);
    // From here on isMaxValue sees the new values, and the lines below that read it depend on this
    // order.
    if (!isOffer) this._confirmed = values;
    if (before && (type === Refining.KEEP || !QUIET.includes(type))) this.cheer();
    // A reply of another type than AUTO puts the buttons back without sending STOP, so auto
    // refining that the server ended also ends here.
    this._setAuto(type === Refining.AUTO);
    view.box_choice.visible = isOffer;
    view.btn_tp.visible = !(isbreak && this.isMaxValue);
    showItemCost(view.lb_sl1, scrutiny_id1, scrutiny_cost);
    showItemCost(view.lb_sl2, scrutiny_id2, scrutiny_cost);
    model.attrDic.set(this.hero.id, this.isMaxValue);
  }

  /**
   * isbreak is a factor: a limit of 100 stays 100 with isbreak 0 or no reply, and becomes 200 with
   * isbreak 2.
   */
  private get _limits(): number[] {
    const { attack_limit, def_limit, hp_limit } = this.record;
    return [attack_limit, def_limit, hp_limit].map((limit) => limit * (this.held?.isbreak || 1));
  }

  private _drawRows(values: number[], former?: number[]) {
    this._rows.array = this._limits.map((limit, index) => ({
      value: values[index],
      limit,
      change: former?.length ? values[index] - former[index] : undefined,
    }));
  }

  private _refine(type: number, item: number) {
    if (!this.held) return;
    if (this.isMaxValue) TipManager.install.showTip(tips.FULL);
    else if (TipManager.checkGoods(item, model.config.scrutiny_cost)) this._send(type);
  }

  /**
   * Sends nothing: the offer never replaced the confirmed values, so drawing those again is
   * enough.
   */
  private _drop() {
    this.view.box_choice.visible = false;
    this._drawRows(this._confirmed);
  }

  private onAutoClickHandler() {
    if (this._isAuto) return this._stopAuto();
    if (!TipManager.checkGoods(model.config.scrutiny_id1, model.config.scrutiny_cost)) return;
    this.child(GeneralTrainAttrCheck).show();
  }

  private _stopAuto() {
    if (this._isAuto) this._send(Refining.STOP);
    this._setAuto(false);
  }

  private _setAuto(isAuto: boolean) {
    const { btn_zdxl, btn_ptxl, btn_gjxl } = this.view;
    this._isAuto = btn_ptxl.disabled = btn_gjxl.disabled = isAuto;
    btn_zdxl.label = LanguageManager.getLang(isAuto ? texts.STOP : texts.START);
  }

  private onBreakHandler() {
    if (!this.held) return;
    if (this.held.isbreak) return TipManager.install.showTip(tips.BROKEN_THROUGH);
    if (!this.isMaxValue) return TipManager.install.showTip(tips.NOT_FULL);
    this.child(GeneralTrainAttrBreak).flushData(this.hero);
  }

  /** Auto refining would go on spending behind a list of what was spent. */
  private onResetHandler() {
    this._stopAuto();
    this.child(GeneralTrainAttrReset).flushData(this.hero);
  }

  private _send(type: number, options: StruckIdList[] = []) {
    new Rqst10908(type, this.hero.id, options).send();
  }
}
