// The entry of every npm command: installs the packages when they are missing or outdated, then runs the command's own
// file. Plain JavaScript without dependencies, because it runs on a bare clone.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, statSync, utimesSync, watch } from 'node:fs';
import { constants } from 'node:os';
import { dirname, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = resolve(dirname(fileURLToPath(import.meta.url)), '..');
const commands = {
  start: ['server/main.ts'],
  dev: ['server/main.ts', '--dev'],
  test: ['tools/test.ts'],
  build: ['tools/build.ts'],
  look: ['tools/look.ts'],
  bench: ['tools/bench.ts'],
  content: ['sample/build.ts'],
};

const [name, ...rest] = process.argv.slice(2);
const command = commands[name];
if (!command) {
  console.error(`Unknown command "${name}". There are: ${Object.keys(commands).join(', ')}.`);
  process.exit(2);
}

// Before anything is installed: older releases would get packages without their native parts.
const [major, minor] = process.versions.node.split('.').map(Number);
if (!(major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19))) {
  console.error(`This needs Node.js 20.19, 22.12 or newer, and runs on ${process.versions.node}.`);
  process.exit(1);
}

const installed = resolve(root, 'node_modules/.package-lock.json');
const wanted = resolve(root, 'package-lock.json');
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync(wanted).mtimeMs) {
  console.log('Installing packages …');
  // `--include=dev`: with NODE_ENV=production npm leaves out what the game is built with.
  const { status, error } = spawnSync('npm', ['install', '--no-save', '--include=dev', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (error) throw error;
  // Without a status it was killed.
  if (status !== 0) process.exit(status ?? 1);
  utimesSync(installed, new Date(), new Date());
}

/** The exit code by which `npm run dev` asks for a new start, with the server's edited code. */
const RESTART = 75;

let child;
let hasRestarted = false;
function run() {
  child = spawn(process.execPath, ['--import', 'tsx', ...command, ...rest], { cwd: root, stdio: 'inherit' });
  child.on('exit', (code, signal) => {
    child = undefined;
    hasRestarted ||= code === RESTART;
    if (code === RESTART) run();
    else if (hasRestarted && code) runAfterSave();
    else process.exit(code ?? 128 + (constants.signals[signal] ?? 0));
  });
}

/** Half an edit may be saved just when the server starts again: that shouldn't end the day's work. */
function runAfterSave() {
  console.log('The server starts again when the next file is saved.');
  const watchers = ['sample', 'server', 'src'].map((folder) =>
    watch(resolve(root, folder), { recursive: true }, () => {
      for (const watcher of watchers) watcher.close();
      if (!child) run();
    }),
  );
}

run();
// Ctrl-C reaches the whole group; a signal sent to this process alone is passed on.
for (const signal of ['SIGINT', 'SIGTERM'])
  process.on(signal, () => {
    if (!child) process.exit(128 + constants.signals[signal]);
    if (signal === 'SIGTERM') child.kill(signal);
  });
