/** The mini-game's sounds, synthesised: nine effects and a tune that runs in a circle. */
import { mp3 } from '../sound/mp3';
import { RATE } from '../sound/tape';
import { wav } from '../sound/wav';
import { dice } from './brush';

/**
 * Samples at RATE per second. Voices are summed into it without a limit, so values may pass 1
 * until `samples` scales them down.
 */
type Wave = Float32Array;
/**
 * Gives the sample at a time in seconds since the voice itself began. Voices from `sweep`, `noise`
 * and `pluck` keep state between calls, so each must be called once per sample, in order, and a
 * new one made for every `add`.
 */
type Voice = (time: number) => number;

const seconds = (length: number): Wave => new Float32Array(Math.round(length * RATE));
/**
 * Halves every `half` seconds: decay(0.1, 0.05) is 2 ** -2, a quarter.
 */
const decay = (time: number, half: number) => 2 ** (-time / half);
const sine = (phase: number) => Math.sin(phase * 2 * Math.PI);
/**
 * Phase counts cycles. Like the sine it starts at 0 and rises: phase 0.25 gives 1, phase 0.75
 * gives -1. The second remainder keeps negative phases in range.
 */
const triangle = (phase: number) => 1 - 4 * Math.abs(((((phase + 0.25) % 1) + 1) % 1) - 0.5);

/** Adds a voice from a moment on; what passes the end of a loop sounds on at its start. */
function add(wave: Wave, start: number, length: number, volume: number, voice: Voice) {
  const first = Math.round(start * RATE);
  const count = Math.round(length * RATE);
  for (let index = 0; index < count; index++) {
    // Time runs from the voice's own start, not the wave's. The fade-in below lasts 1/400 s, the
    // fade-out 1/200 s.
    const time = index / RATE;
    // No click at either end
    const ends = Math.min(1, time * 400, (length - time) * 200);
    // The remainder carries the tune's last notes into its first bar. An effect doesn't loop, so
    // its length must exceed the end of its latest voice, or the tail would be heard at the
    // beginning.
    wave[(first + index) % wave.length] += volume * ends * voice(time);
  }
}

/** A tone whose pitch moves; its phase is summed, so that it never jumps. */
function sweep(pitch: (time: number) => number, form: (phase: number) => number): Voice {
  let phase = 0;
  return (time) => {
    // Each call moves on by one sample, whatever time it is given; time only chooses the pitch.
    phase += pitch(time) / RATE;
    return form(phase);
  };
}

/** Noise between two pitches, by a resonant filter whose middle may move. */
function noise(seed: number, middle: (time: number) => number, width: number): Voice {
  const random = dice(seed);
  let [low, band] = [0, 0];
  return (time) => {
    // The cap at RATE / 6 holds the step at 2 * sin(π / 6) = 1 or less, which keeps the filter
    // from running away.
    const step = 2 * Math.sin((Math.PI * Math.min(middle(time), RATE / 6)) / RATE);
    low += step * band;
    // Uses the `low` just updated, so these two lines can't be swapped. The smaller `width` is,
    // the less the band is damped and the more the noise sounds like a pitch.
    band += step * (random() * 2 - 1 - low - width * band);
    return band;
  };
}

function effect(
  length: number,
  ...voices: [start: number, length: number, volume: number, voice: Voice][]
): Wave {
  const wave = seconds(length);
  for (const voice of voices) add(wave, ...voice);
  return wave;
}

/**
 * The upper partial, slightly out of tune at 3.01, is damped by both decays: with a half-life of
 * 0.1 s for the bell it halves in about 0.03 s, leaving a purer tone.
 */
function bell(pitch: number, half: number): Voice {
  return (time) =>
    decay(time, half) *
    (sine(pitch * time) +
      0.35 * decay(time, half * 0.4) * sine(pitch * 3.01 * time) +
      0.2 * sine(pitch * 2 * time));
}

/**
 * Volumes are set by ear's measure, not by peak: a hit is the loudest, coins and cookies stand just over the tune,
 * buttons, jumps and slides beside it, steps below.
 */
