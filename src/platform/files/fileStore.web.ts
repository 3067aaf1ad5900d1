/** The browser's own file system for this site: nobody else sees it, and it outlives the tab. */
export const pathParts = (path: string) => {
  const parts = path
    .replace(/^file:\/\//, '')
    .split('/')
    .filter(Boolean);
  if (
    !path.startsWith('file://') ||
    parts.length === 0 ||
    parts.some(part => /^\.{1,2}$/.test(part))
  ) {
    throw new Error(`Not a path of the app's own files: ${path}`);
  }
  return parts;
};

const isMissing = (error: unknown) =>
  error instanceof DOMException && error.name === 'NotFoundError';

const openFolder = async (names: string[], create: boolean) => {
  let folder = await navigator.storage.getDirectory();
  for (const name of names) {
    folder = await folder.getDirectoryHandle(name, {create});
  }
  return folder;
};

export const folderAt = (path: string, create = false) => openFolder(pathParts(path), create);

/** The folder that holds the file or folder of the path, and its name there. */
export const placeOf = async (path: string, create = false) => {
  const parts = pathParts(path);
  return {folder: await openFolder(parts.slice(0, -1), create), name: parts[parts.length - 1]};
};

export const fileAt = async (path: string) => {
  const {folder, name} = await placeOf(path);
  return (await folder.getFileHandle(name)).getFile();
};

export const findEntry = async (path: string) => {
  try {
    const {folder, name} = await placeOf(path);
    try {
      return await folder.getFileHandle(name);
    } catch (error) {
      const isFolder = error instanceof DOMException && error.name === 'TypeMismatchError';
      if (!isFolder) {
        throw error;
      }
      return await folder.getDirectoryHandle(name);
    }
  } catch (error) {
    if (isMissing(error)) {
      return null;
    }
    throw error;
  }
};

/**
 * What is written takes the file's place in one step when all of it is there; a failure leaves the
 * file as it was.
 */
export const writeFile = async (
  path: string,
  write: (out: FileSystemWritableFileStream) => Promise<void>,
  keepExistingData = false,
) => {
  const isNew = !(await findEntry(path));
  const {folder, name} = await placeOf(path, true);
  const handle = await folder.getFileHandle(name, {create: true});
  const out = await handle.createWritable({keepExistingData});
  try {
    await write(out);
    await out.close();
  } catch (error) {
    await out.abort().catch(() => undefined); // it may have ended with the failure already
    if (isNew) {
      await folder.removeEntry(name); // the empty file that opening it has made
    }
    throw error;
  }
};

/**
 * A private window of Chromium forgets all files ten minutes after somebody last looked at one. What was
 * captured without a network can have to wait for longer.
 */
setInterval(() => findEntry('file:///documents').catch(() => undefined), 4 * 60_000);
