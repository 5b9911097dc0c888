/** The mailbox, and the one door to it: `sendMail` for the letters of `mail_content`, `sendLetter` for a free text. */
import { parseRewards } from '../../../src/config/kinds';
import {
  Attachment,
  FREE_TEXT,
  MailOrder,
  MailState,
  Rqst11700,
  Rqst11701,
  Rqst11702,
  Rqst11703,
  Rspd11700,
  Rspd11701,
  Rspd11702,
  Rspd11703,
  StruckMailList,
} from '../../../src/protocol/mail';
import { StruckGoods, StruckReward } from '../../../src/protocol/records';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, on, onEnter, Refusal } from '../../core/registry';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { dotsFrom } from '../account/player';
import { give, merged, shown, surplus } from '../items/bag';

interface Mail {
  id: number;
  template: number;
  time: number;
  title: string;
  parameters: string;
  things: { type: number; id: number; num: number }[];
  isRead: boolean;
  /** Claiming all has taken it off the news, though nobody has opened it. */
  isNoted?: boolean;
  isClaimed: boolean;
}

/** Beyond this many mails that have nothing to claim, a new one takes the place of the oldest of them. */
const ROOM = 100;
/** A month of a keen player who claims nothing. The list is sent whole, and must fit a frame. */
const MOST = 500;
/** What takes the place of the oldest mails beyond that. */
const GATHERED = {
  template: FREE_TEXT,
  title: '旧信里的东西',
  parameters: '信箱满了，最旧的信先收走了。信里还没领的东西，都放在这里。',
};
const WELCOME = { template: 1, things: '0*1*50,0*0*10000' };

/** The letter with what no longer fitted into the bag. */
const SURPLUS = 28;

const NOTHING_TO_CLAIM = 10;
const STILL_TO_CLAIM = 11;
const NO_SUCH_MAIL = 740;
const BAG_FULL = 749;

const empty = () => ({ next: 1, mails: [] as Mail[], isWelcomed: false });

export const mailbox = part('mail', empty, gatherOldest);

const waits = ({ things, isClaimed }: Mail) => things.length > 0 && !isClaimed;
const isNew = ({ isRead, isNoted }: Mail) => !isRead && !isNoted;
const isNews = (mail: Mail) => isNew(mail) || waits(mail);

/**
 * Sends a letter of `mail_content`, also to an absent player. The parameters fill its placeholders in order: `{time}`
 * takes none, `{money}` an amount and a money type, `{good}` a kind and an id, `{boss}` a monster's id.
 *
 *     sendMail(player, 3, [boss.id, place], parseRewards('0*1*100'));
 */
export function sendMail(
  player: Player,
  template: number,
  parameters: readonly (string | number)[] = [],
  things: readonly StruckReward[] = [],
) {
  post(player, template, '', parameters.map((one) => String(one).replaceAll(',', '，')).join(), things);
  tellMails(player);
}

/** Sends a letter with a subject and a text of its own. */
export function sendLetter(
  player: Player,
  title: string,
  text: string,
  things: readonly StruckReward[] = [],
) {
  post(player, FREE_TEXT, title, text, things);
  tellMails(player);
}

/** One letter holds all of it, so that a full bag fills no mailbox. */
surplus.send = (player, things) => {
  const own = mailbox(player);
  const before = own.mails.find(({ template }) => template === SURPLUS);
  if (before) remove(player, [before]);
  sendMail(player, SURPLUS, [], merged([...(before ? waitingIn([before]) : []), ...things]));
  player.tell(BAG_FULL);
};

const waitingIn = (mails: readonly Mail[]) =>
  mails.filter(waits).flatMap(({ things }) => things.map((one) => new StruckReward(one)));

/** Makes room in an overfull mailbox; what waited in the oldest mails comes in one. */
function gatherOldest(own: ReturnType<typeof empty>) {
  if (own.mails.length <= MOST) return;
  const { time } = own.mails[own.mails.length - 1];
  const oldest = own.mails.splice(0, own.mails.length - MOST + ROOM);
  own.mails.unshift(mailWith(merged(waitingIn(oldest)), { id: own.next++, time, ...GATHERED }));
}

