/**
 * Pictures that are drawn from their names alone (`drawn/medal_chest_gold.png`): the kit of layouts writes the names,
 * so a heading, a medallion or a landscape needs no line in a list.
 */
import { basename } from 'node:path';
import { SHOWCASE_FOOT } from '../../src/layouts/kit/look';
import { type Context, placed } from './kit/brush';
import type { Hex } from './kit/colour';
import { type BackdropLook, backdrop, type Hour } from './land/backdrop';
import { cloud } from './land/sky';
import type { TagTone } from './parts/badge';
import { functionMedallion } from './parts/medallion';
import { type Enamel, enamel, ink } from './parts/palette';
import { heading } from './parts/title';
import { framed, goldWords, label, type Picture, scenery, seared, thing, vista } from './picture';
import { jadeDisc, moonGate } from './scenes/moonGate';
import { poster, shown } from './scenes/poster';
import { prizes } from './scenes/prizes';

const sealColours: Record<string, Hex> = { red: '#C8342C', grey: '#8C7C70', green: ink.gain };

/**
 * Reads the first three details and ignores the rest: `noon`, `7`, `lake` give the hour noon, the
 * seed 7 and a lake. Another ground, or none, means no lake.
 */
const landscape = ([hour, seed, ground]: string[]): BackdropLook => ({
  hour: hour as Hour,
  seed: Number(seed),
  lake: ground === 'lake',
});

/**
 * The handed-over y goes unused, because the disc is set `SHOWCASE_FOOT` above `height`. Its size
 * follows the height: 300 gives 0.3 + 0.5 = 0.8, and from 360 on it stays at 0.9.
 */
const pedestal = (ctx: Context, x: number, _y: number, height: number) =>
  placed(ctx, { x, y: height - SHOWCASE_FOOT, stretchX: Math.min(0.9, 0.3 + height / 600) }, () =>
    jadeDisc(ctx, 0, 0),
  );

/**
 * Keyed by the first part of a name. The details arrive as strings in the order of the name, so a
 * builder that needs a number converts it itself.
 */
const kinds: Record<string, (details: string[]) => Picture> = {
  heading: ([width, text]) => ({
    width: Number(width),
    height: 40,
    // The fifth argument shrinks as the text grows: a width of 400 with four characters gives 200
    // - 56 - 24 = 120.
    draw: (ctx, at) =>
      heading(ctx, at.width / 2, at.height / 2, text, at.width / 2 - text.length * 14 - 24, 27),
  }),
  medal: ([icon, colour]) => ({
    width: 104,
    height: 96,
    draw: (ctx, at) => functionMedallion(ctx, at.width / 2, 41, 38, colour as Enamel, icon),
  }),
  emblem: ([icon, colour]) => {
    const [light, middle] = enamel[colour as Enamel];
    return thing(icon, [middle, light, '#F4C868']);
  },
  prize: ([what]) => ({
    width: 200,
    height: 200,
    draw: (ctx, at) =>
      placed(
        ctx,
        { x: at.width / 2, y: at.height * 0.92, stretchX: at.width / 216 },
        prizes[what as keyof typeof prizes],
      ),
  }),
  seal: ([tone, text]) => seared(text, sealColours[tone]),
  tag: ([tone, text]) => label(text, tone as TagTone),
  gold: ([size, text]) => goldWords(text, Number(size)),
  vista: (details) => vista(landscape(details)),
  view: (details) => framed(landscape(details)),
  poster: (details) => poster(landscape(details), Number(details[4]), shown(details[5]), 0.84),
  // The last detail is a percentage, so `84` gives the 0.84 that `poster` above has fixed.
  showcase: (details) => poster(landscape(details), Number(details[4]), pedestal, Number(details[5]) / 100),
  scene: (details) => scenery(landscape(details)),
  stage: (details) => ({
    width: 720,
    height: 488,
    draw: (ctx, at) => {
      // `horizon` comes after the spread so that it wins over whatever the landscape holds.
      backdrop(ctx, at.width, at.height, { ...landscape(details), horizon: 0.74 });
      jadeDisc(ctx, 360, 424);
    },
  }),
  gate: () => ({
    width: 720,
    height: 488,
    draw: (ctx, at) => {
      moonGate(ctx, 210, at.height);
      cloud(ctx, 368, 472, 0.75, '#FFFFFF', 1, '#E2A445');
    },
  }),
};

/** The picture that a name in the folder `drawn` describes. */
export function drawnPicture(skin: string): Picture {
  const name = basename(skin, '.png');
  // Splitting comes before decoding, so an underscore written as `~005f` stays inside its detail.
  // Each escape is one UTF-16 unit of four hex digits; a character beyond that range takes two
  // escapes.
  const [kind, ...details] = name
    .split('_')
    .map((detail) =>
      detail.replace(/~(\w{4})/g, (_, code) => String.fromCharCode(Number.parseInt(code, 16))),
    );
  // Stops an unknown kind here, with the whole skin in the message, before its missing builder is
  // called.
  if (!kinds[kind]) throw new Error(`Nothing draws ${skin}`);
  return kinds[kind](details);
}
