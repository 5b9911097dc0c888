/**
 * Pictures as lists name them. A list says which skin shows what (`'bagUI/bt.png': ribbon('背包')`); the size comes
 * from the layouts that use the skin, or else from the picture itself. Everything that belongs to a picture, its
 * shadow too, lies within its size.
 */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  keeping,
  linear,
  outline,
  placed,
  radial,
  roundedBox,
  sheet,
} from './kit/brush';
import { type Hex, withAlpha } from './kit/colour';
import { titleFace } from './kit/fonts';
import { widthOf, writeGold } from './kit/text';
import { type BackdropLook, backdrop, edgeShade } from './land/backdrop';
import { type Area, area, shrunk } from './parts/area';
import { redDot, stamp, star, type TagTone, tag, tagWidth } from './parts/badge';
import { type BarTone, barFill, knob, trough } from './parts/bar';
import { type ButtonLook, button, roundButton, type Sign, wayBack } from './parts/button';
import { cellPlus } from './parts/cell';
import { type Currency, moneyPlate } from './parts/coin';
import { type IconLook, icon } from './parts/icon';
import { factionMark } from './parts/marks';
import { functionMedallion } from './parts/medallion';
import { damageGlyph, damageWord, type NumberTone } from './parts/number';
import { corners, goldRim } from './parts/ornament';
import type { ButtonTone, Enamel } from './parts/palette';
import { lacquerBox, panel, parchmentSheet, plate } from './parts/panel';
import { checkBox, choiceFrame, field, type RowLook, row } from './parts/row';
import { headTab, sideTab, tab } from './parts/tab';
import { parchmentRibbon, plaqueTitle, ribbonTitle, ribbonWidth, titleStrip } from './parts/title';

export type State = 'normal' | 'over' | 'pressed';

export interface Picture {
  /** Its own size, where no layout gives one or where it is stretched anyway. */
  width: number;
  height: number;
  /** Drawn at its own size whatever layouts ask: they stretch it. */
  stretched?: boolean;
  /** Pictures that belong to it, by what is added to its name: `x$bar.png` is the full bar of `x.png`. */
  beside?: Record<string, Picture>;
  /** Fills `at`, which begins at (0, 0). */
  draw(ctx: Context, at: Area, state: State): void;
}

export type Pictures = Record<string, Picture>;

/** Room for the shadow that falls below a part. */
const aboveShadow = ({ x, y, width, height }: Area, shadow = 5): Area =>
  area(x + 2, y + 1, width - 4, height - 1 - shadow);

const measure = <T>(take: (ctx: Context) => T): T => {
  let taken!: T;
  sheet(1, 1, (ctx) => {
    taken = take(ctx);
  });
  return taken;
};

// ── What is pressed

/** A button with its caption, or without one where a caption is drawn live. */
export const face = (
  caption: string,
  tone: ButtonTone = 'main',
  look: ButtonLook & { width?: number; height?: number } = {},
): Picture => ({
  width: look.width ?? 162,
  height: look.height ?? 62,
  draw: (ctx, at, state) =>
    button(ctx, aboveShadow(at), caption, {
      tone,
      pressed: state === 'pressed',
      shadow: { blur: 3.5, down: 2.5 },
      ...look,
    }),
});

/** The one great button of a page. */
export const greatFace = (caption: string, tone: ButtonTone = 'grand'): Picture =>
  face(caption, tone, {
    width: 284,
    height: 92,
    face: titleFace(42),
    size: 42,
    spread: 6,
    radius: 30,
    strokeWidth: 8,
  });

export const roundFace = (mark?: Sign, tone?: ButtonTone, diameter = 54): Picture => ({
  width: diameter,
  height: diameter,
  draw: (ctx, at, state) => {
    const radius = Math.min(at.width, at.height) / 2 - 3;
    const [x, y] = [at.width / 2, at.height / 2 - 1.5];
    placed(ctx, { x, y, stretchX: state === 'pressed' ? 0.94 : 1 }, () =>
      roundButton(ctx, 0, 0, radius, mark, tone),
    );
  },
});

export const backFace: Picture = {
  width: 95,
  height: 58,
  draw: (ctx, { width, height }) => wayBack(ctx, area(2, 1, width - 2, height - 5)),
};

