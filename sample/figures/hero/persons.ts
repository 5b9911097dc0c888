/** What tells each hero from all others: face, hair, headgear, and what only this one carries. By the table's `res`. */
import type { Headgear } from './headgear/headgear';
import type { Wishes } from './looks';
import type { BackHair, Features, Fringe, Look } from './types';

/** Where most faces begin; a hero names what differs. */
export const FACES = {
  girl: { jaw: 'soft', eyes: 'large', brows: 'fine', nose: 'button', build: 'slight' },
  lady: { jaw: 'slim', eyes: 'almond', brows: 'arched', nose: 'button', build: 'slight' },
  amazon: { jaw: 'slim', eyes: 'almond', brows: 'straight', nose: 'straight', build: 'strong' },
  mother: { jaw: 'round', eyes: 'round', brows: 'arched', nose: 'button', build: 'stout' },
  boy: { jaw: 'soft', eyes: 'round', brows: 'straight', nose: 'button', build: 'child' },
  youth: { jaw: 'slim', eyes: 'keen', brows: 'straight', nose: 'straight', build: 'slight' },
  man: { jaw: 'square', eyes: 'keen', brows: 'thick', nose: 'straight', build: 'strong' },
  fellow: { jaw: 'round', eyes: 'small', brows: 'thick', nose: 'broad', build: 'stout' },
  giant: { jaw: 'square', eyes: 'small', brows: 'bushy', nose: 'broad', build: 'giant' },
  elder: { jaw: 'long', eyes: 'small', brows: 'bushy', nose: 'hooked', build: 'slight', old: true },
} as const satisfies Record<string, Features>;

/**
 * Five skin tones, from light to dark, shared by most of the rows below, so changing one repaints
 * each person that names it. Three rows give a skin of their own instead, 1270, 1371 and 1561; a
 * tone meant for one person alone belongs in the row like that.
 */
const PALE = '#FFE6D2';
const FAIR = '#FBD3B2';
const WARM = '#F0BE94';
const TAN = '#D99A6C';
const BROWN = '#B87A50';
/**
 * From here on the tones are used for hair. Skin and hair colour are both plain strings to the
 * compiler, so a hair tone passed as the skin would not be reported; only the position in the call
 * of `person` tells them apart.
 */
const WHITE = '#EEEAE2';
/**
 * Also given for 1171, who is bald behind and in front: the hair triple demands a colour even
 * where no hair is wanted on the head.
 */
const GREY = '#A8A4AC';
/**
 * Shared by persons of all five groups, such as 1110, 1211, 1310, 1440 and 1531, so a change here
 * shows across the whole table. Most other hair colours are written in the row itself, because
 * they belong to one person.
 */
const INK = '#2E2A40';
/**
 * Used by 1181, 1510 and 1541 only.
 */
const CHESTNUT = '#5E3424';

/**
 * Builds one row from a face, the arguments and `more`, in that order, so `more` has the last word
 * on everything. Row 1341 starts from `amazon` with a slim jaw, almond eyes and a strong build,
 * and its `build: 'slight'` replaces only the last of these. What has no parameter, such as brow,
 * weapon, beard or stance, is absent from the row unless the face or `more` names it. The hair
 * triple goes by position: colour, back, fringe. Each call makes a new object, so a row can differ
 * without touching FACES.
 */
const person = (
  face: keyof typeof FACES,
  skin: string,
  [hairColour, backHair, fringe]: [colour: string, BackHair, Fringe],
  headgear: Headgear,
  mouth: Look['mouth'],
  more?: Partial<Wishes>,
): Partial<Wishes> => ({
  ...FACES[face],
  skin,
  hairColour,
  backHair,
  fringe,
  headgear,
  mouth,
  ...more,
});

