/** Pages that say all there is to say themselves. */
import { start } from './services';

start({});
