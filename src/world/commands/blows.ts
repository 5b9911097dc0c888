/** What the attacks in the world share. */
import { MagicManager } from '../../skills/MagicManager';
import type { ActionProxy } from '../actors/ActionProxy';

/** Effects by their keys: a blow without a skill, and the spark on whoever is struck. */
export const PLAIN_BLOW = '0';
export const STRUCK = '22';

/** Skill 3 has no motion of its own and plays as 2. */
export const playedSkill = (skillid: number) => (skillid === 3 ? 2 : skillid);

/** Plays an effect from one figure at another. Returns whether there is such an effect. */
export function launch(key: string, source: ActionProxy, target: ActionProxy): boolean {
  const magic = MagicManager.of(key);
  MagicManager.createMagic(magic, source, [target]);
  return magic !== undefined;
}
