import { heroes, monsters } from './cast';
import { heroFigure } from './hero/figure';
import { heroLook, roleLook } from './hero/looks';
import { monster } from './monsters/monsters';
import type { Figure } from './rig/types';

/** Anybody by the figure number of the tables; `role1` and `role2` are the player as man and woman. */
export function figureOf(who: string): Figure {
  if (who.startsWith('role')) return heroFigure(roleLook(+who.slice(4)));
  const hero = heroes().find(({ res }) => res === who);
  if (hero) return heroFigure(heroLook(hero.id, hero.wishes));
  const beast = monsters().find(({ res }) => res === who);
  if (beast) return monster(beast.look);
  throw new Error(`There is no figure ${who}`);
}
