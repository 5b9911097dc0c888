/** `npm test`: types, lint, rules in Node, then play-throughs in a real browser. Stops at the first that fails. */
import { spawnSync } from 'node:child_process';
import { prepareBrowser } from './browser';

run('Types', 'tsc');
run('Types of the client alone', 'tsc', '-p', 'src');
run('Types of the server alone', 'tsc', '-p', 'server');
run('Lint and format', 'biome', 'ci', '--error-on-warnings', '--reporter=summary', '.');
run('Rules', 'vitest', 'run', '--project', 'rules');

prepareBrowser();
run('Play-throughs', 'vitest', 'run', '--project', 'play');

function run(title: string, command: string, ...args: string[]) {
  console.log(`\n── ${title}`);
  const { status } = spawnSync('npx', ['--no-install', command, ...args], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}
