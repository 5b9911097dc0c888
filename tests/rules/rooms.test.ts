/** The rooms of the house: a file imports from its own room and from those above it, never from below. */
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join, relative, sep } from 'node:path';
import { expect, it } from 'vitest';

/** From the top down; rooms in one line see each other. */
const floors = [
  ['basics'],
  ['formats'],
  ['protocol'],
  ['config'],
  ['layouts'],
  ['engine'],
  ['core'],
  ['account'],
  ['items'],
  ['heroes'],
  ['skills'],
  ['world'],
  ['battle'],
  ['growth', 'social', 'legion', 'modes', 'economy'],
  ['hud'],
  ['channels', 'devtools'],
  ['features.ts', 'joined.ts', 'loading.ts', 'main.ts'],
];

/** Features that know each other both ways, so that neither can be read or changed alone. Better none is added. */
const couples = [
  'economy/mall + growth/recruit',
  'growth/fashion + growth/role',
  'growth/mount + growth/role',
  'growth/office + growth/role',
  'growth/recruit + growth/tavern',
  'growth/role + growth/stars',
  'growth/role + growth/title',
  'modes/battlefield + modes/shooter',
  'social/chat + social/friends',
];

/**
 * Paths are relative to the working directory, so the tests must run from the root of the project.
 * `minigame` is held to none of these rules.
 */
const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !file.startsWith('minigame'))
  .map((file) => join('src', file));

/**
 * `[^;]` lets a match span the lines of a long import without running into the next statement.
 */
const importsOf = (file: string) =>
  [...readFileSync(file, 'utf8').matchAll(/^(?:import|export) [^;]*?from '([^']+)'/gm)].map(
    ([, from]) => from,
  );

/**
 * A higher index lies further down, and -1 means a room that isn't listed. Imports carry no
 * ending, so `src/main` is also looked up as `main.ts`.
 */
const floorOf = (file: string) => {
  const room = relative('src', file).split(sep)[0];
  return floors.findIndex((rooms) => rooms.includes(room) || rooms.includes(`${room}.ts`));
};

it('is built from the top down', () => {
  // The `..` takes off the file's own name, so that the import is resolved from its folder.
  // Packages don't begin with a dot and are passed over.
  const wrong = files.flatMap((file) =>
    importsOf(file)
      .filter((from) => from.startsWith('.') && floorOf(join(file, '..', from)) > floorOf(file))
      .map((from) => `${file} imports ${from}`),
  );
  expect(wrong).toEqual([]);
  // A file without a floor has index -1, and an import of it would never count as lying below, so
  // each new room must be entered in `floors`.
  expect(files.filter((file) => floorOf(file) < 0)).toEqual([]);
});

it('lets two features know each other one way only', () => {
  const features = floors.find((rooms) => rooms.includes('growth'))!.filter((room) => room !== 'legion');
  // Names a file by room and folder, such as `growth/role`. Files of other rooms, `legion` among
  // them, go by the room alone.
  const featureOf = (file: string) => {
    const [room, folder] = relative('src', file).split(sep);
    return features.includes(room) ? `${room}/${folder}` : room;
  };
  const known = new Set(
    files.flatMap((file) =>
      importsOf(file).map((from) => `${featureOf(file)} + ${featureOf(join(file, '..', from))}`),
    ),
  );
  // Of two opposite pairs only the alphabetical one stays, and a feature paired with itself drops
  // out.
  const mutual = [...known].filter((pair) => {
    const [one, other] = pair.split(' + ');
    return one < other && known.has(`${other} + ${one}`);
  });
  // Compared as a whole: a new couple fails, and so does one that has been parted but still stands
  // in the list. `couples` must stay sorted.
  expect(mutual.sort()).toEqual(couples);
});

it('shows the server only what both sides define', () => {
  // The server may use the floors above `engine`, from `basics` to `layouts`; the engine itself
  // and everything below it are closed to it.
  const engine = floors.findIndex((rooms) => rooms.includes('engine'));
  const wrong = readdirSync('server', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => join('server', file))
    .flatMap((file) =>
      importsOf(file)
        .filter((from) => from.includes('/src/') && floorOf(join(file, '..', from)) >= engine)
        .map((from) => `${file} imports ${from}`),
    );
  expect(wrong).toEqual([]);
});

it('hears every reply from the start', () => {
  const joins = files.filter((file) => file.endsWith('join.ts')).map((file) => readFileSync(file, 'utf8'));
  // Takes the class name from the file name, so a proxy must be called like its file. Names ending
  // in `ActionProxy` are left out.
  const proxies = files.flatMap((file) =>
    /(?<!Action)Proxy(?=\.ts$)/.test(file) ? basename(file, '.ts') : [],
  );
  // A proxy counts as heard when some `join.ts` mentions its `instance` or `install`.
  const isHeard = (proxy: string) => new RegExp(`\\b${proxy}\\.(instance|install)`).test(joins.join());
  expect(proxies.filter((proxy) => !isHeard(proxy))).toEqual([]);
});

it('lets only the engine touch the display library and the page', () => {
  const others = files.filter((file) => !file.startsWith(join('src', 'engine')));
  // The second check reads plain text, so even a comment with `window.` in it fails outside the
  // engine.
  const touching = others.filter(
    (file) =>
      importsOf(file).some((from) => from.startsWith('pixi')) ||
      /\b(document|window|navigator|localStorage)\./.test(readFileSync(file, 'utf8')),
  );
  expect(touching).toEqual([]);
});
