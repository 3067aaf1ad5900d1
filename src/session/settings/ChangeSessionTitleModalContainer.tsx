import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {renameContentRequest} from '@/core/actions/sessionActions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector, isRenamingSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {OutlineButton} from '@/ui/components/buttons';
import {ModalContainer} from '../naming/ModalContainer';
import type {SessionName} from '../naming/nameConventionForm';
import {RENAME_ERROR_MESSAGE} from '../sessionMessages';
import {BasicEditing} from './BasicEditing';

const mayRenameSelector = userSessionPermissionSelector(SessionPermission.RenameSession);

/** The session's name, changed in place or, where the tenant makes names from a form, by that form. */
export const ChangeSessionTitleModalContainer = () => {
  const dispatch = useAppDispatch();
  const content = useAppSelector(contentSelector);
  const mayRename = useAppSelector(mayRenameSelector);
  const isRenaming = useAppSelector(isRenamingSelector);
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const {useSessionNameConvention: hasNamingForm} = useAppSelector(tenantSettingsSelector);
  const [isEditing, setIsEditing] = useState(false);
  if (!mayRename || !content) {
    return null;
  }

  const {contentId, name: previousContentName = ''} = content;
  const rename = ({description, contentNameParts}: Partial<SessionName>) => {
    setIsEditing(false);
    if (!description) {
      dispatch(addNotification({text: "Session name can't be empty"}));
    } else if (description !== previousContentName.trim()) {
      dispatch(
        renameContentRequest({contentId, description, contentNameParts, previousContentName}),
      );
    }
  };

  return (
    <View style={styles.area}>
      {isEditing && !hasNamingForm ? (
        <BasicEditing
          name={previousContentName}
          onClose={() => setIsEditing(false)}
          onSubmit={description => rename({description})}
        />
      ) : (
        <OutlineButton
          title="Edit session name"
          onPress={() => setIsEditing(true)}
          loading={isRenaming}
          disabled={isOfflineMode}
        />
      )}
      {hasNamingForm && (
        <ModalContainer
          isVisible={isEditing}
          buttonTitle="Rename session"
          onClose={() => setIsEditing(false)}
          onSubmit={rename}
          onError={(_error, text = RENAME_ERROR_MESSAGE) => {
            setIsEditing(false);
            dispatch(addNotification({text}));
          }}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({area: {padding: 16}});
