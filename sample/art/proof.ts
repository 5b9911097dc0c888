/** Draws the sheet of parts into the folder given, to be held beside the guide's: `tsx sample/art/proof.ts FOLDER`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { sheet } from './kit/brush';
import { drawParts, PARTS_SIZE } from './proof/parts';

const folder = process.argv[2] ?? 'out/proof';
mkdirSync(folder, { recursive: true });
writeFileSync(join(folder, 'parts.png'), sheet(...PARTS_SIZE, drawParts).toBuffer('image/png'));
