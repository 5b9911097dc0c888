/** Where the engine reports what is missing or went wrong; each text once. The client puts its own log here. */
export const trace = { write: (text: string): void => console.warn(text) };

const MOST_REMEMBERED = 1000;
const told = new Set<string>();

export function traceOnce(text: string) {
  if (told.has(text) || told.size >= MOST_REMEMBERED) return;
  told.add(text);
  trace.write(text);
}
