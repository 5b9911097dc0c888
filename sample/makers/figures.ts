/**
 * Everybody who moves, from the content folder's root:
 * - `spine/<spine>` for heroes and monsters, `rolespine/1` and `rolespine/2` for the player's own figure as man and
 *   woman: an `.sk` (one JSON with the DragonBones skeleton and its texture atlas) with its picture beside it;
 * - `rolespine/<id>`: the monsters of the idle screen;
 * - `general/<res>.atlas` and `monster/<res>.atlas`: the figure waiting, as a frame animation of one direction;
 *   `monster/<res>_wait`, `_move` and `_attack`: those who walk about the world, in five directions;
 * - `icon/general/<icon>.png`: heads of heroes and monsters, `icon/general/n<icon>.png`: their names;
 *   `icon/head/<sex>.png` and `icon/head/f<sex>.png`: the player's head, round and square;
 * - `other/action_b`: the skeleton of the band that announces a great skill.
 */
import { idleSkeletons } from '../../src/config/battle';
import { sheet } from '../art/kit/brush';
import { encode } from '../art/kit/encode';
import { titleFace } from '../art/kit/fonts';
import { write } from '../art/kit/text';
import { Sheet } from '../data/Sheet';
import { banner } from '../figures/banner';
import { heroes, monsters } from '../figures/cast';
import { heroFigure } from '../figures/hero/figure';
import { heroLook, roleLook, type Wishes } from '../figures/hero/looks';
import { type MonsterLook, monster } from '../figures/monsters/monsters';
import { type Built, buildFigure } from '../figures/rig/build';
import type { Figure } from '../figures/rig/types';
import { frameFiles, headOf, medallionOf } from '../figures/world';
import { type Files, maker } from '../maker';

type Who =
  | { kind: 'banner' }
  | { kind: 'idle'; look: MonsterLook }
  | { kind: 'role'; sex: number }
  | { kind: 'hero'; id: number; wishes: Wishes; res: string; icon: string; name: string }
  | { kind: 'monster'; look: MonsterLook; res: string; icon: string; name: string; boss: boolean };

interface Order {
  /** The skeleton's path without its ending. */
  path: string;
  who: Who;
}

function figureOf(who: Who): Figure {
  if (who.kind === 'banner') return banner();
  if (who.kind === 'role') return heroFigure(roleLook(who.sex));
  return who.kind === 'hero' ? heroFigure(heroLook(who.id, who.wishes)) : monster(who.look);
}

function idleMonsters(): Order[] {
  const walking = new Sheet('sample/tables/stage_monster.tsv').rows.filter(({ cells }) => cells.type === '1');
  const all = monsters();
  return idleSkeletons.flatMap((id, index) => {
    const { look } = all.find(({ res }) => res === walking[index]?.cells.res) ?? {};
    return look ? { path: `rolespine/${id}`, who: { kind: 'idle', look } } : [];
  });
}

/** Pixels a figure unit in the world; a boss towers above the rest. */
const SCALE = 0.42;
const BOSS_SCALE = 0.56;
const FRAMES = { wait: 8, move: 8, attack: 8 };

export default maker<Order>({
  jobs() {
    const all: Order[] = [
      { path: 'other/action_b', who: { kind: 'banner' } },
      ...[1, 2].map((sex): Order => ({ path: `rolespine/${sex}`, who: { kind: 'role', sex } })),
      ...heroes().map(
        ({ spine, ...hero }): Order => ({
          path: `spine/${spine}`,
          who: { kind: 'hero', ...hero },
        }),
      ),
      ...monsters().map(
        ({ spine, ...look }): Order => ({
          path: `spine/${spine}`,
          who: { kind: 'monster', ...look },
        }),
      ),
      ...idleMonsters(),
    ];
    return all.map((args) => ({ name: args.path, args }));
  },

  make({ path, who }) {
    const figure = figureOf(who);
    const built = buildFigure(path, figure);
    const { skeleton, atlas, page } = built;
    const files: Files = {
      [`${path}.sk`]: JSON.stringify({ skeleton, atlas }),
      [`${path}.png`]: encode(page),
    };
    if (who.kind === 'banner' || who.kind === 'idle') return files;
    const head = headOf(built, figure);
    if (who.kind === 'role') {
      files[`icon/head/f${who.sex}.png`] = encode(head);
      files[`icon/head/${who.sex}.png`] = encode(medallionOf(built, figure));
      return files;
    }
    files[`icon/general/${who.icon}.png`] = encode(head);
    files[`icon/general/n${who.icon}.png`] = encode(nameOf(who.name));
    const animate = animator(files, built);
    if (who.kind === 'hero') animate(`general/${who.res}`, 'wait', SCALE);
    else {
      const scale = who.boss ? BOSS_SCALE : SCALE;
      for (const animation of ['wait', 'move', 'attack'] as const)
        animate(`monster/${who.res}_${animation}`, animation, scale, 5);
      // The same frames, once: five directions are only a longer list.
      files[`monster/${who.res}.atlas`] = files[`monster/${who.res}_wait.atlas`];
    }
    return files;
  },
});

const NAME = 30;

const nameOf = (name: string) =>
  sheet(name.length * (NAME + 1) + 10, NAME + 12, (ctx) =>
    write(ctx, name, 5, NAME / 2 + 6, NAME, '#FFF6E0', {
      face: titleFace(NAME),
      stroke: '#2A1420',
      spread: 1,
    }),
  );

const animator =
  (files: Files, built: Built) =>
  (path: string, animation: keyof typeof FRAMES, scale: number, dirs = 1) => {
    Object.assign(files, frameFiles(built, path, { animation, count: FRAMES[animation], scale, dirs }));
  };
