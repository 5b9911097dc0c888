/** The lair of the timed boss: a ledge under a red moon, with the gongs that wake it. */
import { LAIR } from '../../../src/layouts/copyUI/bossUI/bossmainUIUI';
import { glow } from '../../effects/light';
import { type Context, ellipse, fillBox, GOLD, line, linear, paint, placed } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { writeGold } from '../kit/text';
import { edgeShade } from '../land/backdrop';
import { distance, mist, range, tinted } from '../land/hills';
import { cloud, skyLantern, sun } from '../land/sky';
import type { Picture, Pictures } from '../picture';
import { lantern } from '../scenes/houses';

/**
 * The origin lies on the ground midway between the posts. The cords end at y -80, just where the
 * disc's edge passes at x 14, since 54 plus the root of 900 - 196 is about 80.5.
 */
function gong(ctx: Context) {
  line(ctx, 'M-40 0V-104M40 0V-104M-50-100H50', '#7A2A2A', 8);
  line(ctx, 'M-14-100V-80M14-100V-80', '#E6AE46', 2);
  paint(ctx, ellipse(0, -54, 30), GOLD, { light: 0.5 });
  paint(ctx, ellipse(0, -54, 11), '#B9782A');
  for (const x of [-50, 50]) lantern(ctx, x, -82);
}

const lair: Picture = {
  width: 720,
  height: 1280,
  draw(ctx, { width, height }) {
    // One source of chance serves both the mountains and the sky lanterns. Whatever range draws
    // from it comes first, so moving these steps or adding draws between them can shift the
    // lanterns.
    const chance = chanceOf(28101);
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, 620], ['#1A1438', '#5A2448', '#D8603C']));
    sun(ctx, LAIR.x, 390, 176, { face: '#FFD9A0', rim: '#F0783C', halo: '#FF7A44' });
    cloud(ctx, 110, 300, 1.3, '#8A4A6A', 0.8);
    cloud(ctx, 610, 420, 1.1, '#B8606A', 0.8);
    // Low in the middle and high at the sides: 0.25 at along 0.5, rising to 1.1 at 0 and 1. This
    // leaves a gap for the moon.
    const profile = (along: number) => 0.25 + Math.abs(along - 0.5) * 1.7;
    range(
      ctx,
      chance,
      { left: -60, right: width + 60, base: 600, height: 330 },
      tinted(distance.near, '#3A1840', 0.7),
      { cut: 'pillar', profile },
    );
    mist(ctx, 560, 110, width, '#E8805A', 0.5);
    // Painted after the range, whose base is at 600, so the ground hides the mountains' feet.
    fillBox(ctx, 0, 560, width, height, linear(ctx, [0, 560, 0, 900], ['#5A3050', '#2A1430']));
    // The darker ellipse sits 22 lower and is a little wider than the one painted over it, which
    // gives the ledge its thickness. Both follow LAIR, so the ledge moves with the layout.
    paint(ctx, ellipse(LAIR.x, LAIR.y + 22, 300, 54), '#4A2E4E');
    paint(ctx, ellipse(LAIR.x, LAIR.y, 286, 46), '#8C6A78');
    line(ctx, ellipse(LAIR.x, LAIR.y, 240, 34), withAlpha('#FFC94A', 0.6), 2);
    glow(ctx, LAIR.x, LAIR.y - 90, 190, '#FF8A44');
    for (const x of [66, 654]) placed(ctx, { x, y: 640, stretchX: 0.95 }, gong);
    for (let lamp = 0; lamp < 8; lamp++)
      skyLantern(ctx, chance() * width, 230 + chance() * 160, 0.35 + chance() * 0.3);
    edgeShade(ctx, width, height);
  },
};

const asleep: Picture = {
  width: 420,
  height: 130,
  draw(ctx, { width }) {
    writeGold(ctx, '年兽酣睡中', width / 2, 34, 52, { align: 'center', spread: 6 });
    // Each Z is further right, higher and larger than the last: sizes 24, 31 and 38 at x 320, 348
    // and 376.
    for (const index of [0, 1, 2]) writeGold(ctx, 'Z', 320 + index * 28, 112 - index * 14, 24 + index * 7);
  },
};

export default { 'bossUI/img_bg.jpg': lair, 'bossUI/img_sleep.png': asleep } satisfies Pictures;
