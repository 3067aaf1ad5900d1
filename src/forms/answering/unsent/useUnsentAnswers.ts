import {useEffect, useState} from 'react';
import {AppState} from 'react-native';
import {readTime} from '@/core/helpers/dates';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppStore} from '@/core/store/hooks';
import {answerIdMapper} from '@/forms/backup/answerConverters';
import {backupFormAnswersMapSelector} from '@/forms/backup/backupSelectors';
import {ofOwner} from '@/sync/ownedWork';
import {isOutdated} from '../isOutdated';
import {type KeptAnswer, keepUnsentAnswers} from './keptAnswers';
import {createUnsentAnswers} from './unsentAnswers';
import {useUnsentAnswersGuard} from './useUnsentAnswersGuard';

/**
 * What the user fills in on the screen of a form, or of one question of it. It is there again when the
 * app ended or the session was closed before "Submit"; only the user's own leaving drops it.
 */
export const useUnsentAnswers = (contentFormId: number, answerId = '') => {
  const {dispatch, getState} = useAppStore();
  const [unsent] = useState(() => {
    const state = getState();
    const {byPlace, workOwner} = state.forms.keptAnswers;
    const contentId = contentSelector(state)?.contentId ?? 0;
    const place = [contentId, contentFormId, answerId].join('/');
    // Only whole forms are confirmed.
    const isConfirmed = !answerId && tenantSettingsSelector(state).isFormConfirmationEnabled;
    const submitted = backupFormAnswersMapSelector(state).get(contentId)?.data ?? [];
    // On another device. One question alone is answered anew for each page.
    const isAnsweredSince = (answer: KeptAnswer) =>
      !answerId &&
      submitted.some(
        one =>
          one.contentFormId === contentFormId &&
          one.answerId === answerIdMapper(answer.FormControlId) &&
          readTime(one.createdOn) > readTime(answer.createdOn),
      );
    const kept = (byPlace[place] ?? []).filter(
      answer => !isAnsweredSince(answer) && !(isConfirmed && isOutdated(answer)),
    );
    return createUnsentAnswers(kept, answers => {
      // A sign-in that is lost takes the screen along, and the user may be gone by then.
      dispatch(ofOwner(workOwner, keepUnsentAnswers({place, answers})));
    });
  });
  const isGivenUp = useUnsentAnswersGuard(unsent);

  useEffect(() => {
    // The state is saved as the app goes out of sight: this still comes along.
    const subscription = AppState.addEventListener('change', status => {
      if (status !== 'active') {
        unsent.keepNow();
      }
    });
    return () => {
      subscription.remove();
      if (isGivenUp.current) {
        unsent.forget();
      } else {
        unsent.keepNow();
      }
    };
  }, [unsent, isGivenUp]);
  return unsent;
};
