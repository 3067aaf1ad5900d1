import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {renameContentRequest} from '@/core/actions/sessionActions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {OutlineButton} from '@/ui/components/buttons';
import {BasicEditing} from './BasicEditing';

const mayRenameSelector = userSessionPermissionSelector(SessionPermission.RenameSession);

/**
 * The session's name, changed in place. Where the tenant makes names from a form, a free text would
 * break them, and that form isn't there yet.
 */
export const ChangeSessionTitleModalContainer = () => {
  const dispatch = useAppDispatch();
  const content = useAppSelector(contentSelector);
  const mayRename = useAppSelector(mayRenameSelector);
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const {useSessionNameConvention: hasNamingForm} = useAppSelector(tenantSettingsSelector);
  const [isEditing, setIsEditing] = useState(false);
  if (!mayRename || !content || hasNamingForm) {
    return null;
  }

  const {contentId, name: previousContentName = ''} = content;
  const rename = (description: string) => {
    setIsEditing(false);
    if (!description) {
      dispatch(addNotification({text: "Session name can't be empty"}));
    } else if (description !== previousContentName) {
      dispatch(renameContentRequest({contentId, description, previousContentName}));
    }
  };

  return (
    <View style={styles.area}>
      {isEditing ? (
        <BasicEditing name={previousContentName} onSubmit={rename} />
      ) : (
        <OutlineButton
          title="Edit session name"
          onPress={() => setIsEditing(true)}
          disabled={isOfflineMode}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({area: {padding: 16}});
