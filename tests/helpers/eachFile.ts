/** Runs before every file of tests. */
import { startClock } from './clock';

startClock();
