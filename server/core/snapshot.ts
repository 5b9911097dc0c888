/** Immutable deep copies of plain data. Each shares its unchanged branches with the one before. */

type Fields = Record<string, unknown>;

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** A copy of a value. It is `last` itself when nothing differs from that, and then nothing was copied. */
export function snapshot(value: unknown, last?: unknown): unknown {
  if (!isObject(value)) return value;
  if (Array.isArray(value)) return ofList(value, Array.isArray(last) ? last : undefined);
  return ofFields(value, isObject(last) && !Array.isArray(last) ? last : undefined);
}

function ofList(list: unknown[], last?: unknown[]): unknown[] {
  let copy = last?.length === list.length ? last : (last?.slice(0, list.length) ?? []);
  for (let at = 0; at < list.length; at++) {
    const item = snapshot(list[at], last?.[at]);
    if (at < copy.length && Object.is(item, copy[at])) continue;
    if (copy === last) copy = [...last];
    copy[at] = item;
  }
  return copy;
}

function ofFields(fields: Fields, last?: Fields): Fields {
  const keys = Object.keys(fields);
  let changed: Map<string, unknown> | undefined;
  for (const key of keys) {
    const before = last?.[key];
    const now = snapshot(fields[key], before);
    if (Object.is(now, before) && (now !== undefined || (last && key in last))) continue;
    changed ??= new Map();
    changed.set(key, now);
  }
  if (last && !changed && Object.keys(last).length === keys.length) return last;
  return Object.fromEntries(keys.map((key) => [key, changed?.has(key) ? changed.get(key) : last?.[key]]));
}

/**
 * Rolls an object back to a snapshot. Fields that differ are replaced, not mutated: their current values may be shared,
 * such as a table's row.
 */
export function restore(target: object, copy: unknown) {
  const [fields, before] = [target, copy] as Fields[];
  for (const key of Object.keys(fields)) if (!Object.hasOwn(before, key)) delete fields[key];
  for (const [key, value] of Object.entries(before))
    if (snapshot(fields[key], value) !== value) fields[key] = structuredClone(value);
  if (Array.isArray(target)) target.length = before.length as number;
}
