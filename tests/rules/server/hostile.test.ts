/** A small fixed sample of `npm run bench hostile`. */
import { expect, it } from 'vitest';
import { Forger } from '../../bench/hostile/Forger';
import { troubleServer } from '../../bench/hostile/server';

it('damaged frames and hostile values, on every connection, break nothing and bring nothing', async () => {
  expect(await troubleServer(new Forger(7), 3150, { visit: 350, flood: 0 })).toEqual([]);
}, 300_000);
