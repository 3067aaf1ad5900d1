/*
 * Connects one row of the list with the store. It works out whether the form may be detached, asks
 * the user, and opens the screen that suits the form's view mode. A confirmed detach goes out as a
 * request action, on which the list reducer marks the form as deleted before any reply has come.
 */
import {memo} from 'react';
import {detachFormFromContentRequest} from '@/core/actions/formActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {type ContentForm, formViewModeTypes} from '@/core/records/form';
import {conferenceVisibleSelector} from '@/core/selectors/conferenceSelectors';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {reviewDisabledContentFormIdsSetSelector} from '@/core/selectors/reviewSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useOffline} from '@/ui/hooks/useOffline';
import {FormItem} from './FormItem';

/**
 * Made once for the module, so that all rows share one selector instead of creating a new one at
 * each render.
 */
const mayAddFormsSelector = userSessionPermissionSelector(SessionPermission.AddForms);

type FormItemContainerProps = {form: ContentForm; status?: number};

/**
 * `memo` pays off because `status` arrives as a number: when one form's status changes, the rows
 * of the others get equal props and aren't drawn again on that account.
 */
export const FormItemContainer = memo(({form, status}: FormItemContainerProps) => {
  const {contentFormId, formPrototypeId, formViewMode} = form;
  const dispatch = useAppDispatch();
  const {skipInOffline} = useOffline();
  const content = useAppSelector(contentSelector);
  const formWord = useAppSelector(formWordSelector);
  // Looked up by the id within the session, while `FormList` hides rows by the prototype's id.
  const isUnderReview = useAppSelector(reviewDisabledContentFormIdsSetSelector).has(contentFormId);
  const mayAddForms = useAppSelector(mayAddFormsSelector);
  const isOwner = useAppSelector(currentUserIdSelector) === content?.ownerId;
  const isInCall = useAppSelector(conferenceVisibleSelector);

  // Does nothing without an open session. The payload carries `contentFormId` for the reducer,
  // which finds the form by it, beside the two ids that the request needs.
  const detach = () => {
    if (content) {
      const {contentId} = content;
      dispatch(detachFormFromContentRequest({contentId, contentFormId, formPrototypeId}));
    }
  };
  // The connection is checked after the answer, not before the question, since it can change while
  // the alert is open.
  const showDetachAlert = () =>
    showAlert(
      `Detach the ${formWord}`,
      `Are you sure you want to detach this ${formWord}?`,
      [{text: 'Yes', onPress: () => skipInOffline(detach)}, {text: 'No'}],
      {isDismissable: true},
    );
  // Any view mode other than `listView` leads to `SelectedForm`.
  const isList = formViewMode === formViewModeTypes.listView;

  // During a call the permission alone isn't enough: a participant who may add forms still can't
  // detach one unless the session is theirs. A form under review is barred for the owner too.
  return (
    <FormItem
      form={form}
      status={status}
      isDisabled={isUnderReview || !mayAddForms || (isInCall && !isOwner)}
      showDetachAlert={showDetachAlert}
      onSelectForm={() =>
        navigateToRoute(isList ? routes.FormWithAnswers : routes.SelectedForm, {contentFormId})
      }
    />
  );
});
