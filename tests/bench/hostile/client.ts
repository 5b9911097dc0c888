/** Hostile replies through the handlers of a real page, while its screens are open. */
import type { CDPSession, Page } from 'playwright-core';
import { Rqst10002, Rspd10008 } from '../../../src/protocol/player';
import { developer, frameOf } from '../../helpers/client';
import { gone, see, tap } from '../../play/helpers/controls';
import type { World } from '../../play/helpers/game';
import { skip } from '../../play/helpers/probe';
import { Findings, headOf } from './Findings';
import { type Forger, frameWith, replies } from './Forger';

/** A connection's route, and the bytes. */
type Frame = [route: string, bytes: number[]];

declare global {
  /** The id of the frame that is being handled, or 0. */
  var __HANDLING__: number;
  var __HONEST__: number[];
}

/** A feature's message ids differ only in their last two digits. */
export const featureOf = (id: number) => Math.floor(id / 100);
/** These end the session, change the scene or switch servers, which closes the screens, so they are sent separately. */
export const takesOver = (id: number) =>
  [10000, 10001, 10002, 10005, 10200, 10307].includes(id) || [101, 104].includes(featureOf(id));
/** The message that carries developer commands to the page. */
const DEVELOPER_LINE = 12616;
/** Lines of the console: what `attach` tells, and an exception that the game has only traced. */
const THROWN = /^Thrown (\d+) (.*)/s;
const CAUGHT = /^Page: ()(.*\wError: .*)/s;
const DAMAGED = 0.1;
/** Frames that arrive between two steps of the game. */
const BURST = 60;
/** Milliseconds after which the page counts as hanging, and those of one frame's handler that count as too many. */
const HANGING = 30_000;
const SLOW = 3000;

export class Troubled {
  readonly findings = new Findings();
  /** The replies that were sent, and how many frames. */
  readonly ids = new Set<number>();
  sent = 0;
  private _where = '';
  private _session!: CDPSession;
  private readonly _last = new Map<number, string>();

