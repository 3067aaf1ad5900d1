import {readFileSync} from 'node:fs';
import {dump, insert, load, TagValues} from 'piexif-ts/dist/piexif.js';
import {files} from '@/platform/files';
import {saveExifData} from './pictureTags';

jest.mock('@/platform/files', () => ({files: {readBlock: jest.fn(), replaceStart: jest.fn()}}));

const {ExifIFD, GPSIFD, ImageIFD} = TagValues;

it('a tag that a phone writes in its own way costs a photo neither its place nor its other tags', async () => {
  const photo = readFileSync('service/files/samples/photo.jpg', 'latin1');
  const tags = dump({'0th': {[ImageIFD.Orientation]: 6}, Exif: {[ExifIFD.SceneType]: '\x01'}});
  // As a number instead of a byte without a meaning
  const odd = insert(tags.replace('\xa3\x01\x00\x07', '\xa3\x01\x00\x01'), photo);
  jest.mocked(files.readBlock).mockResolvedValue(new Uint8Array(Buffer.from(odd, 'latin1')));
  await saveExifData('photo.jpg', {
    DateTimeOriginal: '2027:01:31 14:05:09',
    Latitude: 53.55,
    Longitude: 9.99,
  });
  const [, , head] = jest.mocked(files.replaceStart).mock.calls[0];
  const {GPS, '0th': main} = load(Buffer.from(head).toString('latin1'));
  expect(GPS?.[GPSIFD.GPSLatitudeRef]).toBe('N');
  expect(main?.[ImageIFD.Orientation]).toBe(6);
});
