/** `npm run build`: the whole game as static files in `out/static`, for any web server. */
import { cpSync, rmSync } from 'node:fs';
import { buildContent, contentFolder } from '../sample/build';
import { buildClient, clientFolder } from './client';

await buildContent();
await buildClient(true);
rmSync('out/static', { recursive: true, force: true });
for (const folder of [contentFolder, clientFolder])
  cpSync(folder, 'out/static', { recursive: true, filter: (path) => !path.endsWith('.made.json') });
console.log('The game stands in out/static.');
