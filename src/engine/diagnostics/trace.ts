import { probe } from './probe';

/** Where the engine reports what is missing or went wrong; each text once. The client puts its own log here. */
export const trace = { write: (text: string): void => console.warn(text) };

const MAX_REMEMBERED = 1000;
/** Separate limits, so that many missing pictures can't crowd out an exception. */
const told = { missing: new Set<string>(), thrown: new Set<string>() };

/** For what is missing or damaged: the game goes on, a play-through fails. */
export function traceOnce(text: string) {
  if (!isNew(text, told.missing)) return;
  trace.write(text);
  probe?.report(text);
}

/** Reports a caught exception once: in the log, and as an error of the page. */
export function reportFault(error: unknown) {
  const text = error instanceof Error ? (error.stack ?? error.message) : String(error);
  if (!isNew(text, told.thrown)) return;
  trace.write(text);
  globalThis.reportError?.(error);
}

function isNew(text: string, known: Set<string>): boolean {
  if (known.has(text) || known.size >= MAX_REMEMBERED) return false;
  known.add(text);
  return true;
}
