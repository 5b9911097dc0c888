import { moments } from './neighbours';

/**
 * State that begins anew when the player comes back to a game that stood while the connection was gone. What the server
 * told before is forgotten then, as after a page load, so that what is asked for once is asked for again. All collections
 * of a new object must be empty.
 */
export function renewed<T extends object>(state: T): T {
  const first = Object.entries(state);
  moments.resumed.push(() => {
    for (const [key, value] of first) {
      if (value instanceof Map || value instanceof Set) value.clear();
      else if (Array.isArray(value)) value.length = 0;
      Reflect.set(state, key, value);
    }
  });
  return state;
}
