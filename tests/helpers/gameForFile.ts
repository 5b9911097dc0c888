import { rmSync } from 'node:fs';
import { afterAll } from 'vitest';
import { startGame } from './gameServer';

/** A game server that ends with the test file and leaves nothing behind. */
export async function gameForFile() {
  const game = await startGame();
  afterAll(() => {
    game.stop();
    rmSync(game.folder, { recursive: true });
  });
  return game;
}
