/** The player's heroes and their places in the team. */
import { list, text, u8, u32, u64 } from '../formats/kinds';
import { claim, reply, request, vagueQuestion } from '../formats/message';
import { record } from '../formats/record';
import { StruckGeneral, StruckGeneralPos, StruckGoodsAddInfo, StruckIdList } from './records';

/** The slots whose heroes fight, and those whose heroes only lend their fate bonds. */
export const LINEUP_SLOTS: readonly number[] = [1, 2, 3, 4, 5, 6];
export const ASSIST_SLOTS: readonly number[] = [7, 8, 9, 10, 11, 12];

/** With this many heroes in the lineup, a further one needs this part of the hero function to be open. */
export const nextSlotFunction = (filled: number): number => 31 + filled;

export const FormationChange = { TAKE_OFF: 0, PUT_ON: 1, REPLACE: 2, MOVE: 3, FILL_ASSISTS: 4 } as const;

/** What a hero's figures are asked for. */
export const HeroPurpose = { NONE: 0, DETAILS: 1, TRAINING: 2 } as const;

export const SoulForm = { NONE: 0, ATTACK: 1, DEFENCE: 2 } as const;
/** The soul level from which a form can be chosen. */
export const SOUL_FORM_LEVEL = 5;

/** A hero's attributes. */
export class Rqst10900 extends request(10900, ['id', text]) {}
export class Rspd10900 extends reply(10900, { list: list(StruckGoodsAddInfo) }) {}

/** Changes the formation (`FormationChange`). What came of it arrives as 10902 and 10910. */
export class Rqst10901 extends claim(request(10901, ['type', u8], ['pos', u8], ['generalId', text]), {
  until: [10902, 10910],
}) {}
export class Rspd10901 extends reply(10901, {}) {}

/** Heroes with all their figures. `type` repeats the request's `HeroPurpose`; there is none when unasked. */
export class Rqst10902 extends request(10902, ['id', text], ['type', u8]) {}
export class Rspd10902 extends reply(10902, { list: list(StruckGeneral), type: u8 }) {}

/** What the two soul forms would give, attack first. */
export class Rqst10903 extends vagueQuestion(request(10903, ['id', text])) {}
export class Rspd10903 extends reply(10903, {
  att_list: list(StruckGoodsAddInfo),
  def_list: list(StruckGoodsAddInfo),
}) {}

/** Chooses a soul form: 1 attack, 2 defence. */
export class Rqst10904 extends request(10904, ['id', text], ['type', u8]) {}
export class Rspd10904 extends reply(10904, { id: text }) {}

/** Assist slots that changed. */
export class Rspd10910 extends reply(10910, { change: list(StruckGeneralPos) }) {}

/** The heroes of the collection that the player has owned, by the record of their first star step. */
export class Rqst12000 extends request(12000) {}
export class Rspd12000 extends reply(12000, { IdLists: list(StruckIdList) }) {}

/** A hero's figures (no message carries it). */
export class StruckGeneralInfo extends record({ power: u64, att: u32, def: u32, life: u64 }) {}
