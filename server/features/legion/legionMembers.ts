/** Founding and joining a legion, and what its members may do to it and to each other. */

import { Building } from '../../../src/config/city';
import {
  ApplyCode,
  ApplyState,
  Duty,
  EMBLEMS,
  InfoCode,
  LegionEnum,
  Roster,
  Rqst13600,
  Rqst13601,
  Rqst13602,
  Rqst13603,
  Rqst13604,
  Rqst13618,
  Rspd13601,
  Rspd13602,
  Rspd13603,
  Rspd13604,
  Rspd13618,
  Verdict,
} from '../../../src/protocol/legion';
import {
  StruckLegionList,
  StruckLegionLog,
  StruckMemberList,
  StruckReward,
} from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on, onSecond, Refusal } from '../../core/registry';
import type { World } from '../../core/World';
import { wealth } from '../account/money';
import { faultOf, hasSensitiveWord, widthOf } from '../account/names';
import { nameTips } from '../account/player';
import { mightOf } from '../account/somebody';
import { money, take } from '../items/bag';
import { needBuilding } from '../modes/city';
import { sendMail } from '../social/mail';
import { announce } from '../social/notices';
import { attract, live } from './legionLife';
import {
  admit,
  appoint,
  awaySince,
  config,
  dissolve,
  faceOf,
  forgetApplication,
  found,
  isFull,
  type Legion,
  leaderOf,
  legionary,
  legionById,
  legionOf,
  legionsOf,
  limitsOf,
  type Member,
  memberOf,
  playersOf,
  powerOfLegion,
  release,
  seatOf,
  tellLegion,
  tips,
  whoIs,
} from './legions';

const refusals = {
  LEVEL: 86,
  APPLIED_ENOUGH: 94,
  NO_APPLICATIONS: 105,
  ONESELF: 245,
  LEADER_IS_HERE: 247,
  SEATS_TAKEN: 765,
  LETTER_TOO_SOON: 769,
  LEADER_STAYS: 771,
};
const LETTER_SENT = 772;
const APPLIED = 774;
const letters = { ACCEPTED: 8, REFUSED: 9, EXPELLED: 10, DISSOLVED: 11, NEW_LEADER: 12, CALL: 14 };
const FOUNDED = 90;

/** Seconds after which one of the server's people, leading a legion, answers an application. */
const ANSWER_TIME = 20;
const FIRST_APPLICANTS = 3;

function write(world: World, id: number, letter: number, ...parameters: string[]) {
  const player = world.player(id);
  if (player) sendMail(player, letter, parameters);
}

function checkName({ world, sid }: Player, name: string) {
  const fault = name ? faultOf(world, sid, name) : 'empty';
  // A legion may be called after a player.
  if (fault && fault !== 'taken') throw new Refusal(nameTips[fault]);
  if (widthOf(name) > config.name_limit) throw new Refusal(nameTips.length);
  if (legionsOf(world, sid).some((legion) => legion.name === name)) throw new Refusal(nameTips.taken);
}

/** The tip that says what is wrong with a notice or a letter. */
function faultOfText(text: string, widest: number): number | undefined {
  if (!text) return nameTips.empty;
  if (widthOf(text) > widest) return nameTips.length;
  return hasSensitiveWord(text) ? nameTips.words : undefined;
}

function needNewcomer(player: Player, level: number) {
  if (legionOf(player)) throw new Refusal(tips.HAS_LEGION);
  if (wealth(player).lv < level) throw new Refusal(refusals.LEVEL, level);
  needBuilding(player, Building.LEGION);
}

// Founding and joining

on(Rqst13600, (player, { code, name, icon, skin, notive }) => {
  const { world, sid } = player;
  if (code === InfoCode.CREATE) {
    needNewcomer(player, config.create_lv);
    checkName(player, name);
    const fault = faultOfText(notive, config.notive);
    if (fault) throw new Refusal(fault);
    if ([icon, skin].some((number) => number < 1 || number > EMBLEMS)) throw new Refusal(tips.NOT_ALLOWED);
    take(player, [money(config.type, config.cost)]);
    const legion = found(world, sid, { name, icon, skin, notice: notive });
    admit(world, legion, player.id, Duty.LEADER);
    for (let count = 0; count < FIRST_APPLICANTS; count++) attract(world, legion);
    announce(world, FOUNDED, player.name, name);
  }
  const legion = legionOf(player);
  // Who has just left asks once more, and an answer would open the screen again.
  if (!legion) return;
  live(world, legion);
  tellLegion(player);
});

