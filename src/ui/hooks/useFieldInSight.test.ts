import {act, renderHook} from '@testing-library/react-native';
import {DeviceEventEmitter, TextInput} from 'react-native';
import {useFieldInSight} from './useFieldInSight';

/** 300 points of the list stand above the keyboard, from 100 on, and it is scrolled by 50. */
const list = {
  measureInWindow: (tell: (...frame: number[]) => void) => tell(0, 100, 390, 300),
  scrollTo: jest.fn(),
};
const content = {
  measureInWindow: (tell: (...frame: number[]) => void) => tell(0, 50, 390, 2000),
};

it.each([
  {field: 'in sight', top: 200, scrolls: []},
  {field: 'under the keyboard', top: 600, scrolls: [[{y: 356}]]},
])('a field that is $field when the keyboard comes', ({top, scrolls}) => {
  list.scrollTo.mockClear();
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({
    measureLayout: (_: unknown, tell: (...frame: number[]) => void) => tell(0, top, 390, 40),
  } as never);
  renderHook(() => useFieldInSight({current: list as never}, {current: content as never}));
  act(() => DeviceEventEmitter.emit('keyboardDidShow', {}));
  expect(list.scrollTo.mock.calls).toEqual(scrolls);
});
