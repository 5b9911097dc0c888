/** `npm run bench NAME [arguments]`: one of the benchmarks of `tests/bench/`; without a name, the list of them. */
import { spawnSync } from 'node:child_process';
import { prepareBrowser } from './browser';

const benchmarks: Record<string, string> = {
  client: 'download sizes, frame times and memory, beside their aims',
  server: 'start and answers with 500 players; "server kills": what 40 kills lose',
  battlefield: 'how soon 200 players see each other walk',
  month: 'thirty days of a keen player; "month 7 2": a week with the second first hero',
  stale: 'every screen left open while the world changes; "stale mailUI": some screens',
  taps: 'every control tapped twice, then 20,000 random taps; "taps 3000 7": fewer, another seed',
  hostile: 'damaged and hostile messages; "hostile server 20000 2": one side, fewer, another seed',
};

const [name = '', ...rest] = process.argv.slice(2);
if (!Object.hasOwn(benchmarks, name)) {
  const lines = Object.entries(benchmarks).map(([one, about]) => `  ${one.padEnd(13)}${about}`);
  console.log(`npm run bench NAME\n${lines.join('\n')}`);
  process.exit(name ? 2 : 0);
}

prepareBrowser();
const { status } = spawnSync(process.execPath, ['--import', 'tsx', `tests/bench/${name}.ts`, ...rest], {
  stdio: 'inherit',
});
process.exit(status ?? 1);
