/** The mailbox. */
import { list, text, u8, u32 } from '../formats/kinds';
import { claim, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckGoods } from './records';

/** A mail's `opptionState`. */
export const Attachment = { NONE: 0, WAITING: 1, TAKEN: 2 } as const;
/** A mail's `mailState`. Claiming all takes the unopened ones off the news, but they aren't deleted with the read ones. */
export const MailState = { NEW: 0, READ: 1, NOTED: 2 } as const;
export const MailOrder = { CLAIM: 1, DELETE: 2 } as const;
/** The template whose one parameter is the whole text, commas and all. */
export const FREE_TEXT = 22;

/** A mail in the mail list (`opptionState` 0 no attachment, 1 unclaimed, 2 claimed). */
export class StruckMailList extends record({
  mail_id: u32,
  topical: u8,
  time: u32,
  opptionState: u8,
  mailState: u8,
  title: text,
  welfareTitle: text,
}) {}

/** 邮件列表. Also comes unasked, with a new mail. */
export class Rqst11700 extends request(11700) {}
export class Rspd11700 extends reply(11700, { mailList: list(StruckMailList) }) {}

/** 邮件详情. `str` holds the template's parameters, parted by commas. */
export class Rqst11701 extends request(11701, ['mail_id', u32]) {}
export class Rspd11701 extends reply(11701, {
  str: text,
  content: text,
  oppList: list(StruckGoods),
  mail_id: u32,
}) {}

/** 领取或删除一封邮件. `code` is a `MailOrder`. */
export class Rqst11702 extends claim(request(11702, ['code', u8], ['mailId', u32])) {}
export class Rspd11702 extends reply(11702, { code: u8, mailId: u32 }) {}

/** 一键领取或删除. `state` 1 done, 0 failed. */
export class Rqst11703 extends request(11703, ['code', u8]) {}
export class Rspd11703 extends reply(11703, { type: u8, state: u8 }) {}
