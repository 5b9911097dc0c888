import { text, u16, u32 } from '../formats/kinds';
import { parseRewards } from './kinds';
import { table } from './table';

/** The levels of a normal chapter. */
export const LEVELS = 3;

/** A fight of the sutra route: a level of a normal chapter or, with a `level` above those, a hard chapter. */
export class SutraVo extends table('sutra', {
  chapter: u16,
  level: u16,
  needLv: u16,
  /** A label and a name, with "：" between them. */
  tips: text,
  reward: text,
  /** What the team gains for good. Only a chapter's last level has it. */
  team_att: u32,
  team_def: u32,
  team_life: u32,
  monsters: text,
}) {
  get isHard(): boolean {
    return this.level > LEVELS;
  }

  get getRewards() {
    return parseRewards(this.reward);
  }

  get monsterId(): number {
    return Number.parseInt(this.monsters.split('*')[1], 10);
  }
}