/** A function's medallion; its caption is part of the picture. */
export const medal = (sign: string, colour: Enamel, caption = '', diameter = 80): Picture => ({
  width: caption ? Math.max(diameter, caption.length * diameter * 0.23 + 8) : diameter,
  height: diameter + (caption ? 14 : 0),
  draw: (ctx, { width, height }) => {
    const radius = Math.min(width, height - (caption ? 14 : 0)) / 2 - 4;
    functionMedallion(ctx, width / 2, radius + 2, radius, colour, sign, caption);
  },
});

/** A medallion that stands for a choice: grey until it is chosen. */
export const choiceMedal = (sign: string, colour: Enamel, diameter = 70): Picture => ({
  width: diameter,
  height: diameter,
  draw: (ctx, { width, height }, state) => {
    const radius = Math.min(width, height) / 2 - 6;
    const [x, y] = [width / 2, height / 2 - 1];
    const chosen = state === 'pressed';
    if (chosen)
      fill(
        ctx,
        ellipse(x, y, radius + 6),
        radial(ctx, x, y, radius + 6, [
          [0.8, '#FFF3B0'],
          [1, withAlpha('#FFC94A', 0)],
        ]),
      );
    functionMedallion(ctx, x, y, radius, chosen ? colour : 'grey', sign);
  },
});

/** Unchosen and chosen tab of a page's foot, a panel's head (`up`) or a list's side. */
export const tabFace = (
  kind: 'foot' | 'head' | 'side' = 'foot',
  caption = '',
  { width = kind === 'side' ? 188 : 119, height = kind === 'side' ? 58 : 76, size = 24 } = {},
): Picture => ({
  width,
  height,
  draw: (ctx, at, state) => {
    const chosen = state === 'pressed';
    if (kind === 'side') sideTab(ctx, aboveShadow(at, 4), caption, chosen);
    else if (kind === 'head') headTab(ctx, area(1, 1, at.width - 2, at.height - 2), chosen);
    else tab(ctx, area(1, 1, at.width - 2, at.height - 5), caption, chosen, size);
  },
});

export const tick: Picture = {
  width: 38,
  height: 38,
  draw: (ctx, at, state) => checkBox(ctx, shrunk(at, 1), state === 'pressed'),
};

// ── Frames

/** Lacquer and parchment. Stretched by its corners. */
export const frame: Picture = {
  width: 640,
  height: 560,
  stretched: true,
  draw: (ctx, { width, height }) =>
    panel(ctx, area(4, 2, width - 8, height - 10), { shadow: { blur: 6, down: 3 }, rise: 60 }),
};

/** Parchment with gold corners and no lacquer around it. */
export const paper: Picture = {
  width: 692,
  height: 964,
  draw: (ctx, at) => {
    const inside = shrunk(at, 2);
    const shape = roundedBox(inside.x, inside.y, inside.width, inside.height, 16);
    parchmentSheet(ctx, inside, shape);
    outline(ctx, shape, goldRim(ctx, 0, 0, at.width * 0.6, at.height), 2.4);
    corners(ctx, shrunk(at, 5), 1.05);
  },
};

export const darkBar: Picture = {
  width: 420,
  height: 68,
  draw: (ctx, at) => lacquerBox(ctx, aboveShadow(at, 6), at.height / 2 - 3),
};

export const paperRow = (look: RowLook = {}): Picture => ({
  width: 200,
  height: 80,
  draw: (ctx, at, state) =>
    row(ctx, area(2, 1, at.width - 4, at.height - 6), { chosen: state === 'pressed', ...look }),
});

export const sunkField: Picture = {
  width: 64,
  height: 40,
  draw: (ctx, at) => field(ctx, shrunk(at, 1), { radius: Math.min(12, at.height * 0.28) }),
};

/** A dark translucent plate; words on it are light. */
export const darkPlate: Picture = {
  width: 96,
  height: 30,
  draw: (ctx, at) => plate(ctx, shrunk(at, 1)),
};

/** What passes over anything else in the game lies on it: nothing shines through. */
export const solidPlate: Picture = {
  width: 300,
  height: 38,
  draw: (ctx, at) => {
    const lacquer = linear(ctx, [0, 0, 0, at.height], ['#5A2F52', '#341A35']);
    plate(ctx, shrunk(at, 1), lacquer, Math.min(22, at.height / 2));
  },
};

