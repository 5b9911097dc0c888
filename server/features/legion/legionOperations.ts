/*
 * Carries out the requests by which members run their legion, from answering applications to
 * dissolving it. The handler at the end looks up the request's code in a table that gives the
 * least duty and the function to run, and seatOf checks that duty while finding the legion. The
 * functions test their own conditions and throw a Refusal, which ends the request before the reply
 * is sent. Most changes go through the shared helpers of legions, and letters tell those
 * concerned. A number returned by a function replaces the code in the reply.
 */
import { HOUR, MINUTE } from '../../../src/basics/seconds';
import { Duty, LegionEnum, Rqst13604, Rspd13604, Verdict } from '../../../src/protocol/legion';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import type { World } from '../../core/World';
import { money, take } from '../items/bag';
import { accept, turnDown } from './legionJoining';
import {
  appoint,
  awaySince,
  config,
  dissolve,
  holders,
  isFull,
  type Legion,
  leaderOf,
  legionary,
  limitsOf,
  type Member,
  memberOf,
  playersOf,
  release,
  seatOf,
  tips,
  whoIs,
} from './legions';
import { checkName, faultOfText, letters, write } from './legionTexts';

const refusals = {
  ONESELF: 245,
  LEADER_IS_HERE: 247,
  SEATS_TAKEN: 765,
  LETTER_TOO_SOON: 769,
  LEADER_STAYS: 771,
};
const LETTER_SENT = 772;

/** Another member, whose duty is below the player's. */
function subordinate(player: Player, id: number): Member {
  const { legion, member } = seatOf(player);
  const other = memberOf(legion, id);
  if (!other) throw new Refusal(tips.NOT_LISTED);
  // Compares the objects themselves, as both come from the same legion. It stands before the test
  // of duties, which would otherwise catch this case with a less fitting refusal.
  if (other === member) throw new Refusal(refusals.ONESELF);
  // Equal duty is not enough: a deputy cannot touch another deputy.
  if (other.duty >= member.duty) throw new Refusal(tips.NOT_ALLOWED);
  return other;
}

/**
 * Serves both the handing over of the lead and its loss through absence. Everybody in the legion
 * gets the letter, the new leader included.
 */
function crown(world: World, legion: Legion, member: Member) {
  appoint(world, legion, member, Duty.LEADER);
  for (const { id } of legion.members)
    write(world, id, letters.NEW_LEADER, whoIs(world, legion, member.id).name);
}

/** Returns the reply's code, where that is not the operation's own. */
type Operation = (
  player: Player,
  legion: Legion,
  rqst: Pick<Rqst13604, 'id' | 'type' | 'duty' | 'str'>,
) => unknown;

