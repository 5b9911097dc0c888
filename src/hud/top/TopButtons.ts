import { UserModel } from '../../account/player/UserModel';
import type { FunctionOpenVo } from '../../config/player';
import { EventEnum } from '../../core/EventEnum';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ActivityModel } from '../../economy/activity/ActivityModel';
import { medallions } from '../../layouts/mainUI/parts';
import {
  buttonOfRecord,
  controlOfRecord,
  dotsOf,
  glowOnWanBa,
  groups,
  isOpen,
  lightDot,
  onFunctionsChange,
  openModule,
  recordsOf,
} from '../functions';
import { hasDot, hasOffer, placesOf, wanBaPackSkin } from './buttonRules';
import type { TopView } from './TopView';

/** Buttons that lead to a payment. */
const PAID = ['btn_qvtn', 'btn_schl'];

const isLeftOut = ({ btn }: FunctionOpenVo) => PAID.includes(btn) && PlatformEnum.isWithoutPayment;

const isFirstPack = ({ module, sub }: FunctionOpenVo) => module === UIEnum.FIRST_CHARGE && sub === 1;

/** The top bar's ways into the functions: those that always stand there, and the events that come and go. */
export class TopButtons {
  constructor(private readonly _view: TopView) {
    onFunctionsChange(this, this.checkFuns);
    MessageManager.on(EventEnum.FIRST_RECHARGE, this, this.checkFuns);
    MessageManager.on(EventEnum.REDDOT_UPDATE, this, this.updateRedDot);
  }

  private checkFuns() {
    const records = recordsOf(groups.ACTIVITIES);
    const shown = records.filter((record) => isOpen(record) && hasOffer(record) && !isLeftOut(record));
    const places = placesOf(shown);
    // From the first pack on, a record's `sub` names the page that it opens.
    let byPage = false;
    for (const record of records) {
      byPage ||= record.module === UIEnum.FIRST_CHARGE;
      const button = buttonOfRecord(this._view.box_btn, 'topUI', record);
      button.visible = shown.includes(record);
      button.pos(...(places.get(record.btn) ?? [button.x, button.y]));
      button.listen('tap', this, this.funClickHandler, [record, byPage]);
      if (PlatformEnum.isH5WanBa && isFirstPack(record)) button.skin = wanBaPackSkin();
    }
    for (const record of recordsOf(groups.TOP))
      controlOfRecord(this._view, record)?.listen('tap', this, this.funClickHandler, [record, false]);
    this._drawDots(() => true);
  }

  private funClickHandler({ id, sub, module }: FunctionOpenVo, byPage: boolean) {
    if (!byPage) return openModule(module, UIManager.show);
    if (module === UIEnum.COSTGIFT) ActivityModel.instance._costId = id;
    const page = module === UIEnum.RECHARGE || module === UIEnum.COSTGIFT ? sub : sub - 1;
    openModule(module, (name) => UIManager.jumpPage(name, page));
  }

  private updateRedDot(module: string) {
    // The last days of the carnival are open only to who still has something to claim.
    if (module === UIEnum.HAPPY_SEVEN) return this.checkFuns();
    const changed = UserModel.instance.functionByModule.get(module);
    if (changed) this._drawDots((record) => record.id === changed.id || record.module === changed.module);
  }

  private _drawDots(isAsked: (record: FunctionOpenVo) => boolean) {
    for (const record of recordsOf(groups.ACTIVITIES).filter(isAsked)) {
      const button = this._view.box_btn.getChildByName(record.btn);
      if (!button) continue;
      const isLit = isOpen(record) && hasDot(record, dotsOf(record));
      lightDot('top', button, isLit, 63, 8);
      if (isFirstPack(record)) glowOnWanBa(button, isLit, medallions.top);
    }
    for (const record of recordsOf(groups.TOP).filter(isAsked)) {
      const control = controlOfRecord(this._view, record);
      const x = record.module === UIEnum.EARNING ? 132 : 35;
      if (control) lightDot('top', control, isOpen(record) && dotsOf(record), x, 0);
    }
  }
}
