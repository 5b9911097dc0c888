import 'pixi.js/browser';
import { Application, GlProgram, WebGLRenderer } from 'pixi.js';
import { assign } from '../basics/assign';
import { Control } from './controls/Control';
import { Dispatcher } from './Dispatcher';
import type { Method } from './Handler';
import { hitAt } from './input/hit';
import './input/Drag';
import { traceMisfits } from './diagnostics/misfits';
import { type Probe, probe } from './diagnostics/probe';
import { statistics } from './diagnostics/statistics';
import { Loader } from './pictures/Loader';
import { PackedPicture } from './pictures/PackedPicture';
import { patchShader } from './pictures/pictureMarks';
import { startReleasing } from './release';
import { Sound } from './Sound';
import { stageNode } from './stageNode';
import { stageSize } from './stageSize';
import { advance } from './time/time';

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

/** Highest pixel ratio: more isn't visibly sharper, and costs fill rate. */
const MAX_DENSITY = 2.25;

/** Milliseconds until a phone's keyboard has gone. */
const KEYBOARD_LEAVES = 500;

/** Under test, the frames between two checks for overflowing texts. */
const FRAMES_A_CHECK = 6;

/** The whole display: one canvas that fills the page, measured in design pixels whatever the screen is. */
export class Stage {
  /** Everything that is seen lies in here. */
  static readonly root = new Control(stageNode);
  static app: Application;
  private static readonly _notices = new Dispatcher();
  private static _options: StageOptions;
  /** Where the stage begins in the window. */
  private static _top = 0;
  private static _still = false;
  /** The window's width when the stage was told to keep its size. */
  private static _stillWidth = 0;
  /** A canvas of a new size is empty until it is drawn again. */
  private static _resized = false;
  private static _release = 0;
  private static _frames = 0;
  private static _awaited: (() => void) | undefined;

  static get width(): number {
    return stageSize.width;
  }

  static get height(): number {
    return stageSize.height;
  }

  /** CSS pixels per design pixel. */
  static get scale(): number {
    return stageSize.scale;
  }

  /** Keeps the stage's size while a phone's keyboard takes part of the page, and until it has gone again. */
  static set still(value: boolean) {
    if (value) {
      clearTimeout(Stage._release);
      if (Stage._still) return;
      Stage._still = true;
      Stage._stillWidth = window.innerWidth;
      Stage._stretch(`${window.innerWidth}px`, `${window.innerHeight}px`);
    } else if (Stage._still) Stage._release = window.setTimeout(Stage._moveAgain, KEYBOARD_LEAVES);
  }

  /** Lifts the still stage as far as the keyboard would cover this place: not every phone moves the page by itself. */
  static reveal(y: number) {
    if (!Stage._still) return;
    const { offsetTop, height } = window.visualViewport ?? { offsetTop: 0, height: window.innerHeight };
    stageNode.y = Math.min(Stage._top, (offsetTop + height) / Stage.scale - y);
  }

  static async init(options: StageOptions) {
    Stage._options = options;
    // The first pictures are chosen while the renderer still starts.
    Stage._measure();
    Stage.app = new Application();
    // Imported here, the renderer is bundled with the engine; otherwise the application would fetch it later.
    const renderer = new WebGLRenderer();
    // By itself it lets phones reckon places in a picture in half precision, which misses pixels in those above 1024.
    GlProgram.defaultOptions.preferredFragmentPrecision = 'highp';
    await renderer.init({
      background: options.background ?? '#000000',
      antialias: false,
      skipExtensionImports: true,
      width: options.width,
      height: options.height,
    });
    Stage.app.renderer = renderer;
    patchShader(Stage.app.renderer.limits.maxBatchableTextures);
    Stage.app.stage.addChild(stageNode);
    if (options.inspect) Stage.offerTree();
    Stage._fillPage();
    Stage._findTargets();
    Sound.init();
    startReleasing(renderer);
    Stage._run(renderer);
  }

  /** Lets the browser's tools and tests see the display tree. */
  static offerTree() {
    Object.assign(globalThis, { __PIXI_APP__: Stage.app });
  }

  /** Runs whenever the stage has a new size. */
  static onResize<C, B extends unknown[] = []>(caller: C, method: Method<C, B, []>, args?: [...B]) {
    Stage._notices.on('resize', caller, method, args);
  }

  /** Runs once what lies on the stage now has been drawn: large pictures hold a frame up. A later call replaces it. */
  static afterDrawing(run: () => void) {
    Stage._awaited = run;
  }

