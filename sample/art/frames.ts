/** The large frames that stand for one thing only: the alert under its lantern, the silk band of rewards. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  outline,
  placed,
  radial,
  roundedBox,
  shadowed,
  within,
} from './kit/brush';
import { withAlpha } from './kit/colour';
import { cloud } from './land/sky';
import { area } from './parts/area';
import { goldRim, goldThread, rays, waves } from './parts/ornament';
import { panel } from './parts/panel';
import { plaqueTitle } from './parts/title';
import type { Picture } from './picture';

/** A red paper lantern around (0, 0), 96 high. */
export function lantern(ctx: Context, glow = 34) {
  const body = 'M-34-36C-64-18-64 32-34 48H34C64 32 64-18 34-36Z';
  shadowed(ctx, { colour: '#FFB25A', blur: glow, down: 0 }, () => fill(ctx, body, '#FFD98C'));
  fill(ctx, body, linear(ctx, [-50, -36, 50, 48], ['#FF9A5A', '#E8503A', '#A8242E']));
  within(ctx, body, () => {
    const flame = [withAlpha('#FFF3B0', 0.95), withAlpha('#FFC060', 0.35), withAlpha('#FF8040', 0)];
    fillBox(ctx, -60, -40, 120, 90, radial(ctx, 0, 10, 50, flame, { from: 4 }));
  });
  outline(ctx, 'M-16-36C-30-14-30 28-16 48M16-36C30-14 30 28 16 48M0-36V48', withAlpha('#FFE2A0', 0.75), 2);
  outline(ctx, body, '#5A1424', 2);
  for (const y of [-46, 44]) {
    const ring = roundedBox(-36, y, 72, 13, 5);
    fill(ctx, ring, linear(ctx, [0, y, 0, y + 13], ['#FFF3C0', '#E6A83E', '#9A5A1C']));
    outline(ctx, ring, '#5A2C10', 1.4);
  }
}

const SOFT = { blur: 6, down: 3 };

/** A panel whose parchment begins 120 below the top, a lantern between clouds above it, the title astride its edge. */
export const alertFrame = (title: string): Picture => ({
  width: 620,
  height: 545,
  draw: (ctx, { width, height }) => {
    const middle = width / 2;
    panel(ctx, area(4, 120, width - 8, height - 128), { radius: 24, corner: 1.15, shadow: SOFT });
    crest(ctx, middle, 122);
    plaqueTitle(ctx, area(middle - 115, 110, 230, 60), title, {
      size: 34,
      spread: title.length < 3 ? 14 : 5,
    });
  },
});

/** A lantern between two clouds, rising 120 above `y`. */
function crest(ctx: Context, x: number, y: number, glow?: number) {
  placed(ctx, { x, y: y - 54, stretchX: 1, stretchY: 0.62 }, () =>
    fill(
      ctx,
      ellipse(0, 0, 150),
      radial(ctx, 0, 0, 110, [withAlpha('#FFDF9A', 0.65), withAlpha('#FFB25A', 0)], { from: 10 }),
    ),
  );
  for (const side of [-102, 102]) cloud(ctx, x + side, y - 6, 1, '#FFF1D6', 1, '#E2A445');
  placed(ctx, { x, y: y - 64 }, () => lantern(ctx, glow));
}

/** The title of a pop-up with its crest, as a picture that lies over the panel's upper edge. */
export const crestTitle = (title: string): Picture => ({
  width: 508,
  height: 170,
  draw: (ctx, { width }) => {
    placed(ctx, { x: width / 2, y: 82, stretchX: 0.62 }, () => crest(ctx, 0, 0, 14));
    plaqueTitle(ctx, area(width / 2 - 200, 76, 400, 64), title, {
      size: 34,
      spread: title.length < 3 ? 14 : 6,
    });
  },
});

/**
 * A panel with a plaque on its upper edge, both `at` below the picture's top; an empty plaque waits for a title that is
 * written live. `plaqueAt` moves the plaque down into the panel.
 */
export const titledFrame = (at = 32, title = '', plaqueAt = at): Picture => ({
  width: 620,
  height: 470,
  draw: (ctx, { width, height }) => {
    panel(ctx, area(4, at, width - 8, height - at - 8), { shadow: SOFT });
    plaqueTitle(ctx, area(width / 2 - 130, plaqueAt - 30, 260, 62), title);
  },
});

