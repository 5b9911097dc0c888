/** From a figure's description to what the game loads: skeleton, atlas and page. */
import type { Canvas } from '../../art/kit/brush';
import type { Place } from '../../art/kit/pack';
import { drawPage, pack } from './atlas';
import { bake, FRAME_RATE } from './bake';
import { paintPictures } from './pictures';
import { type Atlas, atlasOf, type Skeleton, skeletonOf } from './skeleton';
import type { Animation, Figure, Layer, Motion, Picture } from './types';

/**
 * Turns a figure into a skeleton, an atlas and one painted page. The layers are painted and, if
 * they don't fit the page, painted again at a lower fineness; then soft layers get their nets, the
 * motions are baked and the results are put together. Places run parallel to the pictures without
 * an owner, not to the full list, so both must come from the same filter in the same order.
 */
const PAGE = 512;
const FINEST = 1;
const COARSER = 0.97;

export interface Built {
  skeleton: Skeleton;
  atlas: Atlas;
  page: Canvas;
}

export function buildFigure(name: string, figure: Figure, { page = PAGE, finest = FINEST } = {}): Built {
  const { pictures, places, fineness } = paintToFit(figure.layers, page, finest);
  // Nets are made from the final pictures, after any coarser painting, and must be set before
  // skeletonOf receives the pictures.
  for (const picture of pictures) picture.net = picture.layer.soft?.(picture);
  return {
    skeleton: skeletonOf(name, figure, pictures, animationsOf(figure), boundsOf(pictures)),
    atlas: atlasOf(name, pictures, places, page, fineness),
    page: drawPage(owned(pictures), places, page),
  };
}

const owned = (pictures: Picture[]) =>
  pictures.filter((picture) => !picture.owner).map((picture) => picture.canvas);

function boundsOf(pictures: Picture[]) {
  // A layer without an alpha counts as shown; one whose alpha is 0 at rest doesn't widen the
  // bounds, even if a motion fades it in.
  const shown = pictures.filter(({ layer }) => !layer.hidden && layer.alpha !== 0);
  const left = Math.floor(Math.min(...shown.map((picture) => picture.left)));
  const top = Math.floor(Math.min(...shown.map((picture) => picture.top)));
  const right = Math.ceil(Math.max(...shown.map((picture) => picture.left + picture.width)));
  const bottom = Math.ceil(Math.max(...shown.map((picture) => picture.top + picture.height)));
  return { x: left, y: top, width: right - left, height: bottom - top };
}

/** Painted once at full size; only a figure with sweeping clothes is painted again, a little coarser. */
function paintToFit(layers: Layer[], page: number, finest: number) {
  const full = paintPictures(layers, finest);
  let fineness = finest;
  // Tries a fineness by scaling the sizes already painted, which spares a new painting per try.
  // Rounding up and adding a pixel leaves room for what the real painting may round differently: a
  // width of 101 at 0.97 counts as 98 + 1 = 99.
  const fits = () =>
    pack(
      owned(full).map(({ width, height }) => ({
        width: Math.ceil((width * fineness) / finest) + 1,
        height: Math.ceil((height * fineness) / finest) + 1,
      })),
      page,
    );
  while (!fits()) fineness *= COARSER;
  const pictures = fineness === finest ? full : paintPictures(layers, fineness);
  // The cast relies on the final pictures being no harder to pack than the sizes that were tried.
  return { pictures, fineness, places: pack(owned(pictures), page) as Place[] };
}

/** The first motion is the idle one; all others begin and end in its first pose. */
function animationsOf(figure: Figure): Record<string, Animation> {
  const animations: Record<string, Animation> = {};
  let home: Record<string, number> | undefined;
  for (const [title, motion] of Object.entries(figure.motions)) {
    const baked = bake(figure, motion, home);
    // Set once, by the first motion, which is itself baked without a home. Reordering the motions
    // of a figure therefore changes how the cloth of the others starts and ends.
    home ??= baked.home;
    animations[title] = {
      ...baked,
      loops: motion.loops,
      hit: motion.hits && toFrame(motion.hits),
      shown: shownFrames(motion.shows),
    };
  }
  return animations;
}

/**
 * Rounds to the nearest whole frame: 90 ms at 60 frames a second is 5.4, so frame 5.
 */
const toFrame = (time: number) => Math.round((time * FRAME_RATE) / 1000);

const shownFrames = (shows: Motion['shows'] = {}): Animation['shown'] =>
  Object.fromEntries(
    Object.entries(shows).map(([layer, changes]) => [
      layer,
      changes.map(([time, picture]) => [toFrame(time), picture]),
    ]),
  );
