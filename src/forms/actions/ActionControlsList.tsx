import {StyleSheet, View} from 'react-native';
import {addWaitingFormAction, removeWaitingFormAction} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {FormActionControl} from '@/core/records/form';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';
import {formsRequests} from '@/forms/formsRequests';
import {showAlert} from '@/platform/alert';
import {OutlineButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {palette} from '@/ui/theme/palette';

const mayAnswerSelector = userSessionPermissionSelector(SessionPermission.AnswerQuestions);
const waitingFormActionIdsSelector = (state: RootState) => state.forms.waitingFormActionsIds;

/** Asks the service to call the outside one. The reply comes later, to `ActionResponseModalList`. */
const usePerformAction = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const contentId = useAppSelector(contentSelector)?.contentId;

  const perform = async ({id, label}: FormActionControl) => {
    if (!contentId) {
      return;
    }
    dispatch(addWaitingFormAction(id));
    showAlert(label, 'Your request is processing. It may take up to 10 minutes.');
    try {
      await apiFetch(formsRequests.formActionRequest({contentId, actionId: id}));
    } catch {
      dispatch(removeWaitingFormAction(id));
      dispatch(addNotification({text: 'Something went wrong with API request.'}));
    }
  };
  return (action: FormActionControl) => skipInOffline(() => perform(action));
};

type ActionControlsListProps = {actionControls?: FormActionControl[]};

/** The buttons of a form, below its questions. One that was pressed waits for its reply. */
export const ActionControlsList = ({actionControls = []}: ActionControlsListProps) => {
  const waitingIds = useAppSelector(waitingFormActionIdsSelector);
  const mayAnswer = useAppSelector(mayAnswerSelector);
  const performAction = usePerformAction();
  return (
    actionControls.length > 0 && (
      <View style={styles.area}>
        <Text heading={4} style={styles.title}>
          Actions
        </Text>
        {actionControls.map(action => (
          <OutlineButton
            key={action.id}
            title={action.label}
            disabled={!mayAnswer || waitingIds.includes(action.id)}
            onPress={() => performAction(action)}
          />
        ))}
      </View>
    )
  );
};

const styles = StyleSheet.create({
  area: {gap: 10, padding: 16},
  title: {paddingBottom: 8, borderBottomWidth: 1, borderBottomColor: palette.line},
});
