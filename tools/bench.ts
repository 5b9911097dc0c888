/** `npm run bench NAME [arguments]`: one of the benchmarks of `tests/bench/`; without a name, the list of them. */
import { spawnSync } from 'node:child_process';
import { prepareBrowser } from './browser';

/** With the minutes that each takes on a quiet machine, more or less. */
const benchmarks: Record<string, [minutes: string, about: string]> = {
  battlefield: ['1', 'how soon 200 players see each other walk'],
  server: ['2', 'start and answers with 500 players; "server kills": what 40 kills lose'],
  month: ['5', 'thirty days of a keen player; "month 7 2 3": a week, the second first hero, another seed'],
  client: ['10', 'download sizes, frame times and memory, beside their aims'],
  stale: [
    '10',
    'pages left open while the world changes; "stale 100 2 mailUI": more rounds, another seed, some',
  ],
  taps: ['10', 'every control tapped twice, then 20,000 random taps; "taps 3000 7": fewer, another seed'],
  hostile: ['15', 'damaged and hostile messages; "hostile server 20000 2": one side, fewer, another seed'],
};

const [name = '', ...rest] = process.argv.slice(2);
if (!Object.hasOwn(benchmarks, name)) {
  const lines = Object.entries(benchmarks).map(
    ([one, [minutes, about]]) => `  ${one.padEnd(12)}${minutes.padStart(2)} min  ${about}`,
  );
  console.log(`npm run bench NAME\n${lines.join('\n')}`);
  process.exit(name ? 2 : 0);
}

prepareBrowser();
const { status } = spawnSync(process.execPath, ['--import', 'tsx', `tests/bench/${name}.ts`, ...rest], {
  stdio: 'inherit',
});
process.exit(status ?? 1);
