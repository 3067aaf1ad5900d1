import {createReadStream} from 'node:fs';
import {stat} from 'node:fs/promises';
import type {IncomingMessage, ServerResponse} from 'node:http';
import {extname, join, resolve, sep} from 'node:path';
import {Readable} from 'node:stream';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.aspx': 'text/html; charset=utf-8',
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
  '.wav': 'audio/wav',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.docx': 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  '.pptx': 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  '.xlsx': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  '.glb': 'model/gltf-binary',
  '.obj': 'text/plain; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
};

type Content = {
  size: number;
  type: string;
  /** The bytes from one place to another, both included. */
  read(part: {start: number; end: number}): Readable;
};

/** Players ask for a part of a film at a time, and can't jump in it when they get the whole. */
export const sendContent = (
  {size, type, read}: Content,
  request: IncomingMessage,
  response: ServerResponse,
  headers: Record<string, string> = {},
) => {
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const isPart = Boolean(from || to);
  const start = from ? Number(from) : to ? Math.max(0, size - Number(to)) : 0;
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  if (isPart && start > end) {
    response.writeHead(416, {'Content-Range': `bytes */${size}`}).end();
    return;
  }
  response.writeHead(isPart ? 206 : 200, {
    'Content-Type': type,
    'Content-Length': end - start + 1,
    'Accept-Ranges': 'bytes',
    'Cache-Control': 'no-cache',
    ...headers,
    ...(isPart && {'Content-Range': `bytes ${start}-${end}/${size}`}),
  });
  if (request.method === 'HEAD' || size === 0) {
    response.end();
  } else {
    read({start, end})
      .on('error', () => response.destroy())
      .pipe(response);
  }
};

export const sendBytes = (
  {type, content}: {type: string; content: Buffer},
  request: IncomingMessage,
  response: ServerResponse,
) => {
  const read: Content['read'] = ({start, end}) => Readable.from([content.subarray(start, end + 1)]);
  sendContent({size: content.length, type, read}, request, response);
};

/** Sends a file of the folder; false when it holds none of this name. */
export const sendFile = async (
  folder: string,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
  headers?: Record<string, string>,
) => {
  const file = resolve(join(folder, path));
  const isInside = file.startsWith(resolve(folder) + sep) && !file.includes('\0');
  const found = isInside ? await stat(file).catch(() => null) : null;
  if (!found?.isFile()) {
    return false;
  }
  const type = types[extname(file).toLowerCase()] ?? 'application/octet-stream';
  const read: Content['read'] = part => createReadStream(file, part);
  sendContent({size: found.size, type, read}, request, response, headers);
  return true;
};
