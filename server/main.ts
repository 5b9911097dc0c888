/** `npm start`: builds what is missing, then serves the pages, the content and the game from one process. */
import { createServer } from 'node:http';
import { join, resolve } from 'node:path';
import { endBuild } from '../sample/BuildFault';
import { clientFolder, contentFolder, root } from '../tools/folders';
import { prepare } from '../tools/prepare';
import { watchSources } from '../tools/watch';
import { loadFeatures } from './core/features';
import { GameServer } from './core/GameServer';
import { StartFault } from './core/SaveFile';
import { World } from './core/World';
import { serveFile } from './web';

const port = Number(process.env.PORT ?? 8080);
/** Others reach the game once this is `0.0.0.0`. */
const host = process.env.HOST ?? '127.0.0.1';
const seed = Number(process.env.SEED ?? 1);
const dataFolder = resolve(process.env.DATA ?? 'out/data');
const LONGEST_GOODBYE = 1000;
/** The exit code on which `tools/run.mjs` starts the server anew. */
const RESTART = 75;
/** Files that the live server must not serve: a saved world, and Vite's default deny list. */
const PRIVATE_FILES = [
  'world.db*',
  'world.json*',
  '.env',
  '.env.*',
  '.npmrc',
  '.yarnrc.yml',
  '*.{crt,pem,key,p12,pfx,cer,der}',
  '**/.git/**',
];
const dev = process.argv.includes('--dev');

// Play-throughs share one build, made before their servers start.
if (!process.argv.includes('--built')) await prepare({ client: !dev }).catch(endBuild);
await loadFeatures();
// Only asked whether an edited server would start.
if (process.argv.includes('--check')) process.exit();

const server = createServer();
const world = openWorld();
const game = new GameServer(world, {
  origins: process.env.ORIGINS?.split(',').map((origin) => origin.trim().replace(/\/$/, '')),
  isProxied: process.env.PROXIED === '1',
});
const pages = dev ? await livePages() : undefined;

/** The stand-in host's pages belong to this server, and to no build of the client. */
const hostFolder = resolve(root, 'server/host');
const folders = [...(pages ? [] : [clientFolder]), contentFolder, hostFolder];

server.on('request', async (rq, rs) => {
  // The address of a page may hold a login.
  rs.setHeader('Referrer-Policy', 'strict-origin');
  try {
    if ((await game.serve(rq, rs)) || (await serveFile(folders, rq, rs))) return;
    if (pages) pages(rq, rs);
    else rs.writeHead(404).end('Not found');
  } catch {
    // A browser that left, or a file that a build replaced meanwhile.
    rs.destroy();
  }
});
server.on('upgrade', (rq, socket, head) => {
  if (!game.connect(rq, socket, head) && !pages) socket.destroy();
});
server.on('error', (error: NodeJS.ErrnoException) => {
  console.error(
    error.code === 'EADDRINUSE'
      ? `Port ${port} is taken. Choose another: PORT=8081 npm start`
      : error.message,
  );
  process.exit(1);
});
server.listen(port, host, () => console.log(`The game is at http://localhost:${port}`));

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => end(0));

function end(code: number) {
  world.close();
  server.close(() => process.exit(code));
  server.closeAllConnections();
  // Exits even when a client keeps its connection open.
  setTimeout(() => process.exit(code), LONGEST_GOODBYE);
}

function openWorld(): World {
  try {
    return new World(dataFolder, seed);
  } catch (error) {
    if (!(error instanceof StartFault)) throw error;
    console.error(error.message);
    process.exit(1);
  }
}

/** Vite inside this server: pages from their sources, reloaded when a source changes. */
async function livePages() {
  const { createServer: createVite } = await import('vite');
  const vite = await createVite({
    server: {
      middlewareMode: true,
      hmr: { server },
      fs: { deny: PRIVATE_FILES },
      watch: { ignored: [join(root, 'out/**')] },
    },
    appType: 'mpa',
  });
  watchSources(vite, () => end(RESTART));
  return vite.middlewares;
}
