/** Draws for tickets, one or ten at a time: the treasure hunt, the game hall and the wheel. */
import { sharedTips } from '../../../../src/config/sharedTips';
import { Activity, Rqst14310, Rspd14310 } from '../../../../src/protocol/activities';
import { draws, Rqst14311, Rqst14312, Rspd14311, Rspd14312 } from '../../../../src/protocol/chance';
import { idList } from '../../../../src/protocol/records';
import type { Player } from '../../../core/Player';
import { on, Refusal } from '../../../core/registry';
import { did, timesToday } from '../../hud/deeds';
import { needRun } from '../activity/calendar';
import { Game, named } from './chance';

const NO_HUNTS = 880;

/**
 * `due` names `hunt` itself and `huntsLeft`, declared below; that works because it runs only when
 * called later. The written type is needed, as TypeScript can't infer one from an initializer that
 * refers to itself.
 */
const hunt: Game = new Game(Activity.HUNT, {
  due: (player) => hunt.stakesOf(player) > 0 && huntsLeft(player) > 0,
});
const others = [new Game(Activity.WHEEL), new Game(Activity.GAME_HALL)];

const huntsLeft = (player: Player) => Math.max(0, hunt.config.count_limit - timesToday(player, 'hunt'));

/** Returns the cells that were won. */
function play(player: Player, game: Game, type: number) {
  needRun(player, game.id);
  if (!draws[type]) throw new Refusal(sharedTips.NOT_ON_OFFER);
  game.charge(player, draws[type].tickets);
  const won = Array.from({ length: draws[type].times }, () => game.draw(player));
  game.pay(player, won);
  return idList(won.map((prize) => game.prizes.indexOf(prize) + 1));
}

on(Rqst14310, (player) => player.send(new Rspd14310({ surpuls: huntsLeft(player) })));

on(Rqst14311, (player, { time }) => {
  // A draw must fit whole: ten with seven hunts left is refused. For an unknown `time` the
  // comparison with undefined is false, and `play` refuses it instead.
  if (draws[time]?.times > huntsLeft(player)) throw new Refusal(NO_HUNTS);
  const id_list = play(player, hunt, time);
  // Counted by single hunts, not by requests, and before the reply, so that `surplus` is already
  // lower.
  did(player, 'hunt', id_list.length);
  player.send(new Rspd14311({ surplus: huntsLeft(player), id_list }));
});

// The lookup gets only `others`; the hunt, with its daily count, goes through its own request
// above.
on(Rqst14312, (player, { id, type }) =>
  player.send(new Rspd14312({ id, id_list: play(player, named(others, id), type) })),
);
