/**
 * Melodies as they are noted down: `5` the degree of the scale, `5'` an octave higher, `5,` lower, `5:1.5` its length
 * in beats (1 when absent), `-` a rest. `|` only helps the eye.
 */

const DEGREES: Record<string, number> = { 1: 0, 2: 2, 3: 4, 4: 5, 5: 7, 6: 9, 7: 11 };

export interface Tone {
  /** In beats from the beginning. */
  at: number;
  beats: number;
  /** Half tones above the first degree. */
  tone: number;
}

export function read(melody: string): { tones: Tone[]; beats: number } {
  const tones: Tone[] = [];
  let at = 0;
  for (const word of melody.split(/\s+/).filter((word) => word && word !== '|')) {
    const [name, length = '1'] = word.split(':');
    const beats = Number(length);
    if (name !== '-') {
      const octaves = name.split("'").length - name.split(',').length;
      if (!(name[0] in DEGREES) || !beats) throw new Error(`"${word}" is no note`);
      tones.push({ at, beats, tone: DEGREES[name[0]] + octaves * 12 });
    }
    at += beats;
  }
  return { tones, beats: at };
}

export const pitchOf = (key: number, tone: number) => key * 2 ** (tone / 12);
