/** `data/allData.data`: all configuration tables in one archive. */
import { buildArchive, readSheets } from '../data/archive';
import { maker } from '../maker';

export default maker({
  code: [
    'sample/data',
    'sample/tables',
    'sample/texts/tip.tsv',
    'src/config',
    'src/formats',
    'src/protocol/records.ts',
    'src/protocol/things.ts',
  ],
  jobs: () => [{ name: 'archive', args: null }],
  make: async () => ({ 'data/allData.data': await buildArchive(readSheets()) }),
});
