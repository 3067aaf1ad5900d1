/*
 * Supplies the form list with everything it shows and does. Selectors give the forms, statuses and
 * permissions, and `useSendForReview` adds the sending with its own loading flag. Submitting runs
 * from the user's consent through `skipInOffline` to the request, and only its success changes the
 * session's review status in the store. That status then comes back through the selector and
 * blocks the button.
 */
import {useState} from 'react';
import {syncBackupForms} from '@/core/actions/backupActions';
import {addNotification} from '@/core/actions/noticeActions';
import {contentReviewStatusChange} from '@/core/actions/sessionActions';
import {askUser} from '@/core/helpers/askUser';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {SessionReviewStatus} from '@/core/records/sessionReviewStatus';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {isPageInitializedSelector} from '@/core/selectors/pageSelectors';
import {
  contentReviewsSelector,
  reviewDisabledFormPrototypeIdsSetSelector,
} from '@/core/selectors/reviewSelectors';
import {
  contentSelector,
  isActionBlockedByPresenterSelector,
  sessionReviewStatusSelector,
} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector, useAppStore} from '@/core/store/hooks';
import {contentReviewsRequests} from '@/forms/contentReviewsRequests';
import {FORMS_DEFAULT_ERROR_MESSAGE} from '@/forms/formMessages';
import {withErrorBoundary} from '@/ui/components/errors';
import {AndroidBackMode, useAndroidBackButton} from '@/ui/hooks/useAndroidBackButton';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {FormList} from './FormList';
import {
  formListSelector,
  formStatusesMapSelector,
  initializedSelector,
  isProcessingSelector,
} from './formListSelectors';

/**
 * Both selectors are made once for the module, so their identity stays the same from render to
 * render.
 */
const mayAddFormsSelector = userSessionPermissionSelector(SessionPermission.AddForms);
const maySendSelector = userSessionPermissionSelector(SessionPermission.SendForInSessionReview);

/**
 * With forms attached, only the two statuses named here block the button. Without forms, a status
 * that is found in `SessionReviewStatus` blocks as well; `in` looks among the object's keys, not
 * its values.
 */
const isReviewBlocked = (status: SessionReviewStatus, hasForms: boolean) => {
  const {ReadyForReview, InReview} = SessionReviewStatus;
  const isUnderWay = status === ReadyForReview || status === InReview;
  return isUnderWay || (!hasForms && status in SessionReviewStatus);
};

/** Sends all forms of the session to its review, if the user agrees. */
const useSendForReview = (formsTitle: string) => {
  // The store itself is needed here: `getState` gives the state of the moment when it is called,
  // while a selected value stays that of the render which created `send`.
  const {dispatch, getState} = useAppStore();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  // Taken at render, so a running `send` keeps the session it was started for.
  const sessionId = useAppSelector(contentSelector)?.contentId;
  const [isLoading, setIsLoading] = useState(false);

  const send = async () => {
    if (!sessionId) {
      return;
    }
    // Set before the request starts, so the button shows its loading sign for the whole wait.
    setIsLoading(true);
    try {
      // The status below is changed only after this has succeeded. Set earlier, it would show a
      // review that the service may have refused.
      await apiFetch(contentReviewsRequests.sendFormsForReviewRequest({sessionId}));
      // The user may have gone on to another session, whose review is another one.
      if (contentSelector(getState())?.contentId === sessionId) {
        dispatch(contentReviewStatusChange(SessionReviewStatus.ReadyForReview));
      }
    } catch {
      // The review status stays untouched on a failure, so the user can try once more.
      dispatch(addNotification({text: FORMS_DEFAULT_ERROR_MESSAGE}));
    } finally {
      // Runs after success and failure alike; without it a failed request would leave the button
      // loading.
      setIsLoading(false);
    }
  };
  // The question comes first and the offline check second, as the connection may change while the
  // user decides. Refusing ends it here, with nothing changed.
  const sendFormsForReview = async () => {
    const message = `Would you like to submit ${formsTitle} for review?`;
    if (await askUser({title: 'Submit for review.', message})) {
      skipInOffline(send);
    }
  };
  return {isLoading, sendFormsForReview};
};

/**
 * The offline check wraps both attaching and refreshing, but not the opening of a form, which the
 * row does on its own.
 */
const FormListContainer = () => {
  const dispatch = useAppDispatch();
  const {skipInOffline} = useOffline();
  const forms = useAppSelector(formListSelector);
  // The default title applies when the setting is `undefined`; a `null` would get through.
  const {formsTitle = 'Forms', isInContentReviewEnabled} = useAppSelector(tenantSettingsSelector);
  const isSessionInitialized = useAppSelector(initializedSelector);
  const arePagesInitialized = useAppSelector(isPageInitializedSelector);
  const mayAddForms = useAppSelector(mayAddFormsSelector);
  const isBlockedByPresenter = useAppSelector(isActionBlockedByPresenterSelector);
  const maySend = useAppSelector(maySendSelector);
  // A single review is enough to remove the submit button, whatever its state.
  const hasReviews = useAppSelector(contentReviewsSelector).length > 0;
  const reviewStatus = useAppSelector(sessionReviewStatusSelector);
  useAndroidBackButton({route: routes.SessionCall, mode: AndroidBackMode.InCall});

  // Several hooks are called among the props. That works because this return is reached at every
  // render, so their order never changes; an early return above it would break that. A refresh by
  // the user passes no `skipProcessing`, which makes the list show that it is working.
  // `forms.length` counts hidden forms too: with one form, and that one hidden, the session still
  // counts as having forms.
  return (
    <FormList
      forms={forms}
      hiddenPrototypeIds={useAppSelector(reviewDisabledFormPrototypeIdsSetSelector)}
      formStatusesMap={useAppSelector(formStatusesMapSelector)}
      initialized={isSessionInitialized && arePagesInitialized}
      isProcessing={useAppSelector(isProcessingSelector)}
      isAbleToEdit={mayAddForms && !isBlockedByPresenter}
      isSendForSessionReviewAvailable={maySend && Boolean(isInContentReviewEnabled) && !hasReviews}
      disabledSumbitForReview={isReviewBlocked(reviewStatus, forms.length > 0)}
      formsTitle={formsTitle}
      formWord={useAppSelector(formWordSelector)}
      onAttachForm={() => skipInOffline(() => navigateToRoute(routes.FormAttach))}
      updateForms={() => skipInOffline(() => dispatch(syncBackupForms(undefined)))}
      {...useSendForReview(formsTitle)}
    />
  );
};

export default withErrorBoundary(FormListContainer);
