import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const folder = fileURLToPath(new URL('../features/', import.meta.url));

/** Imports every file below `server/features/`. Sorted, so that one seed makes the same world on every machine. */
export async function loadFeatures() {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .sort((a, b) => (basename(a) < basename(b) ? -1 : 1));
  for (const file of files) await import(pathToFileURL(join(folder, file)).href);
}
