import { Application } from 'pixi.js';
import { Control } from './controls/Control';
import { Dispatcher } from './Dispatcher';
import type { AnyMethod, Method } from './Handler';
import { stageNode } from './stageNode';
import { stageSize } from './stageSize';
import { advance } from './time';

/** `height`: the design height always fits, the width follows the screen. `all`: the whole design is always seen. */
export type ScaleMode = 'height' | 'all';

export interface StageOptions {
  width: number;
  height: number;
  mode?: ScaleMode;
  background?: string;
  /** Offers the display tree to the browser's tools and to tests. */
  inspect?: boolean;
}

/** The whole display: one canvas that fills the page, measured in design pixels whatever the screen is. */
export class Stage {
  /** Everything that is seen lies in here. */
  static readonly root = new Control(stageNode);
  static app: Application;
  private static readonly _notices = new Dispatcher();
  private static _options: StageOptions;

  static get width(): number {
    return stageSize.width;
  }

  static get height(): number {
    return stageSize.height;
  }

  /** Screen pixels a design pixel. */
  static get scale(): number {
    return stageNode.scale.x;
  }

  static async init(options: StageOptions) {
    Stage._options = options;
    const app = new Application();
    Stage.app = app;
    await app.init({
      preference: 'webgl',
      background: options.background ?? '#000000',
      antialias: false,
      autoStart: false,
      autoDensity: true,
      resolution: Math.min(window.devicePixelRatio || 1, 2),
      width: window.innerWidth,
      height: window.innerHeight,
    });
    Object.assign(app.canvas.style, { position: 'fixed', inset: '0', touchAction: 'none' });
    Object.assign(document.body.style, {
      margin: '0',
      overflow: 'hidden',
      background: options.background ?? '#000',
    });
    document.body.prepend(app.canvas);
    app.stage.addChild(stageNode);
    if (options.inspect) Object.assign(globalThis, { __PIXI_APP__: app });
    window.addEventListener('resize', () => Stage._resize());
    Stage._resize();
    const frame = (now: number) => {
      requestAnimationFrame(frame);
      advance(now);
      app.render();
    };
    requestAnimationFrame(frame);
  }

  /** Runs whenever the stage has a new size. */
  static onResize<C, B extends unknown[] = []>(caller: C, method: Method<C, B, []>, args?: [...B]) {
    Stage._notices.on('resize', caller, method, args);
  }

  static offResize<C>(caller: C, method: AnyMethod<C>) {
    Stage._notices.off('resize', caller, method);
  }

  private static _resize() {
    const { width, height, mode = 'height' } = Stage._options;
    const { innerWidth, innerHeight } = window;
    const scale =
      mode === 'height' ? innerHeight / height : Math.min(innerWidth / width, innerHeight / height);
    Stage.app.renderer.resize(innerWidth, innerHeight);
    stageNode.scale.set(scale);
    stageSize.width = mode === 'height' ? Math.round(innerWidth / scale) : width;
    stageSize.height = height;
    if (mode === 'all')
      stageNode.position.set((innerWidth - width * scale) / 2, (innerHeight - height * scale) / 2);
    Stage._notices.event('resize');
  }
}
