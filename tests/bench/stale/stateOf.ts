import type { Player } from '../../../server/core/Player';

/** What the server keeps of a player, but for how often they have looked at something. */
export const stateOf = ({ shelf }: Player) =>
  JSON.stringify(shelf.parts.filter(([name]) => name !== 'deeds'));
