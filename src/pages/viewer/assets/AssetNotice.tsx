import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';

/** Stands where a page can't be shown. */
export const AssetNotice = ({text}: {text: string}) => (
  <View style={styles.area}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40},
  text: {color: '#b0b0b0', textAlign: 'center'},
});
