import {StyleSheet} from 'react-native';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';

/** Heads a part of a form that has no frame with a label of its own. */
export const FieldLabel = ({text}: {text: string}) => <Text style={styles.label}>{text}</Text>;

const styles = StyleSheet.create({
  label: {fontSize: 14, fontWeight: '600', color: palette.inactive},
});
