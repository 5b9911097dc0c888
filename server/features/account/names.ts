/** What a player may be called. */

import { Sheet } from '../../../sample/data/Sheet';
import { nameWidth, WIDEST_NAME } from '../../../src/protocol/nameWidth';
import type { World } from '../../core/World';
import { peopleOf } from './people';

/** Letters and digits of any script; no blanks, and nothing that a text would take for a command. */
const ALLOWED = /^[\p{L}\p{N}_·]+$/u;

/** Anything that is drawn: no blank, and no mark without a letter. */
const VISIBLE = /[^\p{Z}\p{Cc}\p{Cf}\p{M}\p{Default_Ignorable_Code_Point}\u2800]/u;
const DISRUPTIVE = /[\p{Cc}\p{Zl}\p{Zp}\p{Bidi_Control}]/u;

const sensitiveWords = new Sheet('sample/texts/sensitive_words.tsv').rows.map(({ cells }) => cells.word);

/** The keyword that introduces an item in a notice's parameters. */
const THING = 'item';

/** Some letters are drawn as nothing: with them a name could be blank, or look like another's. */
export const hasInvisible = (name: string) => /\p{Default_Ignorable_Code_Point}/u.test(name);

/** Letters that only look like others, such as full-width ones, make no other name. */
export const isAlike = (one: string, other: string) => one.normalize('NFKC') === other.normalize('NFKC');

export const hasSensitiveWord = (text: string) => sensitiveWords.some((word) => text.includes(word));

/** More than blanks, and nothing that breaks the line or turns what others read after it. */
export const isLegible = (line: string) => VISIBLE.test(line) && !DISRUPTIVE.test(line);

export const isSayable = (line: string, widest: number) =>
  nameWidth(line) <= widest && isLegible(line) && !hasSensitiveWord(line);

export type NameFault = 'taken' | 'characters' | 'length' | 'words';

/** Why a name is refused; undefined when it is allowed and free. */
export function faultOf(world: World, sid: string, name: string): NameFault | undefined {
  if (nameWidth(name) > WIDEST_NAME) return 'length';
  if (!ALLOWED.test(name) || hasInvisible(name) || name === THING) return 'characters';
  if (hasSensitiveWord(name)) return 'words';
  if ([...world.players, ...peopleOf(world, sid)].some((one) => isAlike(one.name, name))) return 'taken';
  return undefined;
}
