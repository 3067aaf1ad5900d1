/*
 * Draws the settings screen from its props alone: a header over a scrolling column with a
 * "General" and an "Other" section. The flags in the props decide whether the offline, chat, video
 * call, backup and log file parts are drawn, and user actions leave through the callbacks. Apart
 * from the safe area inset it reads nothing itself, so what a switch shows changes when the parent
 * passes a new value.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {VideoCallSettings} from '@/conference/settings/VideoCallSettings';
import {goBack} from '@/core/navigation/navigationService';
import type {TenantStorage} from '@/core/records/tenantStorage';
import {OutlineButton} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers';
import {SectionTitle} from '@/ui/components/inputs/SectionTitle';
import {SwitchRow} from '@/ui/components/inputs/SwitchRow';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {Select, SelectText} from '@/ui/components/selects';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {SendLogFileButton} from '../developer/logFile/SendLogFileButton';

type AppSettngsProps = {
  /**
   * Null when no storage is chosen; the select then gets null as its value.
   */
  tenantStorage: TenantStorage | null;
  tenantStorageList: TenantStorage[];
  onChangeTenantStorageHandler: (storage: TenantStorage) => void;
  /**
   * Governs two places: the offline switch and the button that removes backup media.
   */
  isOfflineAvailable: boolean;
  /**
   * Besides setting its own switch, this disables the chat notifications switch, whose change has
   * to reach the service.
   */
  isOfflineMode: boolean;
  /**
   * Declared without a parameter, unlike the chat callback: the handler is not told the new
   * position and has to know the current mode by itself.
   */
  onOfflineChange: () => void;
  isChatNotificationsOptionShown: boolean;
  isChatNotificationsEnabled: boolean;
  onChangeChatNotificationsOption: (isOn: boolean) => void;
  isVideoCallsEnabled: boolean;
  /**
   * Puts the remove button into its loading state while the files are being deleted.
   */
  isProcessingBackupMediaData: boolean;
  handleRemoveBackupMediaData: () => void;
  onNeedHelp: () => void;
  isLogFileAvailable: boolean;
};

/**
 * Draws one storage in the select and marks the chosen one. It needs nothing but a name, so it
 * does not depend on the rest of TenantStorage.
 */
const renderName = ({name}: {name: string}, isSelected: boolean) => (
  <SelectText isSelected={isSelected}>{name}</SelectText>
);
const getName = ({name}: {name: string}) => name;

export const AppSettngsComponent = (props: AppSettngsProps) => {
  // The inset is added to the scroll content rather than to the screen, so rows scroll down to the
  // edge yet the last one can rise above it: an inset of 34 gives 54 of padding.
  const {bottom} = useInsets();
  return (
    <View style={styles.screen}>
      <HeaderComponent title="Settings" goBack={goBack} disableOfflineIndicator />
      <ScrollView contentContainerStyle={{paddingBottom: bottom + 20}}>
        <ColumnView>
          <SectionTitle title="General" />
          <View style={styles.field}>
            <Select
              label="Storage"
              value={props.tenantStorage}
              data={props.tenantStorageList}
              keyExtractor={({storageGroupId}) => String(storageGroupId)}
              nameExtractor={getName}
              renderItem={renderName}
              onChange={props.onChangeTenantStorageHandler}
              isErrorMessageAvailable={false}
            />
          </View>
          {props.isOfflineAvailable && (
            <SwitchRow
              title="Offline mode"
              isOn={props.isOfflineMode}
              onChange={props.onOfflineChange}
            />
          )}
          {props.isChatNotificationsOptionShown && (
            <SwitchRow
              title="Send chat notifications"
              isOn={props.isChatNotificationsEnabled}
              onChange={props.onChangeChatNotificationsOption}
              disabled={props.isOfflineMode}
            />
          )}

          {props.isVideoCallsEnabled && <VideoCallSettings />}

          <SectionTitle title="Other" />
          <View style={styles.buttons}>
            {props.isOfflineAvailable && (
              <OutlineButton
                title="Remove backup media data"
                onPress={props.handleRemoveBackupMediaData}
                loading={props.isProcessingBackupMediaData}
              />
            )}
            <OutlineButton title="Need Help?" onPress={props.onNeedHelp} />
            {props.isLogFileAvailable && <SendLogFileButton />}
          </View>
        </ColumnView>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  field: {paddingHorizontal: 16, paddingBottom: 12},
  buttons: {gap: 10, padding: 16, paddingTop: 8},
});
