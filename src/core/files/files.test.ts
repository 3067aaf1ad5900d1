/*
 * Tests the handling of upload files, cached pictures and stored paths on a file system that is a
 * map from path to content. The mocked copy, move, remove and download change that map, so the
 * cases can compare which files are left and what they hold. The map and the mocks are set up anew
 * before each test, while a state saver that a test registers stays registered.
 */
import {crashlyticsError} from '@/core/logging/crashlyticsError';
import {setStateSaver} from '@/core/store/saveState';
import {files} from '@/platform/files';
import {generateCacheFilePath, getFileNameFromUrl, saveImage} from './pictureCache';
import {getAbsoluteFilePath, getRelativeFilePath} from './storedPaths';
import {keepForUpload, removeTempFile} from './temporaryMedia';

/**
 * The `mock` prefix matters: Jest hoists the factories below above the imports and rejects
 * references to other outer variables.
 */
const mockFiles = new Map<string, string>();
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/logging/crashlyticsError', () => ({crashlyticsError: jest.fn()}));
jest.mock('@/platform/files', () => {
  const copy = async (from: string, to: string) => {
    const content = mockFiles.get(from);
    if (content === undefined) {
      throw new Error('No such file');
    }
    mockFiles.set(to, content);
  };
  const move = async (from: string, to: string) => {
    await copy(from, to);
    // Reached only after the copy succeeded, so a missing source rejects and changes nothing.
    mockFiles.delete(from);
  };
  const remove = async (path: string) => {
    for (const name of mockFiles.keys()) {
      // The added slash takes a folder's contents along but spares a neighbour whose name merely
      // begins the same way.
      if (name === path || name.startsWith(`${path}/`)) {
        mockFiles.delete(name);
      }
    }
  };
  return {
    files: {
      documentsPath: 'file:///documents',
      cachePath: 'file:///caches',
      exists: async (path: string) => mockFiles.has(path),
      makeFolder: async () => undefined,
      move,
      remove,
      copy,
      download: jest.fn(),
    },
  };
});

const download = jest.mocked(files.download);
beforeEach(() => {
  mockFiles.clear();
  jest.mocked(crashlyticsError).mockClear();
  // The address becomes the content. `mockReset` first drops what a test installed, such as a
  // download that rejects.
  download.mockReset().mockImplementation(async (url, to) => {
    mockFiles.set(to, url);
  });
});

it('keeps files of one name apart until they are uploaded, and leaves users their own', async () => {
  mockFiles
    .set('file:///tmp/a/scan.pdf', 'first')
    .set('file:///tmp/b/scan.pdf', 'second')
    .set('file:///caches/scan.pdf', 'third');
  // All three calls start before any is awaited, so the names must stay distinct for overlapping
  // calls too.
  const kept = await Promise.all([
    keepForUpload('file:///tmp/a/scan.pdf'),
    keepForUpload('file:///tmp/b/scan.pdf', {isPicked: true}),
    keepForUpload('file:///caches/scan.pdf', {isPicked: true}),
  ]);
  const paths = kept.map(({path}) => path);
  expect(paths).toEqual([
    'file:///documents/mediaTemp/scan.pdf',
    'file:///documents/mediaTemp/scan-2.pdf',
    'file:///documents/mediaTemp/scan-3.pdf',
  ]);
  expect(paths.map(path => mockFiles.get(path))).toEqual(['first', 'second', 'third']);
  // The second file was picked outside the cache folder, so its original stays. The third was
  // picked too, but lay in the cache folder and is moved like the first.
  expect([...mockFiles.keys()].filter(path => !paths.includes(path))).toEqual([
    'file:///tmp/b/scan.pdf',
  ]);
});

it('leaves a file that it can not keep where it is, and reports it', async () => {
  const path = 'file:///tmp/gone.jpg';
  // The source doesn't exist, so the mocked copy throws; the caller still gets the original path
  // back.
  expect(await keepForUpload(path)).toEqual({path, isDiskFull: false});
  expect(crashlyticsError).toHaveBeenCalledTimes(1);
});

