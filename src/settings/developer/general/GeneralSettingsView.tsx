/*
 * Draws the developer settings from config and keeps no state of its own. A switch reports its
 * change through onChange and shows the new position only when a changed config comes back down.
 * Rows marked isForward open a screen of their own through onNavigate, where the value is edited.
 * Some parts depend on a setting: the videobridge row needs the manual choice, and the log button
 * needs file logging.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {APP_VERSION} from '@/core/api/appVersion';
import type {AppConfig} from '@/core/config/appConfig';
import {type RouteName, routes} from '@/core/navigation/routes';
import {OutlineButton} from '@/ui/components/buttons';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {SwitchRow} from '@/ui/components/inputs/SwitchRow';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {KeyboardAvoidingWrapper} from '@/ui/components/layout/KeyboardAvoidingWrapper';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {useTheme} from '@/ui/theme/useTheme';
import {SendLogFileButton} from '../logFile/SendLogFileButton';
import {SettingRow} from '../SettingRow';
import {AppSettingsHeader} from './AppSettingsHeader';

type GeneralSettingsViewProps = {
  /**
   * Partial, so a setting may be missing. A missing flag hides what depends on it, just as false
   * does.
   */
  config: Partial<AppConfig>;
  /**
   * Receives only the settings that change, not a whole config, so the receiver has to merge them
   * into the rest. Turning the manual videobridge on or off sends two at once: the flag and an
   * empty webrtcDomain.
   */
  onChange: (settings: Partial<AppConfig>) => void;
  onReset: () => void;
  onNavigate: (route: RouteName) => void;
};

export const GeneralSettingsView = ({
  config,
  onChange,
  onReset,
  onNavigate,
}: GeneralSettingsViewProps) => {
  const {primary} = useTheme().colors;
  // The useInsets call inside the markup is a hook too: it must run on every render, so it can't
  // move into one of the conditional parts. With a bottom inset of 34 the padding comes to 54. An
  // empty webrtcDomain is shown as "Get from config", the name that the list of bridges gives to
  // the empty value. The icon in the "Force app update" row opens the preview without changing the
  // switch.
  return (
    <KeyboardAvoidingWrapper style={styles.screen}>
      <AppSettingsHeader />
      <ScrollView contentContainerStyle={{paddingBottom: useInsets().bottom + 20}}>
        <ColumnView>
          <SettingRow title="Version" value={APP_VERSION} />

          <Text heading={3} style={styles.sectionTitle}>
            Videobridge settings
          </Text>
          <SwitchRow
            title="Set videobridge manually"
            isOn={config.isVideobridgeSetManually}
            // A bridge picked earlier must not come back unseen.
            onChange={isOn => onChange({isVideobridgeSetManually: isOn, webrtcDomain: ''})}
          />
          {config.isVideobridgeSetManually && (
            <SettingRow
              title="Videobridge"
              value={config.webrtcDomain || 'Get from config'}
              isForward
              onPress={() => onNavigate(routes.VideobridgeSettings)}
            />
          )}
          <SwitchRow
            title="Connection stats"
            isOn={config.isConnectionStatsVisible}
            onChange={isOn => onChange({isConnectionStatsVisible: isOn})}
          />
          <SwitchRow
            title="Disable token"
            isOn={config.isVideobridgeTokenDisabled}
            onChange={isOn => onChange({isVideobridgeTokenDisabled: isOn})}
          />

          <Text heading={3} style={styles.sectionTitle}>
            App settings
          </Text>
          <SettingRow
            title="Api"
            value={config.apiHost}
            isForward
            onPress={() => onNavigate(routes.ApiSettings)}
          />
          <SettingRow
            title="Identity server"
            value={config.authUrl}
            isForward
            onPress={() => onNavigate(routes.IdentityServerSettings)}
          />
          <SwitchRow
            title="Force app update"
            isOn={config.forceAppUpdate}
            onChange={isOn => onChange({forceAppUpdate: isOn})}
          >
            <Icon
              type="material-community"
              name="open-in-new"
              size={20}
              color={primary}
              accessibilityLabel="Show the update page"
              onPress={() => onNavigate(routes.ForceUpdatePreview)}
            />
          </SwitchRow>
          <SwitchRow
            title="File logging"
            isOn={config.enableFileLogging}
            onChange={isOn => onChange({enableFileLogging: isOn})}
          />

          <View style={styles.buttons}>
            {config.enableFileLogging && <SendLogFileButton />}
            <OutlineButton
              title="Storybook"
              icon={{name: 'menu-book', type: 'material', size: 25, color: primary}}
              onPress={() => onNavigate(routes.Storybook)}
              containerStyle={styles.button}
            />
            <OutlineButton title="Reset settings" onPress={onReset} />
          </View>
        </ColumnView>
      </ScrollView>
    </KeyboardAvoidingWrapper>
  );
};

/**
 * The last button needs no bottom margin, as the padding of the group already closes it off.
 */
const styles = StyleSheet.create({
  screen: {backgroundColor: palette.surface},
  sectionTitle: {marginTop: 24, marginBottom: 4, paddingHorizontal: 16},
  buttons: {padding: 16, paddingTop: 24},
  button: {marginBottom: 10},
});
