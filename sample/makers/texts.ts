/** The client's texts by number, the parts of random role names, the words that nobody may use, and the console's help. */

import { deflateSync } from 'node:zlib';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import { consoleHelp, GMTableVo, NumberedText, words } from '../../src/formats/dataFiles';
import { writeTable } from '../../src/formats/record';
import { BuildFault } from '../BuildFault';
import { Sheet } from '../data/Sheet';
import { maker } from '../maker';

/** The numbers from which each part of a name counts, and where the next begins. */
const nameParts: Record<string, [first: number, end: number]> = {
  surname: [0, 200],
  female: [200, 600],
  male: [600, 1000],
};

const files = {
  'data/client_language.data': () =>
    numbered(
      new Sheet('sample/texts/language.tsv').rows.map(({ cells }) => ({
        id: Number(cells.id),
        text: cells.text,
      })),
    ),

  'data/name.data': () =>
    numbered(
      new Sheet('sample/texts/names.tsv').rows.flatMap(({ cells, place }) => {
        const [first, end] = nameParts[cells.part];
        const names = cells.names.split(' ');
        if (first + names.length > end) throw new BuildFault(`${place}: no more than ${end - first} names`);
        return names.map((text, index) => ({ id: first + index, text }));
      }),
    ),

  // In the sheet, "|" begins a new line.
  'data/gm.data': () => {
    const bytes = new ByteBuffer();
    const help = new Sheet('sample/texts/gm.tsv').rows.map(
      ({ cells: { key, keyName, info } }) =>
        new GMTableVo({ key, keyName, info: info.replaceAll('|', '\n') }),
    );
    consoleHelp.write(bytes, help);
    return deflateSync(bytes.data);
  },

  'data/sensitive_word.data': () => {
    const bytes = new ByteBuffer();
    words.write(
      bytes,
      new Sheet('sample/texts/sensitive_words.tsv').rows.map(({ cells }) => cells.word),
    );
    return deflateSync(bytes.data);
  },
};

export default maker<keyof typeof files>({
  jobs: () => Object.keys(files).map((name) => ({ name, args: name as keyof typeof files })),
  make: (name) => ({ [name]: files[name]() }),
});

function numbered(texts: { id: number; text: string }[]): Uint8Array {
  const bytes = new ByteBuffer(undefined, true);
  writeTable(bytes, NumberedText, texts);
  return bytes.data;
}
