/**
 * Draws whole screens and the sheet of parts with the kit, to see whether all of it still comes from one hand:
 * `tsx sample/art/proof.ts [FOLDER [NAME ...]]`.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Context, sheet } from './kit/brush';
import { bag } from './proof/bag';
import { battle } from './proof/battle';
import { hero } from './proof/hero';
import { login } from './proof/login';
import { main } from './proof/main';
import { drawParts, PARTS_SIZE } from './proof/parts';
import { popup } from './proof/popup';

const screens: Record<string, (ctx: Context) => void> = {
  login,
  main,
  bag,
  hero,
  popup,
  battle,
  parts: drawParts,
};

const [folder = 'out/proof', ...names] = process.argv.slice(2);
mkdirSync(folder, { recursive: true });
for (const [name, draw] of Object.entries(screens)) {
  if (names.length && !names.includes(name)) continue;
  const [width, height] = name === 'parts' ? PARTS_SIZE : [720, 1280];
  writeFileSync(join(folder, `${name}.png`), sheet(width, height, draw).toBuffer('image/png'));
}
