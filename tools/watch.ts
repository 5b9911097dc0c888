/** Under `npm run dev`: makes the content anew when one of its sources is saved, then reloads the pages. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { join, sep } from 'node:path';
import type { ViteDevServer } from 'vite';
import { contentFolder, root } from './folders';
import { contentSources } from './prepare';

/** Milliseconds in which several saved files count as one change. */
const QUIET = 150;

export function watchContent(vite: ViteDevServer) {
  const folders = contentSources.map((folder) => join(root, folder) + sep);
  const versions = () => readFileSync(join(contentFolder, 'version.data'));
  let shown = versions();
  let builds = Promise.resolve();
  let waiting: NodeJS.Timeout | undefined;

  // Builds in a child process, since this one has the old modules cached.
  const build = async () => {
    const builder = spawn(process.execPath, ['--import', 'tsx', 'sample/build.ts'], {
      cwd: root,
      stdio: 'inherit',
    });
    const [code] = await once(builder, 'exit');
    if (code !== 0 || versions().equals(shown)) return;
    shown = versions();
    vite.ws.send({ type: 'full-reload' });
  };

  vite.watcher.on('all', (_, file) => {
    if (!folders.some((folder) => file.startsWith(folder))) return;
    clearTimeout(waiting);
    waiting = setTimeout(() => {
      builds = builds.then(build);
    }, QUIET);
  });
}
