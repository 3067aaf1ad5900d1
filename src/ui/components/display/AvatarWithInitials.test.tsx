import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {StyleSheet} from 'react-native';
import {ImageElement} from '@/platform/image';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import AvatarWithInitials, {type AvatarProps, getInitials} from './AvatarWithInitials';

it.each([
  ['anna', 'A'],
  ['Anna maria Berg', 'AM'],
  ['Anna  Berg', 'A'],
  [' Anna', 'A'],
  ['🦊 fox', '🦊F'],
  ['  ', ''],
  [undefined, ''],
])('takes the initials of "%s": %s', (name, initials) => {
  expect(getInitials(name)).toBe(initials);
});

const source = {uri: 'https://files.example.com/anna.png'};

it.each<[string, AvatarProps, boolean, string]>([
  ['a picture', {title: 'abc', source}, true, '#0003C3ff'],
  ['an open address', {title: 'abc', source: {uri: 'http://a.b/?https'}}, false, '#0003C3ff'],
  ['a deleted account', {title: 'abc', source, isDeletedAvatar: true}, false, '#616161'],
  ['a given colour', {title: 'abc', color: 'red'}, false, '#bdbdbd'],
])('draws %s', (_, props, hasPicture, color) => {
  render(<AvatarWithInitials {...props} />, createOfflineTestStore());
  expect(screen.UNSAFE_queryAllByType(ImageElement)).toHaveLength(hasPicture ? 1 : 0);
  expect(StyleSheet.flatten(screen.getByRole('img').props.style).backgroundColor).toBe(color);
});

it('asks again for a picture that is missing when the network is back, and only then', () => {
  const {setOffline, wrapper} = createOfflineTestStore({isOffline: true});
  render(<AvatarWithInitials title="abc" source={source} />, {wrapper});
  const picture = () => screen.UNSAFE_getByType(ImageElement);
  const failed = picture();
  act(() => void setOffline(false));
  const shown = picture();
  expect(shown).not.toBe(failed);
  fireEvent(shown, 'load');
  act(() => void setOffline(true));
  expect(picture()).toBe(shown);
});