const effects: Record<string, () => Wave> = {
  button: () =>
    effect(
      0.14,
      [
        0,
        0.13,
        0.26,
        sweep(
          (t) => 520 + 3600 * t,
          (p) => sine(p) * 0.9,
        ),
      ],
      [0, 0.03, 0.13, noise(1, () => 2600, 0.6)],
    ),
  // A thump falling from 230 towards 60 Hz, a burst of noise, and a wobbling tone 0.1 s later.
  // Together they may pass full scale; `samples` then lowers the whole effect.
  hit2: () =>
    effect(
      0.5,
      [
        0,
        0.32,
        0.5,
        sweep(
          (t) => 60 + 170 * decay(t, 0.05),
          (p) => sine(p),
        ),
      ],
      [
        0,
        0.2,
        1.5,
        shaped(
          noise(2, (t) => 300 + 2200 * decay(t, 0.04), 0.7),
          0.05,
        ),
      ],
      [
        0.1,
        0.36,
        0.6,
        shaped(
          sweep((t) => 300 + 70 * Math.sin(t * 50), triangle),
          0.1,
        ),
      ],
    ),
  step: () =>
    effect(
      0.09,
      [
        0,
        0.08,
        0.4,
        shaped(
          sweep((t) => 150 - 500 * t, sine),
          0.02,
        ),
      ],
      [
        0,
        0.05,
        0.36,
        shaped(
          noise(3, () => 900, 0.8),
          0.012,
        ),
      ],
    ),
  skate: () =>
    effect(0.75, [
      0,
      0.74,
      0.26,
      (() => {
        // Built once, outside the returned function, because the filter's state has to last from
        // sample to sample.
        const roll = noise(4, (t) => 620 + 500 * Math.sin(t * 4.2), 0.5);
        // A half sine swells and fades over the 0.74 s; the last factor flutters between 0.5 and
        // 1, about 21 times a second.
        return (t) => roll(t) * Math.sin((t / 0.74) * Math.PI) * (0.75 + 0.25 * Math.sin(t * 130));
      })(),
    ]),
  jump2: () =>
    effect(0.32, [
      0,
      0.3,
      0.42,
      shaped(
        sweep((t) => 310 + 1500 * t + 26 * Math.sin(t * 90), triangle),
        0.12,
      ),
    ]),
  woosh: () =>
    effect(0.5, [
      0,
      0.48,
      0.17,
      (() => {
        const wind = noise(5, (t) => 500 + 2300 * Math.sin((t / 0.48) * Math.PI), 0.5);
        // The sine must not turn negative, since a negative number to the power 1.5 is NaN. So
        // 0.48 here has to match the voice's length above.
        return (t) => wind(t) * Math.sin((t / 0.48) * Math.PI) ** 1.5;
      })(),
    ]),
  // Six bites, each quieter than the one before, from 0.6 down to 0.3. The remainder scatters
  // their pitches: 1400, 2100, 2800, 1800, 2500 and 1500 Hz.
  crunch: () =>
    effect(
      0.34,
      ...[0, 0.045, 0.08, 0.15, 0.185, 0.24].map((start, bite): [number, number, number, Voice] => [
        start,
        0.07,
        0.6 - bite * 0.06,
        shaped(
          noise(10 + bite, () => 1400 + ((bite * 700) % 1700), 0.45),
          0.012,
        ),
      ]),
    ),
  ding: () => effect(0.45, [0, 0.12, 0.2, bell(1318.5, 0.07)], [0.06, 0.38, 0.24, bell(1975.5, 0.09)]),
  // Four bell notes 0.15 s apart, each ringing on under the next, then a rising and a falling,
  // trembling whistle.
  chirp: () =>
    effect(
      1.1,
      ...[784, 659.3, 587.3, 784].map((pitch, note): [number, number, number, Voice] => [
        note * 0.15,
        0.5,
        0.2,
        bell(pitch, 0.1),
      ]),
      [0.62, 0.12, 0.2, sweep((t) => 1500 + 6000 * t, sine)],
      [
        0.78,
        0.2,
        0.2,
        shaped(
          sweep((t) => 2300 - 2800 * t + 90 * Math.sin(t * 140), sine),
          0.08,
        ),
      ],
    ),
};

