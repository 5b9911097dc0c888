/** Serves the client's pages and the content as plain files. */
import { createReadStream, type Stats } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, posix } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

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

/** Types worth compressing; pictures and sounds are compressed already. */
const packable = ['.html', '.js', '.css', '.json', '.atlas', '.sk', '.data', '.mp'];

/** A cache of compressed files. */
const packed = new Map<string, { tag: string; data: Promise<Buffer> }>();

/**
 * Files whose address changes with their content may be cached for good: client chunks have a hash in their names, and
 * content is requested by version. The list of versions is never cached.
 */
const isLasting = (address = '') =>
  /^\/assets\/.+-[\w-]{8}\.\w+$/.test(address) || /(?<!^\/version\.data)\?v=[0-9a-f]{6}$/.test(address);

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
    await sendFile(file, found, rq, rs);
    return true;
  }
  return false;
}

async function sendFile(file: string, { size, mtimeMs }: Stats, rq: IncomingMessage, rs: ServerResponse) {
  const tag = `"${size.toString(36)}-${mtimeMs.toString(36)}"`;
  rs.setHeader('ETag', tag);
  rs.setHeader('Cache-Control', isLasting(rq.url) ? 'public, max-age=31536000, immutable' : 'no-cache');
  rs.setHeader('Content-Type', types[extname(file)] ?? 'application/octet-stream');
  const isHead = rq.method === 'HEAD';
  if (rq.headers['if-none-match'] === tag) rs.writeHead(304).end();
  else if (packable.includes(extname(file)) && /\bgzip\b/.test(String(rq.headers['accept-encoding']))) {
    const data = await pack(file, tag);
    rs.writeHead(200, { 'Content-Encoding': 'gzip', 'Content-Length': data.length, Vary: 'Accept-Encoding' });
    rs.end(isHead ? undefined : data);
  } else {
    rs.writeHead(200, { 'Content-Length': size });
    if (isHead) rs.end();
    else await pipeline(createReadStream(file), rs);
  }
}

function pack(file: string, tag: string): Promise<Buffer> {
  let known = packed.get(file);
  if (known?.tag !== tag) {
    known = { tag, data: readFile(file).then((data) => promisify(gzip)(data, { level: 9 })) };
    packed.set(file, known);
    known.data.catch(() => packed.delete(file));
  }
  return known.data;
}

/** The path below a folder that an address names; nothing when it points outside or at a hidden file. */
export function localPath(address: string): string | undefined {
  try {
    const path = posix.normalize(decodeURIComponent(address.split('?')[0]));
    if (path.split(/[\\/]/).some((part) => part.startsWith('.')) || path.includes('\0')) return undefined;
    return path.endsWith('/') ? `${path}index.html` : path;
  } catch {
    return undefined;
  }
}
