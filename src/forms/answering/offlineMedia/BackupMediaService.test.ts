import {files} from '@/platform/files';
import {BackupMediaService} from './BackupMediaService';

jest.mock('@/core/files/fileFailures', () => ({
  guardedFileOperation: (_: string, __: string, work: () => unknown) => work(),
}));
jest.mock('@/platform/files', () => {
  const stored = new Map<string, string>();
  return {
    files: {
      documentsPath: 'file://documents',
      cachePath: 'file://cache',
      exists: async (path: string) => stored.has(path),
      makeFolder: async () => undefined,
      move: async (from: string, to: string) => {
        stored.set(to, stored.get(from) ?? '');
        stored.delete(from);
      },
      remove: async (path: string) => {
        for (const one of stored.keys()) {
          if (one.startsWith(path)) {
            stored.delete(one);
          }
        }
      },
      download: jest.fn(async (address: string, path: string) => {
        if (address.includes('broken')) {
          throw new Error('404');
        }
        const picture = address.endsWith('.svg') ? '<!DOCTYPE svg>' : 'JFIF';
        stored.set(path, address.includes('filtered') ? '<!DOCTYPE html>' : picture);
      }),
      readBlock: async (path: string) => new TextEncoder().encode(stored.get(path)),
    },
  };
});

const settle = () => new Promise(resolve => setTimeout(resolve, 10));
const copy = 'file://documents/backupMedia/forms_my_pic.jpg';
const address = 'https://one.example/assets/Forms/My Pic.JPG?signature=1';

it('copies each picture once, and lets one that fails hold up no other', async () => {
  BackupMediaService.addFiles([address]);
  await settle();
  expect(files.download).not.toHaveBeenCalled();

  BackupMediaService.start();
  BackupMediaService.addFiles(['https://one.example/broken.jpg', address, address]);
  BackupMediaService.addFiles(['https://two.example/assets/forms/my%20pic.jpg']);
  await settle();
  expect(files.download).toHaveBeenCalledTimes(2);
  expect(await files.exists(copy)).toBe(true);

  BackupMediaService.stop();
  await settle();
  expect(await files.exists(copy)).toBe(false);
});

it('keeps no page of a web filter in a picture’s place, but a drawing that begins like one', async () => {
  const names = ['filtered.jpg', 'filtered.svg', 'drawn.svg'];
  BackupMediaService.start();
  BackupMediaService.addFiles(names.map(name => `https://one.example/${name}`));
  await settle();
  const areKept = names.map(name => files.exists(`file://documents/backupMedia/_${name}`));
  expect(await Promise.all(areKept)).toEqual([false, false, true]);
});