function stateOf(player: Player, legion: Legion): number {
  if (legionOf(player)) return ApplyState.CLOSED;
  return legion.applicants.includes(player.id) ? ApplyState.PENDING : ApplyState.OPEN;
}

on(Rqst13601, (player) => {
  const { world, sid } = player;
  const list = legionsOf(world, sid)
    .map((legion) => {
      const { id, name, lv, icon, skin, members, notice } = legion;
      const leader = whoIs(world, legion, leaderOf(legion).id);
      return new StruckLegionList({
        ...{ id, name, lv, icon, skin },
        col_id: leader.id,
        col_name: leader.name,
        menber: members.length,
        manifest: notice,
        state: stateOf(player, legion),
        power: powerOfLegion(world, legion),
      });
    })
    .sort((a, b) => b.lv - a.lv || b.power - a.power)
    .map((row, index) => Object.assign(row, { rank: index + 1 }));
  player.send(new Rspd13601({ list }));
});

function accept(world: World, legion: Legion, id: number) {
  admit(world, legion, id);
  write(world, id, letters.ACCEPTED, legion.name);
}

function turnDown(world: World, legion: Legion, id: number) {
  forgetApplication(world, legion, id);
  write(world, id, letters.REFUSED, legion.name);
}

function apply(player: Player, legion: Legion) {
  const { applied } = legionary(player);
  needNewcomer(player, config.join_lv);
  if (applied[legion.id]) return;
  if (isFull(legion)) throw new Refusal(tips.FULL);
  if (Object.keys(applied).length >= config.max) throw new Refusal(refusals.APPLIED_ENOUGH);
  if (legion.auto) return accept(player.world, legion, player.id);
  legion.applicants.push(player.id);
  applied[legion.id] = player.world.clock.now();
  // After a search the list returns to its first page, where the stamp isn't seen.
  player.tell(APPLIED, legion.name);
}

on(Rqst13602, (player, { code, legion_id }) => {
  const legion = legionById(player.world, player.sid, legion_id);
  if (!legion) throw new Refusal(tips.NO_SUCH_LEGION);
  if (code === ApplyCode.APPLY) apply(player, legion);
  else forgetApplication(player.world, legion, player.id);
  player.send(new Rspd13602({ legion_id, state: stateOf(player, legion) }));
});

onSecond((player) => {
  const { world, sid } = player;
  for (const [id, time] of Object.entries(legionary(player).applied)) {
    const legion = world.clock.now() - time >= ANSWER_TIME && legionById(world, sid, Number(id));
    if (!legion || world.player(leaderOf(legion).id) || legionOf(player)) continue;
    world.act(player, () => (isFull(legion) ? turnDown : accept)(world, legion, player.id));
  }
});

// Lists. They are of the player's own legion, whichever the request names.

const holders = (legion: Legion, duty: number) => legion.members.filter((one) => one.duty === duty).length;

function describe(world: World, legion: Legion, id: number): StruckMemberList {
  const who = whoIs(world, legion, id);
  const { fashion, ...face } = faceOf(who);
  const member = memberOf(legion, id);
  return new StruckMemberList({
    ...face,
    player_id: id,
    head: fashion,
    state: awaySince(world, legion, id),
    duty: member?.duty ?? 0,
    s_donate: member?.total ?? 0,
    d_donate: member?.day === world.clock.day() ? member.today : 0,
    power: mightOf(who),
  });
}

