import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {MultipleSelect, Select} from '.';

type Role = {id: number; name: string};

const owner = {id: 1, name: 'Owner'};
const guest = {id: 2, name: 'Guest'};

const common = {
  label: 'Role',
  data: [owner, guest],
  keyExtractor: ({id}: Role) => String(id),
  nameExtractor: ({name}: Role) => name,
  renderItem: ({name}: Role, isSelected: boolean) => <Text>{isSelected ? `${name} *` : name}</Text>,
};

const show = (select: React.ReactElement) => {
  render(select, {wrapper: createOfflineTestStore().wrapper});
  fireEvent.press(screen.getByRole('combobox'));
};
const press = (role: string, name: string) =>
  act(() => fireEvent.press(screen.getByRole(role, {name})));

it('a single choice closes the page, tells the item and then that the field was left', () => {
  const calls: unknown[] = [];
  show(
    <Select
      {...common}
      value={owner}
      onOpen={() => calls.push('open')}
      onChange={role => calls.push(role)}
      onBlur={() => calls.push('blur')}
    />,
  );
  expect(screen.getByText('Owner *')).toBeTruthy();
  press('radio', 'Owner');
  expect(calls).toEqual(['open', owner, 'blur']);
  expect(screen.queryByRole('radio')).toBeNull();
});

it.each([
  {name: 'adds an item at the end', values: [guest], pressed: 'Owner', expected: [guest, owner]},
  {
    name: 'takes out every entry of the same key',
    values: [guest, owner, {id: 2, name: 'Visitor'}],
    pressed: 'Guest',
    expected: [owner],
  },
  {name: 'may become empty', values: [guest], pressed: 'Guest', expected: []},
])('a multiple choice $name and stays open', ({values, pressed, expected}) => {
  const onChange = jest.fn();
  show(<MultipleSelect {...common} values={values} onChange={onChange} />);
  press('checkbox', pressed);
  expect(onChange).toHaveBeenCalledWith(expected);
  expect(screen.getAllByRole('checkbox')).toHaveLength(2);
});

it('names the chosen items in an order of its own', () => {
  const values = ['b', 'A', 'a'];
  show(
    <MultipleSelect
      {...common}
      data={values}
      values={values}
      keyExtractor={String}
      nameExtractor={String}
      renderItem={() => null}
    />,
  );
  expect(screen.getByText('A, a, b', {includeHiddenElements: true})).toBeTruthy();
  expect(values).toEqual(['b', 'A', 'a']);
});
