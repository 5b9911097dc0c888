/** `data/allData.data`: all configuration tables in one archive. */
import { buildArchive, readSheets } from '../data/archive';
import { maker } from '../maker';

export default maker({
  jobs: () => [
    { name: 'archive', args: null, reads: ['sample/tables', 'sample/texts/tip.tsv', 'src/config'] },
  ],
  // The sheets are read inside `make`, so listing the jobs does not touch a single table.
  make: async () => ({ 'data/allData.data': await buildArchive(readSheets()) }),
});
