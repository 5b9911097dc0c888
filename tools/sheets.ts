/** Lays the pictures of a run side by side on contact sheets, so that a person sees the whole game in minutes. */
import { existsSync, mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { font } from '../sample/art/kit/fonts';
import { shotsFolder } from './folders';

const COLUMNS = 6;
const ROWS = 3;
const WIDTH = 320;
const HEIGHT = 570;
const CAPTION = 26;
const GAP = 8;

const sheetsFolder = join(shotsFolder, 'sheets');

/** Takes the pictures made since a time, and returns the sheets' paths. */
export async function makeSheets(since: number): Promise<string[]> {
  const isNew = (file: string) => file.endsWith('.png') && statSync(join(shotsFolder, file)).mtimeMs >= since;
  const files = existsSync(shotsFolder)
    ? readdirSync(shotsFolder)
        .filter(isNew)
        .sort((a, b) => (parse(a).name < parse(b).name ? -1 : 1))
    : [];
  if (!files.length) return [];
  rmSync(sheetsFolder, { recursive: true, force: true });
  mkdirSync(sheetsFolder);
  const paths: string[] = [];
  while (files.length) {
    const path = join(sheetsFolder, `${paths.length + 1}.png`);
    writeFileSync(path, await sheetOf(files.splice(0, COLUMNS * ROWS)));
    paths.push(path);
  }
  return paths;
}

async function sheetOf(files: string[]): Promise<Buffer> {
  const [across, down] = [WIDTH + GAP, HEIGHT + CAPTION + GAP];
  const canvas = createCanvas(
    Math.min(COLUMNS, files.length) * across,
    Math.ceil(files.length / COLUMNS) * down,
  );
  const ctx = canvas.getContext('2d');
  ctx.fillStyle = '#202024';
  ctx.fillRect(0, 0, canvas.width, canvas.height);
  Object.assign(ctx, { fillStyle: '#ffffff', font: `16px "${font.body.family}"`, textAlign: 'center' });
  ctx.imageSmoothingQuality = 'high';
  for (const [index, file] of files.entries()) {
    const shot = await loadImage(join(shotsFolder, file));
    const scale = Math.min(WIDTH / shot.width, HEIGHT / shot.height);
    const middle = ((index % COLUMNS) + 0.5) * across;
    const top = Math.floor(index / COLUMNS) * down + CAPTION;
    ctx.fillText(parse(file).name, middle, top - 7, WIDTH);
    ctx.drawImage(shot, middle - (shot.width * scale) / 2, top, shot.width * scale, shot.height * scale);
  }
  return canvas.encode('png');
}
