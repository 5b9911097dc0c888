/**
 * Under `npm run dev`: when a source is saved, makes the content anew and reloads the pages, or starts the server again
 * when it has read that source too. A mistake is told, and all goes on as it was.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync, rmSync } from 'node:fs';
import { join, sep } from 'node:path';
import type { ViteDevServer } from 'vite';
import { contentFolder, root } from './folders';
import { contentSources, newest } from './prepare';

/** Milliseconds in which several saved files count as one change. */
const QUIET = 150;

const serverSources = [
  'server',
  'src/basics',
  'src/config',
  'src/formats',
  'src/protocol',
  'sample/data',
  'sample/maps',
  'sample/tables',
  'sample/texts',
];

export function watchSources(vite: ViteDevServer, restart: () => void) {
  const versions = () => readFileSync(join(contentFolder, 'version.data'));
  const sources = [...contentSources, ...serverSources];
  const saved = new Set<string>();
  let shown = versions();
  let updates = Promise.resolve();
  let waiting: NodeJS.Timeout | undefined;

  const update = async () => {
    if (!waiting) return;
    waiting = undefined;
    const files = [...saved];
    // A copied file may be older than what was made last.
    if (files.some(isIn(contentSources))) rmSync(join(contentFolder, '.built'), { force: true });
    // Makes the content, too, and notes that it is made: the new start has nothing left to do.
    const isRight = await runs('server/main.ts', '--dev', '--check');
    // These count again with what is mended, or was saved meanwhile.
    if (!isRight || waiting) return;
    saved.clear();
    if (files.some(isIn(serverSources))) {
      console.log('The server starts again with what was saved.');
      // The pages reload by themselves when they find it again.
      restart();
    } else if (!versions().equals(shown)) {
      shown = versions();
      vite.ws.send({ type: 'full-reload' });
    }
  };

  const note = (file: string) => {
    saved.add(file);
    clearTimeout(waiting);
    waiting = setTimeout(() => {
      updates = updates.then(update);
    }, QUIET);
  };

  vite.watcher.on('all', (_, file) => {
    if (/\.tsv?$/.test(file) && isIn(sources)(file)) note(file);
  });
  // Nobody was watching while this server started.
  for (const folder of sources) {
    const time = newest([join(root, folder)]);
    if (time > performance.timeOrigin && time < Date.now()) note(join(root, folder, sep));
  }
}

const isIn = (folders: string[]) => (file: string) =>
  folders.some((folder) => file.startsWith(join(root, folder) + sep));

/** Runs a program in a process of its own, since this one has the old modules cached. True when it succeeds. */
async function runs(...program: string[]): Promise<boolean> {
  const child = spawn(process.execPath, ['--import', 'tsx', ...program], { cwd: root, stdio: 'inherit' });
  const [code] = await once(child, 'exit');
  return code === 0;
}
