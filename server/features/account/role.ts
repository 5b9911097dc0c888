/** A new player's role, with the first hero and a little money. */
import { parseRewards } from '../../../src/config/kinds';
import { GameConfigVo } from '../../../src/config/player';
import { StruckReward } from '../../../src/protocol/records';
import { Rqst10001, Rspd10001 } from '../../../src/protocol/role';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { warnOnce } from '../../core/faults';
import type { Link } from '../../core/Link';
import { CROWD } from '../../core/local';
import { onLink } from '../../core/registry';
import { records, rowsOf } from '../../core/sheets';
import type { World } from '../../core/World';
import { place } from '../heroes/heroes';
import { give } from '../items/bag';
import { faultOf } from './names';

const FAILED = 0;
const CREATED = 1;
const codes = { taken: 2, characters: 3, length: 4, words: 5 };
const TOO_MANY = 6;

const FIRST_PLACE = 2;

/** Of the roles that were made and never entered, the oldest goes when there are more: it is soon made again. */
const MOST_UNENTERED = 1000;

/**
 * Roles that one caller may make in a day, more than any household or class does. Rankings and other lists look at every
 * role, so that whoever made thousands would hold up everybody.
 */
const MOST_A_DAY = 300 * CROWD;
/** How many each caller has made on that day. */
const made = { day: 0, by: new Map<string, number>() };

function madeToday({ world, caller }: Link): number {
  const day = world.clock.day();
  if (made.day !== day) Object.assign(made, { day, by: new Map() });
  return made.by.get(caller) ?? 0;
}

function forgetUnentered(world: World) {
  const connected = new Set([...world.links].map((link) => link.player));
  const idle = [...world.players].filter((player) => !player.hasPlayed && !connected.has(player));
  for (const player of idle.slice(0, Math.max(0, idle.length - MOST_UNENTERED))) world.removePlayer(player);
}

onLink(Rqst10001, (link, { sex, name, pos }) => {
  const { world, account } = link;
  if (!account) return;
  const answer = (code: number, id = 0) => link.send(new Rspd10001({ code, id }));
  // The enter button can be pressed twice.
  if (link.player) return answer(CREATED, link.player.id);
  const hero = records(GameConfigVo)[0].generals[pos - 1];
  if (!hero || (sex !== 1 && sex !== 2)) return answer(FAILED);
  const count = madeToday(link);
  if (count >= MOST_A_DAY) {
    warnOnce(
      `From one address came ${MOST_A_DAY} new roles today. It gets no more until midnight. CROWD allows more.`,
    );
    return answer(TOO_MANY);
  }
  const fault = faultOf(world, account.sid, name);
  if (fault) return answer(codes[fault]);

  const player = world.addPlayer({ ...account, name, sex });
  const [first] = give(player, [new StruckReward({ type: GoodsTypeEnum.GENERAL, id: Number(hero), num: 1 })]);
  place(player, first, FIRST_PLACE);
  for (const { reward } of rowsOf('~start')) give(player, parseRewards(reward));
  link.player = player;
  forgetUnentered(world);
  world.afterwards(() => made.by.set(link.caller, count + 1));
  answer(CREATED, player.id);
});
