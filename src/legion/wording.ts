/** The legion's sentences, and what is wrong with those that a player types. */

import type { LeagueSkillVo } from '../config/legion';
import { sharedTips } from '../config/sharedTips';
import { LanguageManager } from '../core/data/LanguageManager';
import { findGoods } from '../core/values/goods';
import { StringUtils } from '../core/values/StringUtils';
import { ink, qualityInkOnPaper } from '../layouts/kit/look';
import { HERO_DONATION, LogKind, PeopleEvent, type StruckLegionLog } from '../protocol/legion';
import { nameWidth } from '../protocol/nameWidth';

/** A line of the language table with its places filled. */
export const say = (line: number, ...values: unknown[]) =>
  StringUtils.replace(LanguageManager.getLang(line), ...values);

/** The tip that refuses a name, a notice or a letter; nothing when it may be sent. */
export function faultOfText(text: string, widest: number, emptyTip = sharedTips.EMPTY): number | undefined {
  if (!text) return emptyTip;
  if (nameWidth(text) > widest) return sharedTips.TOO_LONG;
  return LanguageManager.hasSensitiveWord(text) ? sharedTips.SENSITIVE : undefined;
}

// Skills. The names of their bonuses follow these lines, in the order of the skills' ids.

const bonuses = { FIRST: 214, SECOND: 222, LEGION: 230 };

const rounded = (hundredths: number) => `${(Math.round(hundredths / 10) / 10).toFixed(1)}%`;
export const exactPercent = (hundredths: number) => `${hundredths / 100}%`;

export const nature = ({ id, add1 }: LeagueSkillVo) => say(bonuses.FIRST + id) + rounded(add1);
export const natureOther = ({ id, add2 }: LeagueSkillVo) => say(bonuses.SECOND + id) + rounded(add2);
export const legionNature = ({ id, add1 }: LeagueSkillVo) => say(bonuses.LEGION + id) + exactPercent(add1);

// The log. The names of duties follow `APPOINTED`, those of donations `DONATED`.

const lines = { JOINED: 197, LEFT: 198, APPOINTED: 199, DONATED: 204, HERO: 208, SKILL: 209, ALLOTTED: 210 };

/** An entry as rich text. Gifts to skills stand among the donations, where their type 0 tells them apart. */
export function logLine(kind: number, { name: raw, type, item_id, item_num }: StruckLegionLog): string {
  const name = StringUtils.color(StringUtils.escape(raw), ink.heading);
  if (kind === LogKind.DEPOT) {
    const item = findGoods(type, item_id);
    const what = item ? StringUtils.color(`${item.name}*${item_num}`, qualityInkOnPaper[item.quality]) : '';
    return say(lines.ALLOTTED, what, name);
  }
  if (kind === LogKind.PEOPLE) {
    if (type === PeopleEvent.APPOINTED) return say(lines.APPOINTED, name, say(lines.APPOINTED + item_id));
    return say(type === PeopleEvent.JOINED ? lines.JOINED : lines.LEFT, name);
  }
  if (type === HERO_DONATION) return name + say(lines.HERO);
  return type ? say(lines.DONATED, name, say(lines.DONATED + type)) : say(lines.SKILL, name, item_num);
}
