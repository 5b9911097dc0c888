/** A small sample of `npm run bench stale`. */
import { expect, it } from 'vitest';
import { serverOf } from '../../bench/stale/serverOf';
import { Wanderer } from '../../bench/stale/Wanderer';
import { gameForFile } from '../../helpers/gameForFile';
import { Headless } from '../../helpers/Headless';

const PAGES = ['stuffcopyUI', 'mailUI', 'relicUI', 'forgingUI'];

it('pages that stay open look as if they were opened anew, whatever has happened meanwhile', async () => {
  const { address, world } = await gameForFile();
  const client = await Headless.enter(address, '云中客');
  await client.command('task 1130', 'veteran');
  const wanderer = new Wanderer(client, serverOf(world, '云中客'), 1);
  for (const page of PAGES) for (let round = 0; round < 6; round++) await wanderer.round(page);
  expect(wanderer.faults).toEqual([]);
});
