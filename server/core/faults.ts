const MAX_REMEMBERED = 1000;
const told = new Set<string>();

/** Logs a warning once. Like every line on the error stream, it fails a play-through. */
export function warnOnce(text: string) {
  if (told.has(text) || told.size >= MAX_REMEMBERED) return;
  told.add(text);
  console.warn(text);
}
