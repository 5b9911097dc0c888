import { rmSync } from 'node:fs';
import { afterAll, expect, it, vi } from 'vitest';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { playDays } from '../../bench/keen/days';
import { faultsOf } from '../../bench/keen/pace';
import { Seat, UNHURRIED } from '../../bench/keen/Seat';
import { belongingsOf, isGift, MOST_GIFTS } from '../../helpers/belongings';
import { startGame } from '../../helpers/gameServer';

/** Asks for every gift again, until it stops coming. */
class GreedySeat extends Seat {
  override async does(rqst: PacketBase): Promise<boolean> {
    let before = belongingsOf(this.player);
    const isDone = await super.does(rqst);
    for (let times = 0; isGift(before, belongingsOf(this.player)); times++) {
      if (times > MOST_GIFTS) throw new Error(`${rqst.constructor.name} gives without end`);
      before = belongingsOf(this.player);
      await super.does(rqst);
    }
    return isDone;
  }
}

const game = await startGame(undefined, UNHURRIED);
afterAll(() => {
  game.stop();
  rmSync(game.folder, { recursive: true });
});

it("a keen player's first day keeps the pace, without a fault and without an endless gift", async () => {
  const errors = vi.spyOn(console, 'error');
  for await (const evening of playDays(new GreedySeat(game, '勤快人'), 1)) {
    expect(faultsOf([evening])).toEqual([]);
    expect(evening.task).toBeGreaterThan(1100);
  }
  expect(errors).not.toHaveBeenCalled();
}, 180_000);
