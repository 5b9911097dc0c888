/**
 * Writes a loop as a mono MP3 without a gap. An encoder adds silence at both ends and blurs the first and last samples,
 * so it is given the loop with a little of its end before it and of its beginning behind it; the file's first frame
 * tells the player how much to leave out.
 */
import { createMp3Encoder } from 'wasm-media-encoders';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import { RATE } from './tape';

/** Kilobits a second. */
const BITRATE = 48;
const FRAME_SAMPLES = 576;
/** Samples of silence with which the encoder begins. */
const DELAY = 576;
/** Samples of the loop that are repeated on either side of it. */
const OVERLAP = 2 * FRAME_SAMPLES;

/** MPEG-2 layer 3, 64 kbit/s, 22,050 Hz, mono: a frame with room for the tag, which follows its side information. */
const TAG_FRAME = { header: 0xfff380c0, size: 208, sideInfo: 9 };
/** The tag has all its optional fields: frames, bytes, seek table and quality. */
const ALL_FIELDS = 0b1111;
const SEEK_POINTS = 100;
/** Bytes between the encoder's name and the lengths to leave out. */
const UNUSED = 12;

export async function mp3(loop: Int16Array): Promise<Uint8Array> {
  const samples = Float32Array.from(
    { length: loop.length + 2 * OVERLAP },
    (_, at) => loop[(at - OVERLAP + loop.length) % loop.length] / 2 ** 15,
  );
  const encoder = await createMp3Encoder();
  encoder.configure({ channels: 1, sampleRate: RATE, outputSampleRate: RATE, bitrate: BITRATE });
  // The encoder writes every answer into the same memory.
  const sound = Buffer.concat([encoder.encode([samples]).slice(), encoder.finalize()]);
  return Buffer.concat([gaplessTag(sound.length, loop.length), sound]);
}

/** The "Info" frame for this many bytes of sound, of which this many samples are to be heard. */
function gaplessTag(bytes: number, heard: number): Uint8Array {
  const frames = Math.round((bytes * 8 * RATE) / (BITRATE * 1000 * FRAME_SAMPLES));
  const before = DELAY + OVERLAP;
  const behind = frames * FRAME_SAMPLES - before - heard;
  const tag = new ByteBuffer();
  const word = (text: string) => tag.writeBytes(new TextEncoder().encode(text));
  tag.writeU32(TAG_FRAME.header);
  tag.writeBytes(new Uint8Array(TAG_FRAME.sideInfo));
  word('Info');
  for (const value of [ALL_FIELDS, frames, TAG_FRAME.size + bytes]) tag.writeU32(value);
  tag.writeBytes(Uint8Array.from({ length: SEEK_POINTS }, (_, at) => (at * 256) / SEEK_POINTS));
  tag.writeU32(0);
  word('LAME3.100');
  tag.writeBytes(new Uint8Array(UNUSED));
  // Twelve bits each.
  tag.writeU32(((before << 20) | (behind << 8)) >>> 0);
  const frame = new Uint8Array(TAG_FRAME.size);
  frame.set(tag.data);
  return frame;
}
