/*
 * Builds one figure of every kind and checks the skeleton and the atlas against each other:
 * animations, blows, names, mesh weights and the stance at both ends of a movement. The figures
 * are only described in a table; each group builds its own once and shares it among its tests. Two
 * more tests cover the sheet of frames for the map and the shapes of all monsters in the tables.
 */
import { describe, expect, it } from 'vitest';
import { heroes, monsters } from '../../../sample/figures/cast';
import { heroFigure } from '../../../sample/figures/hero/figure';
import { heroLook, roleLook } from '../../../sample/figures/hero/looks';
import { monster } from '../../../sample/figures/monsters/monsters';
import { buildFigure } from '../../../sample/figures/rig/build';
import type { BoneTrack, MeshDisplay } from '../../../sample/figures/rig/skeleton';
import type { Figure } from '../../../sample/figures/rig/types';
import { frameAtlas } from '../../../sample/figures/world';

/**
 * The first name has a meaning: its opening stance is the one that other movements are measured
 * against. The order of the rest is free.
 */
const FIGHTING = ['wait', 'attack', 'skill', 'byattack', 'die', 'idle_1', 'move'];
const WALKING = ['idle_1', 'walk_1', 'attack_1', 'byattack_1'];

const archer = () => {
  const [hero] = heroes().filter(({ res }) => res === '1220');
  return heroFigure(heroLook(hero.id, hero.wishes));
};
/**
 * Gives back a function, so that a monster is looked up and shaped only when its group needs it.
 */
const called = (res: string) => () => monster(monsters().find((each) => each.res === res)!.look);

/** One of every build. */
const figures: [name: string, make: () => Figure, animations: string[]][] = [
  ['a hero', archer, FIGHTING],
  ["the player's own", () => heroFigure(roleLook(2)), WALKING],
  ['a rat on two legs', called('21100'), FIGHTING],
  ['a walking jar', called('28002'), FIGHTING],
  ['a floating lantern', called('24400'), FIGHTING],
  ['a lion', called('26018'), FIGHTING],
  ['a raven', called('26028'), FIGHTING],
  ['a dragon', called('26045'), FIGHTING],
];

/** Where a bone stands at the beginning or the end of an animation; a whole turn is no turn. */
function stanceOf(track: BoneTrack | undefined, end: 'first' | 'last') {
  // Without a track, or with an empty one, the bone stays at rest, which is no shift and no turn.
  const at = <T>(keys: T[] | undefined, rest: T): T => keys?.[end === 'first' ? 0 : keys.length - 1] ?? rest;
  const none = { duration: 0 };
  const { x, y } = at(track?.translateFrame, { ...none, x: 0, y: 0 });
  const { rotate } = at(track?.rotateFrame, { ...none, rotate: 0 });
  const turn = (rotate * Math.PI) / 180;
  // The turn becomes a point on a circle of radius 40, so 360 degrees equals 0 and angles can be
  // compared like distances. A tolerance of 2.5 then allows about 3.6 degrees.
  return [x, y, Math.cos(turn) * 40, Math.sin(turn) * 40];
}

