/** The whole client in Node, without drawing: it plays on a real server as a page does, as fast as that answers. */
import './page';
import { buildArchive, readSheets } from '../../sample/data/archive';
import { Sheet } from '../../sample/data/Sheet';
import { reach } from '../../src/account/player/neighbours';
import { LanguageManager } from '../../src/core/data/LanguageManager';
import { GameConfig } from '../../src/core/GameConfig';
import { Global } from '../../src/core/Global';
import { ClientSocket } from '../../src/core/net/ClientSocket';
import { TipManager } from '../../src/core/prompts/TipManager';
import { Entry, session } from '../../src/core/session';
import { TraceUtils } from '../../src/core/TraceUtils';
import type { Control } from '../../src/engine/controls/Control';
import { Image } from '../../src/engine/controls/Image';
import { trace } from '../../src/engine/diagnostics/trace';
import { hitAt } from '../../src/engine/input/hit';
import { Loader } from '../../src/engine/pictures/Loader';
import { Stage } from '../../src/engine/Stage';
import { stepClocks, time } from '../../src/engine/time/time';
import { readArchive } from '../../src/formats/dataFiles';
import { PacketBase } from '../../src/formats/PacketBase';
import { GameMain } from '../../src/main';
import { Rqst10000, Rqst10003, Rspd10003 } from '../../src/protocol/login';
import { Rqst10002 } from '../../src/protocol/player';
import { Rqst10001 } from '../../src/protocol/role';
import { developer, register } from './client';

/** Milliseconds of game time. */
const STEP = 50;
const PATIENCE = 5000;
/** Answers that make the client ask again. */
const MOST_TURNS = 10;

/** One a process, as the game is one a page. */
export class Headless {
  /** Requests so far. */
  sent = 0;
  private _wake = () => {};
  /** How often the server has still to tell the time: the client asks for it too, and a moved clock is told unasked. */
  private _due = 0;
  /** Milliseconds by which time was moved. */
  private _ahead = 0;
  /** What a slow line holds back. */
  private _late: ArrayBuffer[] | undefined;

  private constructor(
    private readonly _address: string,
    private readonly _name: string,
  ) {}

  /** Enters the game with a new role. No picture and no effect ever comes. */
  static async enter(address: string, name: string) {
    Loader.fetch = () => Promise.resolve(undefined);
    // The log would be full of them. Exceptions are reported besides.
    TraceUtils.trace = trace.write = () => {};
    // Yet they cover what lies beneath them.
    Image.prototype.covers = function (x, y) {
      return !!this.skin && this.spans(x, y);
    };
    Global.fileData = readArchive(await buildArchive(readSheets()));
    for (const { cells } of new Sheet('sample/texts/language.tsv').rows)
      LanguageManager.allLanguage.set(Number(cells.id), cells.text);
    LanguageManager.sensitiveword = [];
    TipManager.init();
    const client = new Headless(address, name);
    client._watch();
    ClientSocket.connect(address.replace('http', 'ws'));
    await client.until(() => ClientSocket.isOpen);
    const { username, ftime, sign } = await register(address, 'headless');
    new Rqst10000(0, 's59', username, ftime, 0, 0, sign, '').send();
    new Rqst10001(1, name, 1).send();
    session.at = Entry.LOADING;
    new GameMain();
    await client.until(() => session.isPlaying);
    await client.settle();
    return client;
  }

  private _watch() {
    time.now = () => performance.now() + this._ahead;
    const { receive } = ClientSocket;
    ClientSocket.receive = (data) => {
      const isTime = new DataView(data).getUint16(2) === Rspd10003.id;
      if (this._late && !isTime) this._late.push(data);
      else receive.call(ClientSocket, data);
    };
    ClientSocket.addRspd(Rspd10003, this, ({ unixtime }) => {
      GameConfig.setSeverTime(unixtime);
      this._due = Math.max(0, this._due - 1);
      if (!this._due) this._wake();
    });
    const { main } = PacketBase.routes;
    PacketBase.routes.main = (frame, id, request) => {
      if (id === Rqst10003.id) this._due++;
      else this.sent++;
      main(frame, id, request);
    };
  }

  async until(isDone: () => unknown) {
    for (const end = performance.now() + PATIENCE; !isDone(); stepClocks(STEP)) {
      if (performance.now() > end) throw new Error(`Never came: ${isDone}`);
      await new Promise((resolve) => setTimeout(resolve, 5));
    }
  }

  /** Waits until the server has answered all, also what the client asks after an answer. */
  async settle() {
    for (let turn = 0, before = -1; turn < MOST_TURNS && before !== this.sent; turn++) {
      before = this.sent;
      // The server answers in order, so all has come when it tells the time.
      await new Promise<void>((resolve) => {
        this._wake = resolve;
        new Rqst10003().send();
      });
      await new Promise((resolve) => setImmediate(resolve));
      stepClocks(STEP);
    }
  }

  async pass(milliseconds: number) {
    for (let passed = 0; passed < milliseconds; passed += STEP) stepClocks(STEP);
    await this.settle();
  }

  /** Forgets what the server has told and asks for it, as after a lost connection. */
  async comeBack() {
    new Rqst10002().send();
    reach('resumed');
    await this.settle();
  }

  /** To so many seconds after it. */
  async passMidnight(after: number) {
    await this.command('shift midnight', `shift ${5 + after}s`);
    // The server begins the day with its next second.
    await new Promise((resolve) => setTimeout(resolve, 1100));
    await this.settle();
  }

  async command(...lines: string[]) {
    const before = GameConfig.severTime;
    for (const line of lines) {
      if (line.startsWith('shift')) this._due++;
      await developer(this._address, line, this._name);
    }
    await this.settle();
    const leap = GameConfig.severTime - before;
    if (leap > 1) await this._follow(leap * 1000);
  }

  /** The server's clock was moved: here time passes too, as on a page that was hidden. */
  private async _follow(milliseconds: number) {
    const { severTime } = GameConfig;
    this._ahead += milliseconds;
    GameConfig.setSeverTime(severTime);
    stepClocks(milliseconds);
    await this.settle();
  }

  /** From now on no answer comes, until the line is fast again. */
  get isSlow(): boolean {
    return !!this._late;
  }

  set isSlow(value: boolean) {
    const late = this._late ?? [];
    this._late = value ? late : undefined;
    if (!value) for (const data of late) ClientSocket.receive(data);
  }

  /** Whether a finger on a control's middle finds it, and nothing in it that takes taps itself. */
  reaches(control: Control): boolean {
    return hitAt(...middleOf(control)) === control;
  }

  /** Taps a control as a finger would. `onlySeen`: it doesn't act, but menus and previews close as they do at any tap. */
  tap(control: Control, onlySeen = false) {
    const [x, y] = middleOf(control);
    const target = hitAt(x, y) ?? Stage.root;
    let goesOn = true;
    const touch = { target, x, y, stop: () => (goesOn = false) };
    for (let one: Control | null = target; one && goesOn; one = one.parent) {
      if (!onlySeen) one.notify('tap', touch);
      one.notify('tapWithin', touch);
    }
  }
}

function middleOf(control: Control): [x: number, y: number] {
  const { x, y } = control.toStage(control.width / 2, control.height / 2);
  return [x, y];
}