  constructor(
    private readonly _world: World,
    private readonly _page: Page,
    private readonly _forger: Forger,
    /** Who plays on the page, where others play too. */
    private readonly _name = '',
  ) {
    _page.on('console', (line) => {
      const [, id, stack] = THROWN.exec(line.text()) ?? CAUGHT.exec(line.text()) ?? [];
      const cause = `${this._where}: ${this._last.get(Number(id)) ?? 'a step of the game'}`;
      if (stack) this.findings.add(headOf(stack.replace(/http:\S+\//g, '')), cause);
    });
  }

  /** Called whenever the page has entered the game. */
  async attach() {
    this._session ??= await this._page.context().newCDPSession(this._page);
    await this._session.send('Debugger.enable');
    await this._page.evaluate(() => {
      globalThis.__HANDLING__ = 0;
      globalThis.__HONEST__ = [];
      const { main } = globalThis.__PROBE__!.sockets!;
      const receive = main.receive.bind(main);
      main.receive = (frame) => {
        if (!__HANDLING__) __HONEST__.push(new DataView(frame).getUint16(2));
        receive(frame);
      };
      const note = (error?: Error) => console.debug(`Thrown ${__HANDLING__} ${error?.stack ?? error}`);
      addEventListener('error', ({ error }) => note(error));
      addEventListener('unhandledrejection', ({ reason }) => note(reason));
    });
  }

  /** Sends this many frames of each reply that is wanted, in any order. */
  async trouble(where: string, times: number, isWanted: (id: number) => boolean) {
    const { random } = this._forger;
    this._where = where;
    // Some replies get their handler only with their screen.
    const heard = await this._page.evaluate(() =>
      Object.entries(globalThis.__PROBE__!.sockets!).flatMap(([route, { heard }]) =>
        heard.map((id) => [route, id] as const),
      ),
    );
    const wanted = heard.filter(([, id]) => id !== DEVELOPER_LINE && isWanted(id));
    const left = Array.from({ length: times }, () => wanted).flat();
    while (left.length) {
      const burst = Array.from(
        { length: Math.min(BURST, left.length) },
        () => left.splice(random.between(0, left.length - 1), 1)[0],
      );
      await this._watched(async () => {
        await this._deliver(burst.map(([route, id]) => [route, [...this._forge(id)]]));
        await skip(this._page, 30);
      });
    }
    // Lets countdowns and other timers run.
    await this._watched(() => skip(this._page, 1100));
  }

  /** The page asks for the player's record, and with that for all else, as when it enters the game. */
  async hearHonestData() {
    await this._watched(async () => {
      await this.takeHonestIds();
      await this._page.evaluate(
        (request) => globalThis.__PROBE__!.sockets!.main.send({ data: Uint8Array.from(request), clear() {} }),
        [...frameOf(new Rqst10002())],
      );
      await this._page.waitForFunction((last) => __HONEST__.includes(last), Rspd10008.id, { timeout: 0 });
      await skip(this._page, 1);
    });
  }

  /** The ids of what the server itself has sent since the last time. */
  takeHonestIds(): Promise<number[]> {
    return this._page.evaluate(() => __HONEST__.splice(0));
  }

  /** Megabytes, after a garbage collection. */
  async heap(): Promise<number> {
    await this._session.send('HeapProfiler.collectGarbage');
    return (await this._session.send('Runtime.getHeapUsage')).usedSize / 2 ** 20;
  }

  /** Starts the page anew. */
  async enterAgain() {
    const { address } = this._world;
    await this._page.goto(`${address}/${await developer(address, 'login', this._name)}`);
    await tap(this._page, 'btn_ksyx');
    await see(this._page, 'lb_name');
    await gone(this._page, 'loadingUI');
    await this.attach();
  }

  private _forge(id: number): Uint8Array {
    const message = replies.get(id)!;
    const values = this._forger.values(message, [10001, '1', '2']);
    const frame = frameWith(message, values);
    const isDamaged = this._forger.random.fraction() < DAMAGED;
    this._last.set(id, `${id}${isDamaged ? ', damaged' : ''} ${JSON.stringify(values)}`);
    this.sent++;
    this.ids.add(id);
    return isDamaged ? this._forger.damage(frame) : frame;
  }

  private async _deliver(frames: Frame[]) {
    await this._page.evaluate(
      ([json, slow]) => {
        for (const [route, bytes] of JSON.parse(json) as Frame[]) {
          // A frame may be cut off before its id.
          const id = bytes[2] * 256 + bytes[3] || 1;
          globalThis.__HANDLING__ = id;
          const begun = performance.now();
          globalThis.__PROBE__!.sockets![route].receive(Uint8Array.from(bytes).buffer);
          if (performance.now() - begun > slow) console.debug(`Thrown ${id} Reply ${id} takes seconds`);
        }
        globalThis.__HANDLING__ = 0;
      },
      [JSON.stringify(frames), SLOW] as const,
    );
  }

  /** Interrupts a page that hangs. Then, or when a reply has made it reload, the game is entered again. */
  private async _watched(run: () => Promise<void>) {
    let isOver = false;
    const timer = setInterval(async () => {
      isOver = true;
      this._session.once('Debugger.paused', async ({ callFrames }) => {
        const places = callFrames.map(({ functionName }) => `    at ${functionName}`);
        this.findings.add(headOf(['The page hangs', ...places].join('\n')), this._where);
        await this._session.send('Debugger.resume', { terminateOnResume: true });
      });
      await this._session.send('Debugger.pause');
    }, HANGING);
    try {
      await run();
    } catch (error) {
      if (!isOver && !/context was destroyed/.test(String(error))) throw error;
      if (!isOver) await see(this._page, 'btn_ksyx');
      isOver = true;
    } finally {
      clearInterval(timer);
    }
    if (isOver) await this.enterAgain();
  }
}
