/** The mounts that levels bring. Each is larger than the last and more richly harnessed; the last two fly. */
import { ellipse, fill, folds, GOLD, glowing, line, paint, placed, TRIM } from '../../art/kit/brush';
import { darken, lighten, mix } from '../../art/kit/colour';
import { heroFigure } from '../hero/figure';
import { roleLook } from '../hero/looks';
import type { Look } from '../hero/types';
import { type BeastSpecies, beast } from '../monsters/beast';
import { BULL, CAMEL, DEER, LION, NIAN, RHINO, STONE_LION } from '../monsters/beasts';
import { FOX } from '../monsters/fox';
import { layer } from '../rig/layers';
import type { Ctx, Figure } from '../rig/types';
import { rankedWing } from './rankedWings';

/**
 * `coat` and `socks` do more than their names say: the fur is mixed from the coat, the glow is a
 * lighter `socks`, and the clouds take a tint of it.
 */
interface Breed {
  species: BeastSpecies;
  coat: string;
  socks: string;
  /** Of the saddle cloth. */
  cloth: string;
  /** The rank of the wings that it wears. */
  wings?: number;
}

/**
 * Rank 1 is at index 0, so the order is the ranking and there are ten ranks. The last two spread a
 * species into a new object, which leaves the shared DEER and NIAN as they are for the lower
 * ranks.
 */
const BREEDS: Breed[] = [
  { species: DEER, coat: '#C98A50', socks: '#6A4030', cloth: '#5E9A4E' },
  { species: CAMEL, coat: '#DDAE66', socks: '#8A5A34', cloth: '#2F8C9C' },
  { species: BULL, coat: '#5E9088', socks: '#2F4A50', cloth: '#D8402C' },
  { species: RHINO, coat: '#7C8EB0', socks: '#3A4468', cloth: '#B8283C' },
  { species: LION, coat: '#F2B850', socks: '#C8601E', cloth: '#2F5AAC' },
  { species: STONE_LION, coat: '#5CCCA0', socks: '#1F8A70', cloth: '#C8283C' },
  { species: FOX, coat: '#F6E8F4', socks: '#B058C8', cloth: '#6A38B0' },
  { species: NIAN, coat: '#E0402C', socks: '#FFB83A', cloth: '#2A3C7A' },
  { species: { ...DEER, wisps: true }, coat: '#DCF0FF', socks: '#58A8E8', cloth: '#3A58C8', wings: 14 },
  {
    species: { ...NIAN, wisps: true, tails: [-30, -65, -100] },
    coat: '#FFD45A',
    socks: '#F0602A',
    cloth: '#C01E34',
    wings: 15,
  },
];

/** The rank that brings each ornament. */
const FROM = { hem: 2, tassels: 3, plates: 4, lantern: 5, banner: 6, clouds: 7 };

/** How large it is drawn: all saddles must be about as high, for the one rider. */
export const mountSize = (rank: number) => 0.94 + rank * 0.014;

/**
 * Ornaments add up, since the tests are `>=`: rank 4 has plates, tassels and hem. Plates and
 * tassels come before the blanket so that it covers their upper or inner parts.
 */
