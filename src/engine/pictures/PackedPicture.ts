import { type Container, ImageSource, type Texture, type WebGLRenderer } from 'pixi.js';
import { traceOnce } from '../diagnostics/trace';
import { time } from '../time/time';

/** Milliseconds of texture uploads a frame; the rest waits for the next. */
const UPLOAD_TIME = 6;

/** A node whose children all use one texture, such as a figure: they needn't be visited one by one. */
export interface SingleTexture extends Container {
  sharedTexture?: Texture;
}

/** The frame that is being prepared. */
interface Frame {
  readonly renderer: WebGLRenderer;
  readonly start: number;
  uploadTime: number;
  waits: boolean;
}

/**
 * A loaded picture. It keeps its compressed file, and its decoded pixels only until they are uploaded. When the texture
 * was released and is needed again, the browser decodes the file in the background: left to the renderer, decoding
 * would block the page.
 */
export class PackedPicture extends ImageSource {
  /** Those that hold pixels, and since when. */
  private static readonly _unpacked = new Map<PackedPicture, number>();
  private _state: 'packed' | 'unpacking' | 'unpacked' | 'broken' = 'packed';
  /** The texture that was made of its pixels. The renderer may make a blank one later, for an outdated draw list. */
  private _filled: unknown;

  constructor(
    private readonly _file: Blob,
    pixels: ImageBitmap,
    resolution: number,
  ) {
    super({ resource: pixels, resolution });
    this._hold(pixels);
  }

  static get unpackedBytes(): number {
    let bytes = 0;
    for (const one of PackedPicture._unpacked.keys()) bytes += one.pixelWidth * one.pixelHeight * 4;
    return bytes;
  }

  /** Uploads the textures that a node shows. False while some are missing, so that it can't be drawn yet. */
  static prepare(renderer: WebGLRenderer, node: Container): boolean {
    const frame = { renderer, start: time.now(), uploadTime: 0, waits: false };
    PackedPicture._visit(node, frame);
    return !frame.waits && frame.uploadTime < UPLOAD_TIME;
  }

  /** Frees decoded pixels that have not been drawn since a time. */
  static dropPixels(before: number) {
    for (const [one, since] of PackedPicture._unpacked) if (since < before) one._pack();
  }

  private static _visit(node: Container, frame: Frame) {
    const { sharedTexture, texture = sharedTexture } = node as SingleTexture & { texture?: Texture };
    if (texture?.source instanceof PackedPicture) texture.source._prepare(frame);
    if (sharedTexture) return;
    for (const child of node.children) if (child.visible && !child.culled) PackedPicture._visit(child, frame);
  }

  private _prepare(frame: Frame) {
    const { renderer } = frame;
    // The picture is in use, though the frame may wait long for others: released meanwhile, it would be awaited anew.
    this._gcLastUsed = frame.start;
    if (this._filled && this._filled === this._gpuData[renderer.uid]) return;
    if (this._state === 'packed') this._unpack();
    if (this._state === 'unpacking') frame.waits = true;
    if (this._state !== 'unpacked' || frame.uploadTime >= UPLOAD_TIME) return;
    const start = time.now();
    this.unload();
    renderer.texture.initSource(this);
    this._filled = this._gpuData[renderer.uid];
    this._pack();
    frame.uploadTime += time.now() - start;
  }

  private _pack() {
    PackedPicture._unpacked.delete(this);
    (this.resource as ImageBitmap).close();
    this.uploadMethodId = 'unknown';
    this._state = 'packed';
  }

  private async _unpack() {
    this._state = 'unpacking';
    try {
      this._hold(await createImageBitmap(this._file));
    } catch (error) {
      this._state = 'broken';
      traceOnce(`A picture can't be decoded again: ${error}`);
    }
  }

  private _hold(pixels: ImageBitmap) {
    this.resource = pixels;
    this.uploadMethodId = 'image';
    this._state = 'unpacked';
    PackedPicture._unpacked.set(this, time.now());
  }
}
