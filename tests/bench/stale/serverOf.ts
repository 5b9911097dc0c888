import type { Player } from '../../../server/core/Player';
import type { World } from '../../../server/core/World';

/** How often the player has looked at something, and what the server writes down as time passes. */
const NOTES = ['deeds', 'income', 'claims'];
const MEETING = /"nextMeeting":\d+/;

/** What the server keeps of a player and only changes for a reason. */
const stateOf = ({ shelf }: Player) =>
  JSON.stringify(shelf.parts.filter(([name]) => !NOTES.includes(name))).replace(MEETING, '');

/** The server's side of a player, which is in the same process. */
export const serverOf = (world: World, name: string) => ({
  /** It tells a deed from a choice. */
  state: () => stateOf(world.playerNamed(name)!),
  /** What the server tells by the second comes at once. */
  passSecond: () => world.passSecond(),
});
export type Server = ReturnType<typeof serverOf>;