function harness(ctx: Ctx, rank: number, cloth: string) {
  if (rank >= FROM.plates)
    for (const [x, y] of [
      [-56, -78],
      [-64, -90],
      [-52, -98],
    ])
      paint(
        ctx,
        `M${x - 15} ${y - 12}H${x + 15}Q${x + 16} ${y + 12} ${x} ${y + 16}Q${x - 16} ${y + 12} ${x - 15} ${y - 12}Z`,
        GOLD,
      );
  if (rank >= FROM.tassels)
    for (const x of [-38, -20, -2, 16]) {
      // Starts at -66, about where the blanket's lower edge runs (-70 at the corners, -63 in the
      // middle), so the tassels seem to hang from it.
      paint(ctx, `M${x} -66L${x + 6} -42H${x - 6}Z`, lighten(cloth, 0.15), { contour: 1.1 });
      paint(ctx, ellipse(x, -60, 4), GOLD, { contour: 1 });
    }
  const blanket = 'M-44-124Q-12-118 24-124L24-70Q-10-56-46-70Z';
  // At rank 1 the pattern draws nothing and the cloth stays plain. From rank 2 a stroke of 10 on
  // the outline puts 5 of trim inside it.
  paint(ctx, blanket, cloth, { pattern: () => rank >= FROM.hem && line(ctx, blanket, TRIM, 10) });
  if (rank >= FROM.hem) paint(ctx, 'M-11-98L1-85L-11-72L-23-85Z', GOLD, { contour: 1.1 });
  paint(ctx, 'M-46-142Q-14-118 20-138Q24-108-12-106T-46-142Z', rank >= FROM.lantern ? GOLD : '#8A4A2E');
}

/** A pole behind the saddle with a lantern, and later a pennant. */
function standard(ctx: Ctx, rank: number, cloth: string) {
  // Ends at (-102, -268), just above the lantern, whose centre is at (-104, -248). Move the two
  // together.
  const pole = 'M-50-116L-66-250Q-70-276-102-268';
  if (rank >= FROM.banner)
    paint(ctx, 'M-62-226C-90-232-110-206-150-214L-128-194L-146-172C-108-164-90-186-57-178Z', cloth, {
      // Two open lines, so trim runs along the long sides of the pennant while its notched end
      // stays bare.
      pattern: () => line(ctx, 'M-62-226C-90-232-110-206-150-214M-146-172C-108-164-90-186-57-178', TRIM, 7),
    });
  line(ctx, pole, darken(GOLD, 0.5), 7);
  line(ctx, pole, GOLD, 4);
  glowing(ctx, '#FFC85A', 14, () => paint(ctx, ellipse(-104, -248, 17, 15), '#F0602A', { light: 0.7 }));
  fill(ctx, ellipse(-104, -248, 7, 11), '#FFF0B0');
  // Closes the lantern at the top and bottom, whose edges lie at -263 and -233.
  line(ctx, 'M-110-264H-98M-110-232H-98', GOLD, 4);
}

/**
 * Four copies of one cloud, spread from x -84 to 92 near the ground and varied in size so that
 * they don't look alike.
 */
function clouds(ctx: Ctx, colour: string) {
  for (const [x, y, size] of [
    [-84, -4, 0.9],
    [92, -2, 0.85],
    [-30, 8, 1.1],
    [40, 9, 1],
  ])
    placed(ctx, { x, y, stretchX: size }, () => {
      paint(ctx, 'M-44 6C-44-8-28-12-22-8C-18-26 8-26 12-12C26-20 42-8 36 2L54 6C20 16-20 16-44 6Z', colour, {
        dark: 0.15,
        contour: 1.1,
      });
      line(ctx, 'M-12 2C-16-10 2-14 2-4', darken(colour, 0.25), 2);
    });
}

/**
 * `rank` must be 1 to 10; beyond that there is no breed to unpack and the call throws. The figure
 * comes back unscaled: `mountSize` is not applied here.
 */
