/** An object pool by kind, for what is created and discarded all the time. */
export class Pool {
  private static readonly _kept = new Map<string, object[]>();

  /** A pooled object of the kind, else a new one. Objects are reset before they are given back. */
  static take<T extends object>(kind: string, create: () => T): T {
    return (Pool._kept.get(kind)?.pop() as T | undefined) ?? create();
  }

  /** Giving the same object back twice counts once. */
  static give(kind: string, one: object) {
    const kept = Pool._kept.get(kind);
    if (!kept) Pool._kept.set(kind, [one]);
    else if (!kept.includes(one)) kept.push(one);
  }

  static clear(kind: string): object[] {
    const kept = Pool._kept.get(kind) ?? [];
    Pool._kept.delete(kind);
    return kept;
  }
}
