/** Plays figures in the runtime of the game and takes pictures on the way. */
import { Application, Texture } from 'pixi.js';
import { type PixiArmatureDisplay, PixiFactory } from 'pixi-dragonbones-runtime';

export interface Order {
  name: string;
  animation: string;
  /** Milliseconds from its start. */
  times: number[];
  width: number;
  height: number;
  /** Where the feet stand. */
  x: number;
  y: number;
  scale: number;
}

export interface Player {
  load(figure: { name: string; skeleton: object; atlas: object; page: string }): Promise<void>;
  film(order: Order): string[];
}

const FRAME = 1 / 60;

PixiFactory.useSharedTicker = false;
const app = new Application();
await app.init({
  width: 64,
  height: 64,
  backgroundAlpha: 0,
  preference: 'webgl',
  antialias: true,
  autoStart: false,
});
const displays = new Map<string, PixiArmatureDisplay>();

const player: Player = {
  async load({ name, skeleton, atlas, page }) {
    const image = new Image();
    image.src = page;
    await image.decode();
    const texture = Texture.from(image);
    // Figures are shown much smaller than painted: without smaller copies their outlines would flicker.
    texture.source.autoGenerateMipmaps = true;
    PixiFactory.factory.parseDragonBonesData(skeleton);
    PixiFactory.factory.parseTextureAtlasData(atlas, texture);
    const display = PixiFactory.factory.buildArmatureDisplay(name);
    if (display) displays.set(name, display);
  },

  film({ name, animation, times, width, height, x, y, scale }) {
    const display = displays.get(name)!;
    app.renderer.resize(width, height);
    app.stage.removeChildren();
    app.stage.addChild(display);
    display.position.set(x, y);
    display.scale.set(scale);
    display.animation.play(animation);
    // A new animation shows from the first step on, however small.
    let now = FRAME / 100;
    PixiFactory.advanceTime(now);
    return times.map((time) => {
      while (now < time / 1000 - 1e-6) {
        const step = Math.min(FRAME, time / 1000 - now);
        PixiFactory.advanceTime(step);
        now += step;
      }
      app.renderer.render(app.stage);
      return app.canvas.toDataURL();
    });
  },
};

Object.assign(window, { player });
