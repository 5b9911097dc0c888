/**
 * The short sounds of skills: an attack and a rage skill for each fighting style. They are tuned to the music and kept
 * quiet, since they are heard all the time.
 */
import { chanceOf } from '../art/kit/chance';
import { bell, drum, flute, gong, type Instrument, woodblock, zither } from './instruments';
import { pitchOf } from './score';
import { RATE, Tape } from './tape';

/**
 * Hertz of tone 0. Tones given to notes count half tones from here: 12 sounds at 587.32 Hz, -5 at
 * about 220 Hz.
 */
const KEY = 293.66;

/**
 * Times are in seconds. Both frequencies must be above 0, since the sweep is built on their ratio.
 */
interface Rush {
  start?: number;
  lasts: number;
  /** Hertz at which the air sounds, from beginning to end. */
  from: number;
  to: number;
  loud?: number;
  /** Where in its length it is loudest. */
  peak?: number;
  /** A narrow band whistles, a wide one rustles. */
  wide?: number;
}

/** A whoosh: noise through a sweeping band-pass filter. */
function rush(tape: Tape, { start = 0, lasts, from, to, loud = 1, peak = 0.4, wide = 0.5 }: Rush) {
  // The start counts too, so the three otherwise equal rushes of 202 pass 4005, 4011 and 4017 and
  // don't share one number.
  const chance = chanceOf(Math.round(from + to + start * 100));
  // The filter's state, carried from sample to sample; it relies on Tape.add asking for the
  // samples in order.
  let low = 0;
  let band = 0;
  tape.add(start, lasts, (time) => {
    // Stays below 1, as the last sample lies before `lasts`; the fractional power in the swell
    // therefore never gets a negative base.
    const share = time / lasts;
    // The pitch glides by equal ratios, not equal steps: from 500 to 1400 Hz it passes about 837
    // Hz halfway.
    const step = 2 * Math.sin((Math.PI * from * (to / from) ** share) / RATE);
    // The order matters: low moves by the old band, then band by the new low. If both used old
    // values, the ringing would grow without end wherever step exceeds `wide`, which at 0.5 means
    // above some 1.8 kHz.
    low += step * band;
    band += step * (chance() * 2 - 1 - low - wide * band);
    // Both branches meet at 1, so there is no jump at the peak. With a peak of 0.4, a share of 0.2
    // gives 0.25 and a share of 0.7 about 0.33.
    const swell = share < peak ? (share / peak) ** 2 : ((1 - share) / (1 - peak)) ** 1.6;
    return band * swell * loud * 0.5;
  });
}

/**
 * Plays tones one after another, `apart` seconds between their starts. Where `lasts` is longer
 * than that, they ring into each other: by default a note of 0.3 s overlaps the next four.
 */
const notes = (
  tape: Tape,
  instrument: Instrument,
  tones: number[],
  { start = 0, apart = 0.07, loud = 0.6, lasts = 0.3 },
) =>
  tones.forEach((tone, index) => {
    instrument(tape, { start: start + index * apart, lasts, pitch: pitchOf(KEY, tone), loud });
  });

/**
 * Takes its pitch in hertz, not as a tone above KEY.
 */
const thud = (tape: Tape, start: number, loud = 1, pitch = 96) =>
  drum(tape, { start, lasts: 0.2, pitch, loud });

/**
 * `lasts` leaves out the reverb's tail, for which strike lengthens the tape. The tape doesn't
 * loop, so whatever `play` puts beyond its end is dropped.
 */
interface Stroke {
  lasts: number;
  /** Amount of reverb. */
  room?: number;
  play: (tape: Tape) => void;
}

/**
 * The room comes last because most strokes keep the default.
 */
const stroke = (lasts: number, play: Stroke['play'], room = 0.12): Stroke => ({ lasts, play, room });

