/*
 * Shows the menu for the account at the identity server and passes each choice to its callbacks.
 * Three items share onViewAccount and differ only in the path, while signing out in the browser
 * has a callback of its own. The parent owns isProcessing, which adds an overlay for as long as a
 * call runs.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import HeaderComponent from '@/ui/components/headers';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {ProcessingOverlay} from '@/ui/components/sheets/ProcessingOverlay';
import {useInsets} from '@/ui/theme/useInsets';
import {MenuItem} from './MenuItem';

type ManageIdentityServerAccountProps = {
  /**
   * Set before the call starts and cleared after it ends, also when it fails, so the overlay can't
   * outlast a closed page.
   */
  isProcessing: boolean;
  /** Opens the account page at this path of the identity server; without one, the first page. */
  onViewAccount: (path?: string) => void;
  onSignOutInBrowser: () => void;
};

export const ManageIdentityServerAccount = ({
  isProcessing,
  onViewAccount,
  onSignOutInBrowser,
}: ManageIdentityServerAccountProps) => {
  const {bottom} = useInsets();
  // "View account" calls onViewAccount through an arrow function without arguments, so nothing
  // that a press passes along can be taken for a path.
  return (
    <View style={styles.screen}>
      <HeaderComponent title="Manage Account" goBack={goBack} />
      <ScrollView contentContainerStyle={{paddingBottom: bottom}}>
        <ColumnView style={styles.column}>
          <MenuItem title="View account" onPress={() => onViewAccount()} />
          <MenuItem
            title="Change password"
            onPress={() => onViewAccount('/Manage/ChangePassword')}
          />
          <MenuItem
            title="Two-factor authentication"
            onPress={() => onViewAccount('/Manage/TwoFactorAuthentication')}
          />
          <MenuItem
            title="Sign out in the web browser"
            subtitle="Sign out from the account you are logged into on the web browser, do it without singing out from of the app."
            onPress={onSignOutInBrowser}
          />
        </ColumnView>
      </ScrollView>
      {isProcessing && <ProcessingOverlay label="The account page is open" />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  column: {gap: 12, padding: 16},
});
