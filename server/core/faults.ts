const MAX_REMEMBERED = 1000;
const told = new Set<string>();
let day = '';

/** Logs a warning once a day. Like every line on the error stream, it fails a play-through. */
export function warnOnce(text: string) {
  const today = new Date().toDateString();
  if (day !== today) told.clear();
  day = today;
  if (told.has(text) || told.size >= MAX_REMEMBERED) return;
  told.add(text);
  console.warn(text);
}
