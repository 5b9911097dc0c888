/**
 * What every play-through starts with: a development server of its own (a free port, an empty state) and a
 * browser page on it. Both end with the test file.
 */

import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { findBrowser } from '../../../tools/browser';
import { account, developer, TestClient } from '../../helpers/client';
import { sameTime, zone } from '../../helpers/clock';
import { gone, see, tap } from './controls';
import { faults, noteFault } from './faults';
import { attachProbe, guide, speed } from './probe';

export { shoot } from './probe';

/** Nobody watches the way into the game. */
const ENTRY_SPEED = 4;

export const PHONE = { width: 390, height: 844 };
export const LAPTOP = { width: 1366, height: 768 };
/** Held upright: wider than the game, but not by so much that both sides get a picture's worth of room. */
export const TABLET = { width: 768, height: 1024 };

/** Screens that stay shut: a veteran gets no free VIP level, the trial's notice opens another screen, no hero waits. */
export const NOT_FOR_VETERANS = ['recruitUI', 'presentcardUI', 'learnpopUI'];

export interface World {
  /** Address of the server, without a slash at its end. */
  address: string;
  browser: Browser;
  /**
   * Opens a page of the server; its faults fail the test. `settings` stand above those of
   * the start page.
   */
  open(path: string, size?: { width: number; height: number }, settings?: object): Promise<Page>;
  /** The faults of the running test so far. */
  errors: string[];
  /** Stops the server as Ctrl-C does, and starts it again with the same state on the same port. */
  stopServer(): Promise<void>;
  startServer(): Promise<void>;
  end(): Promise<void>;
}

export async function startWorld(env: Record<string, string> = {}): Promise<World> {
  const port = await freePort();
  const data = mkdtempSync(join(tmpdir(), 'world-'));
  const launched = chromium.launch({ executablePath: findBrowser() });
  let server: ChildProcess | undefined;

  const world: Omit<World, 'browser'> = {
    address: `http://localhost:${port}`,
    errors: faults,
    async open(path, size = { width: 720, height: 1280 }, settings = {}) {
      const page = await (await launched).newPage({ viewport: size, timezoneId: zone() });
      await page.addInitScript(sameTime());
      await attachProbe(page);
      await page.addInitScript((fixed) => {
        for (const [name, value] of Object.entries(fixed))
          Object.defineProperty(globalThis, name, { get: () => value, set() {} });
      }, settings);
      await page.goto(`${world.address}/${path}`);
      return page;
    },
    async startServer() {
      const clock = `data:text/javascript,${encodeURIComponent(sameTime())}`;
      const child = spawn(
        process.execPath,
        ['--import', 'tsx', '--import', clock, 'server/main.ts', '--built'],
        {
          env: { ...process.env, PORT: String(port), DATA: data, ...env },
          stdio: ['ignore', 'pipe', 'pipe'],
        },
      );
      server = child;
      child.stderr.setEncoding('utf8').on('data', (text: string) => noteFault(`Server: ${text.trim()}`));
      await new Promise<void>((resolve, reject) => {
        child.stdout.on('data', (text) => String(text).includes('http://') && resolve());
        child.once('exit', (code) =>
          reject(new Error(`The server ended with code ${code}\n${faults.join('\n')}`)),
        );
      });
    },
    async stopServer() {
      const child = server;
      server = undefined;
      if (!child || child.exitCode !== null) return;
      const ended = new Promise((resolve) => child.once('exit', resolve));
      child.kill('SIGTERM');
      await ended;
    },
    async end() {
      await (await launched).close();
      await world.stopServer();
      rmSync(data, { recursive: true, force: true });
    },
  };
  await world.startServer().catch(async (error) => {
    await world.end();
    throw error;
  });
  return { ...world, browser: await launched };
}

export interface Entry {
  /** Developer commands that are given before the page opens, such as `veteran` or `level 12`. */
  commands?: string[];
  /** The guide leads the player. By itself it doesn't: its shields would stand in a play-through's way. */
  guided?: boolean;
  /** Stand above those of the start page. */
  settings?: object;
  /** Of the window. */
  size?: { width: number; height: number };
}

/** A page on which a new role has entered the game, past login and creation. */
export async function enterGame(
  world: World,
  name: string,
  { commands = [], guided, settings, size }: Entry = {},
): Promise<Page> {
  const login = { username: `Player${Date.now()}`, password: 'under the moon' };
  const owner = await account(world.address, 'register', { ...login, repassword: login.password });
  const client = await TestClient.play(world.address, owner, name);
  for (const line of commands) await developer(world.address, line, name);
  client.close();
  const page = await world.open(await developer(world.address, `login ${owner.username}`), size, settings);
  if (guided) await guide(page);
  await speed(page, ENTRY_SPEED);
  await tap(page, 'btn_ksyx');
  await see(page, 'lb_name', new RegExp(name));
  await gone(page, 'loadingUI');
  await speed(page, 1);
  return page;
}

async function freePort(): Promise<number> {
  const probe = createServer();
  await new Promise<void>((resolve) => probe.listen(0, resolve));
  const address = probe.address();
  await new Promise((resolve) => probe.close(resolve));
  return typeof address === 'object' && address ? address.port : 0;
}