/** The least duty that each operation takes, and what it does. */
const operations: Record<number, [duty: number, run: Operation] | undefined> = {
  [LegionEnum.APPLY]: [
    Duty.ELITE,
    ({ world }, legion, { id, type }) => {
      // The id comes from the request, so it must be that of a pending applicant before either
      // answer is carried out.
      if (!legion.applicants.includes(id)) throw new Refusal(tips.NOT_LISTED);
      (type === Verdict.YES ? accept : turnDown)(world, legion, id);
    },
  ],
  [LegionEnum.AUTO_ADD]: [
    Duty.ELITE,
    ({ world }, legion) => {
      for (const id of legion.applicants) if (!isFull(legion)) accept(world, legion, id);
    },
  ],
  [LegionEnum.AUTO_STATE]: [
    Duty.ELITE,
    (_player, legion, { type }) => {
      // Type 1 switches automatic admission on, anything else switches it off.
      legion.auto = type === 1;
    },
  ],
  [LegionEnum.APPOINT]: [
    Duty.DEPUTY,
    (player, legion, { id, type, duty }) => {
      const other = subordinate(player, id);
      // Every type but YES takes the duty away and makes the other a plain member.
      if (type !== Verdict.YES) return appoint(player.world, legion, other, Duty.MEMBER);
      // The duty asked for must lie from ELITE up to just below the player's own: a deputy can
      // appoint an elite, but no second deputy.
      if (duty < Duty.ELITE || duty >= seatOf(player).member.duty) throw new Refusal(tips.NOT_ALLOWED);
      const seats = limitsOf(legion)[duty === Duty.DEPUTY ? 'deputy' : 'elite'];
      if (holders(legion, duty) >= seats) throw new Refusal(refusals.SEATS_TAKEN);
      return appoint(player.world, legion, other, duty);
    },
  ],
  [LegionEnum.REMOVE]: [
    Duty.DEPUTY,
    (player, legion, { id }) => {
      // The check on the subordinate runs before release, so a refusal leaves the legion as it was
      // and sends no letter.
      release(player.world, legion, subordinate(player, id).id);
      write(player.world, id, letters.EXPELLED, legion.name);
    },
  ],
  [LegionEnum.ASSIGNOR]: [
    Duty.LEADER,
    (player, legion, { id }) => crown(player.world, legion, subordinate(player, id)),
  ],
  [LegionEnum.ACCUSE]: [
    Duty.MEMBER,
    (player, legion, { id }) => {
      const { world } = player;
      // Stays 0 if the accused is not the leader, which the next line refuses like a leader who is
      // present.
      const since = id === leaderOf(legion).id ? awaySince(world, legion, id) : 0;
      // The absence must have lasted the full time: with a delate_time of 48, 47 hours are refused
      // and 48 are enough.
      if (!since || world.clock.now() - since < config.delate_time * HOUR)
        throw new Refusal(refusals.LEADER_IS_HERE);
      take(player, [money(MoneyTypeEnum.GOLD, config.delate_money)]);
      // The accuser takes the lead, whatever duty he had.
      crown(world, legion, seatOf(player).member);
    },
  ],
  [LegionEnum.RENAME]: [
    Duty.LEADER,
    (player, legion, { str }) => {
      // The name is checked before the item is taken, so a refused name does not use it up.
      checkName(player, str);
      take(player, [new StruckReward({ type: GoodsTypeEnum.ITEM, id: config.rename_id, num: 1 })]);
      legion.name = str;
    },
  ],
  [LegionEnum.NOTICE]: [
    Duty.DEPUTY,
    (player, legion, { str }) => {
      // A bad notice is not thrown as a Refusal, because the client still gets a reply, with
      // NOTICE_FAIL as its code. Without a fault the result is no number, and the reply repeats
      // the request's code.
      const fault = faultOfText(str, config.notive);
      if (fault) player.tell(fault);
      else legion.notice = str;
      return fault && LegionEnum.NOTICE_FAIL;
    },
  ],
  [LegionEnum.MAILL]: [
    Duty.MEMBER,
    (player, legion, { str }) => {
      const { world } = player;
      const fault = faultOfText(str, config.mail_linmit);
      if (fault) throw new Refusal(fault);
      const pause = config.mail_cd * MINUTE;
      // The pause belongs to the player, not to the legion: each member has a separate one. It
      // starts only with a letter that passed the check of its text.
      if (world.clock.until(legionary(player).nextLetter, pause)) throw new Refusal(refusals.LETTER_TOO_SOON);
      legionary(player).nextLetter = world.clock.now() + pause;
      for (const { id } of playersOf(world, legion)) write(world, id, letters.CALL, player.name, str);
      player.tell(LETTER_SENT);
    },
  ],
  [LegionEnum.OUT]: [
    Duty.MEMBER,
    (player, legion) => {
      // A leader has to hand over the lead or dissolve the legion instead.
      if (leaderOf(legion).id === player.id) throw new Refusal(refusals.LEADER_STAYS);
      release(player.world, legion, player.id);
    },
  ],
  [LegionEnum.DISSOLVE]: [
    Duty.LEADER,
    ({ world }, legion) => {
      // Keeps hold of the name and the members, because the letters go out after the legion is
      // dissolved.
      const { name, members } = legion;
      dissolve(world, legion);
      for (const { id } of members) write(world, id, letters.DISSOLVED, name);
    },
  ],
};

on(Rqst13604, (player, rqst) => {
  const operation = operations[rqst.code];
  if (!operation) throw new Refusal(tips.NOT_ALLOWED);
  const [duty, run] = operation;
  // Throws before the operation starts if the player has no legion or too low a duty.
  const answer = run(player, seatOf(player, duty).legion, rqst);
  // Operations may pass on whatever a helper returns, so only a number is taken as a code.
  player.send(new Rspd13604({ code: typeof answer === 'number' ? answer : rqst.code }));
});
