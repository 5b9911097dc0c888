/** `npm run look`: builds what has changed, enters the game and leaves a picture of one screen. */
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { findScreen } from '../src/config/screens';
import { developer } from '../tests/helpers/client';
import { see, tap } from '../tests/play/helpers/controls';
import { throwFaults } from '../tests/play/helpers/faults';
import { enterGame, LAPTOP, PHONE, startWorld, TABLET } from '../tests/play/helpers/game';
import { shoot, skip } from '../tests/play/helpers/probe';
import { prepareBrowser } from './browser';
import { shotsFolder } from './folders';
import { prepare } from './prepare';

const USAGE = `npm run look -- [--new] [--phone | --tablet | --laptop] STEP…
Each step leaves a picture, but for commands; without any step it is the main screen.
  bagUI, bagUI,2        opens a screen, at a page counted from 0
  'tap:bagUI btn_use'   taps a control
  'do:grant gold 500'   gives a developer command
  skip:3000             lets so many milliseconds of game time pass
  burst:3000,200        the same, with a picture every so many: what moves is judged in motion
  bench:lists           shows a panel of the workbench; as the first step
  --new                 as a new player, not as a veteran
  --phone               in a tall phone's window
  --tablet              in the window of a tablet held upright
  --laptop              in a laptop's wide window`;

const flag = { type: 'boolean' } as const;
const { values, positionals: steps } = parseArgs({
  options: { new: flag, phone: flag, tablet: flag, laptop: flag, help: flag },
  allowPositionals: true,
});
const stranger = steps.find(
  (step) => !/^(tap|do|skip|burst|bench):/.test(step) && !findScreen(step.split(',')[0]),
);
if (values.help || stranger) {
  console.log(stranger ? `There is no screen "${stranger}".\n${USAGE}` : USAGE);
  process.exit(stranger ? 2 : 0);
}
process.env.PATIENCE ??= '10000';
prepareBrowser();

const [started, built] = await Promise.allSettled([startWorld(), prepare()]);
try {
  if (built.status === 'rejected') throw built.reason;
  if (started.status === 'rejected') throw started.reason;
  await walk(started.value);
} catch (error) {
  fail(error);
}
if (started.status === 'fulfilled') await started.value.end();
try {
  throwFaults();
} catch (error) {
  fail(error);
}

async function walk(world: Awaited<ReturnType<typeof startWorld>>) {
  const size = values.phone ? PHONE : values.tablet ? TABLET : values.laptop ? LAPTOP : undefined;
  const page = steps[0]?.startsWith('bench:')
    ? await world.open(`pages/bench.html#${steps[0].slice('bench:'.length)}`, size)
    : await enterGame(world, '云中客', { commands: values.new ? [] : ['veteran'], size });
  const leave = async (title: string) => {
    const name = `look-${title.replace(/[^\p{L}\w]+/gu, '-')}`;
    await shoot(page, name);
    console.log(join(shotsFolder, `${name}.png`));
  };
  if (!steps.length) await leave('main');
  for (const [index, step] of steps.entries()) {
    const [, verb, words] = /^(?:(\w+):)?(.*)$/.exec(step) ?? [];
    if (verb === 'do') console.log(await developer(world.address, words));
    else if (verb === 'tap') await tap(page, words);
    else if (verb === 'skip') await skip(page, Number(words));
    else if (verb === 'burst') await burst(page, `${index + 1}`, words);
    else if (verb === 'bench') await see(page, 'panel');
    else {
      await developer(world.address, `open ${words}`);
      await see(page, words.split(',')[0]);
    }
    if (verb === 'burst') continue;
    if (verb !== 'do' || index === steps.length - 1) await leave(index ? `${index + 1}-${words}` : words);
  }
}

/** Leaves the moments between, as a player sees them: nothing waits for files or for a motion's end. */
async function burst(page: Page, title: string, words: string) {
  const [length, interval = 200] = words.split(',').map(Number);
  for (let time = interval; time <= length; time += interval) {
    await skip(page, interval);
    await shoot(page, `look-${title}-${String(time).padStart(5, '0')}`, 0);
  }
  console.log(join(shotsFolder, `look-${title}-*.png`));
}

function fail(error: unknown) {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
}
