/** A piece of work of the content builder: a name of its own, and all that its files depend on besides code. */
export interface Job<A> {
  name: string;
  args: A;
  /** Files and folders, from the project's root, that `make` opens by a computed name. What it imports is known. */
  reads?: string[];
}

/** Files by their path below the content folder, such as `ui/publicUI.atlas`. */
export type Files = Record<string, Uint8Array | string>;

/**
 * A kind of content. Every file in `sample/makers/` exports one as its default: `jobs` lists what there is to
 * make, `make` makes one of them, in any process and any order. A job is made anew when its arguments change, or
 * the code that `make` reaches through imports.
 */
export interface Maker<A = unknown> {
  jobs(): Job<A>[] | Promise<Job<A>[]>;
  make(args: A, folder: string): Files | Promise<Files>;
  /** True for what describes the other files in the content folder (their versions): it runs after them. */
  last?: boolean;
}

export function maker<A>(definition: Maker<A>): Maker<A> {
  return definition;
}
