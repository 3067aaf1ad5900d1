import {mkdirSync, writeFileSync} from 'node:fs';
import {dirname} from 'node:path';
import type {PickedFile} from '@/platform/pictures/types';
import {onDisk} from './doors';
import {isFilm, mediaOf} from './media';

/** The phone has put it on the disk before the client hears of it. */
export const putOnDisk = (name: string): PickedFile => {
  const [mime, extension] = isFilm(name) ? ['video/mp4', 'mp4'] : ['image/jpeg', 'jpg'];
  const path = `file:///caches/camera/${name}.${extension}`;
  mkdirSync(dirname(onDisk(path)), {recursive: true});
  writeFileSync(onDisk(path), mediaOf(name));
  return {path, mime};
};
