/** The dice board: a common die for each day of login, a controlled one for each top-up, and a prize on every square. */
import { Service_rewardVo } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import { Activity } from '../../../../src/protocol/activities';
import {
  DieType,
  FACES,
  Rqst14308,
  Rqst14309,
  Rspd14308,
  Rspd14309,
  SQUARES,
} from '../../../../src/protocol/chance';
import type { Player } from '../../../core/Player';
import { command, NotDone, on, onEnter, onNewDay, Refusal } from '../../../core/registry';
import { records } from '../../../core/sheets';
import { operatorCounters } from '../../devtools/operator';
import { give } from '../../items/bag';
import { activityPart, needRun, openRun, schedule } from '../activity/calendar';
import { onPaid } from '../payment';

const NO_DIE = 883;
const CONTROLLED_A_DAY = 3;

const squares = records(Service_rewardVo).filter(({ service_id }) => service_id === Activity.DICE);

/** `day` is the last day whose login die was given; `topUps` are the top-ups that gave a die on that day. */
const boards = activityPart('dice', () => ({
  local: 1,
  common_dice: 0,
  controlled_dice: 0,
  day: 0,
  topUps: 0,
}));

/** The board, with today's die on it. */
function boardOf(player: Player) {
  // The die is given on whichever read comes first each day, so callers go through here and not
  // through `boards`. Only inequality with `day` counts: three days away bring one die, not three.
  // Unused dice of both kinds carry over, while `topUps` starts again at 0.
  const board = boards(player, Activity.DICE);
  const today = player.world.clock.day();
  // While the run is closed nothing is stamped, so `day` stays old and the die is still given on
  // the first read once it opens.
  if (board.day !== today && openRun(player, Activity.DICE))
    Object.assign(board, { day: today, topUps: 0, common_dice: board.common_dice + 1 });
  return board;
}

function stateOf(player: Player) {
  const { local, common_dice, controlled_dice } = boardOf(player);
  return { local, common_dice, controlled_dice };
}

const tell = (player: Player) => player.send(new Rspd14308(stateOf(player)));

schedule(Activity.DICE, {
  due: (player) => boardOf(player).common_dice + boardOf(player).controlled_dice > 0,
});
// Both hooks call it for its side effect alone, putting today's die on the board.
onEnter(boardOf);
onNewDay(boardOf);

onPaid((player) => {
  // Read before the limit is checked, since on a new day this resets `topUps`; yesterday's three
  // would otherwise block today's first top-up.
  const board = boardOf(player);
  if (!openRun(player, Activity.DICE) || board.topUps >= CONTROLLED_A_DAY) return;
  board.topUps++;
  board.controlled_dice++;
  tell(player);
});

on(Rqst14308, tell);

on(Rqst14309, (player, { type, count: chosen }) => {
  needRun(player, Activity.DICE);
  const isControlled = type === DieType.CONTROLLED;
  // A controlled die needs a face from 1 to FACES. For a common one the sent count is ignored and
  // rolled below; a type that is neither is refused.
  if (isControlled ? chosen < 1 || chosen > FACES : type !== DieType.COMMON)
    throw new Refusal(sharedTips.NOT_ON_OFFER);
  const board = boardOf(player);
  const dice = isControlled ? 'controlled_dice' : 'common_dice';
  if (!board[dice]) throw new Refusal(NO_DIE);
  const count = isControlled ? chosen : player.random.between(1, FACES);
  board[dice]--;
  // Squares count from 1, so the sum is done from 0 and shifted back. On a board of 20, a 4 from
  // square 19 gives (18 + 4) % 20 + 1 = 3; the last square is 20, never 0.
  board.local = ((board.local - 1 + count) % SQUARES) + 1;
  // `local` has moved already, so the prize is that of the square landed on; a square without a
  // record pays nothing.
  give(player, squares.find(({ id }) => id === board.local)?.reward ?? []);
  player.send(new Rspd14309({ count, ...stateOf(player) }));
});

const MOST_DICE = 0xffffffff;

function addDice(player: Player, dice: 'common_dice' | 'controlled_dice', amount: number) {
  needRun(player, Activity.DICE);
  const board = boardOf(player);
  // The sum stops at the largest unsigned 32-bit number.
  board[dice] = Math.min(board[dice] + amount, MOST_DICE);
  tell(player);
}

operatorCounters[4] = (player, amount) => addDice(player, 'common_dice', amount);
operatorCounters[5] = (player, amount) => addDice(player, 'controlled_dice', amount);

command('board 5 2 18', 'The dice board: common dice, controlled dice, the square', (player, given) => {
  if (!openRun(player, Activity.DICE)) throw new NotDone('the dice board is not open: activity 15');
  // Numbers left out fall back to 5 and 2 dice and the current square. The given dice replace
  // those on the board and aren't added.
  const [common_dice = 5, controlled_dice = 2, local = boardOf(player).local] = given.map(Number);
  Object.assign(boardOf(player), { common_dice, controlled_dice, local });
  tell(player);
});
