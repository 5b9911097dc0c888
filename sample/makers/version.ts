/** `version.data`: the version of every other file, so that a browser fetches again what has changed and nothing else. */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { deflateSync } from 'node:zlib';
import { writeVersions } from '../../src/formats/dataFiles';
import { maker } from '../maker';

const FILE = 'version.data';

/**
 * Six hex digits are 24 bits, so two different contents share a version about once in 16.7 million
 * pairs.
 */
const versionOf = (data: string | Uint8Array) => createHash('sha1').update(data).digest('hex').slice(0, 6);

export default maker({
  last: true,
  jobs: () => [{ name: 'version', args: null }],
  // Hashes what already lies in `folder`, so the other files must be written first. The sort keeps
  // the result independent of the order in which the directory is listed.
  make: (_, folder) => {
    const paths = readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile() && !entry.name.startsWith('.') && entry.name !== FILE)
      .map((entry) =>
        join(entry.parentPath, entry.name)
          .slice(folder.length + 1)
          .replaceAll('\\', '/'),
      )
      .sort();
    const versions = paths.map((path): [string, string] => [
      path,
      versionOf(readFileSync(join(folder, path))),
    ]);
    // The first argument is a version of the whole: pairs join to text such as `a,1,b,2`, so a
    // renamed, added or changed file alters it.
    return { [FILE]: deflateSync(writeVersions(versionOf(versions.join()), versions)) };
  },
});
