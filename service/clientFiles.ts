import {createReadStream} from 'node:fs';
import {stat} from 'node:fs/promises';
import type {IncomingMessage, ServerResponse} from 'node:http';
import {extname, join, normalize, sep} from 'node:path';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.txt': 'text/plain; charset=utf-8',
};

/** The file's size, or nothing where there is no such file. */
const sizeOf = async (path: string) => {
  const found = await stat(path).catch(() => null);
  return found?.isFile() ? found.size : undefined;
};

/** Sends a file of the folder; false when there is none. Players ask for a part of a film only. */
export const sendFile = async (
  folder: string,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
  headers: Record<string, string> = {},
) => {
  const file = normalize(join(folder, path));
  const size = file.startsWith(normalize(folder) + sep) ? await sizeOf(file) : undefined;
  if (size === undefined) {
    return false;
  }
  const range = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '');
  const start = range?.[1] ? Number(range[1]) : range?.[2] ? size - Number(range[2]) : 0;
  const end = range?.[1] && range[2] ? Math.min(Number(range[2]), size - 1) : size - 1;
  if (range && (start < 0 || start > end)) {
    response.writeHead(416, {'Content-Range': `bytes */${size}`}).end();
    return true;
  }
  response.writeHead(range ? 206 : 200, {
    'Content-Type': types[extname(file).toLowerCase()] ?? 'application/octet-stream',
    'Content-Length': Math.max(0, end - start + 1),
    'Accept-Ranges': 'bytes',
    'Cache-Control': 'no-cache',
    ...headers,
    ...(range && {'Content-Range': `bytes ${start}-${end}/${size}`}),
  });
  if (request.method === 'HEAD' || size === 0) {
    response.end();
  } else {
    createReadStream(file, {start, end})
      .on('error', () => response.destroy())
      .pipe(response);
  }
  return true;
};

const noClient =
  '<!doctype html><title>No client here</title><p>The service runs, but was started without a built client. Its controls are at <a href="/control">/control</a>.';

/** The built client: its files, and its one page for every address that a screen can have. */
export const sendClient = async (
  folder: string | undefined,
  request: IncomingMessage,
  response: ServerResponse,
) => {
  const {pathname} = new URL(request.url ?? '/', 'http://client');
  let path = pathname;
  try {
    path = decodeURIComponent(pathname);
  } catch {
    // Not an encoded path: no file has such a name, so the page answers.
  }
  // A build gives each changed file a new name, so the browser may keep what it has.
  const isNamedByContent = path.startsWith('/_expo/static/');
  const headers: Record<string, string> = isNamedByContent
    ? {'Cache-Control': 'public, max-age=31536000, immutable'}
    : {};
  if (folder && !path.includes('\0')) {
    if (await sendFile(folder, path, request, response, headers)) {
      return;
    }
    const isFile = isNamedByContent || path.startsWith('/assets/');
    if (!isFile && (await sendFile(folder, 'index.html', request, response))) {
      return;
    }
  }
  response.writeHead(404, {'Content-Type': types['.html']}).end(folder ? 'Not found' : noClient);
};