function shaped(voice: Voice, half: number): Voice {
  return (time) => voice(time) * decay(time, half);
}

// The tune: sixteen bars, ukulele and marimba, a whistle in the second half

const BEAT = 60 / 132;
/**
 * About 1.82 s, so sixteen bars last some 29 s.
 */
const BAR = 4 * BEAT;
/**
 * One chord a bar. Their number sets the tune's length, and `MELODY` needs a line for each; the
 * closing G leads back to the first C.
 */
const CHORDS = ['C', 'G', 'Am', 'F', 'C', 'G', 'F', 'C', 'F', 'G', 'Em', 'Am', 'Dm', 'G', 'C', 'G'];
const NOTES: Record<string, number[]> = {
  C: [60, 64, 67, 72],
  G: [59, 62, 67, 71],
  Am: [57, 64, 69, 72],
  F: [57, 60, 65, 69],
  Em: [59, 64, 67, 71],
  Dm: [57, 62, 65, 69],
};
const BASS: Record<string, number> = { C: 36, G: 43, Am: 45, F: 41, Em: 40, Dm: 38 };
/** Eighths, a bar each; 0 is silence, - holds on. */
const MELODY = [
  '76 0 79 76 72 0 74 76',
  '74 0 71 74 67 - 0 67',
  '72 0 76 72 69 0 71 72',
  '69 - 72 0 77 76 74 0',
  '76 0 79 76 84 0 83 79',
  '74 0 79 0 83 - 0 0',
  '81 0 77 81 84 0 81 77',
  '79 - 76 0 72 - 0 0',
  '81 - - 84 81 - 77 -',
  '79 - - 83 79 - 74 -',
  '76 - 79 - 83 - 79 -',
  '81 - - - 0 76 79 81',
  '77 - - 81 77 - 74 -',
  '79 - 83 - 86 - 83 -',
  '84 - 79 - 76 79 84 -',
  '83 - - - 0 0 74 0',
];

/**
 * Note 69 is 440 Hz and twelve notes double the pitch, so 81 is 880 Hz.
 */
const pitchOf = (note: number) => 440 * 2 ** ((note - 69) / 12);

/** A plucked string: a short noise that runs round a loop and loses its edge. */
function pluck(pitch: number, seed: number): Voice {
  const random = dice(seed);
  const string = Array.from({ length: Math.round(RATE / pitch) }, () => random() * 2 - 1);
  let place = 0;
  // Returns the current sample and leaves the mean of it and its neighbour in its place, times
  // 0.993. Sharp differences are smoothed away first, so the tone dulls as it fades.
  const swing = () => {
    const next = (place + 1) % string.length;
    const value = string[place];
    string[place] = (value + string[next]) * 0.4965;
    place = next;
    return value;
  };
  // The loop has whole samples only; reading it a little faster or slower puts it in tune.
  const pace = (pitch * (string.length + 0.5)) / RATE;
  let [last, next, between] = [0, swing(), 0];
  return () => {
    // Takes as many samples from the loop as `pace` has passed: usually one, now and then none or
    // two. What remains in `between` blends the last two.
    for (between += pace; between >= 1; between--) [last, next] = [next, swing()];
    return last + (next - last) * between;
  };
}

function tune(): Wave {
  const wave = seconds(CHORDS.length * BAR);
  CHORDS.forEach((chord, bar) => {
    const start = bar * BAR;
    strum(wave, start, chord, bar);
    bass(wave, start, chord);
    drums(wave, start, bar);
    melody(wave, start, MELODY[bar].split(' '), bar >= 8);
  });
  return wave;
}

/**
 * The seed differs for every pluck: within a bar beat * 8 + string stays below 32, and bars are 40
 * apart.
 */
