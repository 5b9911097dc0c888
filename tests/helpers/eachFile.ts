/** Runs before every file of tests. */
import { startClock } from './clock';

startClock();

// What a browser reports as an error of its page fails a rule where it happens.
globalThis.reportError ??= (error) => {
  throw error;
};
