/*
 * Shows one mail in a pop-up and drives its single button. `flushData` stores only the id and
 * draws; each mail event then looks the mail up again by that id, so no mail object is held
 * between draws. The button claims while the mail `waits`, and otherwise deletes.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { centreFew, rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showTone } from '../../core/screens/show';
import { GoodsBaseRender } from '../../items/cells/GoodsBaseRender';
import { showGoods } from '../../items/cells/strip';
import { ATTACHMENT_WIDTH, attachmentUI, mailpopUI } from '../../layouts/modules/mailUI/mailpopUI';
import { Attachment, MailOrder, Rqst11702 } from '../../protocol/mail';
import type { StruckGoods } from '../../protocol/records';
import { MailModel, waits } from './MailModel';

const CLAIM = 65;
const DELETE = 66;

const model = MailModel.instance;

const AttachmentCell = rowOf(attachmentUI, (cell, thing: StruckGoods) =>
  showGoods(cell.spr_item, [thing], { form: GoodsBaseRender, align: 'center' }),
);

/** One mail, with the button that claims its attachment and then deletes it. */
export class MailTipMediator extends screen(mailpopUI) {
  private readonly _cells = rows(this.view.list_item, AttachmentCell);
  mailId = 0;

  override flushData(mailId: number) {
    // An id that the model doesn't know leaves the pop-up as it was, neither opened nor redrawn.
    if (!model.getMailById(mailId)) return;
    this.mailId = mailId;
    this._draw();
    this.view.panel_nr.scrollTo(0);
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.MAIL_DATA, this._draw);
    this.hear(EventEnum.MAIL_INFO, this._draw);
    this.onTap(this.view.btn_qd, this._act);
  }

  private _draw() {
    const { view } = this;
    const mail = model.getMailById(this.mailId);
    // Once the model has lost the mail, the next event closes the pop-up.
    if (!mail) return this.hide();
    const details = model.getMailInfoById(this.mailId);
    view.lb_bt.text = model.subjectOf(mail);
    view.lb_name.text = model.senderOf(mail);
    view.btn_qd.label = LanguageManager.getLang(waits(mail) ? CLAIM : DELETE);
    showTone(view.btn_qd, waits(mail) ? 'grand' : 'second', 'wide');
    // The details come in a reply of their own and may be undefined; text and cells stay empty
    // until `MAIL_INFO` draws again.
    view.lb_nr.text = details?.content ?? '';
    this._cells.array = details?.oppList ?? [];
    centreFew(this._cells, ATTACHMENT_WIDTH);
    this._cells.visible = !!details;
    this._cells.gray = mail.opptionState === Attachment.TAKEN;
  }

  private _act() {
    const mail = model.getMailById(this.mailId);
    if (!mail) return;
    new Rqst11702(waits(mail) ? MailOrder.CLAIM : MailOrder.DELETE, mail.mail_id).send();
    // After a claim the pop-up stays, and its button turns to delete once a redraw finds that the
    // mail no longer waits.
    if (!waits(mail)) this.hide();
  }
}