function strum(wave: Wave, start: number, chord: string, bar: number) {
  for (const [beat, volume] of [
    [0, 0.11],
    [1, 0.07],
    [1.5, 0.09],
    [2.5, 0.09],
    [3, 0.08],
    [3.5, 0.07],
  ])
    NOTES[chord].forEach((note, string) => {
      // On the beat the strings sound from first to last, off the beat from last to first, 11 ms
      // apart, like a hand going down and up.
      const delay = (beat % 1 ? 3 - string : string) * 0.011;
      add(
        wave,
        start + beat * BEAT + delay,
        0.55,
        volume,
        pluck(pitchOf(note), bar * 40 + beat * 8 + string),
      );
    });
}

/**
 * Steps are semitones above the chord's root: root twice, then fifth and octave. They are added to
 * the note number, before it becomes a pitch.
 */
function bass(wave: Wave, start: number, chord: string) {
  for (const [beat, step] of [
    [0, 0],
    [1.5, 0],
    [2, 7],
    [3, 12],
  ]) {
    const pitch = pitchOf(BASS[chord] + step);
    add(
      wave,
      start + beat * BEAT,
      0.4,
      0.24,
      (time) => decay(time, 0.16) * (triangle(pitch * time) + 0.4 * sine(pitch * 2 * time)),
    );
  }
}

function drums(wave: Wave, start: number, bar: number) {
  for (let eighth = 0; eighth < 8; eighth++)
    add(
      wave,
      start + (eighth * BEAT) / 2,
      0.05,
      eighth % 2 ? 0.1 : 0.055,
      shaped(
        noise(60 + eighth, () => 3600, 0.5),
        0.014,
      ),
    );
  // A low drum on the first and third beat, its pitch dropping from 162 towards 52 Hz; the noise
  // on the other two follows below.
  for (const beat of [0, 2])
    add(
      wave,
      start + beat * BEAT,
      0.16,
      0.3,
      shaped(
        sweep((t) => 52 + 110 * decay(t, 0.02), sine),
        0.05,
      ),
    );
  for (const beat of [1, 3])
    add(
      wave,
      start + beat * BEAT,
      0.1,
      0.17,
      shaped(
        noise(80 + bar, () => 1500, 0.5),
        0.022,
      ),
    );
}

function melody(wave: Wave, start: number, notes: string[], whistled: boolean) {
  notes.forEach((note, eighth) => {
    const pitch = pitchOf(Number(note));
    // Skips both rests and holds: '0' gives 0 and '-' gives NaN.
    if (!Number(note)) return;
    let held = 1;
    // Stops at the bar's end, where the entry is undefined, so a note can't be held into the next
    // bar.
    while (notes[eighth + held] === '-') held++;
    const from = start + (eighth * BEAT) / 2;
    // The struck notes of the first half ring for 0.5 s however long they are written.
    if (!whistled) {
      add(
        wave,
        from,
        0.5,
        0.17,
        (t) => decay(t, 0.08) * sine(pitch * t) + 0.3 * decay(t, 0.02) * sine(pitch * 3.9 * t),
      );
      return;
    }
    const length = (held * BEAT) / 2;
    // The vibrato, 0.6 % either way, grows over the first 0.2 s.
    const voice = sweep((t) => pitch * (1 + 0.006 * Math.sin(t * 34) * Math.min(1, t * 5)), sine);
    add(wave, from, length * 0.96, 0.13, (t) => voice(t) * Math.min(1, t * 22, (length - t) * 14));
  });
}

function samples(wave: Wave): Int16Array {
  const loudest = wave.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  // Only ever turns down: a peak of 1.9 is halved, while a quieter sound keeps its volume relative
  // to the others. Silence gives 1, so nothing is divided by zero.
  const scale = loudest > 0.95 ? 0.95 / loudest : 1;
  return Int16Array.from(wave, (value) => Math.round(value * scale * 32767));
}

/**
 * `bgm` has no entry in `effects`, so `makeSound` must treat it separately. A name outside this
 * list makes it reject.
 */
export const soundNames = [...Object.keys(effects), 'bgm'];

/** A sound's path and its file. */
export async function makeSound(name: string): Promise<[string, Uint8Array]> {
  if (name === 'bgm') return ['media/audio/bgm.mp3', await mp3(samples(tune()))];
  // Browsers go by the content of a sound's file, not by its name.
  return [`media/audio/sfx/${name}.mp3`, wav(samples(effects[name]()))];
}
