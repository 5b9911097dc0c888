/** Who keeps state: a player, or the whole world. */
export interface Keeper {
  readonly parts: Record<string, object>;
}

/**
 * A feature's own part of what is kept, under a name of its own. What an older state lacks starts empty:
 * `const city = part('city', () => ({ levels: [0, 0] }));  city(player).levels[0] = 1;`
 */
export function part<T extends object>(name: string, empty: () => T): (keeper: Keeper) => T {
  const opened = new WeakMap<Keeper, T>();
  return (keeper) => {
    let own = opened.get(keeper);
    if (!own) {
      own = Object.assign(empty(), keeper.parts[name]);
      keeper.parts[name] = own;
      opened.set(keeper, own);
    }
    return own;
  };
}
