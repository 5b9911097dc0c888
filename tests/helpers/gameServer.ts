/** The game's server alone, within the test: no pages, no content, a state of its own. */
import { mkdtempSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { loadFeatures } from '../../server/core/features';
import { GameServer } from '../../server/core/GameServer';
import type { AccessRules } from '../../server/core/local';
import { World } from '../../server/core/World';
import { register, TestClient } from './client';

export async function startGame(
  folder = mkdtempSync(join(tmpdir(), 'game-')),
  rules: AccessRules = {},
  seed = 1,
) {
  await loadFeatures();
  const world = new World(folder, seed);
  const game = new GameServer(world, rules);
  const server = createServer((rq, rs) => void game.serve(rq, rs));
  // A test that computes for seconds would meet the closing of an idle connection with its next request.
  server.keepAliveTimeout = 0;
  server.on('upgrade', (rq, socket, head) => {
    if (!game.connect(rq, socket, head)) socket.destroy();
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const address = `http://127.0.0.1:${port}`;
  return {
    world,
    folder,
    address,
    /** Registers an account and enters the game with a new role. */
    async join(username: string, name = username) {
      const client = await TestClient.play(address, await register(address, username), name);
      return { client, player: world.playerNamed(name)! };
    },
    stop() {
      world.close();
      server.close();
      server.closeAllConnections();
    },
  };
}
