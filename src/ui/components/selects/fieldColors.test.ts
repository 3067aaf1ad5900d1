import {type FieldState, getFieldColors} from './fieldColors';
import {
  defaultDisabledColor as disabled,
  disabledIconColor,
  defaultErrorColor as error,
  defaultInputFilledColor as filled,
  defaultLabelColor as label,
  defaultInputColor as rest,
} from './inputColors';

const primaryColor = '#0089CF';
const wrong: FieldState = {errorMessage: 'Too short', needDisplayError: true};

// In the order of `getFieldColors`: outer border, inner border, label, icon
it.each<[string, FieldState, string[]]>([
  ['at rest', {}, [rest, 'transparent', label, label]],
  ['touched', {isTouched: true}, [rest, rest, label, label]],
  ['filled', {isInputFilled: true}, [rest, rest, filled, label]],
  ['wrong', {...wrong, isInputFilled: true}, [error, 'transparent', error, error]],
  [
    'with an error that it keeps back',
    {errorMessage: 'Too short', isTouched: true},
    [rest, 'transparent', label, label],
  ],
  ['focused', {isInputFocus: true}, [primaryColor, primaryColor, primaryColor, label]],
  [
    'focused and wrong',
    {...wrong, isInputFocus: true},
    [primaryColor, primaryColor, primaryColor, error],
  ],
  [
    'disabled, whatever else it is',
    {...wrong, isInputFocus: true, disabled: true},
    [disabled, 'transparent', disabled, disabledIconColor],
  ],
])('a field %s', (_, state, colors) => {
  const {
    outerBorder,
    innerBorder,
    label: labelColor,
    icon,
  } = getFieldColors({
    primaryColor,
    ...state,
  });
  expect([outerBorder, innerBorder, labelColor, icon]).toEqual(colors);
});
