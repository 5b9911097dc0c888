/** Numbers that fly up where somebody is struck or healed, and the words before them. */
import { digits, type Pictures, shout } from '../picture';

const glyphs = '0123456789.-万亿';
/** The sign before a number stands for what is gained here. */
const gains = glyphs.replace('-', '+');

export default {
  'numberUI/shsz.png': digits('hit', { glyphs, cell: 31, height: 40 }),
  'numberUI/bjsh.png': digits('critical', { glyphs, cell: 33, height: 44 }),
  'numberUI/kzsh.png': digits('advantage', { glyphs, cell: 31, height: 40 }),
  'numberUI/zlsh.png': digits('heal', { glyphs: gains, cell: 31, height: 40 }),
  'numberUI/bj.png': shout('暴击', 'critical', 76, 44),
  'numberUI/kz.png': shout('克制', 'advantage', 70, 40),
  'numberUI/zl.png': shout('治疗', 'heal', 70, 40),
  'numberUI/ft.png': shout('反弹', 'hit', 70, 40),
  'numberUI/wmz.png': shout('闪避', 'miss', 70, 40),
  'numberUI/xx.png': shout('吸血', 'heal', 70, 40),
  'numberUI/wy.png': shout('威压', 'advantage', 70, 40),
} satisfies Pictures;
