import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import { mailRowUI, mailSkins, mailUIUI } from '../../layouts/modules/mailUI/mailUIUI';
import {
  Attachment,
  MailOrder,
  MailState,
  Rqst11700,
  Rqst11701,
  Rqst11703,
  type StruckMailList,
} from '../../protocol/mail';
import { MailModel, waits } from './MailModel';
import { MailTipMediator } from './MailTipMediator';

const NOTHING_TO_CLAIM = 10;
const STILL_TO_CLAIM = 11;
const NOTHING_TO_DELETE = 76;

const model = MailModel.instance;

const MailRow = rowOf(mailRowUI, (row, mail: StruckMailList) => {
  row.img_icon.skin =
    mailSkins[waits(mail) ? 'parcel' : mail.mailState === MailState.READ ? 'opened' : 'sealed'];
  row.lb_bt.text = model.subjectOf(mail);
  row.lb_fjr.text = model.senderOf(mail);
  row.lb_time1.text = DateUtils.dateFormat('Y-M-D h:m', mail.time * 1000);
  row.img_fj.visible = mail.opptionState !== Attachment.NONE;
  row.img_fj.gray = !waits(mail);
  row.img_new.visible = !mail.mailState;
  row.img_get.visible = mail.mailState > 0 && waits(mail);
  row.img_read.visible = mail.mailState === MailState.READ && !waits(mail);
  showDot(row.img_icon, !mail.mailState);
});

/** The mailbox: every mail, the newest first. */
export class MailModule extends screen(mailUIUI) {
  override showBg = true;

  private readonly _rows = rows(this.view.list_lb, MailRow, ({ mail_id }) => this._open(mail_id));

  protected override subscribe() {
    this.hear(EventEnum.MAIL_DATA, this._draw);
    this.hear(EventEnum.MAIL_INFO, this._draw);
    this.onTap(this.view.btn_lq, this._claimAll);
    this.onTap(this.view.btn_sc, this._deleteAll);
    this.restAtFirst(this.view.btn_lq, this.view.btn_sc);
    new Rqst11700().send();
  }

  private _draw() {
    this._rows.array = model.newestFirst;
    this.view.btn_lq.gray = !model.hasNews;
    this.view.btn_sc.gray = !this._read.length;
  }

  private get _read() {
    return model.newestFirst.filter(({ mailState }) => mailState === MailState.READ);
  }

  private _open(id: number) {
    this.child(MailTipMediator).flushData(id);
    this._draw();
    if (!model.getMailInfoById(id)) new Rqst11701(id).send();
  }

  private _claimAll() {
    if (model.hasNews) new Rqst11703(MailOrder.CLAIM).send();
    else TipManager.install.showTip(NOTHING_TO_CLAIM);
  }

  private _deleteAll() {
    const read = this._read;
    if (read.some(waits)) TipManager.install.showTip(STILL_TO_CLAIM);
    else if (!read.length) TipManager.install.showTip(NOTHING_TO_DELETE);
    else new Rqst11703(MailOrder.DELETE).send();
  }
}