/** Darkens what lies behind a pop-up. */
export const veil: Picture = {
  width: 16,
  height: 16,
  stretched: true,
  draw: (ctx, at) => fillBox(ctx, 0, 0, at.width, at.height, 'rgba(22,8,30,.74)'),
};

export const choice = (diameter = 94): Picture => ({
  width: diameter,
  height: diameter,
  draw: (ctx, at) => choiceFrame(ctx, shrunk(at, 7)),
});

// ── Titles and words

/** The strip under a page's title, as wide as any stage. */
export const strip: Picture = {
  width: 64,
  height: 55,
  stretched: true,
  draw: (ctx, at) => titleStrip(ctx, at, true),
};

/** Lacquer around a page's parchment, as far as the stage reaches. */
export const ground: Picture = {
  width: 24,
  height: 320,
  stretched: true,
  draw: (ctx, at) =>
    fillBox(
      ctx,
      0,
      0,
      at.width,
      at.height,
      linear(ctx, [0, 0, 0, at.height], ['#5A2F50', '#43213F', '#341A35']),
    ),
};

/** The ribbon with a page's title. */
export const ribbon = (text: string): Picture => ({
  width: Math.ceil(measure((ctx) => ribbonWidth(ctx, text))) + 4,
  height: 72,
  draw: (ctx, { width, height }) => ribbonTitle(ctx, area(0, 2, width - 3, height - 7), text),
});

/** The plaque with a pop-up's title. */
export const plaque = (
  text: string,
  {
    width = Math.max(230, text.length * 44 + 110),
    height = 70,
    size = 34,
    spread = text.length < 3 ? 14 : 5,
  } = {},
): Picture => ({
  width,
  height,
  draw: (ctx, at) =>
    plaqueTitle(ctx, area(15, 4, at.width - 30, at.height - 11), text, {
      size: Math.min(size, at.height * 0.5),
      spread,
    }),
});

export const paperRibbon: Picture = {
  width: 350,
  height: 66,
  draw: (ctx, at) => parchmentRibbon(ctx, area(0, 2, at.width - 3, at.height - 7)),
};

/** Gold letters without a ground. */
export const goldWords = (text: string, size = 34): Picture => ({
  width: Math.ceil(measure((ctx) => widthOf(ctx, text, size, titleFace(size), 2)) + size * 0.4),
  height: Math.ceil(size * 1.4),
  draw: (ctx, { width, height }) =>
    writeGold(ctx, text, width / 2 + 1, height / 2, Math.min(size, height * 0.72), {
      align: 'center',
      spread: 2,
      face: titleFace(size),
    }),
});

// ── Numbers

export interface SheetLook {
  glyphs: string;
  cell: number;
  height: number;
}

/** A sheet with one cell a glyph, all as wide. */
export const digits = (tone: NumberTone, { glyphs, cell, height }: SheetLook): Picture => ({
  width: [...glyphs].length * cell,
  height,
  draw: (ctx, at) => {
    const letters = [...glyphs];
    const width = at.width / letters.length;
    letters.forEach((glyph, index) => {
      placed(ctx, { x: index * width }, () => damageGlyph(ctx, width, at.height, glyph, tone));
    });
  },
});

/** A brushed word before a damage number. */
export const shout = (text: string, tone: NumberTone, width = 96, height = 60): Picture => ({
  width,
  height,
  draw: (ctx, at) => damageWord(ctx, at.width, at.height, text, tone),
});

// ── Bars

/** An empty groove with the full bar beside it. */
export const meter = (tone: BarTone, width = 120, height = 20): Picture => ({
  width,
  height,
  beside: {
    bar: { width, height, draw: (ctx, at) => barFill(ctx, shrunk(at, Math.min(2, at.height / 8)), tone) },
    knob: { width: 36, height: 36, draw: (ctx) => knob(ctx, 18, 17, 15) },
  },
  draw: (ctx, at) => trough(ctx, shrunk(at, Math.min(2, at.height / 8))),
});

// ── Small signs

export const dot: Picture = {
  width: 26,
  height: 26,
  draw: (ctx, { width, height }) => redDot(ctx, width / 2, height / 2 - 1, Math.min(width, height) / 2 - 4),
};

