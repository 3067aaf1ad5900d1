/*
 * Renders the search with a mocked apiFetch whose answers the test releases by hand, in whatever
 * order it wants. That makes late answers, choices of several people and addresses without an
 * account testable without a network. The last table calls getCandidates directly.
 */
import {configureStore} from '@reduxjs/toolkit';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {apiFetch} from '@/core/api/apiFetch';
import {themeReducer} from '@/ui/theme/themeReducer';
import {getCandidates} from './foundUser';
import {
  SearchUserContainer,
  type SearchUserHandle,
  type SearchUserProps,
} from './SearchUserContainer';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

const ann = {Id: 11, Name: 'Ann', Email: 'ann@example.com'};
const abe = {Id: 12, Name: 'Abe', Email: 'abe@example.com'};

const open = (props: SearchUserProps) => {
  const answers: ((data: unknown) => void)[] = [];
  // Each request stays open and adds its resolver to `answers`, so `answer(1, …)` settles the
  // second request made.
  jest
    .mocked(apiFetch)
    .mockImplementation(
      () => new Promise(resolve => answers.push(data => resolve({status: 200, data}))),
    );
  render(
    <Provider store={configureStore({reducer: {theme: themeReducer}})}>
      <SearchUserContainer {...props} />
    </Provider>,
  );
  return {
    type: (text: string) =>
      fireEvent.changeText(screen.getByPlaceholderText('Search name or email'), text),
    answer: (search: number, data: unknown) => act(async () => answers[search](data)),
  };
};

it('shows what belongs to the text in the field, whatever answer comes last', async () => {
  // 11 is Ann's Id, so she is found but not listed.
  const {type, answer} = open({isMultiselect: true, excludedUsersIds: [0, 11]});
  type('a');
  type('ab');
  // The answer to 'ab' comes first; the late, empty one to 'a' must not replace it.
  await answer(1, [ann, abe]);
  await answer(0, []);
  expect(screen.getByRole('checkbox', {name: 'Abe'})).toBeTruthy();
  expect(screen.queryByRole('checkbox', {name: 'Ann'})).toBeNull();
  // Somebody who is left out was found all the same.
  type('ann');
  // The list is empty, yet the notice stays away, because it depends on the people found before
  // exclusion.
  await answer(2, [ann]);
  expect(screen.queryByText('No users have been found')).toBeNull();
  type('anne');
  await answer(3, []);
  expect(screen.getByText('No users have been found')).toBeTruthy();
  type('');
  expect(screen.queryByRole('checkbox')).toBeNull();
  // Four texts were searched: a, ab, ann and anne. Emptying the field asks nothing.
  expect(apiFetch).toHaveBeenCalledTimes(4);
});

it('keeps several people without an account apart', async () => {
  const selected = jest.fn();
  const ref = {current: null as SearchUserHandle | null};
  const {type, answer} = open({isMultiselect: true, onSelectedUsersChange: selected, ref});
  const emails = () => selected.mock.lastCall?.[0].map(({Email}: {Email: string}) => Email);
  // One address is typed per round, so its index is also the number of its request.
  for (const [search, address] of ['a@b.de', '4915112345678'].entries()) {
    type(address);
    await answer(search, []);
    fireEvent.press(screen.getByRole('checkbox', {name: address}));
  }
  expect(emails()).toEqual(['a@b.de', '4915112345678']);
  fireEvent.press(screen.getByRole('checkbox', {name: '4915112345678', checked: true}));
  expect(emails()).toEqual(['a@b.de']);
  act(() => ref.current?.cleanSelectedUsers());
  expect(emails()).toEqual([]);
});

it.each([
  [' new@roof.example ', 'new@roof.example'],
  ['12345678', '12345678'],
  ['١٢٣٤٥٦٧٨', '12345678'],
  ['+4915112345678', undefined],
  ['0151 1234567', undefined],
  ['1234567', undefined],
  ['1234567890123456', undefined],
  ['new@roof', undefined],
])('"%s", whom nobody knows, is offered as %s', (text, address) => {
  // The rows take 8 digits and refuse 7 and 16, as well as a plus sign or a space; other scripts'
  // digits become ASCII ones.
  expect(getCandidates([], text)[0]?.Email).toBe(address);
  // An address is offered only when nobody was found, and an answer that is no list gives no
  // candidates.
  expect(getCandidates([ann], text)).toEqual([ann]);
  expect(getCandidates('out of order', text)).toEqual([]);
});
