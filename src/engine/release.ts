/**
 * Frees what hasn't been drawn for a while: the textures of pictures and texts, and the renderer's data of controls.
 * Screens keep their controls and pictures their files, so a screen comes back complete without a request.
 */
import { BatchTextureArray, TexturePool, type WebGLRenderer } from 'pixi.js';
import { PackedPicture } from './pictures/PackedPicture';
import { time, timer } from './time/time';

/** Milliseconds between two releases. */
const INTERVAL = 1000;
/** Milliseconds for which an unused texture is kept. */
export const UNUSED_TIME = 60_000;
/** Bytes of texture memory above which only what is being drawn is kept. */
const MAX_TEXTURE_BYTES = 128 * 1024 * 1024;

/** When the last releases ran, the oldest first. None run while the page is hidden, so that time doesn't count. */
const moments: number[] = [];

export function startReleasing(renderer: WebGLRenderer) {
  forgetDrawn();
  timer.loop(INTERVAL, renderer, release, [renderer]);
}

function release(renderer: WebGLRenderer) {
  const now = time.now();
  if (moments.length) {
    const since =
      textureBytes(renderer) + PackedPicture.unpackedBytes > MAX_TEXTURE_BYTES
        ? moments[moments.length - 1]
        : moments[0];
    renderer.gc.maxUnusedTime = now - since;
    renderer.gc.run();
    PackedPicture.dropPixels(since);
  }
  if (moments.push(now) > UNUSED_TIME / INTERVAL) moments.shift();
  // The textures of released texts wait in a pool that never shrinks, and the renderer never forgets a text.
  TexturePool.clear();
  const texts = (renderer.canvasText as unknown as { _activeTextures: Record<string, unknown> })
    ._activeTextures;
  for (const key in texts) if (!texts[key]) delete texts[key];
}

/** By itself every batch remembers the number of each texture that it ever drew: every text has a new one. */
function forgetDrawn() {
  const { clear } = BatchTextureArray.prototype;
  BatchTextureArray.prototype.clear = function (this: BatchTextureArray) {
    clear.call(this);
    this.ids = Object.create(null);
  };
}

function textureBytes(renderer: WebGLRenderer): number {
  let bytes = 0;
  for (const source of renderer.texture.managedTextures)
    if (source) bytes += source.pixelWidth * source.pixelHeight * 4;
  return bytes;
}
