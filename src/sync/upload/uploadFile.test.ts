import {apiFetch} from '@/core/api/apiFetch';
import {sendWithProgress} from '@/core/api/sendWithProgress';
import {files} from '@/platform/files';
import {createFileUploader} from './fileUploader';
import {uploadFile} from './uploadFile';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/api/sendWithProgress', () => ({sendWithProgress: jest.fn()}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: jest.fn()}}));
jest.mock('@/platform/files', () => ({
  files: {
    exists: async () => true,
    size: jest.fn(async () => 1),
    readBlock: jest.fn(async () => ''),
  },
}));

const busy = 429;
const stored = 201;
const hotspot = 200;
/** The phone has taken the whole block, but the line takes two minutes for it. */
const late = 202;

it.each([
  {name: 'is busy for a moment', block: [busy, stored], list: [busy, stored], outcome: 'stored'},
  {name: 'is busy for long', block: [busy, busy, busy], outcome: 'later'},
  {name: 'lies behind a slow line', block: [late], list: [stored], outcome: 'stored'},
  {
    name: 'is busy for long at the end',
    block: [stored],
    list: [busy, busy, busy],
    outcome: 'later',
  },
  {name: 'can’t be reached by its gateway', block: [502, 502, 502], outcome: 'later'},
  {name: 'refuses the file', block: [400], outcome: 'refused'},
  {
    name: 'lies behind a hotspot',
    block: [hotspot, hotspot, hotspot],
    list: [hotspot],
    outcome: 'later',
  },
])('a file for a store that $name: $outcome', async ({block, list = [], outcome}) => {
  jest.useFakeTimers();
  jest.mocked(apiFetch).mockResolvedValue({status: 200, data: {url: 'https://store/f?sig=1'}});
  jest.mocked(sendWithProgress).mockImplementation(async (address, {onProgress}) => {
    const answers = address.includes('comp=blocklist') ? list : block;
    const status = answers.shift() ?? 500;
    onProgress(1);
    await new Promise(resolve => setTimeout(resolve, status === late ? 120_000 : 0));
    return {status, text: async () => (status === hotspot ? '<!DOCTYPE html>' : '')} as never;
  });
  const upload = uploadFile({
    uploaderId: createFileUploader(),
    filePath: 'film.mp4',
    mimeType: 'video/mp4',
    contentId: 7,
  }).then(
    () => 'stored',
    ({isUploadPostponed}) => (isUploadPostponed ? 'later' : 'refused'),
  );
  await jest.advanceTimersByTimeAsync(130_000);
  expect(await upload).toBe(outcome);
});

it('a photo whose preparation ends during its upload goes up whole', async () => {
  jest.mocked(apiFetch).mockResolvedValue({status: 200, data: {url: 'https://store/f?sig=1'}});
  const answer = {status: stored, text: async () => ''};
  jest.mocked(sendWithProgress).mockResolvedValue(answer as never);
  jest.mocked(files.size).mockResolvedValueOnce(100).mockResolvedValue(130);
  await uploadFile({
    uploaderId: createFileUploader(),
    filePath: 'photo.jpg',
    mimeType: 'image/jpeg',
    contentId: 7,
  });
  expect(files.readBlock).toHaveBeenLastCalledWith('photo.jpg', 0, 130);
});

it('an empty file makes no page', async () => {
  jest.mocked(files.size).mockResolvedValueOnce(0);
  const upload = uploadFile({
    uploaderId: createFileUploader(),
    filePath: 'file:///photo.jpg',
    mimeType: 'image/jpeg',
    contentId: 7,
  });
  await expect(upload).rejects.toThrow('The file is no longer on this phone.');
});
