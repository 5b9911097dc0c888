/** Plucked strings, flute, reeds, bells and drums, each a few lines of physics. Pitches in hertz, loudness 0 to 1. */
import { chanceOf } from '../art/kit/chance';
import { RATE, Tape } from './tape';

export interface Note {
  start: number;
  /** How long it is held; strings and bells ring on. */
  lasts: number;
  pitch: number;
  loud: number;
}

export type Instrument = (tape: Tape, note: Note) => void;

const TAU = Math.PI * 2;

/** A wavetable: looking a sample up is cheaper than summing the harmonics each time. */
const SIZE = 2048;
const waveOf = (overtone: (number: number) => number, count: number) =>
  Float32Array.from({ length: SIZE + 1 }, (_, index) => {
    let sum = 0;
    for (let number = 1; number <= count; number++)
      sum += overtone(number) * Math.sin((TAU * number * index) / SIZE + number);
    return sum;
  });
/** `phase` in cycles. */
const look = (wave: Float32Array, phase: number) => wave[((phase - Math.floor(phase)) * SIZE) | 0];

const BAMBOO = waveOf((number) => [1, 0.32, 0.14, 0.05][number - 1], 4);
const REED = waveOf((number) => number ** -1.7, 5);

const ringing = (time: number, half: number) => 0.5 ** (time / half);
const swelling = (time: number, lasts: number, attack: number, release: number) =>
  Math.min(1, time / attack) * Math.min(1, Math.max(0, (lasts + release - time) / release));

/** Damping of the string's low-pass filter: the higher, the sooner the tone dulls. */
const DULLING = 0.38;
/** Least half-life of a string in seconds; a short delay line is filtered more often. */
const SINGS = 0.35;

function dullingOf(pitch: number) {
  const turn = (TAU * pitch) / RATE;
  const allowed = (2 * Math.LN2) / (SINGS * pitch * turn * turn);
  return allowed > DULLING * (1 - DULLING) ? DULLING : (1 - Math.sqrt(1 - 4 * allowed)) / 2;
}

/** How strong a plucked string swings at first. */
const PLUCKED = 0.34;

const pressed = (time: number) =>
  time < 0.35 ? ringing(time, 0.05) : 0.28 * Math.sin(TAU * 5.2 * time) * ringing(time, 0.9);

/** The pluck's excitation: filtered noise, darker when soft, equally strong on every string. */
function pluck(size: number, pitch: number, loud: number, chance: () => number) {
  const sharp = 1 - Math.exp((-TAU * (300 + pitch * (0.8 + 1.2 * loud))) / RATE);
  const string = new Float32Array(size);
  let soft = 0;
  // Twice round, so that its end runs on into its beginning.
  const rough = string.map(() => chance() * 2 - 1);
  for (let index = 0; index < size * 2; index++) {
    soft += (rough[index % size] - soft) * sharp;
    string[index % size] = soft;
  }
  // Plucked near its end: every fifth overtone is missing.
  const plucked = string.map((value, index) => value - string[(index + Math.round(size / 5)) % size] * 0.7);
  // What doesn't swing would only push the membrane out.
  const middle = plucked.reduce((sum, value) => sum + value, 0) / size;
  const power = Math.sqrt(plucked.reduce((sum, value) => sum + (value - middle) ** 2, 0) / size);
  return plucked.map((value) => ((value - middle) / power) * PLUCKED);
}

/** Cubic interpolation: a linear one would dull the high frequencies. */
function between(samples: Float32Array, at: number) {
  const size = samples.length;
  const whole = Math.floor(at);
  const share = at - whole;
  const before = samples[(whole + size - 1) % size];
  const one = samples[whole];
  const two = samples[(whole + 1) % size];
  const after = samples[(whole + 2) % size];
  const outer = (share * (share - 1)) / 6;
  return (
    -outer * (share - 2) * before +
    ((share + 1) * (share - 1) * (share - 2) * one) / 2 -
    ((share + 1) * share * (share - 2) * two) / 2 +
    outer * (share + 1) * after
  );
}

/**
 * A plucked string (Karplus-Strong): a burst of noise in a low-pass filtered delay line one period long. Long notes are
 * bent as on a zither: they begin a little flat and get a vibrato.
 */
export const zither: Instrument = (tape, { start, lasts, pitch, loud }) => {
  const chance = chanceOf(Math.round(pitch * 7 + start * 13));
  const dulling = dullingOf(pitch);
  // Growing duller takes a part of a sample, too.
  const length = RATE / pitch - dulling;
  const size = Math.ceil(length * 1.02) + 4;
  const wave = pluck(Math.round(length), pitch, loud, chance);
  // It is read from the end.
  const plucked = Float32Array.from({ length: size }, (_, index) => wave.at((index - size) % wave.length)!);
  const press = lasts > 0.55 ? 0.011 : 0;
  const keep = 0.5 ** (1 / (pitch * (1.5 - Math.min(1, pitch / 1400))));
  let write = 0;
  let before = 0;
  tape.add(start, Math.max(lasts, 0.4) + 1.4, (time) => {
    const bend = press && press * pressed(time);
    const at = (write - length * (1 + bend) + size * 4) % size;
    const value = between(plucked, at);
    const next = (value * (1 - dulling) + before * dulling) * keep;
    before = value;
    plucked[write] = next;
    write = (write + 1) % size;
    return (
      value *
      loud *
      0.9 *
      Math.min(1, time / 0.004) *
      (time > lasts + 0.9 ? ringing(time - lasts - 0.9, 0.12) : 1)
    );
  });
};

