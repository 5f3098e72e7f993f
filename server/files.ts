/*
 * Turns a body or a file on disk into an HTTP answer. The folder handler maps an address to a path
 * below its root, reads it and passes the bytes on to be tagged, perhaps compressed, and queued.
 * All finished bodies share one queue, which is worked off in short rounds between other events.
 * Tags and compressed copies are remembered for as long as the byte array they belong to exists.
 */
import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const compress = promisify(gzip);
const WORTH_COMPRESSING = 1000;

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.txt': 'text/plain; charset=utf-8',
};

/** Milliseconds that files may take in a row: players' messages don't wait behind hundreds of them. */
const ROUND = 10;
const outgoing: (() => void)[] = [];

/** Sends a file when its turn comes. */
function sendInTurn(send: () => void): void {
  outgoing.push(send);
  // Only the first entry starts a round. While the queue holds anything, a round is already
  // planned or running and picks up what is added.
  if (outgoing.length === 1) setImmediate(sendSome);
}

function sendSome(): void {
  const began = performance.now();
  let sent = 0;
  try {
    while (sent < outgoing.length && performance.now() - began < ROUND) outgoing[sent++]();
  } finally {
    // Runs even if a send throws: that one is already counted in `sent`, so it is dropped and the
    // others still get their turn. If 10 ms are over after 3 of 200 files, 197 wait for the next
    // round.
    outgoing.splice(0, sent);
    if (outgoing.length) setImmediate(sendSome);
  }
}

/** What was found out about bytes that are sent again and again. */
interface Known {
  tag: string;
  packed?: Promise<Uint8Array>;
}
/**
 * Keyed by the array itself, not its content: tag and compressed copy are found again only if the
 * same array is passed, and its bytes must not change after that.
 */
const known = new WeakMap<Uint8Array, Known>();

function knownOf(bytes: Uint8Array): Known {
  const own = known.get(bytes) ?? { tag: `"${createHash('sha1').update(bytes).digest('base64url')}"` };
  known.set(bytes, own);
  return own;
}

/** Sends a page, compressed where that helps, or only word that the browser's copy is still good. */
export async function sendPage(
  request: IncomingMessage,
  response: ServerResponse,
  { status = 200, type, body }: { status?: number; type: string; body: Uint8Array | string },
): Promise<void> {
  const plain = typeof body === 'string' ? Buffer.from(body) : body;
  const own = knownOf(plain);
  const { tag } = own;
  response.setHeader('ETag', tag);
  response.setHeader('Content-Type', type);
  response.setHeader('Vary', 'Accept-Encoding');
  // The browser may keep a copy but has to ask each time, unless the caller has set a rule of its
  // own before.
  if (!response.hasHeader('Cache-Control')) response.setHeader('Cache-Control', 'no-cache');
  if (request.headers['if-none-match'] === tag) {
    response.writeHead(304).end();
    return;
  }
  const isText = /^text\/|json|javascript|svg/.test(type) && plain.length > WORTH_COMPRESSING;
  const squeeze = isText && /\bgzip\b/.test(String(request.headers['accept-encoding']));
  // The promise is kept, not its result, so requests that come during the compression wait for the
  // same one.
  if (squeeze) own.packed ??= compress(plain);
  const bytes = squeeze ? await own.packed! : plain;
  if (squeeze) response.setHeader('Content-Encoding', 'gzip');
  response.statusCode = status;
  response.setHeader('Content-Length', bytes.length);
  sendInTurn(() => response.end(request.method === 'HEAD' ? undefined : bytes));
}

/** Serves the files of one folder, and nothing outside it. */
export function folderHandler(folder: string) {
  const root = resolve(folder);
  return async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    try {
      // The query is cut off before decoding, so an encoded "%3F" stays part of the file name. A
      // malformed escape throws and ends in the 404 below.
      const path = decodeURIComponent((request.url ?? '/').replace(/\?.*/s, ''));
      let file = join(root, path);
      // `join` has resolved any ".." by now. The separator matters: without it, the root
      // "/srv/dist" would also let "/srv/dist-old/a.js" through.
      if (file !== root && !file.startsWith(root + sep)) throw new Error('outside');
      if ((await stat(file)).isDirectory()) file = join(file, 'index.html');
      const body = await readFile(file);
      // The build names these by their content.
      if (/-[\w-]{8}\.\w+$/.test(file)) response.setHeader('Cache-Control', 'max-age=31536000, immutable');
      const type = TYPES[extname(file)] ?? 'application/octet-stream';
      await sendPage(request, response, { type, body });
    } catch {
      response.writeHead(404, { 'Content-Type': 'text/plain' }).end('Not found');
    }
  };
}
