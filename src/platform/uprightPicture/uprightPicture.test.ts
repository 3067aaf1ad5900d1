/*
 * Tests `drawUpright` with the file access and the image library replaced, so that the last two
 * bytes read from the saved file decide the outcome.
 */
import {Platform} from 'react-native';
import {files} from '../files';
import {drawUpright} from '.';

jest.mock('../files', () => ({
  files: {size: async () => 100, readBlock: jest.fn(), remove: jest.fn()},
}));
jest.mock('expo-image-manipulator', () => {
  const release = () => undefined;
  const saveAsync = async () => ({uri: 'file:///drawn.jpg'});
  const manipulate = () => ({renderAsync: async () => ({saveAsync, release}), release});
  return {ImageManipulator: {manipulate}, SaveFormat: {}};
});

it('what a full Android phone has saved of a picture is none', async () => {
  // On any other system the check answers without reading a byte.
  jest.replaceProperty(Platform, 'OS', 'android');
  const end = jest.mocked(files.readBlock);
  // A JPEG ends with the bytes ff d9, so this one passes as whole.
  end.mockResolvedValueOnce(Uint8Array.of(0xff, 0xd9));
  expect(await drawUpright('file:///photo.jpg')).toBe('file:///drawn.jpg');
  end.mockResolvedValueOnce(Uint8Array.of(0x3f, 0x12));
  await expect(drawUpright('file:///photo.jpg')).rejects.toThrow('no room');
  expect(files.remove).toHaveBeenCalledWith('file:///drawn.jpg');
});
