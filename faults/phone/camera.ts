import {mkdirSync, writeFileSync} from 'node:fs';
import {dirname} from 'node:path';
import {onDisk} from './doors';
import {photoOf} from './photo';

/** The camera has put it on the disk before the client hears of it. */
export const takeWithCamera = (name: string) => {
  const path = `file:///caches/camera/${name}.jpg`;
  mkdirSync(dirname(onDisk(path)), {recursive: true});
  writeFileSync(onDisk(path), photoOf(name));
  return path;
};
