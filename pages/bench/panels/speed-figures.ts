/**
 * What figures cost: a hundred moving skeletons, with the bare runtime and as the game shows them, in turns and in one
 * run.
 */
import { Container } from 'pixi.js';
import { type PixiArmatureDisplay, PixiFactory } from 'pixi-dragonbones-runtime';
import { SpineBase } from '../../../src/core/effects/SpineBase';
import { GameConfig } from '../../../src/core/GameConfig';
import { factory, readSkeleton } from '../../../src/engine/animation/skeletons';
import { build } from '../../../src/engine/build';
import type { Control } from '../../../src/engine/controls/Control';
import { statistics } from '../../../src/engine/diagnostics/statistics';
import { timer } from '../../../src/engine/time/time';
import type { Panel } from '../main';

/** Another number can be asked for in the address: `?figures=50`. */
const COUNT = Number(new URLSearchParams(location.search).get('figures')) || 100;
/**
 * Applied to both crowds alike, as are the places and animations below, so that the two draw the
 * same picture and differ only in who runs it.
 */
const SCALE = 0.3;
const spines = ['14801', '14201', '14411', '15701', '14601', '15101', '15301', '15511', '5002', '21300'];
const animations = ['wait', 'attack', 'skill', 'move'];
/** Frames of one turn; the first ones, in which all is set up, don't count. */
const TURN = 90;
const WARM_UP = 30;
/**
 * An even number, because turns alternate between the two kinds: eight give each kind four turns.
 */
const TURNS = 8;

/**
 * One turn's figures. `step` runs once a frame, `end` takes the figures away before the next turn,
 * and the object itself is the key under which the turn's frame loop is registered and cleared.
 */
interface Crowd {
  step(): void;
  end(): void;
}

const file = (index: number) => `${GameConfig.spinePath}${spines[index % spines.length]}.sk`;
/**
 * Changes only after all ten skeletons have had their go: figures 0 to 9 wait, 10 to 19 attack,
 * and 40 to 49 wait again.
 */
const animation = (index: number) => animations[Math.floor(index / spines.length) % animations.length];
/**
 * Ten to a row: figure 37 stands in column 7 of row 3, at x 60 + 7 * 66 = 522 and y 130 + 3 * 96 =
 * 418.
 */
const place = (index: number) => [60 + (index % 10) * 66, 130 + Math.floor(index / 10) * 96] as const;

/** The runtime's own factory, with the files that the game has read. */
function bareFactory(): PixiFactory {
  const own = new PixiFactory(null, false);
  for (let index = 0; index < spines.length; index++) {
    const url = file(index);
    // Taken from the game's factory, so `readSkeleton` must have finished for this file. A
    // skeleton without data is passed over here, and `bare` then skips its figures.
    const data = factory.getDragonBonesData(url);
    if (data) own.addDragonBonesData(data, url);
    for (const atlas of factory.getTextureAtlasData(url) ?? []) own.addTextureAtlasData(atlas, url);
  }
  return own;
}

function bare(box: Control): Crowd {
  // Hides the imported game factory within this function; the displays are built from the bare
  // one.
  const factory = bareFactory();
  const ground = box.node.addChild(new Container());
  const all: PixiArmatureDisplay[] = [];
  for (let index = 0; index < COUNT; index++) {
    const name = factory.getDragonBonesData(file(index))?.armatureNames[0] ?? '';
    const display = factory.buildArmatureDisplay(name, file(index));
    if (!display) continue;
    display.position.set(...place(index));
    display.scale.set(SCALE);
    // Zero play times means an endless loop, so the figure still moves when the measured frames
    // come.
    display.animation.play(animation(index), 0);
    all.push(ground.addChild(display));
  }
  return {
    // One call advances the whole crowd. The runtime counts in seconds, the timer in milliseconds:
    // 16 becomes 0.016.
    step: () => PixiFactory.advanceTime(timer.delta / 1000),
    end() {
      // Destroying the ground without options would only detach its children, so each display is
      // disposed of first.
      for (const display of all) display.dispose();
      ground.destroy();
    },
  };
}

function inGame(box: Control): Crowd {
  const all = Array.from({ length: COUNT }, (_, index) => {
    const spine = box.addChild(SpineBase.create());
    spine.pos(...place(index)).scale(SCALE);
    spine.loadActionByName(file(index), animation(index));
    return spine;
  });
  return {
    // Empty, since this page doesn't drive these figures: after loading they get no call from it
    // until `end`.
    step() {},
    end() {
      for (const spine of all) spine.recovery();
    },
  };
}

/**
 * Sorts the given array in place and takes the upper middle of an even count: 4, 1, 3, 2 gives 3.
 * A few slow frames hardly shift it, as they would an average.
 */
const middle = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1];

export default {
  title: 'Speed of figures',
  hint: 'A hundred skeletons, bare and in the game',
  open(box) {
    const ground = box.addChild(build({ type: 'Box' }));
    const line = { fontSize: 22, color: '#fff6e0', x: 24, y: 1100, name: 'lb_speed' } as const;
    const told = box.addChild(build({ type: 'Label', props: line }));
    statistics.shown = true;

    let stopped = false;
    const run = async () => {
      // All files are in before the first turn, so that no turn pays for reading them and
      // `bareFactory` finds its data.
      await Promise.all(spines.map((_, index) => readSkeleton(file(index))));
      const kinds = [
        { name: 'bare', make: bare, times: [] as number[] },
        { name: 'in the game', make: inGame, times: [] as number[] },
      ];
      for (let turn = 0; turn < TURNS && !stopped; turn++) {
        const { name, make, times } = kinds[turn % 2];
        told.text = `Turn ${turn + 1} of ${TURNS}: ${COUNT} figures ${name}`;
        const crowd = make(ground);
        await new Promise<void>((finish) => {
          let frame = 0;
          timer.frameLoop(1, crowd, () => {
            // Reads before this frame's step. With a count from 0, frames 31 to 90 are kept: 60
            // readings a turn, 240 for each kind over the run.
            if (frame > WARM_UP) times.push(statistics.latest);
            // Steps 90 times; the 91st call, or the first after the panel closes, clears the loop
            // and settles the promise, without which `run` would wait for ever.
            if (frame++ < TURN && !stopped) crowd.step();
            else {
              timer.clearAll(crowd);
              finish();
            }
          });
        });
        crowd.end();
      }
      if (stopped) return;
      const [runtime, game] = kinds.map(({ times }) => middle(times));
      told.text = `Bare ${runtime.toFixed(2)} ms, in the game ${game.toFixed(2)} ms: ${(game / runtime).toFixed(2)} times`;
    };
    // Not awaited, because `open` has to hand back its closing function at once; `stopped` is how
    // that function reaches the run.
    run();
    return () => {
      stopped = true;
      statistics.shown = false;
    };
  },
} satisfies Panel;
