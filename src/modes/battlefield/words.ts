/** Texts that several of the battlefield's screens put together. */
import { LanguageManager } from '../../core/data/LanguageManager';
import { DateUtils } from '../../core/values/DateUtils';
import { LogLine, type StruckEscapeBattleRank } from '../../protocol/battlefield';
import { RunningModel } from './RunningModel';

const texts = { MINUTES: 146, SECONDS: 147, UNRANKED: 177, BOSS_IS_UP: 333 };
const lines = { ENDED_THEIRS: 335, ENDED_MINE: 336, BOSS: 344, WON: 352, LOST: 353 };

const lang = (id: number, ...values: (string | number)[]) => LanguageManager.getLang(id, ...values);

/** The player's own place among the day's victors. */
export const placeWords = (rank: number) => rank || lang(texts.UNRANKED);

export const secondsWords = (seconds: number) => seconds + lang(texts.SECONDS);

export const minutesWords = (seconds: number) =>
  DateUtils.secondsFormat(`m${lang(texts.MINUTES)}s${lang(texts.SECONDS)}`, Math.max(0, seconds));

/** When a boss is back, with `after` behind the time; or that it stands. */
export function returnWords(id: number, after = ''): string {
  const seconds = RunningModel.instance.secondsToBoss(id);
  return seconds ? DateUtils.secondsFormat('h:m:s', seconds) + after : lang(texts.BOSS_IS_UP);
}

export function recordWords({ type, rank, nickname, num }: StruckEscapeBattleRank): string {
  if (type !== LogLine.DUEL) {
    const boss = RunningModel.instance.bossVos.get(num);
    return boss ? lang(lines.BOSS, boss.name, rank) : '';
  }
  if (rank === 1) return num ? lang(lines.ENDED_THEIRS, nickname, num) : lang(lines.WON) + nickname;
  return nickname + lang(num ? lines.ENDED_MINE : lines.LOST);
}
