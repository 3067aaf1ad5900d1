import {render, screen} from '@testing-library/react-native';
import {Image, StyleSheet} from 'react-native';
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
  render(<AvatarWithInitials {...props} />);
  expect(screen.UNSAFE_queryAllByType(Image)).toHaveLength(hasPicture ? 1 : 0);
  expect(StyleSheet.flatten(screen.getByRole('img').props.style).backgroundColor).toBe(color);
});
