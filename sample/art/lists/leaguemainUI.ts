/** What all screens of the legion show: war flags and totems, duties, currencies and chests. */
import {
  chestSkin,
  currencies,
  dutySkin,
  FLAG,
  flagSkin,
  totemSkin,
} from '../../../src/layouts/league/parts';
import { ellipse, fill, folds, GOLD, line, paint, placed, roundedBox, TRIM } from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import { label, type Picture, type Pictures, thing } from '../picture';
import { tokenIcon } from '../things';

/** Each flag's colour, and its lower edge from right to left. */
const cloths: [Hex, string][] = [
  ['#D8402C', 'L200 262L120 218L40 262'],
  ['#3C86BC', 'L200 214L120 270L40 214'],
  ['#3FA07A', 'L200 206Q200 266 120 266Q40 266 40 206'],
  ['#9A4A86', 'L200 258L160 224L120 268L80 224L40 258'],
  ['#F0862E', 'L200 236Q173 280 147 236Q120 280 93 236Q67 280 40 236'],
  ['#5460B0', 'L200 266L160 266L160 226L80 226L80 266L40 266'],
  ['#E87AA0', 'L200 210Q190 240 150 240Q128 244 120 272Q112 244 90 240Q50 240 40 210'],
  ['#2F9C9C', 'L200 270Q120 250 40 212'],
];

/**
 * The position in this list is the totem's number, counted from 1, so the lantern is totem 1 and
 * the swords are totem 8. A new sign belongs at the end, or the numbers after it shift. The same
 * holds for the cloths, duties and chests.
 */
const totems = [
  'asian-lantern',
  'wolf-head',
  'mountains',
  'dragon-face',
  'thread-bound-book',
  'lotus-flower',
  'double-fish',
  'crossed-swords',
];

const WOOD = '#8A5230';

const flag = ([colour, edge]: (typeof cloths)[number]): Picture => ({
  width: FLAG.width,
  height: FLAG.height,
  // The numbers inside belong to a flag of FLAG.width. At that width the stretch is 1, and at
  // double the width it is 2, so the drawing itself needs no change.
  draw: (ctx, { width }) =>
    placed(ctx, { x: 0, y: 0, stretchX: width / FLAG.width }, () => {
      // The upper edge runs from x 40 to x 200 and the closing line goes back up on the left, so
      // each lower edge has to begin at x 200 and finish at x 40. The first one yields a cloth
      // with a notch that rises to y 218 in the middle.
      const cloth = `M40 44L200 44${edge}Z`;
      // The pole is painted before the cloth, which hides its middle part; only the ends show
      // above and below.
      paint(ctx, roundedBox(114, 20, 12, 272, 5), WOOD);
      paint(ctx, roundedBox(88, 284, 64, 13, 6), GOLD);
      paint(ctx, 'M120 2L132 20L120 36L108 20Z', GOLD);
      paint(ctx, cloth, colour, {
        pattern: () => {
          // The folds go first, so that the trim and the dark disc are not crossed by them.
          folds(ctx, 'M62 50Q56 140 64 240M178 50Q186 140 176 240', colour, 4);
          line(ctx, cloth, TRIM, 16);
          fill(ctx, ellipse(120, 132, 62), withAlpha('#2A1430', 0.3));
          line(ctx, ellipse(120, 132, 62), TRIM, 3);
        },
      });
      // The crossbar reaches down to y 48 and the cloth starts at 44, so painting it afterwards
      // covers the cloth's upper edge.
      paint(ctx, roundedBox(18, 36, 204, 12, 6), WOOD);
      // A cord and a tassel hang at either end of the bar, even around the pole at x 120. The gold
      // knob comes last and hides the cord's upper end.
      for (const x of [20, 220]) {
        line(ctx, `M${x} 46L${x} 84`, TRIM, 3);
        paint(ctx, `M${x} 80Q${x + 10} 96 ${x + 8} 122L${x - 8} 122Q${x - 10} 96 ${x} 80Z`, colour);
        paint(ctx, ellipse(x, 42, 9), GOLD);
      }
    }),
});

/**
 * The constant assertion keeps the tones as literal types; as plain strings they would no longer
 * fit a parameter that takes only certain names.
 */
const duties = [
  ['会员', 'plain'],
  ['精英', 'good'],
  ['副会长', 'rare'],
  ['会长', 'warm'],
] as const;
const chests = ['#D9944E', '#BFD8EC', '#FFD24A', '#C88AF0'] as const;

/**
 * Lists count from 0 and skins from 1, hence the index + 1 throughout. Each chest colour yields
 * two pictures, shut for false and open for true. For the duties the width of 84 stands after the
 * spread, so it replaces the label's own and the four ranks come out equally wide.
 */
export default {
  ...Object.fromEntries([
    ...cloths.map((cloth, index) => [flagSkin(index + 1), flag(cloth)]),
    ...totems.map((sign, index) => [
      totemSkin(index + 1),
      thing(sign, ['#FFE08A', '#F4B848'], { size: FLAG.totem }),
    ]),
    ...duties.map(([name, tone], index) => [dutySkin(index + 1), { ...label(name, tone, 34), width: 84 }]),
    ...chests.flatMap((colour, index) => [
      [chestSkin(index + 1, false), thing('chest', colour, { size: 120 })],
      [chestSkin(index + 1, true), thing('open-treasure-chest', colour, { size: 120 })],
    ]),
  ]),
  [currencies.contribution]: thing('bronze-tripod', '#F0A03A', { size: 36 }),
  [currencies.coins]: {
    width: 36,
    height: 36,
    draw: (ctx, { width }) => tokenIcon(ctx, width, 'flying-flag', '#2F9C9C'),
  },
  [currencies.crystals]: thing('crystal-growth', '#5AB8F0', { size: 36 }),
} satisfies Pictures;