it('removes nothing outside its own temporary folder', async () => {
  mockFiles.set('file:///gallery/p.jpg', '').set('file:///documents/mediaTemp/p.jpg', '');
  await removeTempFile('file:///gallery/p.jpg');
  await removeTempFile('file:///documents/mediaTemp/p.jpg');
  expect([...mockFiles.keys()]).toEqual(['file:///gallery/p.jpg']);
});

it('removes a file once the disk knows that nothing waits for it, or has no room to', async () => {
  const path = 'file:///documents/mediaTemp/p.jpg';
  // One file fits and a second makes the disk full, which decides whether the saver below reports
  // success.
  const isFull = () => mockFiles.size > 1;
  const wasThere: boolean[] = [];
  setStateSaver(async () => {
    wasThere.push(mockFiles.has(path));
    return !isFull();
  });
  mockFiles.set(path, '');
  await removeTempFile(path);
  // With one file the save succeeds, and it ran while the file was still there: the state is saved
  // first, the file removed afterwards.
  expect(wasThere).toEqual([true]);

  jest.useFakeTimers();
  // Two entries make each save fail until one is gone, so waiting for a successful save before
  // removing would never end.
  mockFiles.set(path, '').set('file:///film.mp4', '');
  // Not awaited yet, because the removal may wait on timers that stand still until the next line
  // advances them.
  const removal = removeTempFile(path);
  await jest.advanceTimersByTimeAsync(10_000);
  await removal;
  // The last save no longer saw the file, so the state was saved again once the removal had made
  // room.
  expect(wasThere.at(-1)).toBe(false);
  jest.useRealTimers();
});

it('downloads a picture once for all who show it, in place of the former one', async () => {
  jest.useFakeTimers();
  const path = generateCacheFilePath('banner', 'new.png');
  const save = () =>
    saveImage('banner', 'https://a.example/new.png', 'new.png.tmp', `${path}.tmp`, path);
  mockFiles.set(generateCacheFilePath('banner', 'old.png'), '');
  // Both calls overlap and share one download; afterwards the former banner and the temporary file
  // are gone.
  await Promise.all([save(), save()]);
  expect([...mockFiles.keys()]).toEqual([path]);
  expect(download).toHaveBeenCalledTimes(1);

  jest.advanceTimersByTime(10_000);
  // The later save starts a download of its own. When that fails, the caller is told and no
  // picture is left, not even the one stored before.
  download.mockRejectedValue(new Error('Status 404'));
  await expect(save()).rejects.toThrow();
  expect(mockFiles.size).toBe(0);
  jest.useRealTimers();
});

// The expected names lose `/assets/`, are in lower case and have underscores for slashes and
// spaces. An escaped slash counts as well: `/a%2Fb.png` becomes `_a_b.png`, so it can't lead into
// another folder.
it.each([
  ['https://a.example/assets/Images/Banner%20One.PNG?v=2', 'images_banner_one.png'],
  ['https://a.example/files/a.jpg', '_files_a.jpg'],
  ['https://a.example/a/assets/b.png', '_ab.png'],
  ['https://a.example/a%2Fb.png', '_a_b.png'],
  ['https://a.example/assets/..%20', '_'],
])('%s is stored as %s', (url, name) => expect(getFileNameFromUrl(url)).toBe(name));

it.each([
  ['file:///documents/mediaTemp/p.jpg', '[DOCUMENTS_PATH]/mediaTemp/p.jpg'],
  ['file:///caches/p.pdf', '[CACHE_PATH]/p.pdf'],
  ['https://a.example/p.jpg', 'https://a.example/p.jpg'],
  [null, null],
])('%s is stored as %s, and found again', (path, stored) => {
  expect(getRelativeFilePath(path)).toBe(stored);
  // The way back must give the very same path; web addresses and null pass through both directions
  // unchanged.
  expect(getAbsoluteFilePath(stored)).toBe(path);
});
