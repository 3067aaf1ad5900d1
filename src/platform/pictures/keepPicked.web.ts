import {writeFile} from '../files/fileStore.web';
import {files} from '../files/index.web';
import type {PickedFile} from './types';

/**
 * Puts what the browser gave into the app's own files, as phones do. Each gets a name of its own:
 * two files of one name must not replace each other later.
 */
export const keepPicked = async (content: Blob, name?: string): Promise<PickedFile> => {
  const ending = /\.[a-z0-9]+$/i.exec(name ?? '')?.[0] ?? `.${content.type.split(/[/;+]/)[1]}`;
  const path = `${files.cachePath}/picked/${crypto.randomUUID()}${ending.toLowerCase()}`;
  await writeFile(path, out => out.write(content));
  return {path, mime: content.type, name};
};
