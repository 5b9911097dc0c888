/**
 * What every play-through starts with: a development server of its own (a free port, an empty state) and a
 * browser page on it. Both end with the test file.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { findBrowser } from '../../tools/browser';
import { account, developer, TestClient } from './client';
import { see, tap } from './controls';

export interface World {
  /** Address of the server, without a slash at its end. */
  address: string;
  browser: Browser;
  /**
   * Opens a page of the server; errors of the page fail the test through `errors`. `settings` stand above those of
   * the start page.
   */
  open(path: string, size?: { width: number; height: number }, settings?: object): Promise<Page>;
  errors: string[];
  /** Stops the server as Ctrl-C does, and starts it again with the same state on the same port. */
  stopServer(): Promise<void>;
  startServer(): Promise<void>;
  end(): Promise<void>;
}

export async function startWorld(env: Record<string, string> = {}): Promise<World> {
  const port = await freePort();
  const data = mkdtempSync(join(tmpdir(), 'world-'));
  const errors: string[] = [];
  const browser = await chromium.launch({ executablePath: findBrowser() });
  let server: ChildProcess | undefined;

  const world: World = {
    address: `http://localhost:${port}`,
    browser,
    errors,
    async open(path, size = { width: 720, height: 1280 }, settings = {}) {
      const page = await browser.newPage({ viewport: size });
      await page.addInitScript((fixed) => {
        for (const [name, value] of Object.entries(fixed))
          Object.defineProperty(globalThis, name, { get: () => value, set() {} });
      }, settings);
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      await page.goto(`${world.address}/${path}`);
      return page;
    },
    async startServer() {
      const child = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
        env: { ...process.env, PORT: String(port), DATA: data, ...env },
        stdio: ['ignore', 'pipe', 'inherit'],
      });
      server = child;
      await new Promise<void>((resolve, reject) => {
        child.stdout.on('data', (text) => String(text).includes('http://') && resolve());
        child.once('exit', (code) => reject(new Error(`The server ended with code ${code}`)));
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
      await browser.close();
      await world.stopServer();
      rmSync(data, { recursive: true, force: true });
    },
  };
  await world.startServer();
  return world;
}

/** A page on which a new role has entered the game, past login and creation. */
export async function enterGame(world: World, name: string): Promise<Page> {
  const login = { username: `Player${Date.now()}`, password: 'under the moon' };
  const owner = await account(world.address, 'register', { ...login, repassword: login.password });
  (await TestClient.play(world.address, owner, name)).close();
  const page = await world.open(await developer(world.address, `login ${owner.username}`));
  await tap(page, 'btn_ksyx');
  await see(page, 'lb_name', new RegExp(name));
  return page;
}

/** Leaves a picture of the page in `out/shots`, to be looked at after the run. */
export async function shoot(page: Page, name: string) {
  mkdirSync('out/shots', { recursive: true });
  await page.screenshot({ path: `out/shots/${name}.png` });
}

async function freePort(): Promise<number> {
  const probe = createServer();
  await new Promise<void>((resolve) => probe.listen(0, resolve));
  const address = probe.address();
  await new Promise((resolve) => probe.close(resolve));
  return typeof address === 'object' && address ? address.port : 0;
}
