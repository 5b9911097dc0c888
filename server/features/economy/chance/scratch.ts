/** Scratch cards and peaches: covered cells, each of which pays a prize that this turn has not paid yet. */
import { sharedTips } from '../../../../src/config/sharedTips';
import { Activity } from '../../../../src/protocol/activities';
import * as wire from '../../../../src/protocol/chance';
import { idList } from '../../../../src/protocol/records';
import { MoneyTypeEnum } from '../../../../src/protocol/things';
import type { Player } from '../../../core/Player';
import { on, Refusal } from '../../../core/registry';
import { give, money, shown, take } from '../../items/bag';
import { activityPart, type Listing, needRun, openRun } from '../activity/calendar';
import { Game, named } from './chance';

const tips = { PEACH_OPEN: 278, SCRATCHED: 881, NONE_LEFT: 882 };

/**
 * `opened` holds cell numbers and `paid` prize ids. They are kept apart because a cell has no
 * fixed prize: it is drawn when the cell is opened.
 */
const turns = activityPart('scratch', () => ({ opened: [] as number[], paid: [] as number[], seen: false }));

interface Rules extends Listing {
  cells: number;
  /** The tip for a cell that is open already. */
  twice: number;
  /** The last prize is a bonus for opening all cells. */
  hasBox?: boolean;
}

class Covered extends Game {
  constructor(
    id: number,
    private readonly _rules: Rules,
  ) {
    super(id, _rules);
  }

  /** Tickets left over after a finished card light no dot. */
  override isDue(player: Player): boolean {
    return super.isDue(player) && this.covered(player).length > 0;
  }

  /**
   * Cells count from 1 and come in ascending order, so opening "all" with too few tickets takes
   * the lowest numbers first.
   */
  covered(player: Player): number[] {
    const { opened } = turns(player, this.id);
    const all = Array.from({ length: this._rules.cells }, (_, index) => index + 1);
    return all.filter((cell) => !opened.includes(cell));
  }

  tell(player: Player) {
    const run = openRun(player, this.id);
    // Once the run is over the list is empty and the end time 0, whatever was left covered.
    const id_list = idList(run ? this.covered(player) : []);
    // Puts out the dot of the peaches, whose `due` looks at this mark.
    turns(player, this.id).seen = true;
    player.send(new wire.Rspd14313({ activity_id: this.id, id_list, end_time: run?.ends ?? 0 }));
  }

  /** "All" are as many as the player can pay for. */
  open(player: Player, cell: number) {
    needRun(player, this.id);
    const covered = this.covered(player);
    if (!covered.length) throw new Refusal(tips.NONE_LEFT);
    // A finished card was refused just above with its own tip. Here a cell number out of range
    // gets the same tip as one that is open already, since neither is among the covered.
    if (cell !== wire.ALL_CELLS && !covered.includes(cell)) throw new Refusal(this._rules.twice);
    // With 3 tickets and 5 covered cells the first 3 are opened. With no tickets it still asks for
    // one, so that `charge` has a ticket to demand and the request doesn't pass as an opening of
    // nothing.
    const cells = cell === wire.ALL_CELLS ? covered.slice(0, this.stakesOf(player) || 1) : [cell];
    this.charge(player, cells.length);

    const { opened, paid } = turns(player, this.id);
    // The bonus is kept out of the draw, so that no single cell can pay it.
    const pool = this._rules.hasBox ? this.prizes.slice(0, -1) : this.prizes;
    // `left` is filtered anew for each cell and `paid` grows within the loop; otherwise opening
    // several at once could pay one prize twice. The pool therefore needs at least as many prizes
    // as there are cells.
    const won = cells.map(() => {
      const left = pool.filter(({ id }) => !paid.includes(id));
      const prize = this.draw(player, left);
      paid.push(prize.id);
      return prize;
    });
    opened.push(...cells);
    // `covered` was listed before this opening, so equal lengths mean that nothing stays covered.
    const isLast = cells.length === covered.length;
    // With a box the pool is one shorter than the prizes: of 10, `slice(9)` leaves the bonus.
    // Without one the pool is the whole list and the slice is empty.
    if (isLast) won.push(...this.prizes.slice(pool.length));
    this.pay(player, won);
    const reward = won.map((prize) => prize.reward);
    player.send(new wire.Rspd14314({ activiy_id: this.id, local: idList(cells), reward }));
    // After a single prize the page doesn't ask, and would keep the last cover.
    if (isLast && won.length === 1) this.tell(player);
  }
}

const card = { cells: wire.CARD_CELLS, twice: tips.SCRATCHED };
const cards = [
  new Covered(Activity.SCRATCH, { ...card, hasBox: true }),
  new Covered(Activity.SCRATCH_2, card),
];
const peaches = new Covered(Activity.PEACHES, {
  cells: wire.PEACHES,
  twice: tips.PEACH_OPEN,
  due: (player) => !turns(player, Activity.PEACHES).seen,
});
const games = [...cards, peaches];

on(wire.Rqst14313, (player, { activiy_id }) => named(games, activiy_id).tell(player));
on(wire.Rqst14314, (player, { activity_id, locol }) => named(games, activity_id).open(player, locol));

on(wire.Rqst14331, (player, { activtyid, amount }) => {
  // Only the cards are searched, so tickets for the peaches can't be bought here.
  const game = named(cards, activtyid);
  // For the cards `count_limit` is the price of one ticket in diamonds. An amount of 0 makes the
  // price 0, which is refused below.
  const price = game.config.count_limit * amount;
  needRun(player, game.id);
  if (!price) throw new Refusal(sharedTips.NOT_ON_OFFER);
  // A finished card has no use for more tickets, so this is checked before any diamonds are taken.
  if (!game.covered(player).length) throw new Refusal(tips.NONE_LEFT);
  take(player, [money(MoneyTypeEnum.DIAMOND, price)]);
  give(player, game.stakes(amount), shown.AT_ONCE);
  player.send(new wire.Rspd14331({ type: activtyid }));
});
