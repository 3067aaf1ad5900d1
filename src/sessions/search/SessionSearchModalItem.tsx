import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {SessionSummary} from '../item/SessionSummary';
import type {SessionListEntry} from '../state/sessionListRecords';

type SessionSearchModalItemProps = {
  session: SessionListEntry;
  onPress: (session: SessionListEntry) => void;
  /** Of the material-community set. */
  iconButtonName?: string;
  /** Without it the row has no button. */
  onButtonPress?: (session: SessionListEntry) => void;
};

export const SessionSearchModalItem = ({
  session,
  onPress,
  iconButtonName = 'plus',
  onButtonPress,
}: SessionSearchModalItemProps) => {
  const {primary} = useTheme().colors;
  const label = iconButtonName === 'plus' ? 'Attach' : 'Remove';
  return (
    <View style={styles.row}>
      <SessionSummary session={session} onPress={onPress} />
      {onButtonPress && (
        <Icon
          type="material-community"
          name={iconButtonName}
          size={28}
          color={toInk(primary)}
          onPress={() => onButtonPress(session)}
          accessibilityLabel={`${label} ${session.description}`}
          containerStyle={styles.button}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', paddingVertical: 5, paddingLeft: 16},
  button: {width: 48, height: 48},
});
