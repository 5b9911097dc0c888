/** Sound as a file that every browser reads: plain samples, one channel. */
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import { RATE } from './tape';

const BYTES = 2;

export function wav(samples: Int16Array): Uint8Array {
  const file = new ByteBuffer(undefined, true);
  const word = (text: string) => file.writeBytes(new TextEncoder().encode(text));
  const size = samples.length * BYTES;
  word('RIFF');
  file.writeU32(36 + size);
  word('WAVEfmt ');
  file.writeU32(16);
  for (const value of [1, 1]) file.writeU16(value);
  file.writeU32(RATE);
  file.writeU32(RATE * BYTES);
  for (const value of [BYTES, BYTES * 8]) file.writeU16(value);
  word('data');
  file.writeU32(size);
  file.writeBytes(new Uint8Array(samples.buffer, samples.byteOffset, size));
  return file.data;
}
