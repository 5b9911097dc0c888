/** Arranges a theme as a seamless loop: melody, accompaniment, bass and drums. */
import { chanceOf } from '../art/kit/chance';
import type { Instrument } from './instruments';
import * as played from './instruments';
import { pitchOf, read, type Tone } from './score';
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
const LOUD = { strings: 1.35, flute: 0.5, reeds: 0.42, ground: 0.5, walk: 0.24, drums: 0.6 };

/** The music's peak level, which leaves headroom for the effects. */
const LOUDEST = 0.5;

const BAR = 4;
const OCTAVE = 12;
const FIVE_NOTES = [0, 2, 4, 7, 9];
const SEVEN_NOTES = [0, 2, 4, 5, 7, 9, 11];
/** The arpeggio over each bass note; none clashes with a pentatonic melody. */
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
/** A piece begins with fewer drums than it has later. */
const CALMER: Record<Piece['beat'], Piece['beat']> = {
  none: 'none',
  soft: 'none',
  walk: 'soft',
  fight: 'walk',
};

type Play = (instrument: Instrument, at: number, beats: number, tone: number, loud: number) => void;

interface Part {
  tones: Tone[];
  beats: number;
  /** What the strings walk through in each bar, and the lowest note under it. */
  chords: number[][];
  ground: number[];
  /** The strings lead, else the flute. */
  strings: boolean;
  /** Was heard before, and comes back with ornaments. */
  again: boolean;
}

export function play({ theme, key, pace, beat, full }: Piece): Int16Array {
  const second = 60 / pace;
  const parts = partsOf(theme);
  const tape = new Tape(parts.reduce((sum, part) => sum + part.beats, 0) * second, true);
  const chance = chanceOf(Math.round(key * pace));
  // Nobody plays like a clock.
  const sound: Play = (instrument, at, beats, tone, loud) =>
    instrument(tape, {
      start: at * second + chance() * 0.012,
      lasts: beats * second,
      pitch: pitchOf(key, tone),
      loud: loud * (0.88 + chance() * 0.24),
    });
  let from = 0;
  parts.forEach((part, index) => {
    // It grows towards its middle and calms down again.
    const grown = 0.6 + 0.4 * Math.sin((Math.PI * (index + 0.5)) / parts.length);
    const next = parts[(index + 1) % parts.length];
    lead(sound, part, from);
    part.chords.forEach((chord, bar) => {
      const start = from + bar * BAR;
      const last = bar === part.chords.length - 1;
      accompany(sound, chord, start, {
        figure: FIGURES[(index + bar) % FIGURES.length],
        last,
        full: full * grown,
      });
      walkBelow(sound, part.ground[bar], part.ground[bar + 1] ?? next.ground[0], start);
      strokes(index ? beat : CALMER[beat], start, last, (...note) => sound(...softened(note, grown)));
    });
    sound(bell, from, BAR, 24, 0.2);
    from += part.beats;
  });
  return tape.room(0.26, 1.25).levelled(LOUDEST);
}

const softened = ([instrument, at, beats, tone, loud]: Parameters<Play>, share: number): Parameters<Play> => [
  instrument,
  at,
  beats,
  tone,
  loud * share,
];

function partsOf({ phrases, form, ground: grounds }: Theme): Part[] {
  const known = new Set<string>();
  return [...form].map((letter) => {
    const name = letter.toLowerCase();
    const again = known.has(name);
    known.add(name);
    const roots = grounds[name].split(' ');
    const chords = roots.map((root) => WALK[root[0]].map((tone) => tone - OCTAVE));
    const ground = chords.map(([tone], bar) => (roots[bar].endsWith(',') ? tone - OCTAVE : tone));
    return { ...read(phrases[name]), chords, ground, strings: letter !== name, again };
  });
}

/** The next note above on a scale. */
const above = (tone: number, scale: number[]) => {
  let next = tone + 1;
  while (!scale.includes(((next % OCTAVE) + OCTAVE) % OCTAVE)) next++;
  return next;
};

const GRACE = 0.14;

/** A phrase swells to its middle; the first beat of a bar weighs more. */
function lead(sound: Play, { tones, beats, strings, again }: Part, from: number) {
  for (const { at, beats: held, tone } of tones) {
    const swell = 0.78 + 0.22 * Math.sin((Math.PI * at) / beats) + (at % BAR === 0 ? 0.08 : 0);
    const graced = again && held >= 1.5 ? GRACE : 0;
    const start = from + at + graced;
    if (graced)
      sound(
        strings ? zither : flute,
        from + at,
        GRACE,
        above(tone, FIVE_NOTES),
        swell * (strings ? LOUD.strings * 0.6 : LOUD.flute * 0.8),
      );
    if (!strings) {
      sound(flute, start, held * 0.96 - graced, tone, swell * LOUD.flute);
      // What the flute holds, a string below takes up.
      if (again && held >= 2) sound(zither, start + 1, 1, tone - OCTAVE, swell * LOUD.strings * 0.35);
      continue;
    }
    sound(zither, start, held, tone, swell * LOUD.strings);
    if (held < 2) continue;
    sound(zither, start + 0.04, held, tone - OCTAVE, swell * LOUD.strings * 0.4);
    // A string can't hold a note: it is struck again and again, always softer.
    if (again)
      for (let step = 0.5; step < held - 0.5; step += 0.25)
        sound(zither, start + step, 0.2, tone, swell * LOUD.strings * 0.3 * (1 - step / held));
  }
}

interface Accompaniment {
  figure: number[];
  last: boolean;
  full: number;
}

/** Held reed chords and string arpeggios; both rest at the end of a phrase. */
function accompany(sound: Play, chord: number[], start: number, { figure, last, full }: Accompaniment) {
  sound(reeds, start, BAR * (last ? 0.7 : 0.98), chord[0] + OCTAVE, LOUD.reeds);
  sound(reeds, start, BAR * (last ? 0.7 : 0.98), chord[1] + OCTAVE, LOUD.reeds * 0.7);
  figure.slice(0, last ? 5 : 8).forEach((step, eighth) => {
    const weak = eighth % 2 === 1;
    if (eighth && (!weak || full > 0.5))
      sound(zither, start + eighth / 2, 0.5, chord[step], LOUD.walk * (0.5 + full * 0.5));
  });
}

/** The bass line: the root, its fifth, and a step towards the next root. */
function walkBelow(sound: Play, root: number, next: number, start: number) {
  sound(zither, start, 2, root, LOUD.ground);
  if (next === root) {
    sound(zither, start + 2.5, 1, root + 7, LOUD.ground * 0.6);
    return;
  }
  sound(zither, start + 2, 1, root + (next > root ? 0 : 7), LOUD.ground * 0.6);
  const step = next > root ? below(next) : above(next, SEVEN_NOTES);
  sound(zither, start + 3, 0.9, step, LOUD.ground * 0.7);
}

const below = (tone: number) => {
  let next = tone - 1;
  while (!SEVEN_NOTES.includes(((next % OCTAVE) + OCTAVE) % OCTAVE)) next--;
  return next;
};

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
