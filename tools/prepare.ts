/** Brings the content and the client up to date. Where no source has changed, not even the builders are loaded. */
import { readdirSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { clientFolder, contentFolder, root } from './folders';

export const contentSources = [
  'sample',
  'src/basics',
  'src/config',
  'src/formats',
  'src/layouts',
  'src/protocol',
];
const clientSources = ['index.html', 'minigame.html', 'pages', 'src', 'vite.config.ts'];

export async function prepare({ client = true } = {}) {
  await Promise.all([
    whenChanged(contentFolder, contentSources, async () => (await import('../sample/build')).buildContent()),
    client &&
      whenChanged(clientFolder, clientSources, async () => {
        console.log('Building the client …');
        await (await import('vite')).build({ logLevel: 'warn' });
      }),
  ]);
}

/** The stamp holds the start time of the last build, so a file saved during it is built next time. */
async function whenChanged(folder: string, sources: string[], build: () => Promise<unknown>) {
  const stamp = join(folder, '.built');
  const start = new Date();
  const paths = [...sources, 'package-lock.json'].map((path) => resolve(root, path));
  if (newest(paths) < newest([stamp])) return;
  await build();
  writeFileSync(stamp, '');
  utimesSync(stamp, start, start);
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