const mailWith = (
  things: readonly StruckReward[],
  about: Pick<Mail, 'id' | 'time' | 'template' | 'title' | 'parameters'>,
): Mail => ({
  ...about,
  things: things.filter(({ num }) => num > 0).map(({ type, id, num }) => ({ type, id, num })),
  isRead: false,
  isClaimed: false,
});

function post(
  player: Player,
  template: number,
  title: string,
  parameters: string,
  things: readonly StruckReward[],
) {
  const own = mailbox(player);
  const done = own.mails.filter((mail) => !waits(mail));
  if (done.length >= ROOM) own.mails.splice(own.mails.indexOf(done[0]), 1);
  const time = player.world.clock.now();
  own.mails.push(mailWith(things, { id: own.next++, time, template, title, parameters }));
  gatherOldest(own);
}

function tellMails(player: Player) {
  const mailList = mailbox(player).mails.map(
    (mail) =>
      new StruckMailList({
        mail_id: mail.id,
        topical: mail.template,
        time: mail.time,
        opptionState: waits(mail) ? Attachment.WAITING : mail.isClaimed ? Attachment.TAKEN : Attachment.NONE,
        mailState: mail.isRead ? MailState.READ : mail.isNoted ? MailState.NOTED : MailState.NEW,
        welfareTitle: mail.title,
      }),
  );
  player.send(new Rspd11700({ mailList }));
}

function mailOf(player: Player, id: number): Mail {
  const mail = mailbox(player).mails.find((one) => one.id === id);
  if (!mail) throw new Refusal(NO_SUCH_MAIL);
  return mail;
}

function claim(player: Player, mails: readonly Mail[]) {
  const things = waitingIn(mails);
  for (const mail of mails) mail.isRead = mail.isClaimed = true;
  give(player, things, shown.AT_ONCE);
}

function remove(player: Player, mails: readonly Mail[]) {
  const own = mailbox(player);
  own.mails = own.mails.filter((mail) => !mails.includes(mail));
}

on(Rqst11700, tellMails);

on(Rqst11701, (player, { mail_id }) => {
  const mail = mailOf(player, mail_id);
  mail.isRead = true;
  const oppList = mail.things.map(
    ({ type, id, num }) => new StruckGoods({ id: '0', goods_id: id, num, type }),
  );
  player.send(new Rspd11701({ str: mail.parameters, oppList, mail_id }));
});

on(Rqst11702, (player, { code, mailId }) => {
  const mail = mailOf(player, mailId);
  if (code === MailOrder.CLAIM) {
    if (!waits(mail)) throw new Refusal(NOTHING_TO_CLAIM);
    claim(player, [mail]);
  } else {
    if (waits(mail)) throw new Refusal(STILL_TO_CLAIM);
    remove(player, [mail]);
  }
  player.send(new Rspd11702({ code, mailId }));
});

on(Rqst11703, (player, { code }) => {
  const claims = code === MailOrder.CLAIM;
  const mails = mailbox(player).mails.filter(claims ? isNews : ({ isRead }) => isRead);
  const isDone = mails.length > 0 && (claims || !mails.some(waits));
  if (isDone && claims) {
    for (const mail of mails) mail.isNoted = true;
    claim(player, mails.filter(waits));
  } else if (isDone) remove(player, mails);
  player.send(new Rspd11703({ type: code, state: Number(isDone) }));
  // What the bag had no room for has come back.
  if (isDone && claims && mailbox(player).mails.some(waits)) tellMails(player);
});

onEnter((player) => {
  const own = mailbox(player);
  if (own.isWelcomed) return;
  own.isWelcomed = true;
  post(player, WELCOME.template, '', player.name, parseRewards(WELCOME.things));
});

dotsFrom((player) => {
  return mailbox(player).mails.some(isNews) ? [openingOf('MAIL').dot(1)] : [];
});

command(
  'mail 2 7 0*1*100',
  'A letter of mail_content: its id, its parameters and, as the last word, what is attached',
  (player, [template = '34', ...words]) => {
    const things = words.at(-1)?.includes('*') ? parseRewards(words.pop()!) : [];
    sendMail(player, Number(template), words, things);
  },
);

onVeteran((player) => {
  sendMail(player, 38, ['今晚灯市开张，记得早点来占个好位置。']);
  sendMail(player, 34, [], parseRewards('0*1*200,0*0*50000,3*4074*2'));
  sendMail(player, 2, [12], parseRewards('0*1*80,3*4061*1'));
});
