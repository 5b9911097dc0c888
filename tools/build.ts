/** `npm run build`: the whole game as static files in `out/static`, for any web server. */
import { cpSync, rmSync } from 'node:fs';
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
console.log('The game stands in out/static.');
