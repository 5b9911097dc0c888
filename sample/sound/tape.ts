/**
 * A mono buffer that instruments are mixed into. On a looping tape, what passes the end wraps round to the beginning.
 */

/** Sample rate: half that of a CD, enough for a phone's speaker. */
export const RATE = 22050;

/** Feedback of the reverb. */
const KEPT = 0.8;
/** Damping of high frequencies. */
const DULLED = 0.42;

class Echo {
  private readonly delay: Float32Array;
  private at = 0;
  private last = 0;

  constructor(length: number) {
    this.delay = new Float32Array(length);
  }

  hear(): number {
    this.last += (this.delay[this.at] - this.last) * DULLED;
    return this.last;
  }

  say(value: number) {
    this.delay[this.at] = value;
    this.at = this.at + 1 === this.delay.length ? 0 : this.at + 1;
  }
}

export class Tape {
  readonly samples: Float32Array;

  constructor(
    seconds: number,
    private readonly loops = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  /** Mixes in what `wave` gives for every sample of a sound that begins at `start` seconds. */
  add(start: number, seconds: number, wave: (time: number, index: number) => number) {
    const { samples, loops } = this;
    const first = Math.round(start * RATE);
    const count = Math.round(seconds * RATE);
    for (let index = 0; index < count; index++) {
      let at = first + index;
      if (at >= samples.length) {
        if (!loops) return;
        at %= samples.length;
      }
      samples[at] += wave(index / RATE, index);
    }
  }

  /** Mixes in what another tape holds. */
  mix(start: number, sound: Float32Array, loud: number) {
    const { samples, loops } = this;
    let at = Math.round(start * RATE);
    for (let index = 0; index < sound.length; index++, at++) {
      if (at >= samples.length) {
        if (!loops) return;
        at -= samples.length;
      }
      samples[at] += sound[index] * loud;
    }
  }

  /**
   * Reverb: four cross-fed, damped delay lines. A loop is run through it twice, so that its beginning has the end's
   * tail.
   */
  room(wet: number, length = 1): this {
    const { samples } = this;
    const [one, two, three, four] = [0.0297, 0.0371, 0.0411, 0.0437].map(
      (seconds) => new Echo(Math.round(seconds * length * RATE)),
    );
    const heard = new Float32Array(samples.length);
    for (let round = this.loops ? 0 : 1; round < 2; round++)
      for (let index = 0; index < samples.length; index++) {
        const [a, b, c, d] = [one.hear(), two.hear(), three.hear(), four.hear()];
        const all = (a + b + c + d) / 2;
        const sample = samples[index];
        one.say(sample + (all - a) * KEPT);
        two.say(sample + (all - b) * KEPT);
        three.say(sample + (all - c) * KEPT);
        four.say(sample + (all - d) * KEPT);
        heard[index] = a - b + c - d;
      }
    for (let index = 0; index < samples.length; index++) samples[index] += heard[index] * wet;
    return this;
  }

  /** Normalises to `peak`; outliers are soft-clipped. */
  levelled(peak = 0.85): Int16Array {
    const { samples } = this;
    let power = 0;
    for (const sample of samples) power += sample * sample;
    const usual = Math.sqrt(power / samples.length) || 1;
    const gain = 0.3 / usual;
    let loudest = 0;
    const soft = samples.map((sample) => {
      const value = Math.tanh(sample * gain * 0.5);
      loudest = Math.max(loudest, Math.abs(value));
      return value;
    });
    return Int16Array.from(soft, (value) => Math.round((value / (loudest || 1)) * peak * 32767));
  }
}