/**
 * The second digit follows the group headings: 11 gold, 12 wood, 13 water, 14 fire, 15 earth. Rows
 * are partial, and a number without a row reads as undefined. `mark: undefined` is not the same as
 * leaving the mark out: the key exists, so spreading such a row over an object with a mark removes
 * that mark. A `stance` names only the channels that differ, and `stanceOf` lays it over the
 * stance of the way of fighting. As the rest of `wait`, sink 22 of row 1220 would move between 19
 * and 23.5 with the breath.
 */
export const PERSONS: Record<number, Partial<Wishes>> = {
  /* ---- gold ---- */
  1110: person('youth', WARM, [INK, 'none', 'sweep'], 'night', 'smile', { brow: 'calm' }),
  1111: person('girl', PALE, ['#E8C88A', 'short', 'bangs'], 'barber', 'firm', { eyes: 'almond' }),
  1120: person('youth', FAIR, ['#C8642E', 'tail', 'spikes'], 'swallow', 'grin', { brow: 'stern' }),
  1122: person('girl', WARM, ['#3E5A8E', 'twin', 'bangs'], 'arrow', 'grin', { freckles: true }),
  1130: person('girl', FAIR, ['#7A3E2A', 'loops', 'parted'], 'bells', 'grin'),
  1131: person('boy', WARM, [INK, 'short', 'bangs'], 'bell', 'grin'),
  1140: person('elder', FAIR, [WHITE, 'short', 'swept'], 'scholar', 'firm', {
    beard: 'goatee',
    brow: 'stern',
  }),
  1141: person('lady', PALE, ['#3A2A4E', 'short', 'parted'], 'mirror', 'smile'),
  1150: person('lady', PALE, ['#F4EADC', 'long', 'parted'], 'lotus', 'smile', { mark: '#E0543F' }),
  1161: person('youth', FAIR, ['#E6B85A', 'short', 'sweep'], 'comet', 'grin'),
  1162: person('girl', WARM, ['#4E6A3E', 'braid', 'bangs'], 'helmet', 'firm', { eyes: 'sleepy' }),
  1170: person('amazon', TAN, ['#4A2230', 'long', 'parted'], 'rampart', 'firm'),
  1171: person('fellow', WARM, [GREY, 'bald', 'bald'], 'none', 'smile', {
    beard: 'moustache',
    weapon: 'door',
    brow: 'calm',
  }),
  1180: person('man', WARM, ['#34406E', 'long', 'swept'], 'evening', 'firm', { beard: 'whiskers' }),
  1181: person('man', BROWN, [CHESTNUT, 'short', 'sweep'], 'hat', 'grin', {
    beard: 'stubble',
    weapon: 'plough',
    brow: 'calm',
  }),
  /* ---- wood ---- */
  1210: person('lady', PALE, ['#3E6A4E', 'long', 'parted'], 'willow', 'smile', { brow: 'calm' }),
  1211: person('youth', TAN, [INK, 'none', 'sweep'], 'thicket', 'firm'),
  // The three archers among whom a new player chooses: a stalking huntress, a calm lady and a show-off.
  1220: person('girl', FAIR, ['#8A4426', 'tail', 'sweep'], 'hunter', 'firm', {
    cape: '#2E6A58',
    brow: 'stern',
    mark: undefined,
    stance: { sink: 22, lean: 11, farStep: 20, nearStep: -20, farAim: 44, farReach: 0.95, farWeapon: -48 },
  }),
  1222: person('boy', WARM, ['#8A4A22', 'short', 'bangs'], 'acorn', 'grin', { freckles: true }),
  1230: person('lady', PALE, ['#D8668A', 'long', 'parted'], 'peonies', 'smile', {
    weapon: 'blossom',
    eyes: 'large',
  }),
  1231: person('youth', PALE, ['#FBF3E0', 'puff', 'down'], 'none', 'smile', { eyes: 'round' }),
  1240: person('youth', FAIR, ['#3E4A5E', 'long', 'parted'], 'pipes', 'smile', { eyes: 'sleepy' }),
  1250: person('lady', FAIR, ['#2E5A4A', 'bun', 'swept'], 'herbs', 'smile', {
    weapon: 'teapot',
    glasses: true,
    eyes: 'round',
  }),
  1251: person('fellow', FAIR, ['#C89A4A', 'short', 'swept'], 'kerchief', 'grin', { eyes: 'merry' }),
  1260: person('elder', FAIR, [GREY, 'bun', 'swept'], 'none', 'firm', {
    brows: 'arched',
    nose: 'straight',
    glasses: true,
    mark: undefined,
  }),
  1261: person('boy', PALE, ['#4A3A20', 'short', 'bangs'], 'shoot', 'smile', { brow: 'calm' }),
  1270: person('elder', '#A87C54', ['#8E8460', 'long', 'swept'], 'banyan', 'smile', {
    beard: 'roots',
    build: 'giant',
    nose: 'broad',
    eyes: 'merry',
    brow: 'calm',
  }),
  1280: person('lady', FAIR, ['#2A6A6E', 'mane', 'spikes'], 'thunder', 'firm', { mark: undefined }),
  1281: person('man', TAN, ['#7A3E1E', 'tail', 'swept'], 'band', 'grin', {
    beard: 'full',
    weapon: 'axe',
    eyes: 'merry',
    brow: 'calm',
  }),
  /* ---- water ---- */
  1310: person('youth', TAN, [INK, 'none', 'sweep'], 'fin', 'grin'),
  1320: person('lady', FAIR, ['#E9DFD2', 'long', 'bangs'], 'nautilus', 'smile', {
    dress: 'robe',
    quiver: false,
    ribbon: '#CDF1F1',
    stance: { sink: 1, lean: -2, farAim: 58, farReach: 0.8, farWeapon: -92, nearAim: 62, nearReach: 0.6 },
  }),
  1321: person('boy', TAN, [INK, 'bald', 'tuft'], 'none', 'grin'),
  1330: person('girl', PALE, ['#BFD8F0', 'long', 'parted'], 'snow', 'smile', { weapon: 'brush' }),
  1331: person('lady', PALE, ['#4A5AA8', 'long', 'swept'], 'veil', 'firm', { eyes: 'sleepy' }),
  1340: person('man', FAIR, ['#3A3A56', 'tail', 'swept'], 'boatman', 'smile', {
    beard: 'moustache',
    eyes: 'sleepy',
    build: 'slight',
  }),
  1341: person('amazon', TAN, [INK, 'braid', 'swept'], 'kerchief', 'firm', { build: 'slight' }),
  1350: person('mother', FAIR, ['#2E4A44', 'spiral', 'swept'], 'tea', 'smile', {
    weapon: 'teapot',
    eyes: 'merry',
    build: 'slight',
  }),
  1360: person('man', PALE, ['#8FB8DC', 'tail', 'sweep'], 'frost', 'firm', { build: 'slight', jaw: 'slim' }),
  1361: person('girl', PALE, ['#8FE0EC', 'short', 'icicles'], 'none', 'grin', { brow: 'stern' }),
  1370: person('amazon', BROWN, ['#E8E0D0', 'braid', 'swept'], 'wave', 'smile', {
    weapon: 'anchor',
    mark: undefined,
  }),
  1371: person('giant', '#BCB2AC', ['#7E8694', 'bald', 'bald'], 'stoneBoat', 'firm', {
    beard: 'full',
    weapon: 'bricks',
  }),
  1380: person('amazon', WARM, ['#2F6AA8', 'short', 'curls'], 'band', 'grin', { weapon: 'oar' }),
  1381: person('boy', BROWN, ['#4A3A34', 'short', 'spikes'], 'crab', 'grin', { weapon: 'oar' }),
  /* ---- fire ---- */
  1411: person('man', TAN, ['#5A4448', 'none', 'sweep'], 'embers', 'firm', { beard: 'full' }),
  1412: person('girl', FAIR, ['#E89A5A', 'short', 'bangs'], 'moth', 'smile', { brow: 'calm' }),
  1420: person('girl', FAIR, ['#E0522A', 'twin', 'spikes'], 'fireworks', 'grin', {
    scarf: '#F2B441',
    mark: undefined,
    stance: {
      sink: 6,
      lean: -7,
      farStep: 12,
      nearStep: -14,
      farAim: -24,
      farReach: 1,
      farWeapon: -100,
      nearAim: 112,
      nearReach: 0.62,
    },
  }),
  1421: person('boy', WARM, ['#3A2430', 'short', 'flame'], 'crackers', 'grin'),
  1430: person('fellow', WARM, ['#3A1E26', 'short', 'swept'], 'jackpot', 'grin', {
    beard: 'full',
    eyes: 'merry',
  }),
  1431: person('boy', FAIR, ['#F0622E', 'short', 'flame'], 'none', 'firm', { freckles: true }),
  1440: person('youth', FAIR, [INK, 'tail', 'sweep'], 'carousel', 'grin', { beard: 'moustache' }),
  1441: person('lady', PALE, [INK, 'twin', 'parted'], 'riddles', 'smile', { mark: '#E0543F' }),
  1450: person('mother', WARM, ['#7A3226', 'bun', 'parted'], 'kerchief', 'smile'),
  1451: person('fellow', FAIR, ['#E08A3A', 'short', 'curls'], 'none', 'smile', { beard: 'moustache' }),
  1460: person('girl', TAN, ['#B8502E', 'mane', 'spikes'], 'pinwheel', 'grin'),
  1470: person('giant', WARM, ['#3A2226', 'short', 'swept'], 'wok', 'smile', {
    beard: 'long',
    weapon: 'wok',
    brow: 'calm',
  }),
  1480: person('giant', TAN, ['#C83A22', 'mane', 'swept'], 'bull', 'grin', { beard: 'braided' }),
  1481: person('youth', WARM, [INK, 'none', 'swept'], 'lion', 'grin', { eyes: 'round', brow: 'calm' }),
  /* ---- earth ---- */
  1510: person('lady', TAN, [CHESTNUT, 'none', 'swept'], 'desert', 'smile'),
  1511: person('boy', BROWN, ['#3E3228', 'short', 'sweep'], 'lotusLeaf', 'grin', {
    freckles: true,
    brow: 'calm',
  }),
  1520: person('girl', TAN, ['#8E8A94', 'tail', 'bangs'], 'band', 'grin', { freckles: true }),
  1530: person('amazon', WARM, ['#6A2E1E', 'braid', 'parted'], 'rider', 'grin', { build: 'slight' }),
  1531: person('giant', BROWN, [INK, 'bald', 'bald'], 'towel', 'grin', { beard: 'stubble' }),
  1540: person('lady', WARM, ['#6A3A2A', 'bun', 'parted'], 'figurines', 'smile'),
  1541: person('fellow', FAIR, [CHESTNUT, 'short', 'sweep'], 'dough', 'grin', { eyes: 'round' }),
  1551: person('man', WARM, [INK, 'none', 'swept'], 'physician', 'firm', {
    beard: 'long',
    glasses: true,
    build: 'slight',
  }),
  1552: person('mother', PALE, ['#8A5A34', 'bun', 'parted'], 'ladle', 'smile'),
  1560: person('amazon', TAN, ['#3A1E1A', 'braid', 'parted'], 'pathfinder', 'grin'),
  1561: person('elder', '#D8C8BC', ['#D8D4D0', 'long', 'swept'], 'stalagmite', 'smile', {
    beard: 'long',
    eyes: 'sleepy',
  }),
  1570: person('giant', TAN, ['#4A2E24', 'short', 'swept'], 'peak', 'firm', { beard: 'braided' }),
  1571: person('man', TAN, ['#7A4426', 'none', 'block'], 'none', 'firm', {
    eyes: 'small',
    weapon: 'bricks',
    build: 'stout',
  }),
  1580: person('amazon', BROWN, ['#5A4A2E', 'mane', 'bangs'], 'horns', 'firm'),
};
