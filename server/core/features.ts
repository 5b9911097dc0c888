import { readdirSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';

const folder = fileURLToPath(new URL('../features/', import.meta.url));

/** Every file in `server/features/` takes part in the game by being there. */
export async function loadFeatures() {
  for (const file of readdirSync(folder).sort()) await import(pathToFileURL(`${folder}${file}`).href);
}
