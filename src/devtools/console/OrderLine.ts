import { wholeNumber } from '../wholeNumber';

/** A line of the console: the command, its arguments counted from 1, and what was amiss with them. */
export class OrderLine {
  readonly words: string[];
  remark = '';

  constructor(line: string) {
    this.words = line.replace(/^\//, '').split(' ');
  }

  get command(): string {
    return this.words[0];
  }

  /** 0 where no number stands. */
  number(place: number): number {
    const value = wholeNumber(this.words[place]);
    if (value === undefined) this.remark ||= `第${place}个参数不是数字，当作0`;
    return value ?? 0;
  }

  /** The first two arguments as a date with its time of day. */
  get date(): string | undefined {
    return this.words.length > 2 ? `${this.words[1]} ${this.words[2]}` : undefined;
  }

  /** Says why nothing is done. */
  refuse(why: string): undefined {
    this.remark = why;
  }
}
