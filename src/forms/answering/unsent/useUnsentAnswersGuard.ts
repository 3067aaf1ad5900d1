import {useNavigation} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {addLeaveGuard} from '@/core/navigation/leaveGuards';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {useAppStore} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import type {UnsentAnswers} from './unsentAnswers';

const askToLeave = (formWord: string) =>
  new Promise<boolean>(resolve => {
    showAlert(
      `Unsubmitted ${formWord} answers`,
      `Are you sure you want to leave the ${formWord} with unsubmitted answers?`,
      [
        {text: 'Leave', style: 'destructive', onPress: () => resolve(true)},
        {text: 'Stay', onPress: () => resolve(false)},
      ],
    );
  });

/**
 * Asks before answers are lost with the screen, whichever way the user takes. A session that is over
 * is left at once. Gives whether the user's last word was to leave them behind.
 */
export const useUnsentAnswersGuard = ({hasAnswers, forget}: UnsentAnswers) => {
  const navigation = useNavigation();
  const store = useAppStore();
  const isGivenUp = useRef(false);
  useEffect(() => {
    const ask = async () => {
      isGivenUp.current = await askToLeave(formWordSelector(store.getState()));
      return isGivenUp.current;
    };
    const removeGuard = addLeaveGuard(async () => !hasAnswers() || ask());
    const removeListener = navigation.addListener('beforeRemove', event => {
      if (hasAnswers() && isContentOpenedSelector(store.getState())) {
        event.preventDefault();
        void ask().then(isLeaving => {
          if (isLeaving) {
            // The screen that takes its place can be of the same form, and begins before this one ends.
            forget();
            navigation.dispatch(event.data.action);
          }
        });
      }
    });
    return () => {
      removeGuard();
      removeListener();
    };
  }, [navigation, store, hasAnswers, forget]);
  return isGivenUp;
};
