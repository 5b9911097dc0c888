/**
 * Writes mono FLAC, about a third the size of plain samples. The five lowest bits of each sample are dropped; the
 * length stays exact, so a loop has no gap, which MP3 can't promise.
 */
import { RATE } from './tape';

const BLOCK = 4096;
/** Order of the linear predictor, and the bits of its coefficients. */
const ORDER = 10;
const PRECISION = 12;
/** The lowest bits of every sample are dropped: a phone's speaker can't reproduce them. */
const UNHEARD = 5;
const DEPTH = 16;
/** Partition order: a block's residuals are split into 2 to this power, each with its own Rice parameter. */
const PARTS = 4;

class Bits {
  private readonly bytes: number[] = [];
  private held = 0;
  private count = 0;

  write(value: number, bits: number) {
    for (let left = bits; left > 0; ) {
      const take = Math.min(left, 8 - this.count);
      left -= take;
      // A shift would wrap beyond 32 bits.
      const part = Math.floor(value / 2 ** left) & ((1 << take) - 1);
      this.held = (this.held << take) | part;
      this.count += take;
      if (this.count === 8) {
        this.bytes.push(this.held);
        this.held = 0;
        this.count = 0;
      }
    }
  }

  /** Unary code: zeros, then a one. */
  unary(zeros: number) {
    for (let left = zeros; left > 0; left -= 24) this.write(0, Math.min(24, left));
    this.write(1, 1);
  }

  aligned(): number[] {
    if (this.count) this.write(0, 8 - this.count);
    return this.bytes;
  }
}

/** A CRC checksum. */
function checksum(bytes: number[], bits: 8 | 16, polynomial: number) {
  const top = 1 << (bits - 1);
  const all = 2 ** bits - 1;
  let sum = 0;
  for (const byte of bytes) {
    sum ^= byte << (bits - 8);
    for (let bit = 0; bit < 8; bit++) sum = sum & top ? ((sum << 1) ^ polynomial) & all : (sum << 1) & all;
  }
  return sum;
}

export function flac(samples: Int16Array): Uint8Array {
  const heard = samples.map((sample) => Math.round(sample / 2 ** UNHEARD));
  const head = new Bits();
  for (const letter of 'fLaC') head.write(letter.charCodeAt(0), 8);
  // STREAMINFO: block type and length, block sizes, frame sizes (unknown), rate, channels, bit depth, length
  head.write(0x80, 8);
  head.write(34, 24);
  for (const value of [BLOCK, BLOCK]) head.write(value, 16);
  for (const value of [0, 0]) head.write(value, 24);
  head.write(RATE, 20);
  head.write(0, 3);
  head.write(DEPTH - 1, 5);
  head.write(samples.length, 36);
  const parts = [head.aligned(), new Array(16).fill(0)];
  for (let from = 0, frame = 0; from < heard.length; from += BLOCK, frame++)
    parts.push(frameOf(heard.subarray(from, from + BLOCK), frame));
  return Uint8Array.from(parts.flat());
}

function frameOf(block: Int16Array, number: number): number[] {
  const head = new Bits();
  head.write(0b1111111111111000, 16);
  // A block size of its own, the stream's rate; one channel, the stream's depth
  head.write(0b0111_0000, 8);
  head.write(0b0000_1000, 8);
  writeNumber(head, number);
  head.write(block.length - 1, 16);
  const bytes = head.aligned();
  const body = new Bits();
  for (const byte of [...bytes, checksum(bytes, 8, 0x07)]) body.write(byte, 8);
  writeBlock(body, block);
  const all = body.aligned();
  const sum = checksum(all, 16, 0x8005);
  return [...all, sum >> 8, sum & 255];
}

/** Frame numbers are coded like UTF-8 characters. */
function writeNumber(bits: Bits, number: number) {
  for (const byte of new TextEncoder().encode(String.fromCodePoint(number))) bits.write(byte, 8);
}

function writeBlock(bits: Bits, block: Int16Array) {
  const depth = DEPTH - UNHEARD;
  const weights = block.length > BLOCK / 2 ? weightsOf(block) : null;
  const whole = 2 ** depth;
  const plain = (value: number) => bits.write(value < 0 ? value + whole : value, depth);
  bits.write(0, 1);
  bits.write(weights ? 0b100000 | (ORDER - 1) : 0b000001, 6);
  bits.write(1, 1);
  bits.unary(UNHEARD - 1);
  if (!weights) {
    block.forEach(plain);
    return;
  }
  block.subarray(0, ORDER).forEach(plain);
  bits.write(PRECISION - 1, 4);
  bits.write(weights.shift, 5);
  for (const value of weights.values) bits.write(value < 0 ? value + 2 ** PRECISION : value, PRECISION);
  writeLeftovers(bits, leftoversOf(block, weights), block.length);
}

interface Weights {
  values: number[];
  shift: number;
}

/** The quantised coefficients of the best linear predictor. */
function weightsOf(block: Int16Array): Weights | null {
  const shaped = Float64Array.from(
    block,
    (value, index) => value * Math.sin((Math.PI * (index + 0.5)) / block.length),
  );
  const likeness = Array.from({ length: ORDER + 1 }, (_, lag) => {
    let sum = 0;
    for (let index = lag; index < shaped.length; index++) sum += shaped[index] * shaped[index - lag];
    return sum;
  });
  if (!likeness[0]) return null;
  let error = likeness[0] * (1 + 1e-9);
  let weights: number[] = [];
  for (let order = 0; order < ORDER; order++) {
    let sum = likeness[order + 1];
    weights.forEach((weight, index) => {
      sum -= weight * likeness[order - index];
    });
    const next = sum / error;
    weights = [...weights.map((weight, index) => weight - next * weights[order - 1 - index]), next];
    error *= 1 - next * next;
  }
  const largest = Math.max(...weights.map(Math.abs));
  const shift = Math.min(15, PRECISION - 2 - Math.floor(Math.log2(largest)));
  if (shift < 0) return null;
  const limit = 2 ** (PRECISION - 1) - 1;
  return {
    shift,
    values: weights.map((weight) => Math.max(-limit, Math.min(limit, Math.round(weight * 2 ** shift)))),
  };
}

function leftoversOf(block: Int16Array, { values, shift }: Weights): Int32Array {
  const left = new Int32Array(block.length - ORDER);
  for (let index = ORDER; index < block.length; index++) {
    let guess = 0;
    for (let lag = 0; lag < ORDER; lag++) guess += values[lag] * block[index - 1 - lag];
    left[index - ORDER] = block[index] - (guess >> shift);
  }
  return left;
}

/** Rice coding: the high part in unary, the low bits as they are. */
function writeLeftovers(bits: Bits, left: Int32Array, length: number) {
  const order = length % 2 ** PARTS ? 0 : PARTS;
  const size = length / 2 ** order;
  bits.write(0, 2);
  bits.write(order, 4);
  for (let part = 0, from = 0; part < 2 ** order; part++) {
    const to = (part + 1) * size - ORDER;
    const folded = Array.from(left.subarray(from, to), (value) => (value < 0 ? -2 * value - 1 : 2 * value));
    const mean = folded.reduce((sum, value) => sum + value, 0) / (folded.length || 1);
    const plain = Math.max(0, Math.min(14, Math.round(Math.log2(mean * 0.7 + 1e-6))));
    bits.write(plain, 4);
    for (const value of folded) {
      bits.unary(value >> plain);
      bits.write(value & (2 ** plain - 1), plain);
    }
    from = to;
  }
}
