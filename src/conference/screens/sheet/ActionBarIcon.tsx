import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';

/** The line by which the sheet is pulled. Who can't pull presses it. */
export const ActionBarIcon = ({isOpen, onPress}: {isOpen: boolean; onPress: () => void}) => (
  <Touchable
    accessibilityLabel="Participants"
    aria-expanded={isOpen}
    onPress={onPress}
    style={styles.area}
  >
    <View style={styles.line} />
  </Touchable>
);

const styles = StyleSheet.create({
  area: {width: 120, height: 24, alignItems: 'center', justifyContent: 'center'},
  line: {width: 24, height: 4, borderRadius: 2, backgroundColor: '#A8A8A8'},
});
