/** The lists of members and applicants, and the log: always of the player's own legion, whichever a request names. */

import {
  Duty,
  Roster,
  Rqst13603,
  Rqst13618,
  Rspd13603,
  Rspd13618,
  StruckLegionLog,
  StruckMemberList,
} from '../../../src/protocol/legion';
import { on } from '../../core/registry';
import type { World } from '../../core/World';
import { mightOf } from '../account/somebody';
import { live } from './legionLife';
import { awaySince, faceOf, holders, type Legion, memberOf, seatOf, whoIs } from './legions';

const NO_APPLICATIONS = 105;

/**
 * Serves applicants too: they have no member entry, so duty and donations fall back to 0.
 */
function describe(world: World, legion: Legion, id: number): StruckMemberList {
  const who = whoIs(world, legion, id);
  // The row calls the fashion its head, so it is taken out before the rest of the face is spread.
  const { fashion, ...face } = faceOf(who);
  // The entry's figure for today is valid only if its day is the present one; otherwise the row
  // shows 0.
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
  // Applicants are shown from ELITE upwards, the members to everybody in the legion.
  const { legion } = seatOf(player, ofApplicants ? Duty.ELITE : Duty.MEMBER, NO_APPLICATIONS);
  // Must precede the list, since catching up can change applicants, donations and duties.
  live(world, legion);
  // Sorted by duty, then power; where the duties are all 0, power alone decides.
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
  // A kind without any entries gives an empty log.
  const log = (legion.logs[type] ?? []).map(
    (line, index) => new StruckLegionLog({ ...line, rank: index + 1 }),
  );
  player.send(new Rspd13618({ type, log }));
});
