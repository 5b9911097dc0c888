/** The soul equipment's frames, and the orbs and locks of its refining. */
import { ellipse, GOLD, glowing, line, outline, paint, STEEL, TRIM } from '../kit/brush';
import { portraitFrame } from '../parts/medallion';
import { enamel, quality, type Tones } from '../parts/palette';
import type { Picture, Pictures } from '../picture';

const orb = (tones: Tones): Picture => ({
  width: 104,
  height: 104,
  draw: (ctx, { width }) => portraitFrame(ctx, width / 2, width / 2, width / 2 - 8, undefined, tones),
});

const lock = (isShut: boolean): Picture => ({
  width: 52,
  height: 52,
  draw(ctx) {
    const shackle = isShut ? 'M16 26V17C16 3 36 3 36 17V26' : 'M28 26V15C28 1 47 1 47 15V18';
    line(ctx, shackle, '#3A1526', 8);
    line(ctx, shackle, STEEL, 5);
    paint(ctx, 'M8 23H44V44Q26 54 8 44Z', isShut ? GOLD : '#8E9AB8');
    line(ctx, 'M26 32V40', '#3A1526', 5);
  },
});

const ORBS = [enamel.grey, ...[1, 2, 3, 4, 6].map((rank) => quality[rank].tones)];

export default {
  ...Object.fromEntries(ORBS.map((tones, band) => [`soulUI/img_quality${band}.png`, orb(tones)])),
  'soulUI/img_close.png': lock(true),
  'soulUI/img_open.png': lock(false),
  'soulUI/wearer.png': orb(enamel.night),
  'soulUI/chosen.png': {
    width: 104,
    height: 104,
    draw: (ctx) => glowing(ctx, '#FFB04A', 6, () => outline(ctx, ellipse(52, 52, 43), '#FFF3B0', 6)),
  },
  'soulUI/groove.png': {
    width: 120,
    height: 120,
    draw: (ctx) => outline(ctx, ellipse(60, 60, 52), '#2A1430', 14),
  },
  'soulUI/half_ring.png': {
    width: 120,
    height: 120,
    draw: (ctx) => outline(ctx, 'M60 8A52 52 0 0 1 60 112', TRIM, 9),
  },
  'soulUI/circle.png': {
    width: 120,
    height: 120,
    draw(ctx, { width }) {
      const middle = width / 2;
      const star = [0, 2, 4, 1, 3].map((point) => {
        const angle = (point * 2 * Math.PI) / 5;
        return `${middle + Math.sin(angle) * (middle - 10)} ${middle - Math.cos(angle) * (middle - 10)}`;
      });
      ctx.fillStyle = 'rgba(42,20,48,.55)';
      ctx.fill(ellipse(middle, middle, middle - 10));
      glowing(ctx, '#FFB04A', 6, () => {
        outline(ctx, ellipse(middle, middle, middle - 10), TRIM, 4);
        line(ctx, `M${star.join('L')}Z`, TRIM, 2);
      });
    },
  },
} satisfies Pictures;
