/** What a player may be called. */
import { Sheet } from '../../../sample/data/Sheet';
import type { World } from '../../core/World';
import { peopleOf } from './people';

/** Letters and digits of any script; no blanks, and nothing that a text would take for a command. */
const ALLOWED = /^[\p{L}\p{N}_·]+$/u;
const WIDEST = 12;

const sensitiveWords = new Sheet('sample/texts/sensitive_words.tsv').rows.map(({ cells }) => cells.word);

/** By this word a notice says that a thing follows. */
const THING = 'item';

/** Latin letters count once, all others twice. */
export const widthOf = (name: string) =>
  [...name].reduce((sum, one) => sum + (one > 'ÿ' ? 2 * one.length : 1), 0);

/** Some letters are drawn as nothing: with them a name could be blank, or look like another's. */
export const hasInvisible = (name: string) => /\p{Default_Ignorable_Code_Point}/u.test(name);

export const hasSensitiveWord = (text: string) => sensitiveWords.some((word) => text.includes(word));

export type NameFault = 'taken' | 'characters' | 'length' | 'words';

/** Why nobody can have a name; nothing when it is free. */
export function faultOf(world: World, sid: string, name: string): NameFault | undefined {
  if (widthOf(name) > WIDEST) return 'length';
  if (!ALLOWED.test(name) || hasInvisible(name) || name === THING) return 'characters';
  if (hasSensitiveWord(name)) return 'words';
  if (world.playerNamed(name) || peopleOf(world, sid).some((one) => one.name === name)) return 'taken';
  return undefined;
}
