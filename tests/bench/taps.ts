/**
 * `npm run bench taps [taps] [seed]`: a veteran taps every control of every screen twice, then at random. Any
 * fault fails the run. `ONLY=mailUI,shopUI` taps twice on some screens only.
 */
import { prepare } from '../../tools/prepare';
import { startWorld } from '../play/helpers/game';
import { Monkey, OPENED_BY } from '../play/monkey/Monkey';

const [taps = 20_000, seed = 1] = process.argv.slice(2).map(Number);

await prepare();
const world = await startWorld({ SEED: String(seed) });
try {
  const start = Date.now();
  const monkey = await Monkey.enter(world, seed);
  const { memory, counts, found } = monkey;
  let told = 0;
  const tell = () => {
    for (const [fault, way] of [...found].slice(told)) console.log(`\nFAULT ${fault}\n${way}`);
    told = found.size;
  };
  for (const screen of process.env.ONLY?.split(',') ??
    new Set([...monkey.screens, ...Object.keys(OPENED_BY)])) {
    await monkey.tapTwice(screen);
    console.log(`── ${screen}`);
    tell();
  }
  console.log(
    `Every control tapped twice: ${memory.taps} taps, ${Math.round((Date.now() - start) / 1000)} s`,
  );
  for (const end = memory.taps + taps; memory.taps < end; ) {
    await monkey.round();
    tell();
    if (counts.rounds % 50 === 0)
      console.log(`${memory.taps} taps, ${Math.round((Date.now() - start) / 1000)} s`);
  }
  const { screens, buttons } = await monkey.missed();
  console.log(`Screens never reached: ${screens.join(', ') || 'none'}`);
  console.log(`Buttons never reached:\n  ${buttons.sort().join('\n  ')}`);
  console.log(
    `${memory.taps} taps on ${Object.keys(memory.tapped).length - buttons.length} controls of`,
    `${Object.keys(memory.screens).length} screens, ${memory.refused.length} refusals, ${counts.cuts} cuts,`,
    `${counts.midnights} midnights: ${found.size} faults`,
  );
  process.exitCode = Number(found.size > 0);
} finally {
  await world.end();
}
