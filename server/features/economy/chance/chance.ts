/**
 * What the games of chance share. A game's prizes are its rows of `service_special`, each as likely as its `~weight`;
 * one with a `~notice` is told to everybody in that line of `radio_content`.
 */
import { ServiceConfigVo, ServiceSpecialVo } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import { StruckReward } from '../../../../src/protocol/records';
import { GoodsTypeEnum, moneyItems } from '../../../../src/protocol/things';
import type { Player } from '../../../core/Player';
import { Refusal } from '../../../core/registry';
import { recordOf, records } from '../../../core/sheets';
import { moneyOf } from '../../account/money';
import { countOf, give, merged, shown, take } from '../../items/bag';
import { announce } from '../../social/notices';
import { type Listing, schedule } from '../activity/calendar';

/** The constructor puts the game on the calendar. By default its red dot is lit while the player can pay for a play. */
export class Game {
  readonly prizes;
  readonly config;

  constructor(
    readonly id: number,
    listing: Listing = {},
  ) {
    this.prizes = records(ServiceSpecialVo).filter(({ type }) => type === id);
    this.config = recordOf(ServiceConfigVo, id)!;
    schedule(id, { due: (player) => this.isDue(player), ...listing });
  }

  isDue(player: Player): boolean {
    return this.stakesOf(player) > 0;
  }

  /** How often the player can pay the activity's `cost`. */
  stakesOf(player: Player): number {
    const { type, id, num } = this.config.cost;
    return Math.floor((type === GoodsTypeEnum.MONEY ? moneyOf(player, id) : countOf(player, type, id)) / num);
  }

  stakes(times: number): StruckReward[] {
    return [new StruckReward({ ...this.config.cost, num: this.config.cost.num * times })];
  }

  charge(player: Player, times: number) {
    take(player, this.stakes(times));
  }

  draw(player: Player, among = this.prizes) {
    return player.random.pickWeighted(among, ({ notes }) => Number(notes.weight));
  }

  /** A page reveals a single prize itself, in its own time; several are listed in the pop-up of rewards. */
  pay(player: Player, won: typeof this.prizes) {
    give(player, merged(won.map(({ reward }) => reward)), won.length > 1 ? shown.IN_POPUP : undefined);
    for (const { reward, notes } of won) {
      const item = reward.type === GoodsTypeEnum.MONEY ? moneyItems[reward.id] : reward.id;
      if (notes.notice)
        announce(player, Number(notes.notice), player.name, item, reward.type || GoodsTypeEnum.ITEM);
    }
  }
}

/** The one of some games that a request names, or a refusal. */
export function named<G extends Game>(games: readonly G[], id: number): G {
  const game = games.find((one) => one.id === id);
  if (!game) throw new Refusal(sharedTips.NOT_RUNNING);
  return game;
}
