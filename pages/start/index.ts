/** Editions with an account screen of their own, played in browsers. */
import { start } from './services';

start({ loginPanel: 'login', notice: 1 });
