import {ScrollView, StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {resolutionTypes, type SnapshotResolution} from '@/core/records/snapshotResolution';
import type {TenantStorage} from '@/core/records/tenantStorage';
import {OutlineButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import HeaderComponent from '@/ui/components/headers';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {Select, SelectText} from '@/ui/components/selects';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {SendLogFileButton} from '../developer/logFile/SendLogFileButton';
import {SwitchRow} from '../SwitchRow';

type AppSettngsProps = {
  tenantStorage: TenantStorage | null;
  tenantStorageList: TenantStorage[];
  onChangeTenantStorageHandler: (storage: TenantStorage) => void;
  isOfflineAvailable: boolean;
  isOfflineMode: boolean;
  onOfflineChange: () => void;
  isChatNotificationsOptionShown: boolean;
  isChatNotificationsEnabled: boolean;
  onChangeChatNotificationsOption: (isOn: boolean) => void;
  isVideoCallsEnabled: boolean;
  snapshotResolution: SnapshotResolution;
  onResolutionChange: (resolution: SnapshotResolution) => void;
  isFrontCamera: boolean;
  onIsFrontCameraChange: (isFront: boolean) => void;
  isProcessingBackupMediaData: boolean;
  handleRemoveBackupMediaData: () => void;
  onNeedHelp: () => void;
  isLogFileAvailable: boolean;
};

const SectionTitle = ({title}: {title: string}) => (
  <Text heading={3} style={styles.sectionTitle}>
    {title}
  </Text>
);

const renderName = ({name}: {name: string}, isSelected: boolean) => (
  <SelectText isSelected={isSelected}>{name}</SelectText>
);
const getName = ({name}: {name: string}) => name;

export const AppSettngsComponent = (props: AppSettngsProps) => {
  const {left, right, bottom} = useInsets();
  return (
    <View style={styles.screen}>
      <HeaderComponent title="Settings" goBack={goBack} disableOfflineIndicator />
      <ScrollView
        contentContainerStyle={{paddingLeft: left, paddingRight: right, paddingBottom: bottom + 20}}
      >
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

          {props.isVideoCallsEnabled && (
            <>
              <SectionTitle title="Video call" />
              <View style={styles.field}>
                <Select
                  label="Snapshot resolution"
                  value={props.snapshotResolution}
                  data={resolutionTypes}
                  keyExtractor={({id}) => String(id)}
                  nameExtractor={getName}
                  renderItem={renderName}
                  onChange={props.onResolutionChange}
                  isErrorMessageAvailable={false}
                />
              </View>
              <SwitchRow
                title="Use front camera by default"
                isOn={props.isFrontCamera}
                onChange={props.onIsFrontCameraChange}
              />
            </>
          )}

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
  sectionTitle: {marginTop: 24, marginBottom: 8, paddingHorizontal: 16},
  field: {paddingHorizontal: 16, paddingBottom: 12},
  buttons: {gap: 10, padding: 16, paddingTop: 8},
});
