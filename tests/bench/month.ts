/**
 * A player's first hour and first month, against a server of its own: a line a day, and a failure for a dead end, an
 * exception or a pace that is off. `npm run bench month [days] [first hero, 1 to 3] [seed] [casual]`
 */
import { rmSync } from 'node:fs';
import { startGame } from '../helpers/gameServer';
import { type Evening, playDays } from './keen/days';
import { type FirstHour, playFirstHour } from './keen/firstHour';
import { meanIncome, total } from './keen/Ledger';
import { faultsOf, faultsOfFirstHours, INCOME_DAYS, incomeDue, levelDue, stageDue } from './keen/pace';
import { Seat, UNHURRIED } from './keen/Seat';

const [days = 30, hero = 1, seed = 1] = process.argv.slice(2).map(Number).filter(Boolean);
const habit = process.argv.includes('casual') ? 'casual' : 'keen';
const faults: string[] = [];
for (const stream of ['error', 'warn'] as const)
  console[stream] = (fault) => faults.push(`The server: ${fault?.stack ?? fault}`);

const game = await startGame(undefined, UNHURRIED, seed);
const seat = new Seat(game, '勤快人', hero);
const evenings: Evening[] = [];
const purses = ['gold', 'copper'] as const;
const print = (...cells: (string | number)[]) =>
  console.log(cells.map((cell) => String(cell).padStart(10)).join(''));

const hours: FirstHour[] = [];
// Each first hero three times, as the friends that they meet differ.
for (let newcomer = 0; newcomer < 9; newcomer++) {
  const one = await playFirstHour(new Seat(game, `初来者${newcomer}`, 1 + (newcomer % 3)));
  const { level, stage, power, task, defeats } = one;
  const lost = defeats.map(([minute, fight]) => `${fight} in minute ${minute}`).join(', ') || 'nothing';
  console.log(`First hour: level ${level}, stage ${stage}, power ${power}, task ${task}; lost ${lost}`);
  hours.push(one);
}
faults.push(...faultsOfFirstHours(hours));

print('day', 'level', 'due', 'stage', 'due', 'tower', 'power', 'task', 'gold', 'due', 'copper', 'due');
for await (const evening of playDays(seat, days, habit)) {
  const { day, level, stage, tower, power, task, income } = evening;
  const earned = purses.flatMap((purse) => [total(income[purse]), incomeDue(purse, level)]);
  print(day, level, levelDue(day), stage, stageDue(level), tower, power, task, ...earned);
  evenings.push(evening);
  faults.push(...faultsOf(evenings, habit));
}
for (const purse of purses) {
  const sources = meanIncome(evenings.slice(-INCOME_DAYS.judged), purse);
  const list = [...sources].map(([source, amount]) => `${source} ${Math.round(amount)}`).join(', ');
  console.log(`Of late ${Math.round(total(sources))} ${purse} a day: ${list}`);
}
console.log([`${seat.sent} requests, ${faults.length} faults`, ...faults].join('\n'));
game.stop();
rmSync(game.folder, { recursive: true });
process.exit(faults.length ? 1 : 0);
