/**
 * Figures as pictures: frame animations for the world and heads for cells and lists. A world figure has one view;
 * its atlas lists the same frames for five directions, the other three mirror it.
 */
import type { Atlas } from '../../src/formats/atlas';
import { type Canvas, ellipse, fillBox, radial, roundedBox, sheet } from '../art/kit/brush';
import { encode } from '../art/kit/encode';
import type { Files } from '../maker';
import type { Built } from './rig/build';
import { cutPose, drawPose } from './rig/draw';
import type { Figure } from './rig/types';

/** Room around a figure in which a blow or a leap may reach out, in figure units. */
const REACH = { side: 300, up: 430, down: 40 };
const GAP = 2;

interface Shot {
  animation: string;
  count: number;
  scale: number;
  /** Five for those who walk about the world. */
  dirs: number;
}

/**
 * Every frame has the same size, so that a figure never jumps, and the feet stand in its middle, so that it also
 * stands right where a screen goes by the frame alone.
 */
export function frameAtlas(built: Built, image: string, { animation, count, scale, dirs }: Shot) {
  const armature = built.skeleton.armature[0];
  const { duration, playTimes } = armature.animation.find(({ name }) => name === animation)!;
  const lasts = (duration * 1000) / armature.frameRate;
  const [side, up, down] = [REACH.side, REACH.up, REACH.down].map((units) => Math.ceil(units * scale));
  const view = { width: side * 2, height: up + down, x: side, y: up, scale };
  const loops = playTimes === 0;
  const shots = Array.from({ length: count }, (_, frame) =>
    cutPose(built, animation, (lasts * frame) / (loops ? count : count - 1), view),
  );
  const half = Math.max(...shots.map(({ left, right }) => Math.max(side - left, right - side)));
  const top = Math.min(...shots.map((each) => each.top));
  const bottom = Math.max(...shots.map((each) => each.bottom));
  const size = { width: half * 2, height: bottom - top };
  const columns = Math.ceil(count / 2);
  const places = shots.map((_, index) => ({
    x: (index % columns) * (size.width + GAP),
    y: Math.floor(index / columns) * (size.height + GAP),
  }));
  const page = { width: columns * (size.width + GAP) - GAP, height: 2 * size.height + GAP };
  const frames: Atlas['frames'] = {};
  for (let dir = 0; dir < dirs; dir++)
    places.forEach((place, index) => {
      frames[`${dir}_${index}.png`] = { frame: { ...place, w: size.width, h: size.height } };
    });
  const atlas: Atlas = {
    frames,
    meta: { image, scale: '1', size: { w: page.width, h: page.height } },
    dirs,
    interval: Math.round(lasts / count),
    offx: half,
    offy: up - top,
  };
  const picture = sheet(page.width, page.height, (ctx) => {
    shots.forEach((shot, index) => {
      const { x, y } = places[index];
      ctx.putImageData(shot.image, x + shot.left - (side - half), y + shot.top - top);
    });
  });
  return { atlas, picture };
}

/** A frame animation's atlas and picture; `path` has no ending. */
export function frameFiles(built: Built, path: string, shot: Shot): Files {
  const { atlas, picture } = frameAtlas(built, `${path.slice(path.lastIndexOf('/') + 1)}.png`, shot);
  return { [`${path}.atlas`]: JSON.stringify(atlas), [`${path}.png`]: encode(picture) };
}

/** A `wingPair` as hub and world show it, by the number of its pictures. */
export const wingFiles = (built: Built, res: number): Files =>
  frameFiles(built, `wing/${res}_ui`, { animation: 'wait', count: 10, scale: 1, dirs: 1 });

/** A mount as it stands on screens, and smaller as it roams the world, away and towards. */
export const mountFiles = (built: Built, res: number, size = 1): Files => ({
  ...frameFiles(built, `mount/${res}_ui`, { animation: 'wait', count: 12, scale: size, dirs: 1 }),
  ...frameFiles(built, `mount/${res}_wait`, { animation: 'move', count: 8, scale: 0.6 * size, dirs: 2 }),
});

const HEAD = 140;
/** Layers that portraits leave out, since they would hide the head or its background. */
const APART = ['shadow', 'halo', 'ribbon', 'farWeapon', 'nearWeapon', 'string', 'lantern', 'wisp', 'farWisp'];

/** `room`: how many times more than the head itself the picture shows. */
function portrait(built: Built, figure: Figure, room = 1): Canvas {
  const { x, y, width, height } = built.skeleton.armature[0].aabb;
  const whole = Math.max(width, height) * 1.04;
  const [middleX, middleY, units] = figure.portrait ?? [x + width / 2, y + height / 2, whole];
  const scale = HEAD / units / room;
  return drawPose(built, Object.keys(figure.motions)[0], 0, {
    width: HEAD,
    height: HEAD,
    x: HEAD / 2 - middleX * scale,
    y: HEAD / 2 - middleY * scale,
    scale,
    without: APART,
  });
}

/** A head as cells show it; whoever has none is shown whole. */
export const headOf = (built: Built, figure: Figure): Canvas =>
  sheet(HEAD, HEAD, (ctx) => {
    ctx.clip(roundedBox(0, 0, HEAD, HEAD, HEAD * 0.14));
    ctx.drawImage(portrait(built, figure), 0, 0);
  });

/** A head on a round ground, for medallions. */
export const medallionOf = (built: Built, figure: Figure): Canvas =>
  sheet(HEAD, HEAD, (ctx) => {
    const middle = HEAD / 2;
    ctx.clip(ellipse(middle, middle, middle));
    const ground = radial(ctx, middle * 0.8, middle * 0.7, HEAD * 0.75, ['#E8B98A', '#B9764E', '#7A4238']);
    fillBox(ctx, 0, 0, HEAD, HEAD, ground);
    ctx.drawImage(portrait(built, figure, 1.12), 0, 0);
  });
