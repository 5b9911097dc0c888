/** What frames the game in a window of another shape: an eave above it, the sea below it, hills by night beside it. */
import { type Context, ellipse, fill, fillBox, line, linear, outline, placed } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { water } from '../land/ground';
import { distance, hill, mist, range, tinted } from '../land/hills';
import { bridge, pagoda } from '../land/landmarks';
import { cloud, moon, skyLantern, sun } from '../land/sky';
import { area } from '../parts/area';
import { scrollHead, waves } from '../parts/ornament';
import type { Picture } from '../picture';
import { lantern } from './houses';

const BAND = { width: 720, height: 220 };
const WING = { width: 900, height: 1280 };
const BEAM = 30;
const GOLD = '#E9AE46';

/** Red lacquer between two gold threads, with cloud scrolls along it. It lies at the origin. */
function beam(ctx: Context, length: number) {
  fillBox(ctx, 0, 0, length, BEAM, linear(ctx, [0, 0, 0, BEAM], ['#9A3440', '#6E2238', '#4A1830']));
  for (let x = 40; x < length; x += 80) {
    placed(ctx, { x, y: BEAM / 2 }, () => scrollHead(ctx, 0.9, GOLD));
    fill(ctx, `M${x + 40} ${BEAM / 2 - 4}l4 4l-4 4l-4-4Z`, GOLD);
  }
  for (const y of [0, BEAM - 3]) fillBox(ctx, 0, y, length, 3, GOLD);
}

/** A tiled roof under the stars. Its beam rests on the upper edge of the game. */
export const eave: Picture = {
  ...BAND,
  draw: (ctx, { width, height }) => {
    const chance = chanceOf(7);
    const [ridge, rim] = [height - 104, height - BEAM - 14];
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, ridge], ['#2E1530', '#3A1E48', '#6A3A62']));
    for (let star = 0; star < 50; star++)
      fill(ctx, ellipse(chance() * width, chance() * ridge, 0.6 + chance()), withAlpha('#FFF6DC', 0.7));
    for (let x = 50; x < width; x += 124)
      skyLantern(ctx, x, ridge - 20 - chance() * 50, 0.4 + chance() * 0.4);
    fillBox(ctx, 0, ridge, width, height - ridge, '#1A1230');
    for (let x = 0; x < width; x += 30) {
      fillBox(
        ctx,
        x + 4,
        ridge,
        22,
        rim - ridge,
        linear(ctx, [x + 4, 0, x + 26, 0], ['#34486E', '#52709A', '#222C52']),
      );
      for (let y = ridge + 20; y < rim; y += 14)
        line(ctx, `M${x + 4} ${y}q11 6 22 0`, withAlpha('#141834', 0.6), 1.2);
    }
    fillBox(ctx, 0, ridge - 4, width, 12, linear(ctx, [0, ridge - 4, 0, ridge + 8], ['#6A86AE', '#222C52']));
    placed(ctx, { y: height - BEAM }, () => beam(ctx, width));
    for (let x = 15; x < width; x += 30) {
      fill(ctx, ellipse(x, rim, 11), '#2A3A62');
      outline(ctx, ellipse(x, rim, 10), GOLD, 2);
      fill(ctx, ellipse(x, rim, 3.5), GOLD);
    }
  },
};

/** Waves in gold on lacquer, with lamps adrift. It hangs from the lower edge of the game. */
export const sea: Picture = {
  ...BAND,
  draw: (ctx, { width, height }) => {
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], ['#4A2450', '#2E1530']));
    waves(
      ctx,
      area(0, BEAM, width, height),
      linear(ctx, [0, BEAM, 0, height], [withAlpha(GOLD, 0.45), withAlpha(GOLD, 0.05)]),
      60,
    );
    for (let x = 120; x < width; x += 160) {
      line(ctx, `M${x} ${BEAM}v20`, GOLD, 2);
      lantern(ctx, x, BEAM + 38, 1.9);
    }
    beam(ctx, width);
  },
};

/** Quiet, so that the eye stays with the game. A pillar stands on the side that touches it. */
export const wing = (side: 'left' | 'right'): Picture => ({
  ...WING,
  draw: (ctx, { width, height }) => {
    const isLeft = side === 'left';
    const chance = chanceOf(isLeft ? 12 : 31);
    const dusk = (colours: Parameters<typeof tinted>[0]) => tinted(colours, '#3A2456', 0.68);
    fillBox(
      ctx,
      0,
      0,
      width,
      height,
      linear(ctx, [0, 0, 0, 860], ['#1E1234', '#3E2452', '#7A4468', '#D08C7C']),
    );
    for (let star = 0; star < 80; star++)
      fill(ctx, ellipse(chance() * width, chance() * 460, 0.6 + chance()), withAlpha('#FFF6DC', 0.6));
    if (isLeft) sun(ctx, 560, 250, 58, moon);
    cloud(ctx, isLeft ? 650 : 260, 320, 1.1, '#B89AC0', 0.5);
    const far = { left: -60, right: width + 60, base: 820, height: 380 };
    range(ctx, chance, far, dusk(distance.far), { count: 9, cut: 'pillar', fat: 1.25, gold: 0.5 });
    mist(ctx, 800, 200, width, '#D8A0A0', 0.5);
    for (const [x, tall] of [
      [90, 380],
      [300, 210],
      [620, 190],
      [830, 340],
    ])
      hill(ctx, chance, { x, base: 920, height: tall, width: 250 }, dusk(distance.middle), {
        cut: 'bell',
        trees: 4,
      });
    if (!isLeft) pagoda(ctx, 440, 872, 1.3, 5, { wall: '#7A3044', roof: '#2E2452' });
    water(ctx, chance, { top: 866, bottom: height, width }, ['#8A6488', '#1E1230'], '#FFD9A0');
    if (isLeft) bridge(ctx, 480, 910, 1.2, '#8C7090');
    fillBox(ctx, 0, 0, width, height, withAlpha('#1E0F22', 0.3));
    for (let lamp = 0; lamp < 22; lamp++)
      skyLantern(ctx, chance() * width, 140 + chance() * 1000, 0.35 + chance() ** 2);
    const inner = isLeft ? width : 0;
    const shade = linear(
      ctx,
      [inner, 0, Math.abs(inner - 160), 0],
      [withAlpha('#12061A', 0.7), withAlpha('#12061A', 0)],
    );
    fillBox(ctx, 0, 0, width, height, shade);
    ctx.translate(isLeft ? width : BEAM, 0);
    ctx.rotate(Math.PI / 2);
    beam(ctx, height);
  },
});
