/**
 * Effects as frame animations (`.atlas` with its picture beside it), from the content folder's root:
 * - `effect/<name>`: of screens and of the world, listed in `sample/effects/signs/`;
 * - `magic/<effect>`: of skills and lasting states, by the number that tables name, and `magic/hit_<element>`, where
 *   something that flew arrives;
 * - `magic/AllMagic.mp`: how the effects of skills start, fly and follow each other;
 * - `skillname/<skill>.png`: the names that are called out before great skills.
 */
import { sheet } from '../art/kit/brush';
import { encode } from '../art/kit/encode';
import { font } from '../art/kit/fonts';
import { writeGold } from '../art/kit/text';
import { type Buff, buffEffect } from '../effects/buffs';
import { type Effect, film } from '../effects/effect';
import type { Element } from '../effects/light';
import { type Magic, magicFile } from '../effects/magic';
import { SIGNS } from '../effects/signs/signs';
import { type SkillLook, scaleOf, skillEffect } from '../effects/skills/skills';
import { FACTIONS, rowsOf } from '../figures/cast';
import { type Files, type Job, maker } from '../maker';

type Order = { path: string } & (
  | { sign: string }
  | { skill: SkillLook }
  | { buff: Buff }
  | { list: Listed[] }
  | { names: [id: string, name: string][] }
);

/** An effect of the list, and what shows it. */
interface Listed {
  name: string;
  kind: Magic['kind'];
  host: Magic['host'];
  point: string;
  all: boolean;
  /** The picture of another effect, when it reuses one. */
  res?: string;
  look: { skill: SkillLook } | { buff: Buff };
}

/** Picture quality of effects, and of those in fights, whose frames are seen for a twentieth of a second. */
const QUALITY = 82;
const FLEETING = 50;

const NONE = '65535';
const ELEMENTS: Element[] = ['gold', 'wood', 'earth', 'water', 'fire', 'lamp'];
/** The greatest storms end with a second beat, whose picture is the next number. */
const ECHOES = ['23211', '28511'];
const echoOf = (name: string) => `${+name + 1}`;

function skills(): Listed[] {
  return rowsOf('skill', 'effect')
    .filter((row) => row.effect !== NONE)
    .map((row): Listed => {
      const point = row['~point'] || '1';
      return {
        name: row.effect,
        kind: row['~kind'] as Magic['kind'],
        host: row['~host'] as Magic['host'],
        point,
        all: row['~all'] === '1',
        look: {
          skill: {
            shape: row['~shape'],
            element: FACTIONS[row['~element']] ?? 'lamp',
            seed: +row.effect,
            point,
          },
        },
      };
    });
}

/** Blows in the world: "0" of monsters and other players, "22" on everybody whom the player's own skill reaches. */
const blows = (): Listed[] =>
  Object.entries({ 0: 'earth', 22: 'lamp' } as const).map(([name, element]) => ({
    name,
    kind: 'LAUNCH',
    host: 'TARGET',
    point: '1',
    all: false,
    res: `hit_${element}`,
    look: { skill: hitOf(element) },
  }));

const buffs = (): Listed[] =>
  rowsOf('buff', 'res').map((row) => ({
    name: row.res,
    kind: 'LAUNCH',
    host: 'TARGET',
    point: row['~point'],
    all: false,
    look: {
      buff: {
        icon: row['~icon'],
        tint: row['~tint'],
        good: row.is_good === '1',
        point: row['~point'],
        stays: row.continued === '1',
      },
    },
  }));

const effectOf = (order: { sign: string } | { skill: SkillLook } | { buff: Buff }): Effect =>
  'sign' in order ? SIGNS[order.sign] : 'skill' in order ? skillEffect(order.skill) : buffEffect(order.buff);

const lifeOf = ({ frames, interval }: Effect) => frames * interval;
const hitOf = (element: Element): SkillLook => ({ shape: 'bash', element, seed: 3, point: '1' });

function magicOf({ name, look, ...magic }: Listed): Magic {
  const main = { res: name, ...magic, life: lifeOf(effectOf(look)) };
  if ('buff' in look) return { ...main, scale: 100 };
  const { shape, element } = look.skill;
  const scale = scaleOf(shape);
  if (ECHOES.includes(name)) {
    const echo = skillEffect({ ...look.skill, shape: 'echo' });
    return { ...main, scale, next: { res: echoOf(name), life: lifeOf(echo), scale: scaleOf('echo') } };
  }
  if (magic.kind !== 'FLY') return { ...main, scale };
  return {
    ...main,
    scale,
    next: { res: `hit_${element}`, life: lifeOf(skillEffect(hitOf(element))), scale: 80 },
  };
}

/** Skills above this number are rage skills. */
const ORDINARY = 2000;
const greatSkills = () =>
  rowsOf('skill', 'id')
    .filter(({ id }) => +id > ORDINARY)
    .map(({ id, name }): [string, string] => [id, name]);

const LETTER = 44;

const called = (name: string) =>
  sheet(name.length * LETTER + 24, LETTER + 20, (ctx) =>
    writeGold(ctx, name, 12, LETTER / 2 + 10, LETTER, { face: font.brush }),
  );

export default maker<Order>({
  jobs() {
    const list = [...skills(), ...buffs()];
    const orders: Order[] = [
      ...Object.keys(SIGNS).map((sign) => ({ path: `effect/${sign}`, sign })),
      ...ELEMENTS.map((element) => ({ path: `magic/hit_${element}`, skill: hitOf(element) })),
      ...list.map(({ name, look }) => ({ path: `magic/${name}`, ...look })),
      ...list.flatMap(({ name, look }) =>
        ECHOES.includes(name) && 'skill' in look
          ? [{ path: `magic/${echoOf(name)}`, skill: { ...look.skill, shape: 'echo' } }]
          : [],
      ),
      { path: 'magic/AllMagic.mp', list: [...list, ...blows()] },
      { path: 'skillname', names: greatSkills() },
    ];
    return orders.map((args): Job<Order> => ({ name: args.path, args }));
  },

  make(order): Files {
    const { path } = order;
    if ('names' in order)
      return Object.fromEntries(order.names.map(([id, name]) => [`${path}/${id}.png`, encode(called(name))]));
    if ('list' in order)
      return { [path]: magicFile(Object.fromEntries(order.list.map((each) => [each.name, magicOf(each)]))) };
    const image = `${path.slice(path.indexOf('/') + 1)}.png`;
    const { atlas, picture } = film(image, effectOf(order));
    return {
      [`${path}.atlas`]: JSON.stringify(atlas),
      [`${path}.png`]: encode(picture, path.startsWith('magic/') ? FLEETING : QUALITY),
    };
  },
});
