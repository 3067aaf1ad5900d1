import {displayAddressOf, releaseAddresses} from './displayAddresses.web';
import {fileAt, findEntry, folderAt, placeOf, writeFile} from './fileStore.web';
import type {Files} from './types';

type Movable = FileSystemFileHandle & {
  move?(folder: FileSystemDirectoryHandle, name: string): Promise<void>;
};

/** A large file is read block by block, and finding it anew takes nearly as long as sending a block. */
let lastRead: {path: string; file: Promise<Blob>} | undefined;

/** What was written to a file is done in the order in which it was asked for. */
const lastJobs = new Map<string, Promise<unknown>>();
const inTurn = <Result>(path: string, job: () => Promise<Result>): Promise<Result> => {
  const before = lastJobs.get(path) ?? Promise.resolve();
  const result = before.then(job, job).finally(() => {
    releaseAddresses(path);
    lastRead = undefined;
    if (lastJobs.get(path) === result) {
      lastJobs.delete(path);
    }
  });
  lastJobs.set(path, result);
  return result;
};

/** A file of the app, or what an address of the browser (a picked or shown file) names. */
const read = async (path: string): Promise<Blob> =>
  path.startsWith('file://') ? fileAt(path) : (await fetch(path)).blob();

const toBase64 = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

const copy = async (from: string, to: string) => {
  const content = await read(from);
  await writeFile(to, out => out.write(content));
};

const remove = async (path: string) => {
  if (await findEntry(path)) {
    const {folder, name} = await placeOf(path);
    await folder.removeEntry(name, {recursive: true});
  }
};

/** Lines that come while the last ones are written wait and go together. */
const waitingLines = new Map<string, {text: string; written: Promise<void>}>();

export const files: Files = {
  documentsPath: 'file:///documents',
  cachePath: 'file:///caches',

  exists: async path => (await findEntry(path)) !== null,

  makeFolder: async folder => {
    await folderAt(folder, true);
  },

  list: async folder => {
    const names: string[] = [];
    // A phone has its folders from the first day; here they come with the first question.
    for await (const name of (await folderAt(folder, true)).keys()) {
      names.push(name);
    }
    return names;
  },

  size: async path => (await read(path)).size,
  readText: async path => (await read(path)).text(),
  readBase64: async path => toBase64(await read(path)),

  readBlock: async (path, start, end) => {
    if (lastRead?.path !== path) {
      lastRead = {path, file: read(path)};
      lastRead.file.catch(() => {
        lastRead = undefined;
      });
    }
    return (await lastRead.file).slice(start, end);
  },

  replaceStart: (path, length, bytes) =>
    inTurn(path, async () => {
      const rest = (await fileAt(path)).slice(length);
      await writeFile(path, async out => {
        await out.write(bytes);
        await out.write(rest);
      });
    }),

  writeText: (path, text) => inTurn(path, () => writeFile(path, out => out.write(text))),

  appendText: (path, text) => {
    const waiting = waitingLines.get(path);
    if (waiting && waiting.written === lastJobs.get(path)) {
      waiting.text += text;
      return waiting.written;
    }
    const lines = {text, written: Promise.resolve()};
    waitingLines.set(path, lines);
    lines.written = inTurn(path, () => {
      if (waitingLines.get(path) === lines) {
        waitingLines.delete(path);
      }
      return writeFile(
        path,
        async out => {
          await out.seek((await fileAt(path)).size);
          await out.write(lines.text);
        },
        true,
      );
    });
    return lines.written;
  },

  copy: (from, to) => inTurn(to, () => copy(from, to)),

  move: async (from, to) => {
    if (from === to) {
      return; // it would wait for itself
    }
    await inTurn(from, () =>
      inTurn(to, async () => {
        const entry: Movable | FileSystemDirectoryHandle | null = await findEntry(from);
        if (!entry) {
          throw new Error(`There is no file to move at ${from}`);
        }
        if ('move' in entry && entry.move) {
          const {folder, name} = await placeOf(to, true);
          await entry.move(folder, name);
          return;
        }
        await copy(from, to);
        await remove(from);
      }),
    );
  },

  remove: path => inTurn(path, () => remove(path)),

  download: async (url, to, {headers, signal, onProgress} = {}) => {
    const answer = await fetch(url, {headers, signal});
    if (!answer.ok || !answer.body) {
      throw new Error(`The download was answered with status ${answer.status}`);
    }
    const total = Number(answer.headers.get('content-length') ?? -1);
    const parts = answer.body.getReader();
    let written = 0;
    await inTurn(to, () =>
      writeFile(to, async out => {
        for (let part = await parts.read(); !part.done; part = await parts.read()) {
          await out.write(part.value);
          written += part.value.byteLength;
          onProgress?.(written, total);
          signal?.throwIfAborted(); // all of it may have arrived already
        }
      }),
    );
  },

  displayAddress: async path => (path.startsWith('file://') ? displayAddressOf(path) : path),
};
