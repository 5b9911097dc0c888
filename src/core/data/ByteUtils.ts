import { unzlibSync } from 'fflate';
import { ByteBuffer } from '../../formats/ByteBuffer';
import { TraceUtils } from '../TraceUtils';

/** Turns the bytes of a data file into something to read, big-endian. */
export class ByteUtils {
  /** Inflates a deflated file. It fails on anything else. */
  static decompress(data: ArrayBuffer | Uint8Array): ByteBuffer {
    const bytes = unzlibSync(data instanceof Uint8Array ? data : new Uint8Array(data));
    TraceUtils.log('data decompress complete');
    return new ByteBuffer(bytes);
  }

  static no_decompress(data: ArrayBuffer | Uint8Array): ByteBuffer {
    return new ByteBuffer(data);
  }
}
