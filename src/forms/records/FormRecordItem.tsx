import {useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {log} from '@/core/logging/log';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {showAlert} from '@/platform/alert';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text, {growLines} from '@/ui/components/display/Text';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {palette} from '@/ui/theme/palette';
import type {FormRecord} from './formRecord';

type FormRecordItemProps = {
  record: FormRecord;
  onOpen: (record: FormRecord) => void;
  onDeleteFormRecord: (recordId: number) => void;
};

const useDeleteRecord = ({record: {formRecordId}, onDeleteFormRecord}: FormRecordItemProps) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {formTitle = 'Form'} = useAppSelector(tenantSettingsSelector);
  const [isDeleting, setIsDeleting] = useState(false);

  const remove = async () => {
    setIsDeleting(true);
    try {
      await apiFetch(formsRequests.deleteFormRecordRequest(formRecordId));
      onDeleteFormRecord(formRecordId);
      dispatch(addNotification({text: `${formTitle} record has been deleted`}));
    } catch (error) {
      log(`The record ${formRecordId} was not deleted: ${(error as Error).name}`);
      const text = `Failed to delete ${formTitle.toLowerCase()} record`;
      dispatch(addNotification({text: getServiceMessage(error, text)}));
      setIsDeleting(false);
    }
  };
  const askAndRemove = () =>
    showAlert('', `${formTitle} record will be permanently deleted`, [
      {text: 'Delete', onPress: remove},
      {text: 'Cancel'},
    ]);
  return {isDeleting, askAndRemove};
};

export const FormRecordItem = (props: FormRecordItemProps) => {
  const {record, onOpen} = props;
  const {isDeleting, askAndRemove} = useDeleteRecord(props);
  const {isOfflineMode} = useOffline();
  const isOwn = useAppSelector(currentUserIdSelector) === record.userId;
  return (
    <View style={styles.row}>
      <Touchable
        style={styles.record}
        disabled={isDeleting}
        accessibilityLabel={record.createdOn}
        onPress={() => onOpen(record)}
      >
        <Text heading={4} numberOfLines={growLines(1)}>
          {record.createdOn}
        </Text>
      </Touchable>
      {isDeleting && <ActivityIndicator color={palette.danger} style={styles.delete} />}
      {isOwn && !isDeleting && (
        <Icon
          name="trash-can-outline"
          type="material-community"
          size={22}
          color={isOfflineMode ? palette.inactive : palette.danger}
          containerStyle={styles.delete}
          disabled={isOfflineMode}
          accessibilityLabel={`Delete ${record.createdOn}`}
          onPress={askAndRemove}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    width: '100%',
    maxWidth: 450,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 10,
    borderRadius: 10,
    backgroundColor: palette.ground,
  },
  record: {flex: 1, minHeight: 56, justifyContent: 'center', paddingHorizontal: 16},
  delete: {width: 44, height: 44, marginRight: 6},
});
