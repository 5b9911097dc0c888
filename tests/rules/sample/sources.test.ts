/** Content is made anew exactly when the code that makes it has changed. */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import { Sources } from '../../../sample/Sources';

const project = {
  'maker.ts': `import { draw as paint, plan } from './kit';
export default maker({
  jobs: () => plan(),
  make: () => paint(),
});`,
  'kit.ts': `import * as tones from './tones';
import { type Size, width } from './index';
register('brush');
/** Draws. */
export function draw() {
  return [tones.red, width, read('sample/tables/map.tsv')];
}
export const plan = () => 'first';
export const unused = 1;`,
  'index.ts': "export { height, width } from './sizes';",
  'sizes.ts': 'export const width = 10;\nexport const height = 20;',
  'tones.ts': "export const red = '#f00';",
  'sample/tables/map.tsv': 'id\n1',
};

function fingerprint(before = '', after = '') {
  const root = mkdtempSync(join(tmpdir(), 'sources-'));
  for (const [path, text] of Object.entries(project)) {
    mkdirSync(dirname(join(root, path)), { recursive: true });
    writeFileSync(join(root, path), text.replace(before, after));
  }
  const made = new Sources(root, {
    'kit.ts#draw': 'red cloak'.replace(before, after),
    'kit.ts#plan': 'long road'.replace(before, after),
  }).ofMaker('maker.ts');
  rmSync(root, { recursive: true });
  return made;
}

test.each([
  ['the maker itself', 'paint(),', 'paint(2),', true],
  ['a value two imports away', 'width = 10', 'width = 11', true],
  ['a file imported whole', '#f00', '#e00', true],
  ['a statement that runs on loading', "'brush'", "'pen'", true],
  ['a sheet that is read', 'id\n1', 'id\n2', true],
  ['what the drawing looks up', 'cloak', 'robe', true],
  ['what other code looks up', 'road', 'path', false],
  ['what only lists the jobs', "'first'", "'second'", false],
  ['an export that is not used', 'height = 20', 'height = 21', false],
  ['a doc comment', 'Draws.', 'Paints.', false],
])('a change of %s', (_, before, after, counts) => {
  expect(fingerprint(before, after) !== fingerprint()).toBe(counts);
});
