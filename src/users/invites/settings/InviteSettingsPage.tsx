/*
 * The common frame of the invite settings forms: a header that closes, a scrolling area for the
 * given fields and a Save button below it. It neither validates nor closes after saving; both are
 * left to onSave. Taps on controls inside the scroll area work while the keyboard is open.
 */
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers/HeaderComponent';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';

type InviteSettingsPageProps = {
  onClose: () => void;
  onSave: () => void;
  /**
   * When left out, Save stays enabled.
   */
  isSaving?: boolean;
  children: ReactNode;
};

export const InviteSettingsPage = ({
  onClose,
  onSave,
  isSaving,
  children,
}: InviteSettingsPageProps) => {
  // Added as padding so that the Save button stays above the bottom inset of the screen.
  const {bottom} = useInsets();
  return (
    <View style={[styles.page, {paddingBottom: bottom}]}>
      <HeaderComponent title="Invite settings" goBack={onClose} disableOfflineIndicator />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.fields}>
        {children}
      </ScrollView>
      <RaisedButton
        title="Save"
        onPress={onSave}
        disabled={isSaving}
        containerStyle={styles.save}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: palette.surface},
  fields: {flex: 1},
  save: {margin: 16},
});