export const starFace = (lit = true, diameter = 32): Picture => ({
  width: diameter,
  height: diameter,
  draw: (ctx, { width, height }) => star(ctx, width / 2, height * 0.53, Math.min(width, height) * 0.4, lit),
});

export const label = (text: string, tone: TagTone = 'warm', height = 30): Picture => ({
  width: Math.ceil(measure((ctx) => tagWidth(ctx, text, height * 0.58))) + 4,
  height,
  draw: (ctx, at) => tag(ctx, area(2, 1, at.width - 4, at.height - 5), text, tone),
});

export const seared = (text: string, colour?: Hex): Picture => ({
  width: 110,
  height: 76,
  draw: (ctx, at) => stamp(ctx, at, text, colour),
});

export const faction = (index: number, size = 50): Picture => ({
  width: size,
  height: size,
  draw: (ctx, { width, height }) =>
    factionMark(ctx, width / 2, height / 2 - 1, Math.min(width, height) / 2 - 2.5, index),
});

/** The pill behind an amount of money. */
export const purse = (kind?: Currency, plus = true): Picture => ({
  width: 152,
  height: 36,
  draw: (ctx, at) => moneyPlate(ctx, area(3, 2, at.width - 6, at.height - 4), kind, plus),
});

export const plus = (size = 31): Picture => ({
  width: size,
  height: size,
  draw: (ctx, at) => cellPlus(ctx, -at.width * 0.3, -at.height * 0.3, at.width * 1.6),
});

/** A painted thing, in the colours of its material. */
export const thing = (
  name: string,
  colours: Hex | readonly Hex[],
  look: IconLook & { size?: number } = {},
): Picture => ({
  width: look.size ?? 64,
  height: look.size ?? 64,
  draw: (ctx, { width, height }) =>
    icon(ctx, name, width / 2, height / 2 - 1, Math.min(width, height) * 0.86, colours, look),
});

/** A small light: how a server is, who is there. */
export const lamp = (light: Hex, deep: Hex): Picture => ({
  width: 18,
  height: 18,
  draw: (ctx, { width, height }) => {
    const radius = Math.min(width, height) / 2 - 1.5;
    const [x, y] = [width / 2, height / 2];
    fill(
      ctx,
      ellipse(x, y, radius),
      radial(ctx, x, y, radius, ['#FFFBEA', light, deep], { spot: [x - radius * 0.3, y - radius * 0.4] }),
    );
    outline(ctx, ellipse(x, y, radius), '#FFE9B4', 1.4);
  },
});

// ── Large pictures

/** A landscape behind a whole screen; `shade` darkens the edges where bars lie. */
export const scenery = (look: BackdropLook, { width = 720, height = 1280, shade = true } = {}): Picture => ({
  width,
  height,
  draw: (ctx, at) => {
    backdrop(ctx, at.width, at.height, look);
    if (shade) edgeShade(ctx, at.width, at.height);
  },
});

/** A landscape in a gold frame. `veil` is drawn over it, within the frame. */
export const framed = (
  look: BackdropLook,
  veil?: (ctx: Context, width: number, height: number) => void,
): Picture => ({
  width: 600,
  height: 180,
  draw: (ctx, at) => {
    const inside = area(3, 2, at.width - 6, at.height - 7);
    const shape = roundedBox(inside.x, inside.y, inside.width, inside.height, 14);
    keeping(ctx, () => {
      ctx.clip(shape);
      backdrop(ctx, at.width, at.height, { horizon: 0.82, ...look });
      veil?.(ctx, at.width, at.height);
    });
    outline(ctx, shape, goldRim(ctx, 0, 0, at.width, at.height), 2.6);
  },
});

/** The same with room for words at its left, which is dark and free: entrances of copies, maps, events. */
export const vista = (look: BackdropLook): Picture =>
  framed({ free: 0.45, ...look }, (ctx, width, height) =>
    fillBox(
      ctx,
      0,
      0,
      width,
      height,
      linear(
        ctx,
        [0, 0, width * 0.8, 0],
        [
          [0, withAlpha('#2A1430', 0.76)],
          [0.6, withAlpha('#2A1430', 0.62)],
          [1, withAlpha('#2A1430', 0)],
        ],
      ),
    ),
  );
