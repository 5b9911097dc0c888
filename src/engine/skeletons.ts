/**
 * Reads skeleton files and lends out the figures that are built from them. A file is read once; a figure that is
 * given back waits for the next one who wants the same.
 */
import type { Texture } from 'pixi.js';
import { type Armature, EventObject, type PixiArmatureDisplay, PixiFactory } from 'pixi-dragonbones-runtime';
import type { SkeletonFile } from '../formats/atlas';
import { Loader } from './Loader';
import { reportFault, traceOnce } from './trace';

/** A built skeleton: its bones and pictures, and who hears what it passes. */
export interface Figure {
  readonly url: string;
  readonly armature: Armature;
  readonly display: PixiArmatureDisplay;
  heard: ((event: EventObject) => void) | undefined;
}

/** Figures that wait for their next use; the oldest go when there are more. */
const MOST_IDLE = 60;

// Whoever shows a figure moves it: the runtime's own clock stands still.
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

/** Tells what the figures have passed since the last time, such as the moment of a blow. */
export function tellEvents() {
  PixiFactory.advanceTime(0);
}

async function read(url: string): Promise<boolean> {
  const page = `${url.slice(0, url.lastIndexOf('.'))}.png`;
  const [file, texture] = await Promise.all([Loader.fetch<SkeletonFile>(url), Loader.fetch<Texture>(page)]);
  if (!file || !texture) return false;
  // Figures are shown smaller than painted: without smaller copies their outlines would flicker.
  texture.source.autoGenerateMipmaps = true;
  try {
    const data = PixiFactory.factory.parseDragonBonesData(file.skeleton, url);
    PixiFactory.factory.parseTextureAtlasData(file.atlas, texture, url);
    names.set(url, data?.armatureNames[0] ?? '');
  } catch (error) {
    traceOnce(`No skeleton in ${url}: ${error}`);
  }
  // What was read from the file stands in the runtime now.
  Loader.clear(url);
  return names.has(url);
}
