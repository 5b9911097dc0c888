/** A small fixed sample of `npm run bench hostile`. */
import { expect, test } from 'vitest';
import { Troubled, takesOver } from '../bench/hostile/client';
import { Forger } from '../bench/hostile/Forger';
import { allowFault } from './helpers/faults';
import { playThrough } from './helpers/playThrough';

const { world, page, server, open, see } = await playThrough({ commands: ['veteran'] });

test('hostile replies throw nothing, and with honest ones the game goes on', async () => {
  // Unknown ids have no pictures, and the largest numbers fit no label.
  allowFault(/^Page: /);
  const troubled = new Troubled(world, page, new Forger(7));
  await troubled.attach();
  await open('bagUI');
  await troubled.trouble('bagUI', 3, (id) => !takesOver(id));
  await troubled.hearHonestData();
  expect(troubled.findings.lines).toEqual([]);

  await server('close bagUI');
  await open('mailUI');
  await server('alert 0 还在');
  await see('PromptUI txt_content', /还在/);
  // What the replies have begun would go on reporting.
  await page.close();
});
