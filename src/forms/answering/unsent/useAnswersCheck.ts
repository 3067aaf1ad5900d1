import {addNotification} from '@/core/actions/noticeActions';
import {useAppStore} from '@/core/store/hooks';
import {hasWaitingAnswersSelector} from '@/forms/backup/waitingAnswers';
import {ANSWERS_UNSENT_MESSAGE, ANSWERS_WAIT_MESSAGE} from '@/forms/formMessages';
import type {UnsentAnswers} from './unsentAnswers';

/**
 * The service judges, records and signs what it has. Gives whether that is what the user sees, and says
 * what is missing. `unsent`: of a form that is answered on the same screen.
 */
export const useAnswersCheck = (contentFormId: number, unsent?: UnsentAnswers) => {
  const {dispatch, getState} = useAppStore();
  return () => {
    const isSubmitted = !unsent?.hasAnswers();
    const isWhole = isSubmitted && !hasWaitingAnswersSelector(getState(), contentFormId);
    if (!isWhole) {
      const text = isSubmitted ? ANSWERS_WAIT_MESSAGE : ANSWERS_UNSENT_MESSAGE;
      dispatch(addNotification({text}));
    }
    return isWhole;
  };
};
