/*
 * Checks the sample music by measuring the samples and by counting beats. Each instrument plays
 * single notes whose true pitch is searched for in the sound; each theme's phrases are compared in
 * length with the chords below them. The last test renders a short piece and looks at the seam
 * where it repeats.
 */
import { describe, expect, it } from 'vitest';
import { bell, flute, type Instrument, reeds, zither } from '../../../sample/sound/instruments';
import { play } from '../../../sample/sound/music';
import { read } from '../../../sample/sound/score';
import { RATE, Tape } from '../../../sample/sound/tape';
import { DUEL, FIGHT, GIANT, HEIGHTS, LAMPS, RIVER, ROAD } from '../../../sample/sound/themes';

/** The pitch near the wanted one that a sound holds most of, in hundredths of a half tone from it. */
function strayed(instrument: Instrument, pitch: number) {
  const tape = new Tape(0.8);
  instrument(tape, { start: 0, lasts: 0.7, pitch, loud: 0.8 });
  // Starts some way into the note, past its onset, and takes 9000 samples; the tape must hold at
  // least 12000.
  const [from, length] = [3000, 9000];
  let best = { power: 0, cents: 0 };
  for (let cents = -50; cents <= 50; cents += 2) {
    // The angle per sample for a pitch shifted by `cents`; 1200 of them make an octave, so the
    // search covers a quarter tone to each side.
    const step = (2 * Math.PI * pitch * 2 ** (cents / 1200)) / RATE;
    let [real, imaginary] = [0, 0];
    for (let index = 0; index < length; index++) {
      // Fades the stretch in and out, so that its cut ends don't blur the peak.
      const value = tape.samples[from + index] * (1 - Math.cos((2 * Math.PI * index) / length));
      real += value * Math.cos(step * index);
      imaginary += value * Math.sin(step * index);
    }
    const power = real * real + imaginary * imaginary;
    if (power > best.power) best = { power, cents };
  }
  return best.cents;
}

it.each([
  ['zither', zither],
  ['flute', flute],
  ['reeds', reeds],
  ['bell', bell],
])('keeps the %s in tune', (_, instrument) => {
  for (const pitch of [147, 440, 880]) expect(Math.abs(strayed(instrument, pitch))).toBeLessThanOrEqual(12);
});

describe.each([
  ['road', ROAD],
  ['river', RIVER],
  ['heights', HEIGHTS],
  ['fight', FIGHT],
  ['duel', DUEL],
  ['giant', GIANT],
  ['lamps', LAMPS],
])('the melody of the %s', (_, { phrases, form, ground }) => {
  it('fills its bars', () => {
    // Upper and lower case in the form mean the same phrase. Each word in the ground is a bar of
    // four beats: four words ask for 16.
    for (const letter of form.toLowerCase())
      expect(read(phrases[letter]).beats, letter).toBe(4 * ground[letter].split(' ').length);
  });
});

it('runs on from its end into its beginning', () => {
  const piece = play({ theme: { ...LAMPS, form: 'a' }, key: 294, pace: 120, beat: 'soft', full: 0.5 });
  let largest = 0;
  for (let index = 1; index < piece.length; index++)
    largest = Math.max(largest, Math.abs(piece[index] - piece[index - 1]));
  // The step from the last sample to the first may be no larger than the largest inside the piece,
  // so the loop makes no click.
  expect(Math.abs(piece[0] - piece[piece.length - 1])).toBeLessThanOrEqual(largest);
  // It doesn't end in silence either: what rang at the end is heard again at the beginning.
  expect(piece.slice(-RATE / 10).some((value) => Math.abs(value) > 300)).toBe(true);
});
