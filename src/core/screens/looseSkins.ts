const lists = import.meta.glob<readonly string[]>('../../layouts/**/loose.ts', {
  eager: true,
  import: 'looseSkins',
});

/** The skins that are files of their own: every package of layouts names its own in a `loose.ts`. */
export const looseSkins: ReadonlySet<string> = new Set(Object.values(lists).flat());
