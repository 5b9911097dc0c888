/** What the client and the tables count on the server for. */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { loadFeatures } from '../../../server/core/features';
import { linkHandlers, playerHandlers } from '../../../server/core/registry';
import { records, rowsOf } from '../../../server/core/sheets';
import { readGoal } from '../../../server/features/hud/deeds';
import { ChallengeType, HappySevenChallengeVo } from '../../../src/config/carnival';
import { TaskVo } from '../../../src/config/tasks';
import { TitleBaseVo } from '../../../src/config/title';

await loadFeatures();

const sourcesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
    .join('\n');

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

it('every deed that a table asks for is counted', () => {
  const server = sourcesIn('server/features');
  const wordsIn = (calls: RegExp) =>
    (server.match(calls) ?? []).flatMap((call) => [...call.matchAll(/['`](\w+)/g)].map(([, word]) => word));
  const counted = wordsIn(/\bdid\([^;]*/g);
  const known = [...counted, ...wordsIn(/\bmeasure\(\s*'\w+/g)];
  const goals = [
    ...[...records(TaskVo), ...records(TitleBaseVo)].flatMap(({ notes }) =>
      notes.goal ? readGoal(notes.goal) : [],
    ),
    ...records(HappySevenChallengeVo).map(({ notes, type }) => ({
      deed: notes.deed,
      fromNow: type === ChallengeType.TODAY,
    })),
    ...rowsOf('~event_drops').map(({ deed }) => ({ deed, fromNow: true })),
  ];
  const lost = goals.filter(({ deed, fromNow }) => !(fromNow ? counted : known).includes(deed.split('(')[0]));
  expect(lost).toEqual([]);
});
