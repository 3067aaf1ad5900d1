import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';

/** A row of the filter: what is chosen by, and what is chosen. */
export const FilterPreview = (props: {iconName: string; name: string; value: string}) => (
  <View style={styles.row}>
    <Icon type="material-community" name={props.iconName} size={22} color={palette.inactive} />
    <Text style={styles.name}>{props.name}</Text>
    <Text numberOfLines={2} style={styles.value}>
      {props.value}
    </Text>
    <Icon type="material-community" name="chevron-right" size={22} color={palette.inactive} />
  </View>
);

const styles = StyleSheet.create({
  row: {minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16},
  name: {fontSize: 16, color: palette.strongText},
  value: {flex: 1, fontSize: 16, textAlign: 'right'},
});
