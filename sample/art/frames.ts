/** The large frames that stand for one thing only: the alert under its lantern, the silk band of rewards. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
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
import { goldThread, rays, waves } from './parts/ornament';
import { panel } from './parts/panel';
import { plaqueTitle } from './parts/title';
import type { Picture } from './picture';

/** A red paper lantern around (0, 0), 96 high. */
export function lantern(ctx: Context) {
  const body = 'M-34-36C-64-18-64 32-34 48H34C64 32 64-18 34-36Z';
  shadowed(ctx, { colour: '#FFB25A', blur: 34, down: 0 }, () => fill(ctx, body, '#FFD98C'));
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

/** The alert's panel: parchment from 120 below the top, a lantern between clouds above, the title between. */
export const alertFrame = (title: string): Picture => ({
  width: 620,
  height: 560,
  draw: (ctx, { width }) => {
    const middle = width / 2;
    fillBox(
      ctx,
      0,
      0,
      width,
      300,
      radial(ctx, middle, 80, 190, [withAlpha('#FFDF9A', 0.6), withAlpha('#FFB25A', 0)], { from: 10 }),
    );
    panel(ctx, area(1, 120, width - 2, 424), { radius: 24, corner: 1.15 });
    for (const side of [-102, 102]) cloud(ctx, middle + side, 122, 1, '#FFF1D6', 1, '#E2A445');
    placed(ctx, { x: middle, y: 58 }, lantern);
    plaqueTitle(ctx, area(middle - 115, 110, 230, 60), title, { size: 34, spread: 14 });
  },
});

/** No frame: a silk band with rays behind it, wings at its title. */
export const rewardBand = (title: string, { width = 576, height = 336 } = {}): Picture => ({
  width,
  height,
  draw: (ctx, at) => {
    const scale = at.width / 720;
    placed(ctx, { stretchX: scale }, () => {
      const foot = at.height / scale;
      const top = foot * 0.36;
      const high = foot * 0.5;
      rays(ctx, 360, top + high * 0.45, [Math.min(420, foot * 0.9), Math.min(330, foot * 0.7)]);
      const silk = [
        [0, withAlpha('#5A1E3C', 0)],
        [0.18, 'rgba(110,34,60,.96)'],
        [0.5, '#A83A44'],
        [0.82, 'rgba(110,34,60,.96)'],
        [1, withAlpha('#5A1E3C', 0)],
      ] as const;
      fillBox(ctx, 0, top, 720, high, linear(ctx, [0, 0, 720, 0], silk));
      waves(ctx, area(90, top, 540, high), withAlpha('#FFD9A0', 0.13), 38);
      goldThread(ctx, 0, top, 720, 4);
      goldThread(ctx, 0, top + high - 4, 720, 4);
      placed(ctx, { x: 360, y: top - 22 }, () => titleWings(ctx, 190));
      plaqueTitle(ctx, area(180, top - 58, 360, 72), title, { size: 44, spread: 8 });
    });
  },
});

/** Golden feathers to both sides of a title. */
export function titleWings(ctx: Context, reach: number) {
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

/** Rays and light without a frame: behind a title that announces something won. */
export const glory: Picture = {
  width: 420,
  height: 420,
  draw: (ctx, { width, height }) => {
    const radius = Math.min(width, height) / 2;
    rays(ctx, width / 2, height / 2, [radius, radius * 0.8], 0.5);
    fill(
      ctx,
      ellipse(width / 2, height / 2, radius * 0.7),
      radial(ctx, width / 2, height / 2, radius * 0.7, [withAlpha('#FFE9B0', 0.6), withAlpha('#FFE9B0', 0)]),
    );
  },
};
