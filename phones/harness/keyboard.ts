import type {System} from './device';
import {phoneWindow} from './layout';
import type {View} from './views';

const HEIGHT = 300;

const endCoordinates = {
  screenX: 0,
  screenY: phoneWindow.height - HEIGHT,
  width: phoneWindow.width,
  height: HEIGHT,
};

/** The field that the user types into, and the keyboard, which shows as long as there is one. */
export const createKeyboard = (
  system: System,
  emit: (event: string, detail: object) => void,
  send: (view: View, type: string, event?: object) => void,
) => {
  let field: View | undefined;
  let isShown = false;
  const typed = new Map<number, string>();

  const show = (isWanted: boolean) => {
    if (isShown === isWanted) {
      return;
    }
    isShown = isWanted;
    for (const moment of system === 'ios' ? ['Will', 'Did'] : ['Did']) {
      emit(`keyboard${moment}${isShown ? 'Show' : 'Hide'}`, {duration: 0, endCoordinates});
    }
  };

  const leaveField = () => {
    if (field) {
      const left = field;
      field = undefined;
      const text = typed.get(left.tag) ?? String(left.props.text ?? '');
      // Android doesn't say which text was left.
      send(left, 'topBlur', system === 'ios' ? {text} : {});
      send(left, 'topEndEditing', {text});
    }
  };

  const focus = (view: View) => {
    if (field?.tag !== view.tag) {
      leaveField();
      field = view;
      send(view, 'topFocus');
      show(true);
    }
  };

  return {
    focus,
    type: (view: View, text: string) => {
      focus(view);
      typed.set(view.tag, text);
      send(view, 'topChange', {text, eventCount: 1});
    },
    /** What the app wants of one of its fields. */
    command: (view: View, name: string) => {
      if (name === 'focus') {
        focus(view);
      } else if (name === 'blur' && field?.tag === view.tag) {
        leaveField();
        show(false);
      }
    },
    /** A field that the app takes away hears nothing more. */
    report: (views: View[]) => {
      if (field && !views.some(({tag}) => tag === field?.tag)) {
        field = undefined;
        show(false);
      }
    },
  };
};
