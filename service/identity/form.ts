/*
 * Reads posted forms up to a fixed length and sends HTML pages that browsers must not store.
 */
import type {IncomingMessage, ServerResponse} from 'node:http';

const longestForm = 10_000;

export const readForm = async (request: IncomingMessage) => {
  let text = '';
  for await (const part of request) {
    text += part;
    // Checked after each part, so reading ends early instead of collecting an overlong body.
    if (text.length > longestForm) {
      throw new Error('The form is too long.');
    }
  }
  return new URLSearchParams(text);
};

export const sendPage = (response: ServerResponse, html: string, status = 200) => {
  response
    .writeHead(status, {'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store'})
    .end(html);
  // Lets a page handler return this call directly to say that the request is answered.
  return true;
};
