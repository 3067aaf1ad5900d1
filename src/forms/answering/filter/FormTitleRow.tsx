import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {SelectedFormFilterContainer} from './SelectedFormFilterContainer';

/** Above the questions: what the tenant calls a form, and the filter of its questions. */
export const FormTitleRow = ({title}: {title: string}) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title}</Text>
    <SelectedFormFilterContainer />
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  title: {flexShrink: 1, fontSize: 18, fontWeight: 'bold', color: palette.strongText},
});
