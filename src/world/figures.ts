/** Finds the figures of the scene layer by the names that they bear there. */
import { Layers } from '../core/screens/Layers';
import type { CollectAvatar } from './actors/CollectAvatar';
import type { DropAvator } from './actors/DropAvator';
import type { MonsterAvatar } from './actors/MonsterAvatar';
import type { PlayerAvatar } from './actors/PlayerAvatar';

export const playerName = (id: number) => `player${id}`;
export const monsterName = (id: number) => `monster${id}`;
export const dropName = (kind: number) => `Drop${kind}`;

export function getPlayer(id: number): PlayerAvatar | undefined {
  return Layers.sceneContainer.getChildByName<PlayerAvatar>(playerName(id));
}

export function getMonster(id: number): MonsterAvatar | CollectAvatar | undefined {
  return Layers.sceneContainer.getChildByName<MonsterAvatar | CollectAvatar>(monsterName(id));
}

export function getDrop(kind: number): DropAvator | undefined {
  return Layers.sceneContainer.getChildByName<DropAvator>(dropName(kind));
}
