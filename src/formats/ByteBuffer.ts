// A leading U+FEFF is part of a text like any other character.
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
const encoder = new TextEncoder();

const LARGEST_16 = 0xffff;
const TWO_32 = 0x100000000;

/** Thrown when data ends before the fields that are read from it. */
export class DataEnd extends RangeError {
  constructor(wanted: number, at: number, length: number) {
    super(`${wanted} bytes wanted at ${at}, but the data ends at ${length}`);
  }
}

/**
 * Bytes with a position, read and written in either byte order. It grows as it is written; a read never passes
 * its end.
 */
export class ByteBuffer {
  /** Called when a record's number is too large for its field. It is written all the same. */
  onMisfit?: (what: string) => void;
  position = 0;
  littleEndian = false;
  private _bytes: Uint8Array<ArrayBuffer>;
  private _view: DataView<ArrayBuffer>;
  private _length: number;

  constructor(data?: ArrayBuffer | Uint8Array, littleEndian = false) {
    this._bytes = !data
      ? new Uint8Array(64)
      : data instanceof ArrayBuffer
        ? new Uint8Array(data)
        : (data as Uint8Array<ArrayBuffer>);
    this._view = new DataView(this._bytes.buffer, this._bytes.byteOffset, this._bytes.byteLength);
    this._length = data ? this._bytes.length : 0;
    this.littleEndian = littleEndian;
  }

  get length(): number {
    return this._length;
  }

  get bytesAvailable(): number {
    return this._length - this.position;
  }

  /** The bytes written so far, without a copy: they change with the next write. */
  get data(): Uint8Array<ArrayBuffer> {
    return this._bytes.subarray(0, this._length);
  }

  clear() {
    this.position = 0;
    this._length = 0;
  }

  readU8(): number {
    return this._view.getUint8(this._pass(1));
  }

  readU16(): number {
    return this._view.getUint16(this._pass(2), this.littleEndian);
  }

  readU32(): number {
    return this._view.getUint32(this._pass(4), this.littleEndian);
  }

  /** Two 32-bit words, the high one first in big-endian data; exact up to 2 to the 53rd. */
  readU64(): number {
    const first = this.readU32();
    const second = this.readU32();
    return this.littleEndian ? second * TWO_32 + first : first * TWO_32 + second;
  }

  readF64(): number {
    return this._view.getFloat64(this._pass(8), this.littleEndian);
  }

  readText(): string {
    return decoder.decode(this.readBytes(this.readU16()));
  }

  /** A view of the next bytes, not a copy. */
  readBytes(count: number): Uint8Array<ArrayBuffer> {
    const at = this._pass(count);
    return this._bytes.subarray(at, at + count);
  }

  writeU8(value: number) {
    const at = this._grow(1);
    this._view.setUint8(at, value);
  }

  writeU16(value: number) {
    const at = this._grow(2);
    this._view.setUint16(at, value, this.littleEndian);
  }

  writeU32(value: number) {
    const at = this._grow(4);
    this._view.setUint32(at, value, this.littleEndian);
  }

  writeU64(value: number) {
    const low = value % TWO_32;
    const high = (value - low) / TWO_32;
    this.writeU32(this.littleEndian ? low : high);
    this.writeU32(this.littleEndian ? high : low);
  }

  writeF64(value: number) {
    const at = this._grow(8);
    this._view.setFloat64(at, value, this.littleEndian);
  }

  writeText(value: string) {
    const bytes = encoder.encode(value);
    if (bytes.length > LARGEST_16) throw new RangeError(`A text of ${bytes.length} bytes is too long`);
    this.writeU16(bytes.length);
    this.writeBytes(bytes);
  }

  writeBytes(bytes: Uint8Array) {
    const at = this._grow(bytes.length);
    this._bytes.set(bytes, at);
  }

  private _pass(count: number): number {
    const at = this.position;
    if (at + count > this._length) throw new DataEnd(count, at, this._length);
    this.position = at + count;
    return at;
  }

  private _grow(count: number): number {
    const at = this.position;
    const end = at + count;
    if (end > this._bytes.length) {
      const larger = new Uint8Array(Math.max(end, this._bytes.length * 2));
      larger.set(this.data);
      this._bytes = larger;
      this._view = new DataView(larger.buffer);
    }
    this.position = end;
    this._length = Math.max(this._length, end);
    return at;
  }
}