/** Gold around a bar with an ornament to both sides; the bar shows through its middle. */
export const barFrame = (bar = { x: 71, y: 10, width: 433, height: 16 }): Picture => ({
  width: 575,
  height: 36,
  draw: (ctx, { width }) => {
    const middle = bar.y + bar.height / 2;
    const rim = roundedBox(bar.x - 3, bar.y - 3, bar.width + 6, bar.height + 6, bar.height / 2 + 3);
    outline(ctx, rim, '#3A1526', 5);
    outline(ctx, rim, goldRim(ctx, bar.x, bar.y, bar.x + bar.width, bar.y + bar.height), 3);
    for (const [edge, to] of [
      [bar.x - 8, -1],
      [bar.x + bar.width + 8, 1],
    ]) {
      const thread = linear(
        ctx,
        [edge, 0, edge + to * (edge < width / 2 ? edge : width - edge), 0],
        ['#F6CF7C', withAlpha('#F6CF7C', 0)],
      );
      fillBox(ctx, to < 0 ? 0 : edge, middle - 1, to < 0 ? edge : width - edge, 2, thread);
      placed(ctx, { x: edge + to * 8, y: middle, stretchX: to, stretchY: 1 }, () => {
        line(ctx, 'M-10 0L0-9L12 0L0 9Z', '#5E3012', 3);
        fill(ctx, 'M-10 0L0-9L12 0L0 9Z', linear(ctx, [0, -9, 0, 9], ['#FFF3C4', '#D99A3A']));
        fill(ctx, 'M16 0L21-4L27 0L21 4Z', '#E9B65A');
      });
    }
  },
});

/** No frame: a silk band with rays behind it, wings at its title. */
export const rewardBand = (title: string, { width = 576, height = 560 } = {}): Picture => ({
  width,
  height,
  draw: (ctx, at) => {
    const scale = at.width / 720;
    placed(ctx, { stretchX: scale }, () => {
      const foot = at.height / scale;
      const top = foot * 0.27;
      const high = foot * 0.57;
      rays(ctx, 360, top + high * 0.45, [Math.min(360, foot * 0.5), Math.min(330, foot * 0.46)], 0.75);
      const silk = [
        [0, withAlpha('#5A1E3C', 0)],
        [0.18, 'rgba(110,34,60,.96)'],
        [0.5, '#983440'],
        [0.82, 'rgba(110,34,60,.96)'],
        [1, withAlpha('#5A1E3C', 0)],
      ] as const;
      fillBox(ctx, 0, top, 720, high, linear(ctx, [0, 0, 720, 0], silk));
      const threads = [
        [0.1, withAlpha('#FFD9A0', 0)],
        [0.3, withAlpha('#FFD9A0', 0.15)],
        [0.7, withAlpha('#FFD9A0', 0.15)],
        [0.9, withAlpha('#FFD9A0', 0)],
      ] as const;
      waves(ctx, area(0, top, 720, high), linear(ctx, [0, 0, 720, 0], threads), 38);
      goldThread(ctx, 0, top, 720, 4);
      goldThread(ctx, 0, top + high - 4, 720, 4);
      placed(ctx, { x: 360, y: top - 22 }, () => titleWings(ctx, 190));
      plaqueTitle(ctx, area(180, top - 58, 360, 72), title, { size: 44, spread: 8 });
    });
  },
});

/** Golden feathers to both sides of a title. */
function titleWings(ctx: Context, reach: number) {
  for (const to of [-1, 1])
    placed(ctx, { x: to * reach, stretchX: to, stretchY: 1 }, () => {
      for (const [turn, length] of [
        [-28.6, 96],
        [-13.8, 112],
        [1.1, 100],
        [16, 78],
      ])
        placed(ctx, { turn }, () => {
          const feather = `M-20-7C${length * 0.4}-18 ${length * 0.8}-12 ${length} 2C${length * 0.7} 10 ${length * 0.3} 10-20 8Z`;
          shadowed(ctx, { colour: 'rgba(30,6,20,.4)', blur: 5, down: 3 }, () =>
            fill(ctx, feather, linear(ctx, [-20, 0, length, 0], ['#B8702A', '#F2BE56', '#FFF6CE'])),
          );
          outline(ctx, feather, '#6A3412', 1.4);
        });
    });
}
