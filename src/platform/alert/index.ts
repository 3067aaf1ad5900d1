import {Alert, AppState} from 'react-native';
import type {ShowAlert} from './types';

type Question = Parameters<ShowAlert>;

const waiting: Question[] = [];
let isOpen = false;

/**
 * One at a time, and only while the app is in front: Android forgets an alert that is asked for
 * behind another app, and a second one closes the first unanswered.
 */
const showNext = () => {
  const next = isOpen || AppState.currentState !== 'active' ? undefined : waiting.shift();
  if (!next) {
    return;
  }
  isOpen = true;
  const [title, message, buttons = [{text: 'OK'}], {isDismissable = false} = {}] = next;
  const close = (answer?: () => void) => {
    isOpen = false;
    answer?.();
    showNext();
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

AppState.addEventListener('change', showNext);

export const showAlert: ShowAlert = (...question) => {
  waiting.push(question);
  showNext();
};
