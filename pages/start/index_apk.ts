/** Editions in an app shell, which keeps the files. */
import { start } from './services';

start({ loginPanel: 'login', iscache: true, notice: 1 });
