/*
 * Gathers the name, the notice and the emblem of a new legion and sends them. An opening starts
 * with a random emblem; the picker's event goes to update, which stores and draws the pair.
 * _create checks the name, the money and the notice in this order and stops at the first that
 * fails. Leaving the screen resets both texts.
 */
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { leaguefoundUIUI } from '../../layouts/league/leaguefoundUI';
import { EMBLEMS, InfoCode, Rqst13600 } from '../../protocol/legion';
import { nameWidth } from '../../protocol/nameWidth';
import { LegionModel } from '../LegionModel';
import { LimitedField, showStandard, tell } from '../showLegion';
import { faultOfText } from '../wording';
import { LegionCreateIcon } from './LegionCreateIcon';

const model = LegionModel.instance;
/**
 * Math.random stays below 1, so the result runs from 1 to EMBLEMS: with 5 emblems, 0.99 gives 1 +
 * 4 = 5.
 */
const anyEmblem = () => 1 + Math.floor(Math.random() * EMBLEMS);

/** Founds a legion. It stays open until the legion's own screen takes the place of the one below. */
export class LegionCreateMediator extends screen(leaguefoundUIUI) {
  private readonly _notice = new LimitedField(
    this.view.input_nr,
    model.config.notive,
    this.view.lb_xz,
    nameWidth,
  );
  /**
   * These stand until subscribe draws a random pair.
   */
  private _flag = 1;
  private _totem = 1;

  constructor() {
    super();
    this.view.input_nr.prompt = model.config.notive_content;
    // Entering the field drops the former name, so a name is typed anew and not edited.
    this.view.input_name.listen('focus', this, this._clearName);
  }

  protected override subscribe() {
    const { view } = this;
    for (const control of [view.img_qz, view.lb_tx]) this.onTap(control, this._pick);
    this.onTap(view.btn_cj, this._create);
    this.hear(EventEnum.LEGION_ICON_UPDATE, this.update);
    showCost(view.lb_sl, model.config.type, model.config.cost, `x${model.config.cost}`);
    this.update(anyEmblem(), anyEmblem());
  }

  protected override unSubscribe() {
    this._clearName();
    this._notice.clear();
  }

  update(icon: number, skin: number) {
    this._flag = icon;
    this._totem = skin;
    showStandard(this.view, icon, skin);
  }

  private _clearName() {
    this.view.input_name.text = '';
  }

  private _pick() {
    // The picker gets the present pair, so that it can mark it.
    this.child(LegionCreateIcon, this.view).flushData(this._flag, this._totem);
  }

  private _create() {
    const { name_limit, notive, notive_content, cost, type } = model.config;
    const name = this.view.input_name.text.trim();
    // A field left empty stands for the configured notice, which is also its prompt.
    const notice = (this.view.input_nr.text || notive_content).trim();
    const nameFault = faultOfText(name, name_limit);
    if (nameFault) return tell(nameFault);
    if (!TipManager.checkMoney(cost, type)) return;
    // A notice for which proposes holds is spared the check of its text; another must pass it with
    // the limit notive.
    const noticeFault = model.config.proposes(notice) ? undefined : faultOfText(notice, notive);
    if (noticeFault) return tell(noticeFault);
    new Rqst13600(InfoCode.CREATE, name, this._flag, this._totem, notice).send();
  }
}
