/** A process of the content builder: makes one job after another and writes their files. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { constants, getPriority, setPriority } from 'node:os';
import { dirname, join } from 'node:path';
import { BuildFault } from './BuildFault';
import type { Maker } from './maker';

const [folder, builder] = process.argv.slice(2);

// Low priority, so that a long build doesn't slow other programs.
setPriority(Math.max(getPriority(), constants.priority.PRIORITY_BELOW_NORMAL));

process.on('message', async (task: { maker: string; args: unknown }) => {
  try {
    const maker: Maker = (await import(`./makers/${task.maker}.ts`)).default;
    const files = await maker.make(task.args, folder);
    // The build was stopped meanwhile, and the next one may have made these files already.
    if (process.ppid !== Number(builder)) process.exit();
    for (const [path, content] of Object.entries(files)) {
      mkdirSync(dirname(join(folder, path)), { recursive: true });
      writeFileSync(join(folder, path), content);
    }
    process.send?.({ files: Object.keys(files) });
  } catch (error) {
    const { message, stack } = error as Error;
    process.send?.({ error: error instanceof BuildFault ? message : stack });
  }
});
