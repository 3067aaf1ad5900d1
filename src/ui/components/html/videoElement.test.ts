import {getVideoHeight, getVideoUrl} from './videoElement';

it.each([
  [{width: '400', height: '300'}, 240],
  [{}, 160],
  [{width: '100%', height: 'auto'}, 160],
  [{width: '0', height: '300'}, 160],
])('%j is %d high on a page of 320', (attributes, height) => {
  expect(getVideoHeight(attributes, 320)).toBe(height);
});

it('plays the first source that names a file', () => {
  expect(getVideoUrl({}, [{src: ''}, {src: 'a.mp4'}])).toBe('a.mp4');
  expect(getVideoUrl({src: 'b.mp4'}, [{src: 'a.mp4'}])).toBe('b.mp4');
  expect(getVideoUrl({}, [])).toBeUndefined();
});
