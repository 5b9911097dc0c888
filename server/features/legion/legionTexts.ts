/** The letters that a legion sends, and the checks of what its members write. */

import { sharedTips } from '../../../src/config/sharedTips';
import { nameWidth } from '../../../src/protocol/nameWidth';
import type { Player } from '../../core/Player';
import { Refusal } from '../../core/registry';
import type { World } from '../../core/World';
import { faultOf, hasSensitiveWord, isAlike, isLegible } from '../account/names';
import { nameTips } from '../account/player';
import { sendMail } from '../social/mail';
import { config, legionsOf } from './legions';

export const letters = { ACCEPTED: 8, REFUSED: 9, EXPELLED: 10, DISSOLVED: 11, NEW_LEADER: 12, CALL: 14 };

export function write(world: World, id: number, letter: number, ...parameters: string[]) {
  const player = world.player(id);
  if (player) sendMail(player, letter, parameters);
}

export function checkName({ world, sid }: Player, name: string) {
  const fault = name ? faultOf(world, sid, name) : 'empty';
  // A legion may be called after a player.
  if (fault && fault !== 'taken') throw new Refusal(nameTips[fault]);
  if (nameWidth(name) > config.name_limit) throw new Refusal(nameTips.length);
  if (legionsOf(world, sid).some((legion) => isAlike(legion.name, name))) throw new Refusal(nameTips.taken);
}

/** More lines would push everything else off the screen that shows them. */
const MOST_LINES = 6;

/** The tip that says what is wrong with a notice or a letter. */
export function faultOfText(text: string, widest: number): number | undefined {
  if (!text) return nameTips.empty;
  if (nameWidth(text) > widest) return nameTips.length;
  const lines = text.split('\n');
  if (lines.length > MOST_LINES || !isLegible(lines.join(' '))) return sharedTips.NOT_SAYABLE;
  return hasSensitiveWord(text) ? nameTips.words : undefined;
}