/** A bamboo flute: few harmonics, breath noise and a delayed vibrato. */
export const flute: Instrument = (tape, { start, lasts, pitch, loud }) => {
  const chance = chanceOf(Math.round(pitch + start * 31));
  let phase = 0;
  let breath = 0;
  let slow = 0;
  let scoop = 0.018;
  tape.add(start, lasts + 0.16, (time) => {
    const tremble = time > 0.28 ? Math.min(1, (time - 0.28) * 3) * 0.0055 * Math.sin(TAU * 4.9 * time) : 0;
    // Every note is reached from a little below, with a puff of air.
    scoop *= 0.999;
    phase += (pitch * (1 + tremble - scoop)) / RATE;
    breath += (chance() * 2 - 1 - breath) * 0.5;
    slow += (breath - slow) * 0.12;
    const air = (breath - slow) * (0.1 + 28 * scoop);
    const tone = look(BAMBOO, phase) * (1 + tremble * 18);
    return (tone * 0.3 + air * 0.16) * loud * swelling(time, lasts, 0.055, 0.15);
  });
};

/** A mouth organ: soft reeds that lie under everything. */
export const reeds: Instrument = (tape, { start, lasts, pitch, loud }) => {
  tape.add(start, lasts + 0.9, (time) => {
    const turns = pitch * time;
    const tone = look(REED, turns * 0.9985) + look(REED, turns * 1.0016);
    return tone * 0.085 * loud * swelling(time, lasts, 0.5, 0.9);
  });
};

/** Inharmonic partials; the high ones decay first. */
const bellLike =
  (partials: [ratio: number, share: number, half: number][]): Instrument =>
  (tape, { start, pitch, loud }) => {
    const longest = Math.max(...partials.map(([, , half]) => half));
    tape.add(start, longest * 7, (time) => {
      let tone = 0;
      for (const [ratio, share, half] of partials)
        if (pitch * ratio < RATE * 0.45)
          tone += share * ringing(time, half) * Math.sin(TAU * pitch * ratio * time);
      return tone * 0.3 * loud * Math.min(1, time / 0.002);
    });
  };

export const bell = bellLike([
  [1, 1, 0.55],
  [2.01, 0.45, 0.3],
  [2.74, 0.3, 0.22],
  [5.2, 0.12, 0.09],
]);
export const woodblock = bellLike([
  [1, 1, 0.022],
  [1.62, 0.6, 0.014],
  [2.9, 0.25, 0.007],
]);
export const gong = bellLike([
  [1, 1, 0.7],
  [1.48, 0.7, 0.6],
  [2.22, 0.45, 0.4],
  [3.35, 0.3, 0.24],
  [4.71, 0.16, 0.14],
]);

/** A drum: a tone that drops in pitch, and the stick's click. It has overtones, since a phone plays only those. */
export const drum: Instrument = (tape, { start, pitch, loud }) => {
  const chance = chanceOf(Math.round(start * 977));
  let phase = 0;
  let dull = 0;
  tape.add(start, 0.7, (time) => {
    phase += (TAU * pitch * (1 + 0.9 * ringing(time, 0.022))) / RATE;
    dull += (chance() * 2 - 1 - dull) * 0.25;
    const skin =
      Math.sin(phase) * ringing(time, 0.085) +
      0.35 * Math.sin(phase * 1.59) * ringing(time, 0.05) +
      0.45 * Math.sin(phase * 3.6) * ringing(time, 0.032);
    return (Math.tanh(skin * 1.8) * 0.62 + dull * 0.7 * ringing(time, 0.014)) * loud;
  });
};

/** Seeds in a gourd. */
export const shaker: Instrument = (tape, { start, loud }) => {
  const chance = chanceOf(Math.round(start * 1409));
  let slow = 0;
  tape.add(start, 0.12, (time) => {
    const noise = chance() * 2 - 1;
    slow += (noise - slow) * 0.6;
    return (noise - slow) * 0.22 * loud * Math.min(1, time / 0.012) * ringing(time, 0.022);
  });
};

/** Number of velocity steps. */
const STRENGTHS = 4;

/** Notes repeat, so each is synthesised once and then mixed in from a cache. */
export function recorded(instrument: Instrument, rings = 2.2): Instrument {
  const known = new Map<string, Float32Array>();
  return (tape, { start, lasts, pitch, loud }) => {
    const strength = Math.max(1, Math.round(loud * STRENGTHS)) / STRENGTHS;
    const held = Math.round(lasts * 20) / 20;
    const key = `${pitch} ${held} ${strength}`;
    let sound = known.get(key);
    if (!sound) {
      const own = new Tape(held + rings);
      instrument(own, { start: 0, lasts: held, pitch, loud: strength });
      sound = own.samples;
      known.set(key, sound);
    }
    tape.mix(start, sound, loud / strength);
  };
}
