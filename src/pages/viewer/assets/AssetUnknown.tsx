import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';

export const AssetUnknown = () => (
  <View style={styles.area}>
    <Text style={styles.text}>No preview available.</Text>
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40},
  text: {color: '#fff', textAlign: 'center'},
});
