import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import { editionPage, editions } from './pages/editions.ts';

/** Every page is an entry of its own: the game, the workbench and the separate mini-game. */
const pages = ['index.html', 'pages/bench.html', 'minigame.html'];

/** The renderer in use. Two others stay in files of their own, which nobody fetches. */
const renderer =
  /[\\/]node_modules[\\/]pixi\.js[\\/](?!.*(?:[\\/]renderers[\\/](?:gpu|canvas)[\\/]|index\.mjs$))/;

/** A source's id in Vite: with forward slashes on every system. */
const idOf = (file: string) => normalizePath(resolve(file));

const login = idOf('src/loading.ts');
const layouts = idOf('src/layouts');

export default defineConfig({
  base: './',
  publicDir: false,
  // Without sounds in space, which the runner doesn't have.
  resolve: { alias: { howler: 'howler/src/howler.core.js' } },
  plugins: [lightLogin(), namedGame(), otherEditions(), namedLayouts()],
  build: {
    outDir: process.env.CLIENT_OUT ?? 'out/client',
    emptyOutDir: true,
    // What the oldest iPhones still in use run, and browsers of that year.
    target: ['safari15.4', 'chrome97', 'firefox104'],
    chunkSizeWarningLimit: 2000,
    modulePreload: { polyfill: false },
    license: { fileName: 'licenses.md' },
    rolldownOptions: {
      // Safari 15 needs class fields rewritten. As assignments they keep objects small and quick, and mean the same: the
      // compiler forbids a field over an accessor.
      transform: { assumptions: { setPublicClassFields: true } },
      input: pages.map((file) => resolve(file)),
      output: {
        // A few files arrive sooner than many.
        codeSplitting: {
          groups: [
            { name: 'renderer', test: renderer },
            // The layouts that the login imports; all others arrive together behind it.
            {
              debugName: 'first',
              name: (id, graph) => (reachedFromLogin(id, graph) ? 'first' : null),
              test: (id) => id.startsWith(layouts),
            },
            { name: 'layouts', test: (id) => id.startsWith(layouts) },
          ],
        },
      },
    },
  },
  test: {
    projects: [
      {
        test: {
          name: 'rules',
          include: ['tests/rules/**/*.test.ts'],
          setupFiles: 'tests/helpers/eachFile.ts',
          testTimeout: 120_000,
          hookTimeout: 120_000,
        },
      },
      {
        test: {
          name: 'play',
          include: ['tests/play/**/*.test.ts'],
          setupFiles: ['tests/helpers/eachFile.ts', 'tests/play/helpers/eachFile.ts'],
          globalSetup: 'tests/play/helpers/world.ts',
          testTimeout: process.env.RELOADS || process.env.PICTURES ? 600_000 : 120_000,
          hookTimeout: 120_000,
          // As patient with a busy machine as `see` is.
          expect: { poll: { timeout: 25_000 } },
          maxWorkers: 3,
        },
      },
    ],
  },
});

/** A start and all that can be reached from it. */
function closure(start: string, next: (one: string) => readonly string[]): Set<string> {
  const all = new Set([start]);
  for (const one of all) for (const found of next(one)) all.add(found);
  return all;
}

function reachedFromLogin(
  source: string,
  graph: { getModuleInfo(id: string): { importers: readonly string[] } | null },
): boolean {
  return closure(source, (id) => graph.getModuleInfo(id)?.importers ?? []).has(login);
}

/** Fails the build when what is fetched up to the login holds sources that only a later stage uses. */
function lightLogin(): Plugin {
  return {
    name: 'light-login',
    generateBundle(_, bundle) {
      const files = Object.values(bundle).flatMap((file) => (file.type === 'chunk' ? [file] : []));
      const file = (name: string) => files.find(({ fileName }) => fileName === name);
      const first = files.find(({ moduleIds }) => moduleIds.includes(login))?.fileName ?? '';
      const needed = closure(login, (id) => this.getModuleInfo(id)?.importedIds ?? []);
      const strangers = [...closure(first, (name) => file(name)?.imports ?? [])]
        .flatMap((name) => file(name)?.moduleIds ?? [])
        .filter((id) => id.startsWith(idOf('src')) && !needed.has(id));
      if (strangers.length) this.error(`The login would wait for ${strangers.join(', ')}`);
    },
  };
}

/** Tells the login the name of the game's own file, which some hosts fetch as a text. */
function namedGame(): Plugin {
  return {
    name: 'named-game',
    generateBundle(_, bundle) {
      const files = Object.values(bundle).flatMap((file) => (file.type === 'chunk' ? [file] : []));
      const game = files.find(({ facadeModuleId }) => facadeModuleId === idOf('src/main.ts'));
      if (!game || files.some(({ imports }) => imports.includes(game.fileName)))
        this.error('The game is no file of its own');
      for (const file of files) file.code = file.code.replaceAll('GAME_FILE', game.fileName);
    },
  };
}

/** Adds the start pages of the other editions beside the game's own. */
function otherEditions(): Plugin {
  return {
    name: 'other-editions',
    enforce: 'post',
    generateBundle(_, bundle) {
      const game = bundle['index.html'];
      if (game?.type !== 'asset') return;
      for (const [name, edition] of Object.entries(editions))
        this.emitFile({
          type: 'asset',
          fileName: `${name}.html`,
          source: editionPage(edition, String(game.source)),
        });
    },
    configureServer({ middlewares, transformIndexHtml }) {
      middlewares.use(async ({ url = '' }, rs, next) => {
        const edition = editions[/^\/(\w+)\.html/.exec(url)?.[1] ?? ''];
        if (!edition) return next();
        const page = editionPage(edition, readFileSync('index.html', 'utf8'));
        rs.setHeader('Content-Type', 'text/html').end(await transformIndexHtml(url, page));
      });
    },
  };
}

/** Tells every layout the name under which it is exported, so that what is built from it can be found by that name. */
function namedLayouts(): Plugin {
  return {
    name: 'named-layouts',
    transform: {
      filter: { id: /\/src\/layouts\/.*\.ts$/ },
      handler(code) {
        const names = [...code.matchAll(/^export const (\w+UI)\b/gm)].map(([, name]) => name);
        const lines = names.map((name) => `if (${name}.type) ${name}.title = '${name}';`);
        return names.length ? { code: [code, ...lines].join('\n'), map: null } : undefined;
      },
    },
  };
}
