/**
 * `npm run bench stale [screens …]`: every screen and tab is left open while the world changes, and each control is
 * tapped before a screen's first answers are there. `EARLY=1` does only the latter.
 */
import { prepare } from '../../tools/prepare';
import { startWorld } from '../play/helpers/game';
import { Monkey } from '../play/monkey/Monkey';

await prepare();
const world = await startWorld();
try {
  const monkey = await Monkey.enter(world, 1);
  const named = process.argv.slice(2);
  // The merge's event is open only once there has been one.
  for (const name of named.length ? named : new Set([...monkey.screens, 'combineUI'])) {
    const known = monkey.found.size;
    if (!process.env.EARLY) await monkey.leaveOpen(name);
    await monkey.tapEarly(name);
    console.log(`── ${name}`);
    for (const [fault] of [...monkey.found].slice(known)) console.log(fault);
  }
  process.exitCode = Number(monkey.found.size > 0);
} finally {
  await world.end();
}
