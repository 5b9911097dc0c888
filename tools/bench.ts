/** `npm run bench [name …]`: the benchmarks of `tests/bench/`, one after the other, or those that are named. */
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { prepareBrowser } from './browser';

const FOLDER = 'tests/bench';

const all = readdirSync(FOLDER).flatMap((file) => /^(.+)\.ts$/.exec(file)?.[1] ?? []);
const named = process.argv.slice(2);
if (named.some((name) => !all.includes(name))) {
  console.error(`There are: ${all.join(', ')}.`);
  process.exit(2);
}

prepareBrowser();
for (const name of named.length ? named : all) {
  console.log(`\n── ${name}`);
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', `${FOLDER}/${name}.ts`], {
    stdio: 'inherit',
  });
  if (status !== 0) process.exitCode = 1;
}
