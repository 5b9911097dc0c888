/** What client, server and tables count on each other for. */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { deeds, deedsAbout, figures } from '../../../sample/data/goals';
import { loadFeatures } from '../../../server/core/features';
import { linkHandlers, playerHandlers } from '../../../server/core/registry';
import { rowsOf } from '../../../server/core/sheets';

await loadFeatures();

const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'));
const sourcesIn = (folder: string) => filesIn(folder).join('\n');

it('every request is answered or taken, on the socket on which it is sent', () => {
  const client = sourcesIn('src');
  const routes = { send: 'main', sendCross: 'cross', sendCrossChat: 'chat' } as const;
  const declared = [...client.matchAll(/class Rqst(\d+)\b/g)].map(([, id]) => Number(id));
  const sent = [
    ...client.matchAll(/new (?:\w+\.)?Rqst(\d+)\([^;]*?\)\.(send|sendCross|sendCrossChat)\(/g),
  ].map(([, id, how]) => ({
    id: Number(id),
    route: routes[how as keyof typeof routes],
  }));
  const answers = [linkHandlers, ...Object.values(playerHandlers)];
  expect(new Set(sent.map(({ route }) => route)).size).toBe(3);
  expect(declared.filter((id) => !answers.some((route) => route.has(id)))).toEqual([]);
  expect(sent.filter(({ id, route }) => !linkHandlers.has(id) && !playerHandlers[route].has(id))).toEqual([]);
});

it('every deed and figure that tables may ask for is counted', () => {
  const server = sourcesIn('server/features');
  const wordsIn = (calls: RegExp) =>
    (server.match(calls) ?? []).flatMap((call) => [...call.matchAll(/['`](\w+)/g)].map(([, word]) => word));
  const counted = wordsIn(/\bdid\([^;]*/g);
  const measured = wordsIn(/\bmeasure\(\s*'\w+/g);
  expect([...deeds, ...Object.keys(deedsAbout)].filter((one) => !counted.includes(one))).toEqual([]);
  expect(Object.keys(figures).filter((one) => !measured.includes(one))).toEqual([]);
});

it.each([
  ['tip', /(tips|refusals)$/i, '(showTip|Refusal)\\('],
  ['language', /^(texts|lines|words|captions|units|names)$/, '(getLang|lang)\\('],
  ['mail_content', /^(letters|mails)$/, 'sendMail\\(\\w+, '],
])('each %s that the code names by its number has a row', (sheet, groups, shown) => {
  // `const tips = { FULL: 62 }`, or a single `BUSY = 260` that the same file shows.
  const named = [...filesIn('src'), ...filesIn('server')].flatMap((source) =>
    [...source.matchAll(/^(?:export )?const (\w+) = (?:texts\()?(\d+|\{[^}]*\})/gm)]
      .filter(([, name]) => groups.test(name) || new RegExp(`\\b${shown}${name}\\b`).test(source))
      .flatMap(([, , numbers]) => numbers.match(/(?<!\w)\d+(?=[\s,\]}]|$)/g) ?? []),
  );
  const ids = rowsOf(sheet).map(({ id, mainId = id }) => mainId);
  expect(named.length).toBeGreaterThan(20);
  expect(named.filter((id) => !ids.includes(id))).toEqual([]);
});
