/** Charge packs. Any top-up pays for the first; the others are products, some on offer only after another is claimed. */
import { parseRewards } from '../../../src/config/kinds';
import { FirstChargeVo } from '../../../src/config/packs';
import { TOP_UPS } from '../../../src/config/recharge';
import { sharedTips } from '../../../src/config/sharedTips';
import { PackAction, PackState, PackType, packTab, Rqst14300, Rspd14300 } from '../../../src/protocol/packs';
import { StruckReddot } from '../../../src/protocol/player';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { dotsFrom } from '../account/player';
import { give, shown } from '../items/bag';
import { onPaid, payBack, sell } from './payment';

const PACKS_FUNCTION = 31;
/** Only this host's edition has them, in the place of the first one. */
const OF_WANBA: readonly number[] = [PackType.STARTER, PackType.SIX_YUAN];
const WANBA = 8900;

const packs = part('packs', () => ({ states: {} as Record<number, number> }));

/**
 * Only packs that have changed are stored; one without an entry is unpaid.
 */
const stateOf = (player: Player, type: number): number => packs(player).states[type] ?? PackState.UNPAID;

function tell(player: Player, type: number) {
  player.send(new Rspd14300({ type, code: stateOf(player, type) }));
}

function ready(player: Player, type: number) {
  packs(player).states[type] = PackState.READY;
  tell(player, type);
}

// Each of these packs is tied to its own product. The first has none and is left out: it is made
// ready by `onPaid` below.
for (const { id, payid, notes } of records(FirstChargeVo).filter(({ id }) => id !== PackType.FIRST)) {
  // `after` may name several packs, separated by commas, and one of them claimed is enough. One
  // that is paid but not yet claimed doesn't count.
  const isNext = (player: Player) =>
    !notes.after ||
    notes.after.split(',').some((type) => stateOf(player, Number(type)) === PackState.CLAIMED);
  // A confirmation may find the player gone: the order was for their edition.
  const isInEdition = ({ main }: Player) => !OF_WANBA.includes(id) || !main || main.account?.partid === WANBA;
  // The order of packs and the edition matter only when ordering. Delivery looks at the state
  // alone, so a payment that arrives late still makes its pack ready, and a second one for a pack
  // that is ready or claimed is sent back as gold.
  sell([payid], {
    offers: (player) => stateOf(player, id) === PackState.UNPAID && isNext(player) && isInEdition(player),
    deliver: (player, product) =>
      stateOf(player, id) === PackState.UNPAID ? ready(player, id) : payBack(player, product),
  });
}

onPaid((player, { type }) => {
  // Buying one of the packs above isn't a plain top-up and leaves the first untouched. Once it is
  // ready or claimed, later top-ups don't bring it back.
  if (type === TOP_UPS && stateOf(player, PackType.FIRST) === PackState.UNPAID) ready(player, PackType.FIRST);
});

on(Rqst14300, (player, { type, code }) => {
  const pack = recordOf(FirstChargeVo, type);
  if (!pack) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
  // Payment and claim are separate steps: only a ready pack pays out, and it is marked as claimed
  // before the rewards are given, so a repeated request gets none.
  if (code === PackAction.CLAIM && stateOf(player, type) === PackState.READY) {
    packs(player).states[type] = PackState.CLAIMED;
    give(player, parseRewards(pack.rewards), shown.IN_POPUP);
  }
  // Answers in every case: a mere query, or a claim that isn't possible, gets the current state
  // and no refusal.
  tell(player, type);
});

// Dots stand for rewards waiting to be claimed, not for packs that could be bought.
dotsFrom((player) =>
  records(FirstChargeVo)
    .filter(({ id }) => stateOf(player, id) === PackState.READY)
    .map(({ id }) => new StruckReddot({ id: PACKS_FUNCTION, page: packTab(id), state: 1 })),
);
