/** The six beasts of the soul equipment, each in the light of its colour. */
import { ellipse, fill, GOLD, line, paint, VERMILION } from '../../art/kit/brush';
import { enamel, type Tones } from '../../art/parts/palette';
import { type BeastSpecies, beast } from '../monsters/beast';
import { DEER, LION, NIAN } from '../monsters/beasts';
import { bird } from '../monsters/bird';
import { PEACOCK, SUNBIRD } from '../monsters/birds';
import { carp } from '../monsters/carp';
import { SEA_TURTLE, TURTLE } from '../monsters/crawlers';
import { dragon, dragonColours } from '../monsters/serpent';
import { type Thing, thing } from '../monsters/thing';
import { thingColours } from '../monsters/things';
import { layer } from '../rig/layers';
import type { Figure } from '../rig/types';
import { paintAura } from './talismans';

const STRIPE = '#3A3452';

const TIGER: BeastSpecies = {
  ...LION,
  behind: (ctx, { fur }) =>
    paint(
      ctx,
      'M20-170L-8-150L8-142L-10-120L12-118L6-96L70-88L134-96L128-118L148-120L132-142L146-150L120-170Z',
      fur,
    ),
  head(ctx, colours) {
    LION.head(ctx, colours);
    line(
      ctx,
      'M60-194H84M62-185H82M58-175H86M72-194V-175M17-140l16 4M21-125l14-1M124-140l-11 4M120-126l-9-1',
      STRIPE,
      4,
    );
  },
  tail(ctx, { coat }) {
    const way = 'M0 0C-20-40-34-80-14-112Q0-130 14-118';
    line(ctx, way, STRIPE, 19);
    ctx.setLineDash([8, 22]);
    line(ctx, way, coat, 15);
    ctx.setLineDash([]);
  },
  wisps: true,
};

/** A turtle with a snake on its back. */
const BLACK_WARRIOR: Thing = {
  ...TURTLE,
  body(ctx, colours) {
    SEA_TURTLE.body(ctx, colours);
    const way = 'M-20-36C-70-70-90-130-50-168S40-170 20-200S-60-220-40-256Q-26-276 4-266';
    line(ctx, way, '#1C3A3A', 32);
    line(ctx, way, '#4FB49A', 27);
    line(ctx, way, '#BFEFC0', 6);
    line(ctx, 'M40-258l18 4l6-6m-6 6l5 7', VERMILION, 3);
    paint(ctx, ellipse(18, -264, 28, 19), '#4FB49A');
    paint(ctx, ellipse(22, -270, 6), GOLD);
    fill(ctx, ellipse(23, -270, 2, 4), STRIPE);
  },
};

const BEASTS: [tones: Tones, figure: () => Figure][] = [
  [enamel.jade, () => dragon(dragonColours(thingColours('#35AE96', '#B8FFE0'), '#FFE08A'))],
  [
    enamel.red,
    () =>
      bird(
        { ...SUNBIRD, tail: PEACOCK.tail, fan: [-128, -106, -84, -62, -40] },
        { coat: '#E8452E', breast: '#FFD98C', tips: '#FFA030', beak: '#FFD25A', iris: '#FFC83A' },
      ),
  ],
  [enamel.night, () => beast(TIGER, { fur: '#FFFFFF', coat: '#EEF0F8', socks: '#B8C0DC', glow: '#A4E9FF' })],
  [enamel.plum, () => thing(BLACK_WARRIOR, thingColours('#44527E', '#A4E9FF'))],
  [
    enamel.gold,
    () =>
      beast(
        {
          ...DEER,
          tail: NIAN.tail,
          tails: NIAN.tails,
          wisps: true,
          behind(ctx, colours) {
            LION.behind?.(ctx, colours);
            DEER.behind?.(ctx, colours);
          },
        },
        { fur: '#FFF4D0', coat: '#F2B441', socks: '#2F9C8C', glow: '#FFB25A' },
      ),
  ],
  [enamel.azure, () => carp({ skin: '#6FA8E8', patch: '#2A4A9E', fin: '#FFE08A' })],
];

export function soulBeast(number: number): { figure: Figure; tones: Tones } {
  const [tones, make] = BEASTS[number - 1];
  const figure = make();
  const halo = layer('halo', 'root', (ctx) => paintAura(ctx, -140, 170, tones), { coarse: 4, rimless: true });
  return { figure: { ...figure, layers: [halo, ...figure.layers] }, tones };
}
