/** Editions in an app shell whose channel logs the player in. */
import { start } from './services';

start({ iscache: true, notice: 1 });
