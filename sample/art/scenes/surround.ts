/** What frames the game in a window of another shape: an eave above it, the sea below it, hills by night beside it. */
import { type Context, ellipse, fill, fillBox, linear, placed } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { water } from '../land/ground';
import { distance, hill, mist, range, tinted } from '../land/hills';
import { bridge, pagoda } from '../land/landmarks';
import { cloud, moon, skyLantern, sun } from '../land/sky';
import { area } from '../parts/area';
import { scrollHead, waves } from '../parts/ornament';
import type { Picture } from '../picture';

const BAND = { width: 720, height: 220 };
const WING = { width: 900, height: 1280 };
const BEAM = 30;
const GOLD = '#E9AE46';

/** Over all that frames the game, so that the eye stays with the game. */
const quiet = (ctx: Context, { width, height }: { width: number; height: number }, strength: number) =>
  fillBox(ctx, 0, 0, width, height, withAlpha('#1C0E26', strength));

/** Red lacquer between two gold threads, with cloud scrolls along it. It lies at the origin. */
function beam(ctx: Context, length: number) {
  fillBox(ctx, 0, 0, length, BEAM, linear(ctx, [0, 0, 0, BEAM], ['#9A3440', '#6E2238', '#4A1830']));
  for (let x = 40; x < length; x += 80) {
    placed(ctx, { x, y: BEAM / 2 }, () => scrollHead(ctx, 0.9, GOLD));
    fill(ctx, `M${x + 40} ${BEAM / 2 - 4}l4 4l-4 4l-4-4Z`, GOLD);
  }
  for (const y of [0, BEAM - 3]) fillBox(ctx, 0, y, length, 3, GOLD);
}

/** The night sky over the game, down to the beam on its upper edge. */
export const eave: Picture = {
  ...BAND,
  draw: (ctx, at) => {
    const { width, height } = at;
    const chance = chanceOf(7);
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], ['#2E1530', '#33194A', '#4A2A56']));
    for (let star = 0; star < 60; star++)
      fill(
        ctx,
        ellipse(chance() * width, chance() * (height - 50), 0.6 + chance()),
        withAlpha('#FFF6DC', 0.6),
      );
    cloud(ctx, 150, height - 70, 0.8, '#7A5A86', 0.5);
    cloud(ctx, 590, height - 110, 0.6, '#7A5A86', 0.4);
    placed(ctx, { y: height - BEAM }, () => beam(ctx, width));
    quiet(ctx, at, 0.35);
  },
};

/** Waves on lacquer. They hang from the lower edge of the game. */
export const sea: Picture = {
  ...BAND,
  draw: (ctx, at) => {
    const { width, height } = at;
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], ['#4A2450', '#2E1530']));
    const gold = [withAlpha(GOLD, 0.3), withAlpha(GOLD, 0.05)];
    waves(ctx, area(0, BEAM, width, height), linear(ctx, [0, BEAM, 0, height], gold), 60);
    beam(ctx, width);
    quiet(ctx, at, 0.35);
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
