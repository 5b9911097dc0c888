/** Login to the game, the server's time, and the end of an older login. */
import {
  Rqst10000,
  Rqst10003,
  Rqst10007,
  Rspd10000,
  Rspd10003,
  Rspd10007,
} from '../../../src/protocol/login';
import type { Link } from '../../core/Link';
import { isProven } from '../../core/proof';
import { onLink } from '../../core/registry';
import { isTicketFor } from '../channels/hostLogins';
import { CLOSED, serverOf } from './servers';

const HAS_ROLE = 0;
const HAS_NO_ROLE = 1;
const REFUSED = 2;

const kicks = { MAINTENANCE: 0, ELSEWHERE: 1 };

onLink(Rqst10000, (link, { partid, uid, sid, ftime, sign, other }) => {
  const { world } = link;
  const server = serverOf(world, sid);
  // A host's ticket comes as the signature, or first in the login's extra field.
  const hasTicket = [sign, other.split('-')[0]].some((ticket) => isTicketFor(world, ticket, uid));
  if (!server || !uid || !(hasTicket || isProven(world, 'login', uid, ftime, sign)))
    return link.send(new Rspd10000({ login_state: REFUSED }));
  // A connection belongs to the first account that logs in on it.
  if (link.route !== 'main' || (link.account && link.account.uid !== uid)) return;
  if (server.state === CLOSED) return link.kick(kicks.MAINTENANCE);
  leaveOlder(link, uid);
  link.account = { uid, sid, partid };
  const player = world.playerOf(uid, sid);
  if (player !== link.player) link.leaveRole();
  link.player = player;
  link.send(new Rspd10000({ login_state: link.player ? HAS_ROLE : HAS_NO_ROLE }));
});

/** One session an account: a new login ends the older one. */
function leaveOlder(link: Link, uid: string) {
  for (const other of [...link.world.links])
    if (other !== link && other.account?.uid === uid) other.kick(kicks.ELSEWHERE);
}

onLink(Rqst10003, (link) => link.send(new Rspd10003({ unixtime: link.world.clock.now() })));
onLink(Rqst10007, (link) => link.send(new Rspd10007({ time: link.world.clock.now() })));
