import type { Shelf } from './Store';

/** The owner of saved state: a player, or the world. */
export interface Keeper {
  readonly shelf: Shelf;
}

type Fields = Record<string, unknown>;

const names = new Set<string>();

/**
 * A feature's own part of what is kept, under a name of its own: plain data, as JSON can hold it. Ask for it anew in
 * every request and after every `await`: asking is what has it saved, or put back.
 * `const city = part('city', () => ({ levels: [0, 0] }));  city(player).levels[0] = 1;`
 *
 * Fields that an older state lacks get their defaults. `mend` then sees it once a start, for what defaults can't do:
 * ids that the tables no longer have, new fields in the members of a list.
 */
export function part<T extends object>(
  name: string,
  empty: () => T,
  mend?: (saved: T) => void,
): (keeper: Keeper) => T {
  if (names.has(name)) throw new Error(`Two parts are called "${name}"`);
  names.add(name);
  const open = (saved?: object) => {
    if (!saved) return empty();
    fillIn(saved as Fields, empty() as Fields);
    mend?.(saved as T);
    return saved as T;
  };
  return (keeper) => keeper.shelf.use(name, open);
}

const hasFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Numeric keys are ids in a collection, not fields: one that is missing was removed, and gets no default. */
function fillIn(saved: Fields, defaults: Fields) {
  for (const [key, value] of Object.entries(defaults)) {
    const own = saved[key];
    if (hasFields(own) && hasFields(value)) fillIn(own, value);
    else if (own === undefined && !/^\d+$/.test(key)) saved[key] = value;
  }
}
