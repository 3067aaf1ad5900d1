import type {View} from './views';

export type Name = string | RegExp;

/** A view as its user knows it: by what it is, and what it says. */
export type Element = {view: View; role: string; name: string; isDisabled: boolean};

const inputs = /^(AndroidTextInput|RCT(Single|Multi)lineTextInputView)$/;

const textOf = ({name, props, children}: View): string =>
  name === 'RCTRawText' ? String(props.text ?? '') : children.map(textOf).join('');

/** Views that move are shown and hidden by the animation library, on a thread that stands still here. */
const isMoving = ({props}: View) => /^\d+$/.test(String(props.nativeID));

/** Screens that lie below others stay in the tree, and so do parts that screen readers pass over. */
const isHidden = (view: View) => {
  const {name, props} = view;
  const isPassedOver =
    props.accessibilityElementsHidden === true ||
    props.importantForAccessibility === 'no-hide-descendants';
  return (
    (name === 'RNSScreen' && props.activityState === 0) ||
    props.display === 'none' ||
    props.isRefused === true ||
    (isPassedOver && !isMoving(view))
  );
};

/** All texts below, each by itself: a row is known by all that it says. */
const textsIn = (view: View): string[] => {
  if (isHidden(view)) {
    return [];
  }
  if (view.props.accessibilityLabel) {
    return [String(view.props.accessibilityLabel)];
  }
  return view.name === 'RCTText' ? [textOf(view)] : view.children.flatMap(textsIn);
};

const describe = (view: View): Element | undefined => {
  const {props} = view;
  const isInput = inputs.test(view.name);
  const role = isInput ? 'textbox' : String(props.accessibilityRole ?? props.role ?? '');
  const name = isInput
    ? String(props.accessibilityLabel ?? props.placeholder ?? '')
    : textsIn(view).join(' ');
  const isKnown = role || props.accessibilityLabel || view.name === 'RCTText';
  const state = props.accessibilityState as {disabled?: boolean} | undefined;
  return isKnown ? {view, role, name, isDisabled: Boolean(state?.disabled)} : undefined;
};

/** What shows, from the back to the front. */
export const elementsOf = (views: View[]): Element[] =>
  views
    .filter(view => !isHidden(view))
    .flatMap(view => {
      const element = describe(view);
      return [...(element ? [element] : []), ...elementsOf(view.children)];
    });

export const isNamed = (name: Name) => (text: string) =>
  typeof name === 'string' ? text.trim() === name : name.test(text);
