/**
 * Under `npm run dev`: when a source is saved, makes the content anew and reloads the pages, or starts the server again
 * when it has read that source too. A mistake is told, and all goes on as it was.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { join, sep } from 'node:path';
import type { ViteDevServer } from 'vite';
import { contentFolder, root } from './folders';
import { contentSources } from './prepare';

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
  const saved = new Set<string>();
  let shown = versions();
  let updates = Promise.resolve();
  let waiting: NodeJS.Timeout | undefined;

  const update = async () => {
    const files = [...saved];
    saved.clear();
    if (files.some(isIn(contentSources)) && !(await runs('sample/build.ts'))) return;
    if (files.some(isIn(serverSources))) {
      if (!(await runs('server/main.ts', '--built', '--check'))) return;
      console.log('The server starts again with what was saved.');
      // The pages reload by themselves when they find it again.
      restart();
    } else if (!versions().equals(shown)) {
      shown = versions();
      vite.ws.send({ type: 'full-reload' });
    }
  };

  vite.watcher.on('all', (_, file) => {
    if (!/\.tsv?$/.test(file) || !isIn([...contentSources, ...serverSources])(file)) return;
    saved.add(file);
    clearTimeout(waiting);
    waiting = setTimeout(() => {
      updates = updates.then(update);
    }, QUIET);
  });
}

const isIn = (folders: string[]) => (file: string) =>
  folders.some((folder) => file.startsWith(join(root, folder) + sep));

/** Runs a program in a process of its own, since this one has the old modules cached. True when it succeeds. */
async function runs(...program: string[]): Promise<boolean> {
  const child = spawn(process.execPath, ['--import', 'tsx', ...program], { cwd: root, stdio: 'inherit' });
  const [code] = await once(child, 'exit');
  return code === 0;
}
