/** Numbers that fly up where somebody is struck or healed, and the words before them. */
import { digits, type Pictures, shout } from '../picture';

const glyphs = '0123456789.-万亿';
/** The sign before a number stands for what is gained here. */
const gains = glyphs.replace('-', '+');

export default {
  'numberUI/shsz.png': digits('hit', { glyphs, cell: 38, height: 56 }),
  'numberUI/bjsh.png': digits('critical', { glyphs, cell: 49, height: 76 }),
  'numberUI/kzsh.png': digits('advantage', { glyphs, cell: 38, height: 56 }),
  'numberUI/zlsh.png': digits('heal', { glyphs: gains, cell: 38, height: 56 }),
  'numberUI/bj.png': shout('暴击', 'critical', 112, 76),
  'numberUI/kz.png': shout('克制', 'advantage', 86, 56),
  'numberUI/zl.png': shout('治疗', 'heal', 86, 56),
  'numberUI/ft.png': shout('反弹', 'hit', 86, 56),
  'numberUI/wmz.png': shout('闪避', 'miss', 100, 60),
  'numberUI/xx.png': shout('吸血', 'heal', 86, 56),
  'numberUI/wy.png': shout('威压', 'advantage', 86, 56),
} satisfies Pictures;
