/** Gift codes: each pays every player once. */
import { parseRewards } from '../../../src/config/kinds';
import { Rqst10706, Rspd10706 } from '../../../src/protocol/player';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { rowsOf } from '../../core/sheets';
import { give, shown } from '../items/bag';

const UNKNOWN = 503;
const USED = 504;

const redeemed = part('giftCodes', () => ({ codes: [] as string[] }));

on(Rqst10706, (player, { code }) => {
  const gift = rowsOf('~gift_codes').find((row) => row.code.toUpperCase() === code.trim().toUpperCase());
  if (!gift) throw new Refusal(UNKNOWN);
  const { codes } = redeemed(player);
  if (codes.includes(gift.code)) throw new Refusal(USED);
  codes.push(gift.code);
  give(player, parseRewards(gift.reward), shown.IN_POPUP);
  player.send(new Rspd10706());
});