export function rankedMount(rank: number): Figure {
  const { species, coat, socks, cloth, wings } = BREEDS[rank - 1];
  const figure = beast(species, { coat, socks, fur: mix(coat, '#FFF8EC', 0.6), glow: lighten(socks, 0.3) });
  // A copy, because `before` and `push` change the list in place and the beast's own list should
  // stay as it was.
  const layers = [...figure.layers];
  // The name has to exist among the layers. For an unknown one `findIndex` gives -1, which
  // `splice` counts from the end, so the addition would land before the last layer without an
  // error.
  const before = (name: string, added: (typeof layers)[number]) =>
    layers.splice(
      layers.findIndex((one) => one.name === name),
      0,
      added,
    );
  // Wings take the place of the standard: ranks 9 and 10 are past the lantern's rank but have
  // `wings`, so lantern and pennant are seen at ranks 5 to 8.
  if (wings) {
    // The wing is drawn growing to the right, and the negative `stretchX` turns it over to sweep
    // back over the mount. `true` asks for it without the halo, streamers and lower feathers.
    const wing = (ctx: Ctx) =>
      placed(ctx, { x: 6, y: -130, turn: 14, stretchX: -0.8, stretchY: 0.8 }, rankedWing(wings, true));
    before('farHind', layer('wing', 'body', wing, { rimless: true }));
  } else if (rank >= FROM.lantern)
    before(
      'farHind',
      layer('standard', 'body', (ctx) => standard(ctx, rank, cloth)),
    );
  before(
    'nearFore',
    layer('harness', 'body', (ctx) => harness(ctx, rank, cloth)),
  );
  // Tied to `shadow` and not to `body`, unlike the harness and the wing.
  if (rank >= FROM.clouds)
    layers.push(
      layer('clouds', 'shadow', (ctx) => clouds(ctx, mix('#FFFFFF', socks, 0.15)), { rimless: true }),
    );
  return { ...figure, layers };
}

/** One leg over the saddle, its foot in the stirrup; the other is out of sight behind the mount. */
function ridingLeg(ctx: Ctx, { belt, sash }: Look['colours']) {
  // The strap goes first, so that the trouser leg covers its upper part.
  line(ctx, 'M14-112C26-80 34-50 36-16', '#5A2A24', 6);
  paint(
    ctx,
    'M-30-122C-34-98-14-78 10-74C14-60 14-48 14-38L42-36C46-54 56-78 54-92C50-112 24-124-4-128Z',
    mix(belt, '#2E2038', 0.35),
    { dark: 0.4, pattern: () => folds(ctx, 'M6-80C18-84 30-88 38-98M-18-112C-4-104 14-102 30-108', belt) },
  );
  const boot = mix('#8C5632', belt, 0.15);
  paint(
    ctx,
    'M12-52C26-46 36-46 47-50C46-36 45-26 46-18C58-16 72-10 74 2C58 8 30 8 15 4C10-14 14-32 12-52Z',
    boot,
    {
      light: 0.35,
    },
  );
  // The cuff spans about -56 to -37 and hides where the trouser leg, ending near -37, overlaps the
  // boot, which begins near -51.
  paint(ctx, 'M10-56C24-50 38-50 50-54L48-41C36-37 24-37 12-41Z', sash, { contour: 1.4 });
  // Comes after the boot, so the stirrup passes in front of the foot. The same path in 7 dark and
  // 4 gold gives an outline of 1.5.
  line(ctx, 'M14-14C10 14 62 16 56-12M18 8H58', darken(GOLD, 0.5), 7);
  line(ctx, 'M14-14C10 14 62 16 56-12M18 8H58', GOLD, 4);
}

/** The role in the saddle, unarmed. */
export function rider(sex: number): Figure {
  const look = roleLook(sex);
  const figure = heroFigure(look);
  // Matched by layer name, so a layer renamed in the hero's figure would show up again here. Both
  // legs go because `ridingLeg` replaces the visible one.
  const hidden = ['shadow', 'farLeg', 'nearLeg', 'farWeapon'];
  // Keeps the rest of the hero's figure. The new leg is put straight after `skirt`, on the hips,
  // and without a layer of that name no leg would be added. The motions are replaced as a whole:
  // `wait`, taken from `idle_1`, is all that remains.
  return {
    ...figure,
    layers: figure.layers
      .filter(({ name }) => !hidden.includes(name))
      .flatMap((each) =>
        each.name === 'skirt' ? [each, layer('leg', 'hips', (ctx) => ridingLeg(ctx, look.colours))] : each,
      ),
    motions: { wait: figure.motions.idle_1 },
  };
}
