import type {IncomingMessage, ServerResponse} from 'node:http';
import {sendFile} from './sendFile';

const noClient =
  '<!doctype html><title>No client here</title><p>The service runs, but was started without a built client. Its controls are at <a href="/control">/control</a>.';

const decoded = (path: string) => {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
};

/** The built client: its files, and its one page for every address that a screen can have. */
export const sendClient = async (
  folder: string | undefined,
  request: IncomingMessage,
  response: ServerResponse,
) => {
  const path = decoded(request.url?.split('?')[0] ?? '/');
  // A build gives each changed file here a new name, so the browser may keep what it has.
  const isFile = /^\/(_expo\/static|assets)\//.test(path);
  const headers: Record<string, string> = isFile
    ? {'Cache-Control': 'public, max-age=31536000, immutable'}
    : {};
  const isSent =
    folder &&
    ((await sendFile(folder, path, request, response, headers)) ||
      (!isFile && (await sendFile(folder, 'index.html', request, response))));
  if (!isSent) {
    response
      .writeHead(404, {'Content-Type': 'text/html; charset=utf-8'})
      .end(isFile ? 'There is no such file.' : noClient);
  }
};
