import {StyleSheet, View} from 'react-native';
import MenuIcon from '@/ui/components/display/MenuIcon';
import {palette} from '@/ui/theme/palette';
import type {SessionListEntry} from '../state/sessionListRecords';
import {SessionSummary} from './SessionSummary';

type SessionItemProps = {
  session: SessionListEntry;
  statusText?: string;
  /** Locked: it says why instead of how many take part. */
  blockedByAdmin: boolean;
  isSessionActionSheetAvailable: boolean;
  openSession: (session: SessionListEntry) => void;
  onOpenSessionActionSheet: (session: SessionListEntry) => void;
};

export const SessionItem = ({
  session,
  statusText,
  blockedByAdmin,
  isSessionActionSheetAvailable,
  openSession,
  onOpenSessionActionSheet,
}: SessionItemProps) => (
  <View style={[styles.entry, blockedByAdmin && styles.blocked]}>
    <SessionSummary
      session={session}
      onPress={openSession}
      blockedByAdmin={blockedByAdmin}
      statusText={statusText}
    />
    {isSessionActionSheetAvailable && (
      <MenuIcon
        onPress={() => onOpenSessionActionSheet(session)}
        accessibilityLabel={`Menu of ${session.description}`}
        containerStyle={styles.menu}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  entry: {
    // Rows of one height let the list place them without measuring twice.
    minHeight: 90,
    flexDirection: 'row',
    paddingVertical: 5,
    paddingLeft: 16,
    paddingRight: 6,
    backgroundColor: palette.surface,
  },
  blocked: {opacity: 0.5},
  menu: {width: 44, height: 44},
});
