import '../../helpers/display';
import { Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { Effect } from '../../../src/core/effects/Effect';
import { EffectUtil } from '../../../src/core/effects/EffectUtil';
import { PartBase } from '../../../src/core/effects/PartBase';
import { sequencesOf } from '../../../src/engine/animation/FrameClip';
import { Box } from '../../../src/engine/controls/Box';
import { trace } from '../../../src/engine/diagnostics/trace';
import { Handler } from '../../../src/engine/Handler';
import { type LoadedAtlas, Loader } from '../../../src/engine/pictures/Loader';
import { stageNode } from '../../../src/engine/stageNode';
import { timer } from '../../../src/engine/time/time';
import type { Atlas } from '../../../src/formats/atlas';

const there = new Map<string, LoadedAtlas>();
let arrive: (url: string) => Promise<void>;
const stage = new Box();
stageNode.addChild(stage.node);

function atlas(count: number, data: Partial<Atlas> = {}): LoadedAtlas {
  const textures = new Map(Array.from({ length: count }, (_, i) => [`${i}`, new Texture({ label: `${i}` })]));
  const frame = { frame: { x: 0, y: 0, w: 40, h: 50 } };
  return {
    data: { frames: { 0: frame }, meta: { image: '', scale: '1' }, ...data },
    textures,
    page: Texture.EMPTY,
  };
}

/** The frame that a part shows. */
const shown = (part: PartBase) => (part.node as unknown as { texture: Texture }).texture.label;

beforeEach(() => {
  trace.write = () => {};
  there.clear();
  stage.removeChildren();
  const waiting = new Map<string, ((atlas: LoadedAtlas | undefined) => void)[]>();
  vi.spyOn(Loader, 'get').mockImplementation((url) => there.get(url) as never);
  vi.spyOn(Loader, 'fetch').mockImplementation(
    (url) =>
      new Promise((resolve) => {
        waiting.set(url, [...(waiting.get(url) ?? []), resolve as (atlas: LoadedAtlas | undefined) => void]);
      }) as never,
  );
  arrive = async (url) => {
    for (const resolve of waiting.get(url) ?? []) resolve(there.get(url));
    await Promise.resolve();
  };
});

test('frames are shared out evenly among the directions', () => {
  const lengths = (count: number, dirs?: number) =>
    sequencesOf(atlas(count, { dirs })).map((one) => one.length);
  expect(lengths(40, 5)).toEqual([8, 8, 8, 8, 8]);
  expect(lengths(41, 5)).toEqual([8, 8, 8, 8, 9]);
  expect(lengths(7)).toEqual([7]);
});

test('the left side of a figure is its right side mirrored, unless the atlas has every direction', () => {
  there.set('five', atlas(5, { dirs: 5 }));
  there.set('eight', atlas(8, { dirs: 8 }));
  there.set('one', atlas(1));
  const part = PartBase.create();
  part.loadAction('five');
  const faces = [2, 6, 7, 4, 0].map((dir) => {
    part.dir = dir;
    return [shown(part), part.scaleX];
  });
  expect(faces).toEqual([
    ['2', 1],
    ['2', -1],
    ['1', -1],
    ['4', 1],
    ['0', 1],
  ]);
  part.isMoreDir = true;
  part.loadAction('eight');
  part.dir = 6;
  expect([shown(part), part.scaleX]).toEqual(['6', 1]);
  part.loadAction('one');
  expect([shown(part), part.scaleX, part.dir]).toEqual(['0', 1, 0]);
});

test('an atlas that comes late changes nothing: neither after another one nor after the part went back', async () => {
  const part = PartBase.create();
  const seen: string[] = [];
  const note = (text: string) => Handler.create(undefined, () => seen.push(text));
  there.set('b', atlas(1, { interval: 50 }));
  part.loadAction('a', 1, true, note('a'));
  part.loadAction('b', 1, true, note('b'));
  there.set('a', atlas(1, { interval: 70 }));
  await arrive('a');
  expect([seen, part.interval]).toEqual([['b'], 50]);

  there.delete('a');
  part.loadAction('a', 1, true, note('a'));
  part.recovery();
  expect(PartBase.create()).toBe(part);
  there.set('a', atlas(1));
  await arrive('a');
  expect([seen, part.atlasComplete]).toEqual([['b'], false]);
});

test('a control holds an effect of a name once, in its middle; copies have a name of their own', () => {
  const box = stage.addChild(new Box()).size(101, 60);
  const first = Effect.addEffect('task', box);
  expect(Effect.addEffect('task', box)).toBe(first);
  expect([first.x, first.y, box.width]).toEqual([50, 30, 101]);
  Effect.addEffect('task', box, 5, 6, true, undefined, 'b');
  Effect.removeEffect('task', box);
  expect(box.children.map(({ x, y }) => [x, y])).toEqual([[5, 6]]);
  EffectUtil.addEffect('glow', box, 0, 0);
  EffectUtil.addEffect('glow', box, 0, 0);
  expect(box.numChildren).toBe(1);
});

test('an effect that plays once goes by itself, also one that is hidden or that nobody can load', async () => {
  const box = stage.addChild(new Box());
  there.set('effect/hit.atlas', atlas(3));
  const hit = Effect.addEffect('hit', box, 1, 1, false);
  timer.step(150);
  expect(shown(hit)).toBe('1');
  box.visible = false;
  timer.step(150);
  expect([box.numChildren, hit.atlasComplete]).toEqual([0, false]);

  Effect.addEffect('none', box, 1, 1, false);
  expect(box.numChildren).toBe(1);
  await arrive('effect/none.atlas');
  expect(box.numChildren).toBe(0);
});

test('a looping animation tells of every pass, and rests while it is hidden', () => {
  there.set('walk', atlas(2, { interval: 40 }));
  const part = stage.addChild(PartBase.create());
  let passes = 0;
  part.loadAction('walk');
  part.listen('end', part, () => passes++);
  for (let i = 0; i < 4; i++) timer.step(40);
  expect(passes).toBe(2);
  stage.visible = false;
  timer.step(200);
  stage.visible = true;
  expect(passes).toBe(2);
});

test('a figure that throws stands still, and the others go on', () => {
  there.set('walk', atlas(3, { interval: 40 }));
  const parts = [0, 1].map(() => stage.addChild(PartBase.create()));
  for (const part of parts) part.loadAction('walk');
  parts[0].listen('end', undefined, () => {
    throw new Error('nobody counted on this');
  });
  for (let i = 0; i < 4; i++) timer.step(40);
  expect(parts.map(shown)).toEqual(['0', '1']);
});

test('a part comes back from its pool as new', () => {
  const part = PartBase.create();
  part.pos(3, 4).scale(2);
  part.alpha = 0.5;
  part.mouseEnabled = false;
  part.name = 'used';
  part.listen('end', part, () => {});
  part.recovery();
  const { x, y, scaleX, alpha, mouseEnabled, name } = PartBase.create();
  expect([x, y, scaleX, alpha, mouseEnabled, name, part.listens('end')]).toEqual([
    0,
    0,
    1,
    1,
    true,
    '',
    false,
  ]);
});
