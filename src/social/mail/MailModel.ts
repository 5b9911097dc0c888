import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { clamp, whole } from '../../basics/numbers';
import { MailBaseVo } from '../../config/mail';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { UIEnum } from '../../core/screens/UIEnum';
import { DateUtils } from '../../core/values/DateUtils';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { GoodsModel } from '../../items/GoodsModel';
import {
  Attachment,
  FREE_TEXT,
  MailOrder,
  MailState,
  type Rspd11701,
  type Rspd11702,
  type StruckMailList,
} from '../../protocol/mail';
import { SceneModel } from '../../world/SceneModel';

/** The template whose parameter is a grade of the fight-soul hall, and the text that names the grades. */
const GRADE = { template: 18, names: 192, highest: 6 };
const ZONE_NAMES = 336;
/** The letters of a date's pattern, each with the text of its unit. */
const DATE_UNITS = { Y: 143, M: 144, D: 184, h: 185, m: 146 };

export const waits = ({ opptionState }: StruckMailList) => opptionState === Attachment.WAITING;
const isNew = ({ mailState }: StruckMailList) => mailState === MailState.NEW;

/** The player's mails, and the texts of those that were opened. */
export class MailModel {
  static readonly instance = renewed(new MailModel());

  mailList = new Map<number, StruckMailList>();
  private readonly _details = new Map<number, Rspd11701>();

  get newestFirst(): StruckMailList[] {
    return [...this.mailList.values()].sort((a, b) => b.time - a.time || a.mail_id - b.mail_id);
  }

  /** Whether anything is new or waits to be claimed. */
  get hasNews(): boolean {
    return [...this.mailList.values()].some((mail) => isNew(mail) || waits(mail));
  }

  getMailById(id: number): StruckMailList | undefined {
    return this.mailList.get(id);
  }

  getMailInfoById(id: number): Rspd11701 | undefined {
    return this._details.get(id);
  }

  getMailBase(template: number): MailBaseVo | undefined {
    return Tables.by(MailBaseVo, 'mainId').get(template);
  }

  subjectOf({ welfareTitle, topical, title }: StruckMailList): string {
    return welfareTitle || (this.getMailBase(topical)?.title ?? title);
  }

  senderOf({ topical }: StruckMailList): string {
    return this.getMailBase(topical)?.sender ?? '';
  }

  setMailDatas(mails: readonly StruckMailList[]) {
    this.mailList = new Map(mails.map((mail) => [mail.mail_id, mail]));
  }

  addMailInfo(details: Rspd11701) {
    this.setInfoExplain(details);
    this._details.set(details.mail_id, details);
    const mail = this.getMailById(details.mail_id);
    if (mail) mail.mailState = MailState.READ;
  }

  updateMail({ code, mailId }: Rspd11702) {
    const mail = this.getMailById(mailId);
    if (code !== MailOrder.CLAIM) this.mailList.delete(mailId);
    else if (mail) claim(mail);
  }

  /** After claiming all nothing is new, but an unopened letter isn't read either: it outlives the next deletion. */
  updateAllDatas(type: number, state: number) {
    if (state !== 1) return;
    for (const mail of this.mailList.values())
      if (type !== MailOrder.CLAIM) {
        if (mail.mailState === MailState.READ) this.mailList.delete(mail.mail_id);
      } else if (waits(mail)) claim(mail);
      else if (isNew(mail)) mail.mailState = MailState.NOTED;
  }

  updateTip() {
    const user = UserModel.instance;
    if (!user.checkFunctionOpenByName(UIEnum.MAIL, 1, false)) return;
    user.updateReddotStatus(UIEnum.MAIL, 1, this.hasNews ? 1 : 0);
  }

  /** Writes the text of a mail that has a template; any other keeps the server's. */
  setInfoExplain(details: Rspd11701) {
    const mail = this.getMailById(details.mail_id);
    const template = mail && this.getMailBase(mail.topical);
    if (!template) return;
    if (template.mainId === GRADE.template) {
      const grade = clamp(whole(details.str), 0, GRADE.highest);
      details.str = LanguageManager.getLang(GRADE.names).split(',')[grade];
    }
    details.content =
      template.mainId === FREE_TEXT
        ? details.str
        : this.infoHandler(details.mail_id, template.content, details.str);
  }

  /** Fills the placeholders in one pass, so that a parameter shows as it is, whatever it holds. */
  infoHandler(mailId: number, template: string, str: string): string {
    const parameters = str.split(',');
    const next = () => parameters.shift() ?? '';
    let isWhole = true;
    const text = template.replace(/\{(\w+)\}/g, (placeholder, word) => {
      switch (word) {
        case 'str':
        case 'name':
          return next();
        case 'time':
          return dateOf(this.getMailById(mailId)?.time ?? 0);
        case 'money': {
          const [amount, type] = [next(), next()];
          isWhole &&= type !== '';
          return amount + MoneyUtil.moneyName(whole(type));
        }
        case 'good':
          return GoodsModel.install.getBase([whole(next()), whole(next())])?.name ?? '';
        case 'running':
          return LanguageManager.getLang(ZONE_NAMES + whole(next()));
        case 'boss':
          return SceneModel.install.monsterBaseVos.get(whole(next()))?.name ?? '';
        default:
          return placeholder;
      }
    });
    return isWhole ? text : '';
  }
}

function claim(mail: StruckMailList) {
  mail.mailState = MailState.READ;
  mail.opptionState = Attachment.TAKEN;
}

function dateOf(seconds: number): string {
  const pattern = Object.entries(DATE_UNITS).map(([letter, unit]) => letter + LanguageManager.getLang(unit));
  return DateUtils.dateFormat(pattern.join(''), seconds * 1000);
}
