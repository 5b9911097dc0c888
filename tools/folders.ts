/** Where the project lies, and where what is built goes. */
import { resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
export const contentFolder = resolve(root, process.env.CONTENT ?? 'out/content');
export const clientFolder = resolve(root, process.env.CLIENT_OUT ?? 'out/client');
export const shotsFolder = resolve(root, 'out/shots');
