/**
 * What controls cost: a thousand animated figures with health bars, built by hand of the renderer's own nodes and as
 * controls, in turns and in one run.
 */
import { Container, Sprite, Texture } from 'pixi.js';
import { BloodBar } from '../../../src/core/effects/BloodBar';
import { FrameClip, sequencesOf } from '../../../src/engine/animation/FrameClip';
import { build } from '../../../src/engine/build';
import type { Control } from '../../../src/engine/controls/Control';
import { statistics } from '../../../src/engine/diagnostics/statistics';
import { type LoadedAtlas, Loader } from '../../../src/engine/pictures/Loader';
import { frameTimer } from '../../../src/engine/time/time';
import type { Panel } from '../main';

const COUNT = 1000;
const ATLAS = 'general/1110.atlas';
const INTERVAL = 100;
const SIZE = 0.4;
const BAR = { width: 45, height: 6, top: -10 };
/** Frames of one turn; the first ones, in which all is set up, don't count. */
const TURN = 150;
const WARM_UP = 90;
const TURNS = 8;

/** Everybody walks; one in ten loses or gains life. */
interface Crowd {
  step(frame: number): void;
  end(): void;
}

const placeX = (index: number, frame: number) => 60 + ((index * 37 + frame) % 600);
const placeY = (index: number) => 60 + Math.floor(index / 25) * 22;
const lifeOf = (index: number, frame: number) => (index * 7 + frame) % 100;
const changes = (index: number, frame: number) => (index + frame) % 10 === 0;

function byHand(box: Control, frames: readonly Texture[]): Crowd {
  const ground = box.node.addChild(new Container());
  const all = Array.from({ length: COUNT }, (_, index) => {
    const whole = ground.addChild(new Container());
    const body = whole.addChild(new Sprite(frames[index % frames.length]));
    const life = whole.addChild(new Container({ y: BAR.top }));
    const back = life.addChild(new Sprite({ texture: Texture.WHITE, tint: 0x000000 }));
    const bar = life.addChild(new Sprite({ texture: Texture.WHITE, tint: 0x62cc4a, x: 1, y: 1 }));
    back.setSize(BAR.width, BAR.height);
    bar.setSize(BAR.width - 2, BAR.height - 2);
    body.scale.set(SIZE);
    return { whole, body, bar, seen: 0, at: index % frames.length };
  });
  return {
    step(frame) {
      for (let index = 0; index < COUNT; index++) {
        const one = all[index];
        one.whole.position.set(placeX(index, frame), placeY(index));
        one.seen += frameTimer.delta;
        if (one.seen >= INTERVAL) {
          one.seen %= INTERVAL;
          one.at = (one.at + 1) % frames.length;
          one.body.texture = frames[one.at];
        }
        if (changes(index, frame)) one.bar.width = ((BAR.width - 2) * lifeOf(index, frame)) / 100;
      }
    },
    end: () => ground.destroy({ children: true }),
  };
}

function asControls(box: Control, frames: readonly Texture[]): Crowd {
  const ground = box.addChild(build({ type: 'Sprite' }));
  const all = Array.from({ length: COUNT }, (_, index) => {
    const whole = ground.addChild(build({ type: 'Sprite' }));
    const body = whole.addChild(new FrameClip());
    const bar = whole.addChild(new BloodBar());
    body.scale(SIZE).play(frames, index % frames.length);
    bar.pos(BAR.width / 2, BAR.top).init('#62cc4a');
    bar.update(100, 100, false);
    return { whole, bar };
  });
  return {
    step(frame) {
      for (let index = 0; index < COUNT; index++) {
        const { whole, bar } = all[index];
        whole.pos(placeX(index, frame), placeY(index));
        if (changes(index, frame)) bar.update(lifeOf(index, frame), 100, false);
      }
    },
    end: () => ground.destroy(),
  };
}

/**
 * Makes the browser clear its memory, which moves what lives on. In a game that has happened to everybody long ago;
 * without it those that were made with fewer objects lie closer together for a few seconds.
 */
function settle() {
  let kept: unknown;
  for (let i = 0; i < 8_000_000; i++) kept = { kept: i % 100 ? kept : undefined };
}

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1];

export default {
  title: 'Speed',
  hint: 'A thousand figures, by hand and as controls',
  open(box) {
    const line = { fontSize: 22, color: '#fff6e0', x: 24 } as const;
    const ground = box.addChild(build({ type: 'Box', props: { y: 90 } }));
    const told = box.addChild(build({ type: 'Label', props: { ...line, name: 'lb_speed', y: 24 } }));
    statistics.shown = true;

    let stopped = false;
    const run = async () => {
      const atlas = await Loader.fetch<LoadedAtlas>(ATLAS);
      if (!atlas || stopped) return;
      const [frames] = sequencesOf(atlas);
      const kinds = [
        { name: 'by hand', make: byHand, best: Number.POSITIVE_INFINITY },
        { name: 'as controls', make: asControls, best: Number.POSITIVE_INFINITY },
      ];
      for (let turn = 0; turn < TURNS && !stopped; turn++) {
        const kind = kinds[turn % 2];
        told.text = `Turn ${turn + 1} of ${TURNS}: ${COUNT} figures ${kind.name}`;
        const crowd = kind.make(ground, frames);
        settle();
        const times: number[] = [];
        await new Promise<void>((finish) => {
          let frame = 0;
          const step = () => {
            // Inside the frame, so that this work counts for both.
            if (frame > WARM_UP) times.push(statistics.latest);
            if (frame++ < TURN && !stopped) crowd.step(turn * TURN + frame);
            else {
              frameTimer.clearAll(crowd);
              finish();
            }
          };
          frameTimer.frameLoop(1, crowd, step);
        });
        if (!ground.destroyed) crowd.end();
        // What else the machine does only adds time: the least disturbed turn counts.
        kind.best = Math.min(kind.best, median(times));
      }
      if (stopped) return;
      const [hand, controls] = kinds.map(({ best }) => best);
      told.text = `By hand ${hand.toFixed(2)} ms, as controls ${controls.toFixed(2)} ms: ${(controls / hand).toFixed(2)} times`;
    };
    run();
    return () => {
      stopped = true;
      statistics.shown = false;
    };
  },
} satisfies Panel;
