import {files} from '@/platform/files';

// An update of the app can move its folders, so what is stored names them by a marker.
const folders = [
  {path: files.documentsPath, marker: '[DOCUMENTS_PATH]'},
  {path: files.cachePath, marker: '[CACHE_PATH]'},
];

type Path = string | null | undefined;

/** The form in which a path of the app's own files is stored. Any other address stays as it is. */
export const getRelativeFilePath = <Given extends Path>(path: Given) =>
  path &&
  (folders.reduce<string>(
    (stored, folder) => stored.replace(folder.path, () => folder.marker),
    path,
  ) as Given);

/** The path that is right today. */
export const getAbsoluteFilePath = <Given extends Path>(path: Given) =>
  path &&
  (folders.reduce<string>(
    (found, folder) => found.replace(folder.marker, () => folder.path),
    path,
  ) as Given);
