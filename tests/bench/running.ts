/** What the benchmarks share: a server in a process of its own, and the wording of their figures. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const PORT = process.env.PORT ?? '8081';

export const address = `http://127.0.0.1:${PORT}`;
/** The server's state. */
export const folder = mkdtempSync(join(tmpdir(), 'bench-'));

/** Starts the server; returns the function that stops it. */
export async function start() {
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts', '--built'], {
    env: { ...process.env, PORT, DATA: folder },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const kill = () => server.kill();
  process.once('exit', kill);
  server.once('exit', () => process.off('exit', kill));
  await once(server.stdout, 'data');
  return (signal: NodeJS.Signals) => server.kill(signal) && once(server, 'exit');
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
