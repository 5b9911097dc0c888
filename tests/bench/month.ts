/**
 * A keen player's first month, against a server of its own: a line a day, and a failure for a dead end, an exception or
 * a pace that is off. `npx tsx tests/bench/month.ts [days] [first hero, 1 to 3]`
 */
import { rmSync } from 'node:fs';
import { startGame } from '../helpers/gameServer';
import { type Evening, playDays } from './keen/days';
import { faultsOf, levelDue, stageDue } from './keen/pace';
import { Seat, UNHURRIED } from './keen/Seat';

const [days = 30, hero = 1] = process.argv.slice(2).map(Number);
const faults: string[] = [];
for (const stream of ['error', 'warn'] as const)
  console[stream] = (fault) => faults.push(`The server: ${fault?.stack ?? fault}`);

const game = await startGame(undefined, UNHURRIED);
const seat = new Seat(game, '勤快人', hero);
const evenings: Evening[] = [];
const print = (...cells: (string | number)[]) =>
  console.log(cells.map((cell) => String(cell).padStart(10)).join(''));

print('day', 'level', 'due', 'stage', 'due', 'tower', 'power', 'task');
for await (const evening of playDays(seat, days)) {
  const { day, level, stage, tower, power, task } = evening;
  print(day, level, levelDue(day), stage, stageDue(level), tower, power, task);
  evenings.push(evening);
  faults.push(...faultsOf(evenings));
}
console.log([`${seat.sent} requests, ${faults.length} faults`, ...faults].join('\n'));
game.stop();
rmSync(game.folder, { recursive: true });
process.exit(faults.length ? 1 : 0);