  private static _fillPage() {
    const { canvas } = Stage.app;
    assign(canvas.style, {
      position: 'fixed',
      inset: '0',
      touchAction: 'none',
      userSelect: 'none',
      webkitUserSelect: 'none',
    });
    // The browser's menu for pictures, which a resting finger opens too.
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    assign(document.body.style, {
      margin: '0',
      overflow: 'hidden',
      background: Stage._options.background ?? '#000',
    });
    document.body.prepend(canvas);
    canvas.addEventListener('webglcontextrestored', () => Stage._redraw());
    window.addEventListener('resize', () => Stage._resize());
    Stage._watchDensity();
    Stage._resize();
  }

  /** The renderer delivers pointer events; `hitAt` chooses their target. */
  private static _findTargets() {
    Stage.app.renderer.events.rootBoundary.hitTest = (x, y) => {
      const place = stageNode.toLocal({ x, y });
      return hitAt(place.x, place.y)?.node ?? stageNode;
    };
  }

  private static _run(renderer: WebGLRenderer) {
    const frame = (now: number) => {
      requestAnimationFrame(frame);
      const start = performance.now();
      // Nothing moves between two game steps, so faster displays skip those frames.
      if (!advance(now) && !Stage._resized) return;
      if (probe && !Stage._drawsUnderTest(probe)) return;
      // The previous frame stays on screen while large or released textures are being uploaded.
      if (!PackedPicture.prepare(renderer, Stage.app.stage)) return;
      if (probe) probe.wantsPicture = false;
      Stage._resized = false;
      Stage.app.render();
      Stage._awaited?.();
      Stage._awaited = undefined;
      statistics.count(now, performance.now() - start);
    };
    requestAnimationFrame(frame);
  }

  /** A new size is drawn too, and so is the first frame: the renderer delivers taps only to what it has drawn. */
  private static _drawsUnderTest(wish: Probe): boolean {
    const isDue = Stage._resized || !!Stage._awaited;
    const draws = wish.drawsAlways || wish.wantsPicture || isDue || statistics.shown;
    if (wish.wantsPicture || ++Stage._frames % FRAMES_A_CHECK === 0) traceMisfits(Stage.root);
    wish.isLoading = Loader.isBusy;
    return draws;
  }

  /** Phones drop the WebGL context of a background page; textures are uploaded again when it returns. */
  private static _redraw() {
    Stage.app.renderer.resetState();
    Stage._resized = true;
  }

  /** A window that moves to another screen keeps its size, but not its density. */
  private static _watchDensity() {
    matchMedia(`(resolution: ${window.devicePixelRatio}dppx)`).addEventListener(
      'change',
      () => {
        Stage._watchDensity();
        Stage._resize();
      },
      { once: true },
    );
  }

  private static _moveAgain() {
    Stage._still = false;
    Stage._stretch('100%', '100%');
    // Some phones leave the page where the keyboard has pushed it.
    window.scrollTo(0, 0);
    Stage._resize();
  }

  private static _stretch(width: string, height: string) {
    assign(Stage.app.canvas.style, { width, height });
  }

  private static _measure() {
    const { width, height, mode = 'height' } = Stage._options;
    const { innerWidth, innerHeight } = window;
    const scale =
      mode === 'height' ? innerHeight / height : Math.min(innerWidth / width, innerHeight / height);
    stageSize.scale = scale;
    stageSize.density = Math.min(scale * (window.devicePixelRatio || 1), MAX_DENSITY);
  }

  private static _resize() {
    const { width, height, mode = 'height' } = Stage._options;
    const { innerWidth, innerHeight } = window;
    if (Stage._still) {
      // A keyboard takes only height. Another width means that the phone was turned, which ends the writing.
      if (innerWidth !== Stage._stillWidth) (document.activeElement as HTMLElement | null)?.blur();
      return;
    }
    Stage._measure();
    const { scale, density } = stageSize;
    // The renderer works in design pixels too, so text is rasterised at the screen's resolution.
    Stage.app.renderer.resize(innerWidth / scale, innerHeight / scale, density);
    assign(Stage.app.canvas.style, { width: `${innerWidth}px`, height: `${innerHeight}px` });
    Stage._resized = true;
    stageSize.width = mode === 'height' ? Math.ceil(innerWidth / scale) : width;
    stageSize.height = height;
    if (mode === 'all') {
      stageNode.x = (innerWidth / scale - width) / 2;
      Stage._top = (innerHeight / scale - height) / 2;
      // What reaches over the edges of the design would lie in the margins.
      Stage.root.size(width, height).clip = true;
    }
    stageNode.y = Stage._top;
    Stage._notices.event('resize');
  }
}
