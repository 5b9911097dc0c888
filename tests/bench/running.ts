/** What the benchmarks share: a server in a process of its own, and the wording of their figures. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const PORT = process.env.PORT ?? '8081';

export const address = `http://127.0.0.1:${PORT}`;
/** The server's state. */
export const folder = mkdtempSync(join(tmpdir(), 'bench-'));

/** `PROFILE=folder` leaves a CPU profile of the server there, for the browser's developer tools. */
const profile = process.env.PROFILE ? ['--cpu-prof', `--cpu-prof-dir=${process.env.PROFILE}`] : [];

/** Starts the server; returns the function that stops it. */
export async function start() {
  const server = spawn(process.execPath, [...profile, '--import', 'tsx', 'server/main.ts', '--built'], {
    env: { ...process.env, PORT, DATA: folder },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const kill = () => server.kill();
  process.once('exit', kill);
  server.once('exit', () => process.off('exit', kill));
  await once(server.stdout, 'data');
  const stop = (signal: NodeJS.Signals) => server.kill(signal) && once(server, 'exit');
  return Object.assign(stop, { pid: server.pid });
}

const TICK = 10;

/** Milliseconds for which a process has had a processor, which other programs don't lengthen. Only Linux tells. */
export function workOf(pid = 0): number {
  try {
    const [, fields] = readFileSync(`/proc/${pid}/stat`, 'utf8').split(') ');
    const [user, system] = fields.split(' ').slice(11, 13).map(Number);
    return (user + system) * TICK;
  } catch {
    return Number.NaN;
  }
}

export function spread(milliseconds: number[]): string {
  const times = Float64Array.from(milliseconds).sort();
  const within = (share: number) => `${times[Math.ceil(times.length * share) - 1].toFixed(1)} ms`;
  return `half within ${within(0.5)}, 99% within ${within(0.99)}, all within ${within(1)}`;
}

export function finish() {
  rmSync(folder, { recursive: true });
  process.exit();
}
