/**
 * Reads skeleton files and lends out the figures that are built from them. A file is read once; a figure that is
 * given back waits for the next one who wants the same.
 */
import type { Texture } from 'pixi.js';
import { type Armature, EventObject, type PixiArmatureDisplay, PixiFactory } from 'pixi-dragonbones-runtime';
import type { SkeletonFile } from '../../formats/atlas';
import { reportFault, traceOnce } from '../diagnostics/trace';
import { Loader } from '../pictures/Loader';

/** A built armature with its display and its event listener. */
export interface Figure {
  readonly url: string;
  readonly armature: Armature;
  readonly display: PixiArmatureDisplay;
  heard: ((event: EventObject) => void) | undefined;
}

/** Size of the pool of idle figures; the oldest are freed beyond it. */
const MOST_IDLE = 60;

// Each `Skeleton` advances its own figure; the runtime's clock is not used.
PixiFactory.useSharedTicker = false;

/** The skeleton's own name in each file that was read. */
const names = new Map<string, string>();
const reading = new Map<string, Promise<boolean>>();
const idle: Figure[] = [];

export function isSkeletonRead(url: string): boolean {
  return names.has(url);
}

/** Reads a file and its picture; false when one of them can't be had. */
export function readSkeleton(url: string): Promise<boolean> {
  let under = reading.get(url);
  if (!under) {
    under = read(url).finally(() => reading.delete(url));
    reading.set(url, under);
  }
  return under;
}

/** A figure of a file that was read. */
export function takeFigure(url: string): Figure | undefined {
  const waiting = idle.findLastIndex((one) => one.url === url);
  if (waiting >= 0) return idle.splice(waiting, 1)[0];
  const armature = PixiFactory.factory.buildArmature(names.get(url) ?? '', url);
  if (!armature) return undefined;
  const display: PixiArmatureDisplay = armature.display;
  const figure: Figure = { url, armature, display, heard: undefined };
  for (const type of [EventObject.FRAME_EVENT, EventObject.LOOP_COMPLETE])
    display.on(type, (event: EventObject) => {
      try {
        figure.heard?.(event);
      } catch (error) {
        reportFault(error);
      }
    });
  return figure;
}

export function giveFigure(figure: Figure) {
  figure.heard = undefined;
  figure.display.removeFromParent();
  figure.armature.animation.reset();
  idle.push(figure);
  if (idle.length > MOST_IDLE) idle.shift()?.display.dispose();
}

/** Dispatches the animation events since the last call, such as the moment of a blow. */
export function tellEvents() {
  PixiFactory.advanceTime(0);
}

async function read(url: string): Promise<boolean> {
  const page = `${url.slice(0, url.lastIndexOf('.'))}.png`;
  const [file, texture] = await Promise.all([Loader.fetch<SkeletonFile>(url), Loader.fetch<Texture>(page)]);
  if (!file || !texture) return false;
  // Figures are scaled down: without mipmaps their outlines flicker.
  texture.source.autoGenerateMipmaps = true;
  try {
    const data = PixiFactory.factory.parseDragonBonesData(file.skeleton, url);
    PixiFactory.factory.parseTextureAtlasData(file.atlas, texture, url);
    names.set(url, data?.armatureNames[0] ?? '');
  } catch (error) {
    traceOnce(`No skeleton in ${url}: ${error}`);
  }
  // The runtime holds the parsed data now, so the file can go.
  Loader.clear(url);
  return names.has(url);
}
