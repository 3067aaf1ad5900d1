import {randomUUID} from 'node:crypto';
import {fileURLToPath} from 'node:url';
import type {FastifyInstance, FastifyReply} from 'fastify';
import {sendBytes, sendFile} from '../sendFile';
import type {Service} from '../service';

const largestBlock = 64 * 1024 * 1024;
const writeTime = 3_600_000;
const ownFiles = fileURLToPath(new URL('../files', import.meta.url));

export type Blob = {
  /** Part of the address that may write. */
  key: string;
  /** In milliseconds since 1970. A client that takes longer asks for another address. */
  writableUntil: number;
  /** No part of the file before a list names them. That can come again, when its answer was lost. */
  blocks: Map<string, Buffer>;
  type: string;
  content?: Buffer;
};

/** An address that takes a new file; without its query it is the address to read it at. */
export const newUploadAddress = ({address, world}: Service, fileName: string) => {
  const path = `/blobs/${randomUUID()}/${encodeURIComponent(fileName)}`;
  const key = randomUUID();
  world.blobs.set(path, {
    key,
    writableUntil: Date.now() + writeTime,
    blocks: new Map(),
    type: 'application/octet-stream',
  });
  return `${address}${path}?sig=${key}`;
};

const refuse = (reply: FastifyReply, status: number, message: string) =>
  reply.code(status).type('text/plain').send(message);

/** Files come in as blocks and a list that puts them in order, and go out as they came. */
export const registerBlobs = (app: FastifyInstance, service: () => Service) => {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser(
    '*',
    {parseAs: 'buffer', bodyLimit: largestBlock},
    (_request, body, done) => done(null, body),
  );

  app.put('/blobs/*', (request, reply) => {
    const {sig, comp, blockid = ''} = request.query as Record<string, string | undefined>;
    const blob = service().world.blobs.get(request.url.split('?')[0]);
    const body = request.body as Buffer | undefined;
    if (!blob || blob.key !== sig || Date.now() > blob.writableUntil) {
      return refuse(reply, 403, 'This address takes no files.');
    }
    if (comp === 'block') {
      blob.blocks.set(blockid, body ?? Buffer.alloc(0));
      return reply.code(201).send();
    }
    if (comp !== 'blocklist') {
      return refuse(reply, 400, 'Send blocks, then their list.');
    }
    const ids = [...String(body).matchAll(/<Latest>([^<]*)<\/Latest>/g)].map(([, id]) => id);
    const blocks = ids.map(id => blob.blocks.get(id));
    if (!blocks.every(block => block !== undefined)) {
      return refuse(reply, 400, 'The list names a block that never came.');
    }
    blob.content = Buffer.concat(blocks);
    blob.type = String(request.headers['x-ms-blob-content-type'] ?? blob.type);
    return reply.code(201).send();
  });

  app.get('/blobs/*', (request, reply) => {
    const blob = service().world.blobs.get(request.url.split('?')[0]);
    if (!blob?.content) {
      return refuse(reply, 404, 'There is no such file.');
    }
    reply.hijack();
    sendBytes({type: blob.type, content: blob.content}, request.raw, reply.raw);
  });

  app.get('/files/*', async (request, reply) => {
    const path = decodeURIComponent(request.url.split('?')[0]);
    const sent = service().world.files.get(path);
    reply.hijack();
    if (sent) {
      sendBytes(sent, request.raw, reply.raw);
    } else if (!(await sendFile(ownFiles, path.slice('/files'.length), request.raw, reply.raw))) {
      reply.raw.writeHead(404).end('There is no such file.');
    }
  });
};
