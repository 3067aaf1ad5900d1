import {
  defaultDisabledColor,
  defaultErrorColor,
  defaultInputColor,
  defaultInputFilledColor,
  defaultLabelColor,
  disabledIconColor,
} from './inputColors';

export type FieldState = {
  errorMessage?: string;
  needDisplayError?: boolean;
  isTouched?: boolean;
  isInputFilled?: boolean;
  isInputFocus?: boolean;
  disabled?: boolean;
  primaryColor?: string;
};

type Rule = [applies: unknown, color: string];

/** Several rules may apply at once; the last one wins. */
const pickColor = (restColor: string, rules: Rule[]) =>
  rules.reduce((color, [applies, ruleColor]) => (applies ? ruleColor : color), restColor);

/** A field's colours: being disabled goes before focus, and focus before an error. */
export const getFieldColors = ({
  errorMessage,
  needDisplayError,
  isTouched,
  isInputFilled,
  isInputFocus,
  disabled,
  primaryColor = defaultInputColor,
}: FieldState) => {
  const isErrorShown = needDisplayError && errorMessage;
  return {
    outerBorder: pickColor(defaultInputColor, [
      [isErrorShown, defaultErrorColor],
      [isInputFocus, primaryColor],
      [disabled, defaultDisabledColor],
    ]),
    // Together with the outer border it makes the thicker line of a field in use.
    innerBorder: pickColor('transparent', [
      [(isInputFilled || isTouched) && !errorMessage, defaultInputColor],
      [isInputFocus && !disabled, primaryColor],
    ]),
    label: pickColor(defaultLabelColor, [
      [isInputFilled, defaultInputFilledColor],
      [isErrorShown, defaultErrorColor],
      [isInputFocus, primaryColor],
      [disabled, defaultDisabledColor],
    ]),
    icon: pickColor(defaultLabelColor, [
      [isErrorShown, defaultErrorColor],
      [disabled, disabledIconColor],
    ]),
  };
};
