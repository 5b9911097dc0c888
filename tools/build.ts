/** `npm run build`: the whole game as static files in `out/static`, for any web server. */
import { appendFileSync, cpSync, readFileSync, rmSync } from 'node:fs';
import { basename } from 'node:path';
import { build } from 'vite';
import { endBuild } from '../sample/BuildFault';
import { buildContent } from '../sample/build';
import { clientFolder, contentFolder } from './folders';

await buildContent().catch(endBuild);
await build({ logLevel: 'warn' });
rmSync('out/static', { recursive: true, force: true });
for (const folder of [contentFolder, clientFolder])
  cpSync(folder, 'out/static', { recursive: true, filter: (path) => !basename(path).startsWith('.') });
cpSync('CREDITS.md', 'out/static/credits.md');
// The runner's page brings these two as files, which Vite's list of licences doesn't know.
for (const face of ['noto-sans-sc', 'zcool-kuaile']) {
  const license = readFileSync(`node_modules/@fontsource/${face}/LICENSE`, 'utf8');
  appendFileSync('out/static/licenses.md', `\n## ${face} (OFL-1.1)\n\n${license}`);
}
console.log('The game stands in out/static.');
