import {Directory, type DownloadTaskOptions, File, FileMode, Paths} from 'expo-file-system';
import {Platform} from 'react-native';
import type {Files} from './types';

const withoutEnd = (path: string) => path.replace(/\/+$/, '');

const makeFolder = (folder: Directory) => folder.create({intermediates: true, idempotent: true});

/** The file to write to, with the folders that lead to it. */
const targetAt = (path: string) => {
  const file = new File(path);
  makeFolder(file.parentDirectory);
  return file;
};

/** Reads at most this much of a large file at once. */
const LARGEST_BLOCK = 2 * 1024 * 1024;

const readBlock = async (path: string, start: number, end: number) => {
  const handle = new File(path).open(FileMode.ReadOnly);
  try {
    handle.offset = start;
    return await handle.readBytes(end - start);
  } finally {
    handle.close();
  }
};

/** Browsers put codes for blanks and the like by themselves. Android refuses an address that has them. */
const withCodes = (url: string) => encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');

/** Android's plain download fails when nothing comes for ten seconds, and would begin a long document anew. */
const fetchFile = (url: string, to: File, options: DownloadTaskOptions) =>
  Platform.OS === 'android'
    ? File.createDownloadTask(url, to, options).downloadAsync()
    : File.downloadFileAsync(url, to, options);

export const files: Files = {
  documentsPath: withoutEnd(Paths.document.uri),
  cachePath: withoutEnd(Paths.cache.uri),

  exists: async path => Paths.info(path).exists,
  makeFolder: async folder => makeFolder(new Directory(folder)),
  list: async folder => new Directory(folder).list().map(({name}) => name),
  size: async path => new File(path).size,
  readText: path => new File(path).text(),
  readBase64: path => new File(path).base64(),
  readBlock,

  replaceStart: async (path, length, bytes) => {
    const file = new File(path);
    const part = new File(`${path}.${Date.now()}.part`);
    part.create();
    try {
      const handle = part.open(FileMode.WriteOnly);
      try {
        await handle.writeBytes(bytes);
        const {size} = file;
        for (let start = length; start < size; start += LARGEST_BLOCK) {
          await handle.writeBytes(await readBlock(path, start, start + LARGEST_BLOCK));
        }
      } finally {
        handle.close();
      }
      await part.move(file, {overwrite: true});
    } catch (error) {
      // A move clears its target first. When it fails after that, this is all that is left.
      await (file.exists ? part.delete() : part.move(file));
      throw error;
    }
  },

  writeText: async (path, text) => targetAt(path).write(text),
  appendText: async (path, text) => targetAt(path).write(text, {append: true}),
  // Phones refuse to put a file in its own place.
  copy: async (from, to) => {
    if (from !== to) {
      await new File(from).copy(targetAt(to), {overwrite: true});
    }
  },
  move: async (from, to) => {
    if (from !== to) {
      await new File(from).move(targetAt(to), {overwrite: true});
    }
  },

  remove: async path => {
    const {exists, isDirectory} = Paths.info(path);
    if (exists) {
      (isDirectory ? new Directory(path) : new File(path)).delete();
    }
  },

  download: async (url, to, {headers, signal, onProgress} = {}) => {
    const target = targetAt(to);
    // Android writes straight into the file, so a broken download must not stand at the real path.
    const part = new File(`${to}.${Date.now()}.part`);
    try {
      await fetchFile(withCodes(url), part, {
        headers,
        signal,
        onProgress: ({bytesWritten, totalBytes}) => onProgress?.(bytesWritten, totalBytes),
      });
      await part.move(target, {overwrite: true});
    } catch (error) {
      if (part.exists) {
        part.delete();
      }
      throw error;
    }
  },

  displayAddress: async path => path,
};
