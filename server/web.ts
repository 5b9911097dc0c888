/** Serves the client's pages and the content as plain files. */
import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.atlas': 'application/json; charset=utf-8',
  '.sk': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.wav': 'audio/wav',
  '.woff2': 'font/woff2',
};

/** Answers a request with the first folder's file of that path; false when none has it. */
export async function serveFile(
  folders: string[],
  rq: IncomingMessage,
  rs: ServerResponse,
): Promise<boolean> {
  if (rq.method !== 'GET' && rq.method !== 'HEAD') return false;
  const path = localPath(rq.url ?? '/');
  if (path === undefined) return false;
  for (const folder of folders) {
    const file = join(folder, path);
    const found = await stat(file).catch(() => undefined);
    if (!found?.isFile()) continue;
    const tag = `"${found.size.toString(36)}-${found.mtimeMs.toString(36)}"`;
    rs.setHeader('ETag', tag);
    rs.setHeader('Cache-Control', 'no-cache');
    rs.setHeader('Content-Type', types[extname(file)] ?? 'application/octet-stream');
    if (rq.headers['if-none-match'] === tag) rs.writeHead(304).end();
    else {
      rs.writeHead(200, { 'Content-Length': found.size });
      if (rq.method === 'HEAD') rs.end();
      else createReadStream(file).pipe(rs);
    }
    return true;
  }
  return false;
}

/** The path below a folder that an address names; nothing when it points outside or at a hidden file. */
export function localPath(address: string): string | undefined {
  try {
    const path = normalize(decodeURIComponent(address.split('?')[0]));
    if (path.split(/[\\/]/).some((part) => part.startsWith('.')) || path.includes('\0')) return undefined;
    return path.endsWith('/') ? `${path}index.html` : path;
  } catch {
    return undefined;
  }
}
