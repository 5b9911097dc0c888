/** Plays a theme: one leads, the others keep time and colour. Every piece ends where it begins. */
import { chanceOf } from '../art/kit/chance';
import type { Instrument } from './instruments';
import * as played from './instruments';
import { pitchOf, read } from './score';
import { Tape } from './tape';
import type { Theme } from './themes';

export interface Piece {
  theme: Theme;
  /** Hertz of the first degree. */
  key: number;
  /** Beats a minute. */
  pace: number;
  /** None, a few soft strokes, a walk, or a fight's. */
  beat: 'none' | 'soft' | 'walk' | 'fight';
  /** How full the strings under the melody are, 0 to 1. */
  full: number;
}

const flute = played.recorded(played.flute, 0.3);
const zither = played.recorded(played.zither);
const reeds = played.recorded(played.reeds, 1);
const bell = played.recorded(played.bell, 3);
const gong = played.recorded(played.gong, 4);
const drum = played.recorded(played.drum, 0.6);
const woodblock = played.recorded(played.woodblock, 0.2);
const shaker = played.recorded(played.shaker, 0.2);

/** The melody leads; a flute carries farther than a string, and drums only keep the time. */
const LOUD = { strings: 1.35, flute: 0.5, reeds: 0.42, ground: 0.34, walk: 0.2, drums: 0.6 };

const BAR = 4;
/** The notes over each ground that the strings walk through: none clashes with a melody on five notes. */
const WALK: Record<string, number[]> = {
  '1': [0, 7, 12, 16],
  '2': [2, 9, 14, 19],
  '4': [5, 12, 16, 21],
  '5': [7, 14, 19, 21],
  '6': [9, 16, 19, 24],
};
const FIGURES = [
  [0, 1, 2, 3, 2, 1, 2, 1],
  [0, 2, 1, 2, 3, 2, 1, 2],
  [0, 1, 2, 1, 3, 1, 2, 1],
];

export function play({ theme, key, pace, beat, full }: Piece): Int16Array {
  const second = 60 / pace;
  const parts = [...theme.form].map((letter) => {
    const name = letter.toLowerCase();
    return { ...read(theme.phrases[name]), ground: theme.ground[name].split(' '), strings: letter !== name };
  });
  const tape = new Tape(parts.reduce((sum, part) => sum + part.beats, 0) * second, true);
  const chance = chanceOf(Math.round(key * pace));
  // Nobody plays like a clock.
  const sound = (instrument: Instrument, at: number, beats: number, tone: number, loud: number) =>
    instrument(tape, {
      start: at * second + chance() * 0.012,
      lasts: beats * second,
      pitch: pitchOf(key, tone),
      loud: loud * (0.88 + chance() * 0.24),
    });
  let from = 0;
  parts.forEach(({ tones, beats, ground, strings }, index) => {
    for (const { at, beats: held, tone } of tones) {
      // A phrase swells to its middle; the first beat of a bar weighs more.
      const swell = 0.78 + 0.22 * Math.sin((Math.PI * at) / beats) + (at % BAR === 0 ? 0.08 : 0);
      if (strings) {
        sound(zither, from + at, held, tone, swell * LOUD.strings);
        if (held >= 2) sound(zither, from + at + 0.04, held, tone - 12, swell * LOUD.strings * 0.4);
      } else sound(flute, from + at, held * 0.96, tone, swell * LOUD.flute);
    }
    ground.forEach((root, bar) => {
      const start = from + bar * BAR;
      const low = root.endsWith(',') ? -12 : 0;
      const walk = WALK[root[0]].map((tone) => tone + low - (low ? 0 : 12));
      sound(reeds, start, BAR * 0.98, walk[0] + 12, LOUD.reeds);
      sound(reeds, start, BAR * 0.98, walk[1] + 12, LOUD.reeds * 0.7);
      sound(zither, start, BAR, walk[0], LOUD.ground);
      const figure = FIGURES[(index + bar) % FIGURES.length];
      figure.forEach((step, eighth) => {
        const weak = eighth % 2 === 1;
        if (eighth && (!weak || full > 0.5))
          sound(zither, start + eighth / 2, 0.5, walk[step], LOUD.walk * (0.5 + full * 0.5));
      });
      strokes(beat, start, bar === ground.length - 1, sound);
    });
    sound(bell, from, BAR, 24, 0.2);
    from += beats;
  });
  return tape.room(0.26, 1.25).levelled(0.8);
}

type Play = (instrument: Instrument, at: number, beats: number, tone: number, loud: number) => void;

/** Drums are tuned with the rest: the given tone is far below the melody. */
function strokes(beat: Piece['beat'], start: number, last: boolean, sound: Play) {
  const hit = (instrument: Instrument, tone: number, loud: number, ...beats: number[]) => {
    for (const at of beats) sound(instrument, start + at, 0.2, tone, loud * LOUD.drums);
  };
  if (beat === 'none') return;
  if (beat === 'soft') {
    hit(drum, -19, 0.3, 0);
    hit(woodblock, 17, 0.14, 2);
    return;
  }
  if (beat === 'walk') {
    hit(drum, -19, 0.42, 0, 2.5);
    hit(woodblock, 17, 0.2, 1, 3);
    hit(shaker, 0, 0.5, 0.5, 1.5, 2, 3.5);
    return;
  }
  hit(drum, -19, 0.75, 0, 1.5, 2);
  hit(drum, -12, 0.45, 1, 3, ...(last ? [3.25, 3.5, 3.75] : []));
  hit(shaker, 0, 0.7, 0.5, 1, 1.5, 2.5, 3, 3.5);
  hit(woodblock, 19, 0.2, 0.75, 2.75);
  if (last) hit(gong, -5, 0.2, 3);
}
