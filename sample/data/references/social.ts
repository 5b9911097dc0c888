import { sumOf } from '../../../src/basics/numbers';
import {
  above,
  anything,
  type Check,
  columns,
  Doubt,
  level,
  like,
  mark,
  maybe,
  oneOf,
  parts,
  type References,
  things,
  to,
  whole,
  words,
} from '../checks';

const PLACEHOLDER = /\{([^{}]*)\}/g;
/** How many of a message's parameters each placeholder takes: a thing is told by its kind and id. */
const taken: Record<string, number> = {
  str: 1,
  name: 1,
  boss: 1,
  running: 1,
  time: 0,
  money: 2,
  good: 2,
  item: 2,
};

/** A text of the game's own, whose placeholders, if it has any, take the parameters that `~params` lists. */
const message: Check = (cell, _, row) => {
  const names = [...cell.matchAll(PLACEHOLDER)].map(([, name]) => name);
  const unknown = names.find((name) => !(name in taken));
  if (unknown !== undefined || /[{}]/.test(cell.replace(PLACEHOLDER, '')))
    return `"{${unknown ?? ''}" is no placeholder (${Object.keys(taken).join(', ')})`;
  const count = row['~params'].split(',').filter(Boolean).length;
  if (names.length && sumOf(names, (name) => taken[name]) !== count)
    return new Doubt(`its placeholders don't match what the server tells: ${row['~params'] || 'nothing'}`);
  return words(cell, _, row);
};

/** A text with places for values, `{0}`. */
const template: Check = (cell, known, row) =>
  /[{}]/.test(cell.replace(/\{\d\}/g, '')) ? 'a place for a value is written {0}' : words(cell, known, row);

/** Without a server that opens with the world, its first players have no first week. That is told once. */
const opens: Check = (cell, known, row) => {
  const mistake = like('number of days after the world began', /^-?\d+$/)(cell, known, row);
  const servers = known.rows('~servers');
  const isFine = servers.some((server) => server.opens === '0' && !server.closed);
  if (mistake || isFine || row !== servers[0]) return mistake;
  return new Doubt("no open server has 0, the world's first day");
};

export const references: References = {
  chat_config: { worldLimit: level, maxWord: whole(1) },
  fellow_config: { dailygive_item: parts('*', whole(1, 6), to('item')) },
  ranking_config: { reward: things, '~worship': things },
  redbox: { num_max: whole(1), yb_max: above('num_max'), '~item': to('item') },
  mail_content: { content: message },
  radio_content: { type: whole(1, 14), content: message },
  language: { id: whole(), text: template },
  names: { part: oneOf('part of a name', ['surname', 'female', 'male']), names: words },
  sensitive_words: { word: words },
  gm: { key: words, keyName: words, info: words },
  tip: { content: template, type: oneOf('type of tip', [1, 2]), confirm: anything, cancel: anything },
  '~servers': {
    number: whole(1),
    name: words,
    opens,
    closed: mark,
  },
  '~talk': {
    text: words,
    kind: oneOf('kind of talk', ['remark', 'legion', 'answer']),
    ...columns('cues answer', anything),
    link: maybe(parts('*', whole(1, 6), to('item'))),
  },
};
