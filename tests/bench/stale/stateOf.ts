import type { Player } from '../../../server/core/Player';

/** How often the player has looked at something, and what the server writes down as time passes. */
const NOTES = ['deeds', 'income', 'claims'];
const MEETING = /"nextMeeting":\d+/;

/** What the server keeps of a player and only changes for a reason. */
export const stateOf = ({ shelf }: Player) =>
  JSON.stringify(shelf.parts.filter(([name]) => !NOTES.includes(name))).replace(MEETING, '');
