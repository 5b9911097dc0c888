/** Builds the client's pages with Vite, when a source is newer than the last build. */
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { build } from 'vite';

export const clientFolder = resolve(process.env.CLIENT_OUT ?? 'out/client');

const sources = ['index.html', 'minigame.html', 'pages', 'src', 'vite.config.ts', 'package-lock.json'];

export async function buildClient(always = false): Promise<void> {
  const last = join(clientFolder, 'index.html');
  if (!always && existsSync(last) && newest(sources) < statSync(last).mtimeMs) return;
  console.log('Building the client …');
  await build({ logLevel: 'warn' });
}

function newest(paths: string[]): number {
  let time = 0;
  for (const path of paths) {
    const stat = statSync(path, { throwIfNoEntry: false });
    if (!stat) continue;
    time = Math.max(time, stat.mtimeMs);
    if (stat.isDirectory()) time = Math.max(time, newest(readdirSync(path).map((name) => join(path, name))));
  }
  return time;
}
