/** The levels by name, in the order in which the game goes through them, and the kinds of entity they name. */

import { EntityPointerSelector } from './EntityPointerSelector';
import type { Level } from './engine/Director';
import { EntityHomeControl } from './menu/EntityHomeControl';
import { EntityOpening } from './menu/EntityOpening';
import { EntityGameControl } from './run/EntityGameControl';

export const entityTypes = { EntityOpening, EntityHomeControl, EntityGameControl, EntityPointerSelector };

export const levels: Record<string, Level> = {
  LevelOpening: { entities: [{ type: 'EntityOpening', x: 520, y: 212 }], layer: [] },
  LevelHome: {
    entities: [
      { type: 'EntityHomeControl', x: 0, y: 0 },
      { type: 'EntityPointerSelector', x: 0, y: 0 },
    ],
    layer: [],
  },
  LevelGame: {
    entities: [
      { type: 'EntityGameControl', x: 0, y: 0 },
      { type: 'EntityPointerSelector', x: 0, y: 0 },
    ],
    layer: [],
  },
};
