import {Alert, AppState, Platform} from 'react-native';
import {isRingOverLock} from '../calls/ringOverLock';
import type {ShowAlert} from './types';

type Question = Parameters<ShowAlert>;

const waiting: Question[] = [];
let open: Question | undefined;

/** A call that rings over the locked phone is no place for questions: they would lie over "Accept". */
const isInFront = () => AppState.currentState === 'active' && !isRingOverLock();

/**
 * One at a time, and only while the app is in front: Android forgets an alert that is asked for
 * behind another app, and a second one closes the first unanswered.
 */
const showNext = () => {
  const next = open || !isInFront() ? undefined : waiting.shift();
  if (!next) {
    return;
  }
  open = next;
  const [title, message, buttons = [{text: 'OK'}], {isDismissable = false} = {}] = next;
  const close = (answer?: () => void) => {
    if (open === next) {
      open = undefined;
      answer?.();
      showNext();
    }
  };
  Alert.alert(
    title,
    message,
    buttons.map(button => ({...button, onPress: () => close(button.onPress)})),
    {
      cancelable: isDismissable,
      // Android also closes alerts by itself, for instance when the letter size changes.
      onDismiss: () => close(() => isDismissable || waiting.unshift(next)),
    },
  );
};

AppState.addEventListener('change', () => {
  if (Platform.OS === 'android' && isInFront() && open) {
    // It may have been asked for just as the user left, and be forgotten. If it is still there, its
    // copy closes it, and what that answers belongs to no open question.
    waiting.unshift([...open]);
    open = undefined;
  }
  showNext();
});

export const showAlert: ShowAlert = (...question) => {
  waiting.push(question);
  showNext();
};
