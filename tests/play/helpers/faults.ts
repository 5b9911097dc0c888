/** What went wrong on a page or in a server while the game went on. */
export const faults: string[] = [];

const expected: RegExp[] = [];

/** Lets a fault pass that the running test is about to cause on purpose. */
export function allowFault(pattern: RegExp) {
  expected.push(pattern);
}

export function noteFault(fault: string) {
  if (!expected.some((pattern) => pattern.test(fault))) faults.push(fault);
}

/** Throws what has gathered since the last time. */
export function throwFaults() {
  expected.length = 0;
  const found = faults.splice(0);
  if (found.length) throw new Error(`The game went on, but:\n${[...new Set(found)].join('\n')}`);
}
