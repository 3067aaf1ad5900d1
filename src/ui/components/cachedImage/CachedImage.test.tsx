/*
 * Checks which address the cached image shows: its stored file, its own web address or none. The
 * file system is replaced by a set of paths in memory, and the tests read the `source` of the
 * drawn image element.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {files} from '@/platform/files';
import {ImageElement} from '@/platform/image';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import CachedImage from '.';

// Jest lifts this call above the imports, so the set of paths is created inside the factory.
jest.mock('@/platform/files', () => {
  // Lives as long as the test file and isn't emptied between tests, which is why they use pictures
  // with different names.
  const stored = new Set<string>();
  return {
    files: {
      cachePath: 'file:///caches',
      documentsPath: 'file:///documents',
      exists: async (path: string) => stored.has(path),
      makeFolder: async () => undefined,
      remove: async (folder: string) => {
        for (const path of stored) {
          if (path.startsWith(folder)) {
            stored.delete(path);
          }
        }
      },
      download: jest.fn(async (url: string, path: string) => {
        // An address with "missing" in it fails to download; others leave a file at the given
        // path.
        if (url.includes('missing')) {
          throw new Error('404');
        }
        stored.add(path);
      }),
      move: async (from: string, to: string) => {
        // `delete` returns false for an unknown path, so moving a file that was never stored fails
        // here too.
        if (!stored.delete(from)) {
          throw new Error(`${from} is not there`);
        }
        stored.add(to);
      },
      // Hands the path back unchanged, so the tests can compare plain file paths.
      displayAddress: async (path: string) => path,
    },
  };
});
jest.mock('@/platform/crashReports', () => ({
  crashReports: {log: jest.fn(), recordError: jest.fn()},
}));

/**
 * Gives undefined when no image element is drawn.
 */
const shownAddress = () => screen.UNSAFE_queryByType(ImageElement)?.props.source;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});

it('downloads a picture once and shows it from its file', async () => {
  const picture = <CachedImage imageUrl="https://files.example.com/a.png" folderName="banner" />;
  // Each round gets a new store, as after a restart, while the set of files stays. The second
  // round must therefore find the file, and one download is counted for both.
  for (const _ of ['first start', 'next start']) {
    const {unmount} = render(picture, createOfflineTestStore());
    await waitFor(() => expect(shownAddress()).toBe('file:///caches/banner/_a.png'));
    unmount();
  }
  expect(files.download).toHaveBeenCalledTimes(1);
});

it('ends up with the picture that was asked for last, from its own address if need be', async () => {
  const {rerender} = render(
    <CachedImage imageUrl="https://files.example.com/b.png" folderName="banner" />,
    createOfflineTestStore(),
  );
  // Follows with no wait in between, so the first picture is still on its way when the second is
  // asked for. That one can't be downloaded, so its web address is shown.
  rerender(
    <CachedImage imageUrl="https://files.example.com/missing.png" folderName="background" />,
  );
  await waitFor(() => expect(shownAddress()).toBe('https://files.example.com/missing.png'));
});

it('shows the picture from its own address when its file is broken', async () => {
  const imageUrl = 'https://files.example.com/c.png';
  // The mocked download knows nothing of the network state, so a file can turn up offline as well.
  const {setOffline, wrapper} = createOfflineTestStore({isOffline: true});
  render(<CachedImage imageUrl={imageUrl} folderName="banner" />, {wrapper});
  await waitFor(() => expect(shownAddress()).toContain('file:'));
  // The first error leads from the file to the web address, the second leaves no image at all.
  fireEvent(screen.UNSAFE_getByType(ImageElement), 'error');
  expect(shownAddress()).toBe(imageUrl);
  fireEvent(screen.UNSAFE_getByType(ImageElement), 'error');
  expect(shownAddress()).toBeUndefined();
  // What failed without a network gets another try with one.
  act(() => void setOffline(false));
  await waitFor(() => expect(shownAddress()).toContain('file:'));
});
