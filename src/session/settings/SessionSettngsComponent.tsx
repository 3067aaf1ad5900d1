import {ScrollView, StyleSheet, View} from 'react-native';
import {VideoCallSettings} from '@/conference/settings/VideoCallSettings';
import {OutlineButton} from '@/ui/components/buttons';
import {SessionHeader} from '@/ui/components/headers';
import {SectionTitle} from '@/ui/components/inputs/SectionTitle';
import {SwitchRow} from '@/ui/components/inputs/SwitchRow';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {palette} from '@/ui/theme/palette';
import {GoToCallButtonContainer} from '@/users/GoToCallButtonContainer';
import {ChangeSessionTitleModalContainer} from './ChangeSessionTitleModalContainer';

type SessionSettngsProps = {
  isOfflineAvailable: boolean;
  isOfflineMode: boolean;
  onOfflineChange: () => void;
  isMuteShown: boolean;
  isMuteDisabled: boolean;
  isMuted: boolean;
  onMutedChange: (isMuted: boolean) => void;
  isVideoCallsEnabled: boolean;
  onNeedHelp: () => void;
};

export const SessionSettngsComponent = (props: SessionSettngsProps) => {
  return (
    <View style={styles.screen}>
      <SessionHeader
        title="Settings"
        rightComponent={<GoToCallButtonContainer />}
        blockGoBackDuringCall
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{paddingBottom: 20}}>
        <ColumnView>
          <SectionTitle title="General" />
          {props.isOfflineAvailable && (
            <SwitchRow
              title="Offline mode"
              isOn={props.isOfflineMode}
              onChange={props.onOfflineChange}
            />
          )}
          {props.isMuteShown && (
            <SwitchRow
              title="Mute chat notifications"
              isOn={props.isMuted}
              onChange={props.onMutedChange}
              disabled={props.isMuteDisabled}
            />
          )}
          <ChangeSessionTitleModalContainer />

          {props.isVideoCallsEnabled && <VideoCallSettings />}

          <SectionTitle title="Other" />
          <View style={styles.buttons}>
            <OutlineButton title="Need Help?" onPress={props.onNeedHelp} />
          </View>
        </ColumnView>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  buttons: {padding: 16, paddingTop: 8},
});