on(Rqst13603, (player, { code }) => {
  const { world } = player;
  const ofApplicants = code === Roster.APPLICANTS;
  const { legion } = seatOf(player, ofApplicants ? Duty.ELITE : Duty.MEMBER, refusals.NO_APPLICATIONS);
  live(world, legion);
  const list = (ofApplicants ? legion.applicants : legion.members.map(({ id }) => id))
    .map((id) => describe(world, legion, id))
    .sort((a, b) => b.duty - a.duty || b.power - a.power)
    .map((row, index) => Object.assign(row, { rank: index + 1 }));
  const [deputy, elite] = [holders(legion, Duty.DEPUTY), holders(legion, Duty.ELITE)];
  const auto = Number(legion.auto);
  player.send(new Rspd13603({ code, deputy, elite, member: legion.members.length, list, auto }));
});

on(Rqst13618, (player, { type }) => {
  const { legion } = seatOf(player);
  live(player.world, legion);
  const log = (legion.logs[type] ?? []).map(
    (line, index) => new StruckLegionLog({ ...line, rank: index + 1 }),
  );
  player.send(new Rspd13618({ type, log }));
});

// Operations

/** Another member, whose duty is below the player's. */
function subordinate(player: Player, id: number): Member {
  const { legion, member } = seatOf(player);
  const other = memberOf(legion, id);
  if (!other) throw new Refusal(tips.NOT_LISTED);
  if (other === member) throw new Refusal(refusals.ONESELF);
  if (other.duty >= member.duty) throw new Refusal(tips.NOT_ALLOWED);
  return other;
}

function crown(world: World, legion: Legion, member: Member) {
  appoint(world, legion, member, Duty.LEADER);
  for (const { id } of legion.members)
    write(world, id, letters.NEW_LEADER, whoIs(world, legion, member.id).name);
}

/** Answers the reply's code, where that is not the operation's own. */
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
      legion.auto = type === 1;
    },
  ],
  [LegionEnum.APPOINT]: [
    Duty.DEPUTY,
    (player, legion, { id, type, duty }) => {
      const other = subordinate(player, id);
      if (type !== Verdict.YES) return appoint(player.world, legion, other, Duty.MEMBER);
      if (duty < Duty.ELITE || duty >= seatOf(player).member.duty) throw new Refusal(tips.NOT_ALLOWED);
      const seats = limitsOf(legion)[duty === Duty.DEPUTY ? 'deputy' : 'elite'];
      if (holders(legion, duty) >= seats) throw new Refusal(refusals.SEATS_TAKEN);
      return appoint(player.world, legion, other, duty);
    },
  ],
  [LegionEnum.REMOVE]: [
    Duty.DEPUTY,
    (player, legion, { id }) => {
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
      const since = id === leaderOf(legion).id ? awaySince(world, legion, id) : 0;
      if (!since || world.clock.now() - since < config.delate_time * 3600)
        throw new Refusal(refusals.LEADER_IS_HERE);
      take(player, [money(MoneyTypeEnum.GOLD, config.delate_money)]);
      crown(world, legion, seatOf(player).member);
    },
  ],
  [LegionEnum.RENAME]: [
    Duty.LEADER,
    (player, legion, { str }) => {
      checkName(player, str);
      take(player, [new StruckReward({ type: GoodsTypeEnum.ITEM, id: config.rename_id, num: 1 })]);
      legion.name = str;
    },
  ],
  [LegionEnum.NOTICE]: [
    Duty.DEPUTY,
    (player, legion, { str }) => {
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
      if (world.clock.now() < legionary(player).nextLetter) throw new Refusal(refusals.LETTER_TOO_SOON);
      legionary(player).nextLetter = world.clock.now() + config.mail_cd * 60;
      for (const { id } of playersOf(world, legion)) write(world, id, letters.CALL, player.name, str);
      player.tell(LETTER_SENT);
    },
  ],
  [LegionEnum.OUT]: [
    Duty.MEMBER,
    (player, legion) => {
      if (leaderOf(legion).id === player.id) throw new Refusal(refusals.LEADER_STAYS);
      release(player.world, legion, player.id);
    },
  ],
  [LegionEnum.DISSOLVE]: [
    Duty.LEADER,
    ({ world }, legion) => {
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
  const answer = run(player, seatOf(player, duty).legion, rqst);
  player.send(new Rspd13604({ code: typeof answer === 'number' ? answer : rqst.code }));
});