/** From the sound folder, by file name. */
export const STROKES: Record<string, Stroke> = {
  // The player
  1: stroke(0.4, (tape) => {
    // Loudest after 0.064 s, so the thud at 0.1 s lands as the whoosh falls off.
    rush(tape, { lasts: 0.16, from: 500, to: 1400 });
    thud(tape, 0.1, 0.8, 130);
  }),
  2: stroke(0.45, (tape) => {
    notes(tape, woodblock, [10], { loud: 0.8 });
    rush(tape, { start: 0.02, lasts: 0.25, from: 2600, to: 900, loud: 0.7, peak: 0.1 });
  }),
  3: stroke(0.5, (tape) => {
    notes(tape, woodblock, [12, 14, 12], { apart: 0.075, loud: 0.6 });
    rush(tape, { start: 0.03, lasts: 0.3, from: 2800, to: 1100, loud: 0.5, peak: 0.2 });
  }),
  4: stroke(0.8, (tape) => {
    thud(tape, 0, 1, 80);
    // A peak at 0.03 of half a second is reached in 15 ms: the noise bursts out with the thud,
    // then sinks.
    rush(tape, { lasts: 0.5, from: 900, to: 220, peak: 0.03, wide: 1.2 });
    rush(tape, { start: 0.06, lasts: 0.35, from: 4200, to: 2400, loud: 0.4, peak: 0.05 });
  }),
  5: stroke(0.6, (tape) => {
    rush(tape, { lasts: 0.32, from: 700, to: 2600 });
    notes(tape, bell, [24], { start: 0.18, loud: 0.25 });
  }),
  6: stroke(0.9, (tape) => {
    notes(tape, bell, [19, 24, 21, 28, 26], { apart: 0.06, loud: 0.28 });
    rush(tape, { lasts: 0.5, from: 3000, to: 5200, loud: 0.35 });
  }),
  7: stroke(0.6, (tape) => rush(tape, { lasts: 0.45, from: 420, to: 1800, peak: 0.6 })),
  8: stroke(0.7, (tape) => {
    rush(tape, { lasts: 0.28, from: 800, to: 2400 });
    rush(tape, { start: 0.2, lasts: 0.32, from: 900, to: 3000 });
  }),
  9: stroke(1, (tape) => {
    notes(tape, bell, [31, 28, 26, 24, 21, 19], { apart: 0.065, loud: 0.24 });
    thud(tape, 0.34, 0.4);
  }),
  10: stroke(0.7, (tape) => {
    rush(tape, { lasts: 0.5, from: 600, to: 3200, peak: 0.7 });
    notes(tape, flute, [24], { start: 0.1, loud: 0.2, lasts: 0.2 });
  }),

  // Games of chance
  tick: stroke(0.2, (tape) => notes(tape, woodblock, [19], { loud: 0.45 }), 0.04),
  roll: stroke(0.9, (tape) => {
    // The gaps shrink from 0.24 to 0.08 s while the tone climbs from 12 to 20 and the loudness
    // drops from 0.8 to 0.32.
    for (const [bounce, start] of [0, 0.24, 0.44, 0.56, 0.64].entries())
      notes(tape, woodblock, [12 + 2 * bounce], { start, loud: 0.8 - 0.12 * bounce });
  }),
  scratch: stroke(1.1, (tape) => {
    for (const start of [0, 0.2, 0.4, 0.6, 0.8])
      rush(tape, { start, lasts: 0.18, from: 2400, to: 4000, loud: 0.6, wide: 1.2 });
  }),

  // Assassins
  101: stroke(0.4, (tape) => rush(tape, { lasts: 0.2, from: 1500, to: 4600, peak: 0.6, wide: 0.35 })),
  201: stroke(0.8, (tape) => {
    rush(tape, { lasts: 0.18, from: 1400, to: 4600, peak: 0.6, wide: 0.35 });
    rush(tape, { start: 0.14, lasts: 0.2, from: 4800, to: 1300, peak: 0.4, wide: 0.35 });
    notes(tape, zither, [31], { start: 0.26, loud: 0.5 });
  }),
  // Archers
  102: stroke(0.55, (tape) => {
    notes(tape, zither, [0], { loud: 0.7, lasts: 0.1 });
    rush(tape, { start: 0.03, lasts: 0.34, from: 2400, to: 1200, loud: 0.6, peak: 0.15 });
  }),
  202: stroke(0.9, (tape) => {
    notes(tape, zither, [0, 4, 7], { apart: 0.06, loud: 0.65, lasts: 0.1 });
    // Each rush follows its own string by 0.05 s; the strings sound at 0, 0.06 and 0.12.
    for (const start of [0.05, 0.11, 0.17])
      rush(tape, { start, lasts: 0.4, from: 3000, to: 1000, loud: 0.5, peak: 0.2 });
  }),
  // Mages
  103: stroke(0.8, (tape) => {
    rush(tape, { lasts: 0.65, from: 400, to: 1100, peak: 0.5, wide: 0.9 });
    notes(tape, bell, [12, 19], { start: 0.1, apart: 0.1, loud: 0.3 });
  }),
  203: stroke(
    1.7,
    (tape) => {
      rush(tape, { lasts: 1, from: 260, to: 1500, peak: 0.75, wide: 1 });
      notes(tape, zither, [0, 4, 7, 9, 12, 16, 19, 21, 24], { apart: 0.055, loud: 0.42 });
      // Thud and gong fall just before the rush is loudest, at 0.75 s. Whoever changes its length
      // or peak has to move them along.
      thud(tape, 0.72, 1, 72);
      notes(tape, gong, [-5], { start: 0.72, loud: 0.3 });
    },
    0.25,
  ),
  // Charmers
  104: stroke(0.7, (tape) => notes(tape, flute, [16, 19, 16], { apart: 0.1, loud: 0.4, lasts: 0.09 })),
  204: stroke(
    1.3,
    (tape) => {
      notes(tape, flute, [24, 21, 19, 16, 12], { apart: 0.1, loud: 0.4, lasts: 0.12 });
      notes(tape, bell, [0, 7], { start: 0.5, apart: 0.02, loud: 0.35 });
    },
    0.2,
  ),
  // Healers
  105: stroke(0.9, (tape) => notes(tape, bell, [12, 16, 19], { apart: 0.09, loud: 0.32 }), 0.2),
  205: stroke(
    1.6,
    (tape) => {
      notes(tape, bell, [12, 16, 19, 24, 28], { apart: 0.1, loud: 0.3 });
      // Strings start at 0, 0.2 and 0.4 s, together with every second bell.
      notes(tape, zither, [0, 7, 12], { apart: 0.2, loud: 0.35, lasts: 0.8 });
    },
    0.25,
  ),
  // Lancers
  106: stroke(0.5, (tape) => {
    rush(tape, { lasts: 0.2, from: 900, to: 3600, peak: 0.8 });
    notes(tape, bell, [36], { start: 0.15, loud: 0.22 });
  }),
  206: stroke(1, (tape) => {
    rush(tape, { lasts: 0.5, from: 300, to: 3800, peak: 0.85 });
    // Timed to the rush, which peaks at 0.425 s.
    thud(tape, 0.42, 0.8, 110);
    notes(tape, bell, [31, 36], { start: 0.42, apart: 0.02, loud: 0.25 });
  }),
  // Guardians
  107: stroke(0.5, (tape) => {
    thud(tape, 0, 1, 120);
    notes(tape, gong, [7], { loud: 0.22 });
  }),
  207: stroke(1.3, (tape) => {
    rush(tape, { lasts: 0.3, from: 1500, to: 300, peak: 0.8, loud: 0.6 });
    thud(tape, 0.25, 1, 62);
    thud(tape, 0.33, 0.6, 90);
    notes(tape, gong, [0], { start: 0.25, loud: 0.4 });
  }),
  // Reapers
  108: stroke(0.6, (tape) => {
    rush(tape, { lasts: 0.4, from: 500, to: 1900, peak: 0.5, wide: 0.6 });
    thud(tape, 0.22, 0.5);
  }),
  208: stroke(1.1, (tape) => {
    rush(tape, { lasts: 0.3, from: 500, to: 1900, peak: 0.5 });
    rush(tape, { start: 0.22, lasts: 0.3, from: 600, to: 2300, peak: 0.5 });
    // Each rush begins 0.08 s before the previous one ends. This last one peaks at 0.62 s, close
    // to the thud.
    rush(tape, { start: 0.44, lasts: 0.45, from: 500, to: 2800, peak: 0.4 });
    thud(tape, 0.6, 0.9, 84);
  }),

  // Talismans: one that strikes, one that shields, one that pours
  301: stroke(
    1.4,
    (tape) => {
      notes(tape, bell, [0, 7, 12, 16], { apart: 0.02, loud: 0.35 });
      rush(tape, { lasts: 0.9, from: 700, to: 4200, loud: 0.5, peak: 0.3 });
    },
    0.25,
  ),
  302: stroke(1.2, (tape) => {
    thud(tape, 0, 1, 66);
    notes(tape, gong, [-5, 2], { apart: 0.05, loud: 0.35 });
  }),
  303: stroke(1.4, (tape) => {
    notes(tape, woodblock, [7, 12, 9, 14, 12, 19], { apart: 0.07, loud: 0.35 });
    notes(tape, bell, [19, 24], { start: 0.5, apart: 0.12, loud: 0.28 });
  }),

  // Growth: one step, which may come ten times a second, and a milestone
  upgrade: stroke(0.5, (tape) => {
    notes(tape, zither, [7, 12], { apart: 0.05, loud: 0.5 });
    notes(tape, bell, [19], { start: 0.1, loud: 0.3 });
  }),
  success: stroke(
    1.6,
    (tape) => {
      thud(tape, 0, 0.7);
      notes(tape, zither, [0, 4, 7, 9, 12, 16], { apart: 0.06, loud: 0.5 });
      notes(tape, bell, [12, 19, 24], { start: 0.42, apart: 0.03, loud: 0.35 });
    },
    0.25,
  ),
  preSkillEffect: stroke(
    1,
    (tape) => {
      rush(tape, { lasts: 0.5, from: 300, to: 2600, peak: 0.9, loud: 0.7 });
      notes(tape, zither, [12, 14, 16, 19, 21, 24], { start: 0.12, apart: 0.045, loud: 0.45 });
      // Meets the peak of the rush at 0.45 s, after the last string has been struck at 0.345 s.
      thud(tape, 0.46, 0.8, 80);
    },
    0.2,
  ),
};

