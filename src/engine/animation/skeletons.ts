/**
 * Loads skeleton files and pools the figures that are built from them. A returned figure is kept for reuse, and a file
 * that has been unused for long is freed.
 */

import type { Texture } from 'pixi.js';
import {
  type Armature,
  BaseObject,
  EventObject,
  type PixiArmatureDisplay,
  PixiFactory,
} from 'pixi-dragonbones-runtime';
import { assign } from '../../basics/assign';
import type { SkeletonFile } from '../../formats/atlas';
import { reportFault, traceOnce } from '../diagnostics/trace';
import { Loader } from '../pictures/Loader';
import type { SingleTexture } from '../pictures/PackedPicture';
import { UNUSED_TIME } from '../release';
import { timer } from '../time/time';
import { FigureFactory, type FigureMesh } from './FigureFactory';

/** A built armature with its display and its event listener. */
export interface Figure {
  readonly url: string;
  readonly armature: Armature;
  readonly display: PixiArmatureDisplay;
  readonly meshes: readonly FigureMesh[];
  heard: ((event: EventObject) => void) | undefined;
}

/** Size of the pool of idle figures; the oldest are freed beyond it. */
const MAX_IDLE = 60;
/** Unused files that stay cached: those of the last fight are likely to be in the next. */
const MAX_UNUSED = 16;

interface ReadFile {
  /** The skeleton's own name. */
  readonly name: string;
  readonly page: Texture;
  /** How many of its figures are lent out. */
  lent: number;
  /** When it was read, or a figure of it came back. */
  used: number;
}

// Each `Skeleton` advances its own figure; the runtime's clock is not used.
export const factory = new FigureFactory(null, false);

const files = new Map<string, ReadFile>();
const reading = new Map<string, Promise<boolean>>();
/** The oldest first. */
const idle: { figure: Figure; since: number }[] = [];

timer.loop(UNUSED_TIME / 4, files, release);

export function isSkeletonRead(url: string): boolean {
  return files.has(url);
}

/** Reads a file and its picture; false when one of them can't be had. */
export function readSkeleton(url: string): Promise<boolean> {
  if (files.has(url)) return Promise.resolve(true);
  let under = reading.get(url);
  if (!under) {
    under = read(url).finally(() => reading.delete(url));
    reading.set(url, under);
  }
  return under;
}

/** A figure of a file that was read. */
export function takeFigure(url: string): Figure | undefined {
  const file = files.get(url);
  if (!file) return undefined;
  const waiting = idle.findLastIndex(({ figure }) => figure.url === url);
  const figure = waiting >= 0 ? idle.splice(waiting, 1)[0].figure : buildFigure(url, file);
  if (figure) file.lent++;
  return figure;
}

function buildFigure(url: string, { name, page }: ReadFile): Figure | undefined {
  const armature = factory.buildArmature(name, url);
  if (!armature) return undefined;
  const display: PixiArmatureDisplay = armature.display;
  const meshes = armature.getSlots().map((slot) => slot.meshDisplay as FigureMesh);
  assign(display as SingleTexture, { sharedTexture: page });
  const figure: Figure = { url, armature, display, meshes, heard: undefined };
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

/** Animates a figure by this many milliseconds. */
export function advance({ armature, meshes }: Figure, elapsed: number) {
  armature.advanceTime(elapsed / 1000);
  for (const mesh of meshes) if (mesh.parent) mesh.refresh();
}

export function giveFigure(figure: Figure) {
  figure.heard = undefined;
  figure.display.removeFromParent();
  figure.armature.animation.reset();
  const file = files.get(figure.url);
  if (file) assign(file, { lent: file.lent - 1, used: timer.now });
  idle.push({ figure, since: timer.now });
  if (idle.length > MAX_IDLE) idle.shift()?.figure.display.dispose();
}

/** Dispatches the animation events since the last call, such as the moment of a blow. */
export function dispatchEvents() {
  PixiFactory.advanceTime(0);
}

function release() {
  const rested = timer.now - UNUSED_TIME;
  while (idle.length && idle[0].since <= rested) idle.shift()?.figure.display.dispose();
  // The runtime disposes of figures at its next step, and needs their files until then.
  dispatchEvents();
  const unused = [...files].filter(([, { lent }]) => !lent).sort(([, a], [, b]) => b.used - a.used);
  for (const [url, { used }] of unused.slice(MAX_UNUSED)) {
    if (used > rested) continue;
    files.delete(url);
    factory.removeDragonBonesData(url);
    factory.removeTextureAtlasData(url);
    Loader.clear(pageOf(url));
  }
  // The runtime pools the objects of disposed figures without limit.
  BaseObject.clearPool();
}

const pageOf = (url: string) => `${url.slice(0, url.lastIndexOf('.'))}.png`;

async function read(url: string): Promise<boolean> {
  const [file, texture] = await Promise.all([
    Loader.fetch<SkeletonFile>(url),
    Loader.fetch<Texture>(pageOf(url)),
  ]);
  if (!file || !texture) return false;
  // Figures are scaled down: without mipmaps their outlines flicker.
  texture.source.autoGenerateMipmaps = true;
  try {
    const data = factory.parseDragonBonesData(file.skeleton, url);
    factory.parseTextureAtlasData(file.atlas, texture, url);
    files.set(url, { name: data?.armatureNames[0] ?? '', page: texture, lent: 0, used: timer.now });
  } catch (error) {
    traceOnce(`No skeleton in ${url}: ${error}`);
  }
  // The runtime holds the parsed data now, so the file can go.
  Loader.clear(url);
  return files.has(url);
}
