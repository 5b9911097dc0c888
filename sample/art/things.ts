/** How the things of the tables look: items, gems, equipment, skills, effects in a fight. */
import {
  type Context,
  ellipse,
  fill,
  keeping,
  linear,
  outline,
  placed,
  radial,
  roundedBox,
  shadowed,
  within,
} from './kit/brush';
import { darken, type Hex, lighten, mix, withAlpha } from './kit/colour';
import { write } from './kit/text';
import { star } from './parts/badge';
import { icon, pieceCount } from './parts/icon';
import { CREAM, CREAM_GROUND, medallion } from './parts/medallion';
import { goldRim } from './parts/ornament';
import type { Enamel } from './parts/palette';

/**
 * An item's icon in three colours derived from its tint: a pale body, the tint on its parts, and gold. A silhouette of
 * one piece is tinted all over.
 */
export function thingIcon(ctx: Context, size: number, sign: string, tint: Hex) {
  const middle = size / 2;
  const whole = pieceCount(sign) < 3;
  const body = whole ? lighten(tint, 0.24) : mix(lighten(tint, 0.5), '#FFF3DC', 0.14);
  const accent = mix(tint, '#FFE08A', 0.12);
  icon(ctx, sign, middle, middle - size * 0.01, size * 0.8, [body, accent, '#FFDF8A', lighten(tint, 0.35)], {
    ground: mix(darken(tint, 0.35), '#4A1E3A', 0.2),
  });
}

/** A coin of the given metal or lacquer, with what it pays for struck into it. */
export function tokenIcon(ctx: Context, size: number, sign: string, tint: Hex) {
  const middle = size / 2;
  const radius = size * 0.42;
  const deep = mix(darken(tint, 0.5), '#3A1526', 0.3);
  const spot = [middle - radius * 0.35, middle - radius * 0.4] as const;
  const round = (share: number) => ellipse(middle, middle - size * 0.01, radius * share);
  shadowed(ctx, { blur: size * 0.07, down: size * 0.05 }, () => fill(ctx, round(1), deep));
  fill(ctx, round(0.94), linear(ctx, [0, 0, size, size], [lighten(tint, 0.75), tint, darken(tint, 0.3)]));
  fill(
    ctx,
    round(0.76),
    radial(ctx, middle, middle, radius, [lighten(tint, 0.25), tint, darken(tint, 0.28)], { spot }),
  );
  outline(ctx, round(0.76), withAlpha(deep, 0.7), size * 0.016);
  icon(ctx, sign, middle, middle - size * 0.01, radius * 1.08, [lighten(tint, 0.72), lighten(tint, 0.5)], {
    ground: darken(tint, 0.35),
  });
}

/** A gold band whose stone is the sign. */
export function ringIcon(ctx: Context, size: number, sign: string, tint: Hex) {
  const [x, y, radius] = [size / 2, size * 0.63, size * 0.25];
  const band = ellipse(x, y, radius);
  const gold = goldRim(ctx, x - radius, y - radius, x + radius * 0.8, y + radius);
  shadowed(ctx, { blur: size * 0.06, down: size * 0.04 }, () => outline(ctx, band, '#5E3012', size * 0.125));
  outline(ctx, band, gold, size * 0.078);
  placed(ctx, { x: size * 0.19, y: size * 0.01, stretchX: 0.62 }, () => thingIcon(ctx, size, sign, tint));
}

/** A gem grows with its level and shows it at the upper left. */
export function gemIcon(ctx: Context, size: number, sign: string, tint: Hex, level: number) {
  const room = size * Math.min(0.88, 0.56 + level * 0.028);
  const middle = size / 2;
  if (level >= 10)
    keeping(ctx, () => {
      ctx.globalCompositeOperation = 'lighter';
      const glow = [withAlpha(lighten(tint, 0.4), 0.6), withAlpha(lighten(tint, 0.4), 0)];
      fill(ctx, ellipse(middle, middle, size / 2), radial(ctx, middle, middle, size / 2, glow));
    });
  icon(
    ctx,
    sign,
    middle + size * 0.02,
    middle + size * 0.02,
    room,
    [lighten(tint, 0.2), lighten(tint, 0.62), '#FFFFFF', tint],
    { ground: darken(tint, 0.3) },
  );
  write(ctx, String(level), size * 0.04, size * 0.14, size * 0.24, '#FFF6DC', {
    stroke: '#3A1526',
    strokeWidth: size * 0.05,
  });
}

/** Plain skills, rage skills, and those unlocked at the last star. */
export type SkillGrade = 'plain' | 'anger' | 'awakened';

export function skillIcon(ctx: Context, size: number, sign: string, colour: Enamel, grade: SkillGrade) {
  const middle = size / 2;
  const radius = size * 0.45;
  medallion(ctx, middle, middle - size * 0.015, radius, colour, (room) => {
    if (grade !== 'plain') sparks(ctx, middle, middle - size * 0.015, radius * 0.86);
    const colours = grade === 'plain' ? ['#F6F2E6', CREAM] : ['#FFE27A', '#FFB24A', '#FFF6CF'];
    icon(ctx, sign, middle, middle - size * 0.03, room * 0.95, colours, {
      ground: grade === 'plain' ? CREAM_GROUND : '#A8341E',
    });
  });
  if (grade === 'awakened')
    for (const place of [-1, 0, 1])
      star(ctx, middle + place * size * 0.17, size * (0.93 - Math.abs(place) * 0.045), size * 0.085);
}

/** Rays behind the icon of a rage skill. */
function sparks(ctx: Context, x: number, y: number, radius: number) {
  within(ctx, ellipse(x, y, radius), () => {
    ctx.fillStyle = withAlpha('#FFF0B8', 0.34);
    for (let ray = 0; ray < 12; ray++) {
      const angle = (ray * Math.PI) / 6;
      ctx.beginPath();
      ctx.moveTo(x, y);
      ctx.lineTo(x + Math.cos(angle) * radius * 1.2, y + Math.sin(angle) * radius * 1.2);
      ctx.lineTo(x + Math.cos(angle + 0.26) * radius * 1.2, y + Math.sin(angle + 0.26) * radius * 1.2);
      ctx.fill();
    }
  });
}

/** A buff's icon: rimmed with gold, or with red for a debuff. */
export function effectIcon(ctx: Context, size: number, sign: string, tint: Hex, good: boolean) {
  const shape = roundedBox(1, 1, size - 2, size - 2, size * 0.2);
  fill(ctx, shape, linear(ctx, [0, 0, 0, size], good ? ['#5A3A5E', '#2A1636'] : ['#6A2A3A', '#2E0E1E']));
  outline(ctx, shape, good ? goldRim(ctx, 0, 0, size, size) : '#E8654A', size * 0.06);
  icon(ctx, sign, size / 2, size / 2, size * 0.76, [lighten(tint, 0.3), '#FFF0C8'], {
    ground: darken(tint, 0.4),
  });
}

/** A function that opens soon, as a medallion on soft light. */
export function previewIcon(ctx: Context, size: number, sign: string, colour: Enamel) {
  const middle = size / 2;
  medallion(ctx, middle, middle - 1, size * 0.44, colour, (room) =>
    icon(ctx, sign, middle, middle - size * 0.03, room * 0.92, CREAM, { ground: CREAM_GROUND }),
  );
}
