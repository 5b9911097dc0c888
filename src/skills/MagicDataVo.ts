import { MagicHostEnum } from '../config/magic';
import type { MagicChildVo } from './MagicChildVo';

/** A line of the skill-effect file that describes an effect. Times are milliseconds. */
export class MagicDataVo {
  id = 0;
  type = 0;
  /** Its atlas; "0" for none. */
  res = '0';
  /** After the delay; for what flies, the time of the flight unless it has a speed. */
  life = 0;
  dirs = 0;
  /** Pixels a second; for a flying fan, the pixels that its parts cover. */
  moveSpeed = 0;
  /** Missiles: a fixed length of flight. Fixed effects: columns from the source. Fans: parts. */
  num = 0;
  /** Missiles: pixels by which they stop short. Fixed effects: rows from the source. Fans: degrees between parts. */
  angle = 0;
  /** 1: it moves with its host and ends with it. */
  follow = 0;
  host = 0;
  /** The points on the host and on the other one; for a fixed route, its two cells as "column,row". */
  firstPoint = '0';
  secondPoint = '0';
  delayPlay = 0;
  child = '';
  /** 1: one effect serves all targets of a skill. */
  allTarget = 0;
  /** Percent. */
  scale = 100;
  blendMode = 'normal';
  /** Fading out after a flight, and fading in after the delay. */
  ending = 0;
  begin = 0;

  paketName = '';
  readonly childMagic: MagicChildVo[] = [];
  /** The skill that played it last was a rage skill, which dims the field. */
  isSkillMask = false;

  format(fields: readonly string[]): this {
    let at = 0;
    const word = () => fields[at++] ?? '';
    const number = () => Number(word()) || 0;
    this.id = number();
    this.type = number();
    this.res = word();
    this.life = number();
    this.dirs = number();
    this.moveSpeed = number();
    this.num = number();
    this.angle = number();
    this.follow = number();
    this.host = number();
    this.firstPoint = word();
    this.secondPoint = word();
    this.delayPlay = number();
    this.child = word();
    this.allTarget = number();
    this.scale = number();
    this.blendMode = word();
    this.ending = number();
    this.begin = number();
    return this;
  }

  get isOnSource(): boolean {
    return this.host === MagicHostEnum.SOURCE;
  }
}