/** Below this a phone's speaker plays nothing. */
const LOWEST = 300;
/**
 * Seconds; 2205 samples at this rate.
 */
const MOMENT = 0.1;
/** How strong the loudest moment of a short sound and of a long one is. */
const LOUDNESS = { short: 0.1, long: 0.15 };
/**
 * Seconds from which a sound gets the full long loudness.
 */
const LONG = 1.5;

/** The strongest tenth of a second, as a small speaker plays it. */
function loudestMoment(samples: Float32Array) {
  const size = Math.round(MOMENT * RATE);
  // Share of the distance to each sample that the low-pass below moves, about 0.082.
  const step = 1 - Math.exp((-2 * Math.PI * LOWEST) / RATE);
  const powers = new Float32Array(samples.length);
  let low = 0;
  let power = 0;
  let loudest = 0;
  for (let index = 0; index < samples.length; index++) {
    // What the low-pass follows is the bass; subtracting it leaves what the small speaker can
    // play.
    low += (samples[index] - low) * step;
    powers[index] = (samples[index] - low) ** 2;
    // A running sum: the newest power enters and the one 2205 samples back leaves, so the window
    // needn't be added up anew for each sample. Before the window is full, the index is negative
    // and nothing is taken away. Both values are read from `powers`, so exactly what was added is
    // subtracted.
    power += powers[index] - (powers[index - size] ?? 0);
    loudest = Math.max(loudest, power);
  }
  // Divides by the whole window, so a click shorter than it counts as quieter than a sustained
  // sound of the same height.
  return Math.sqrt(loudest / size);
}

/** Renders a sound, normalised against the others and faded out at its end. */
export function strike({ lasts, room = 0, play }: Stroke): Int16Array {
  // The room is used twice: as seconds added for the tail, and below as the amount of reverb.
  const tape = new Tape(lasts + room);
  play(tape);
  tape.room(room, 0.7);
  const { samples } = tape;
  const fade = Math.round(0.06 * RATE);
  // Runs backwards from the last sample, which becomes 0, so that the sound doesn't end in a
  // click. The tape must hold at least these 1323 samples.
  for (let index = 0; index < fade; index++) samples[samples.length - 1 - index] *= index / fade;
  // Grows with the length: 0.2 s gives about 0.107, 1.5 s and more give 0.15.
  const wanted = LOUDNESS.short + (LOUDNESS.long - LOUDNESS.short) * Math.min(1, lasts / LONG);
  // Measured after reverb and fade, since both change the level.
  const gain = wanted / loudestMoment(samples);
  // What is far above the rest is rounded off, not cut.
  return Int16Array.from(samples, (sample) => Math.round(Math.tanh(sample * gain * 1.25) * 0.8 * 32767));
}
