import { expect } from 'vitest';
import type { Player } from '../../server/core/Player';
import { wealth } from '../../server/features/account/money';
import { bag } from '../../server/features/items/bag';
import type { PacketBase } from '../../src/formats/PacketBase';
import { Rspd11800 } from '../../src/protocol/player';
import type { TestClient } from './client';

/** A check that the server answers a request with a notice, and leaves the player's money and bag as they were. */
export function refusalCheck(client: TestClient, player: Player) {
  const owned = () => JSON.stringify([wealth(player), bag(player)]);
  return async (request: PacketBase) => {
    const before = owned();
    await client.ask(request, Rspd11800);
    expect(owned()).toBe(before);
  };
}