describe.each(figures)('%s', (_, make, animations) => {
  const built = buildFigure('somebody', make());
  const [armature] = built.skeleton.armature;
  const bones = armature.bone.map(({ name }) => name);
  const pictures = built.atlas.SubTexture.map(({ name }) => name);

  it('has all its movements, and its blows say when they land', () => {
    expect(armature.animation.map(({ name }) => name).sort()).toEqual([...animations].sort());
    for (const { name, frame, duration } of armature.animation)
      if (/attack(_1)?$|skill/.test(name) && !name.startsWith('by')) {
        expect(frame?.[1].events).toEqual([{ name: 'hit' }]);
        // The event sits on the second frame, so the length of the first is the moment of the hit,
        // which must come before the movement ends.
        expect(frame![0].duration).toBeLessThan(duration);
      }
  });

  it('names only bones and pictures that exist', () => {
    for (const { name, display } of armature.skin[0].slot)
      for (const shown of display) {
        expect(pictures, name).toContain(shown.name);
        if (shown.type !== 'mesh') continue;
        const { weights, vertices } = shown as MeshDisplay;
        // The weights are one flat list: for each corner the number of bones, then pairs of bone
        // index and share. A corner on two bones might read 2, 0, 0.6, 3, 0.4. Corners are counted
        // from `vertices`, which holds two numbers for each.
        let at = 0;
        for (let corner = 0; corner < vertices.length / 2; corner++) {
          let whole = 0;
          for (let left = weights[at++]; left > 0; left--) {
            expect(weights[at++]).toBeLessThan(bones.length);
            whole += weights[at++];
          }
          // The shares of a corner must add up to 1, within 0.05 for rounding; otherwise the
          // corner would be pulled off its place.
          expect(whole).toBeCloseTo(1, 1);
        }
        // Reading must end exactly at the end of the list; a wrong bone count anywhere would shift
        // all that follows.
        expect(at).toBe(weights.length);
      }
    for (const { bone, slot } of armature.animation) {
      expect(bones).toEqual(expect.arrayContaining(bone.map(({ name }) => name)));
      for (const { name, displayFrame = [] } of slot) {
        const { display } = armature.skin[0].slot.find((each) => each.name === name)!;
        // The value is an index into the pictures of this slot.
        for (const { value } of displayFrame) expect(value).toBeLessThan(display.length);
      }
    }
  });

  it('begins every blow as it waits and comes back to that', () => {
    const trackOf = (animation: string, bone: string) =>
      armature.animation.find(({ name }) => name === animation)?.bone.find(({ name }) => name === bone);
    for (const { name, playTimes } of armature.animation) {
      // A `playTimes` of 0 means that the movement loops without end, so it never has to hand over
      // to the waiting stance.
      if (playTimes === 0) continue;
      // Light behind a blade and a spat ball of water are unseen at both ends.
      for (const bone of bones.filter((each) => !/Trail\d$|^water$/.test(each))) {
        const home = stanceOf(trackOf(animations[0], bone), 'first');
        // The dying don't get up again, so only the beginning of `die` must fit.
        for (const end of name === 'die' ? (['first'] as const) : (['first', 'last'] as const))
          stanceOf(trackOf(name, bone), end).forEach((value, axis) => {
            expect(Math.abs(value - home[axis]), `${name}: ${bone} at its ${end} frame`).toBeLessThan(2.5);
          });
      }
    }
  });
});

it('lists the same frames for every direction, with the feet at one place', () => {
  const { atlas, picture } = frameAtlas(buildFigure('rat', called('21100')()), 'rat.png', {
    animation: 'move',
    count: 4,
    scale: 0.2,
    dirs: 5,
  });
  const frames = Object.values(atlas.frames).map(({ frame }) => frame);
  expect(Object.keys(atlas.frames).slice(3, 6)).toEqual(['0_3.png', '1_0.png', '1_1.png']);
  // Four frames for each of five directions, named direction first: `1_0.png` follows `0_3.png`.
  expect(frames).toHaveLength(20);
  // The last direction points to the very same places as the first, so the frames are stored once.
  expect(frames.slice(16)).toEqual(frames.slice(0, 4));
  expect(atlas.offx).toBe(frames[0].w / 2);
  // Reads a single row of pixels 3 above the line of the feet; something must be drawn there, or
  // the figure would float over its place.
  const { data } = picture
    .getContext('2d')
    .getImageData(frames[0].x, frames[0].y + atlas.offy! - 3, frames[0].w, 1);
  expect(data.some((value, index) => index % 4 === 3 && value > 0)).toBe(true);
});

it('gives every monster of the tables a shape of its own', () => {
  for (const { look } of monsters()) expect(() => monster(look), look.kind).not.toThrow();
});
