import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';

/** Stands in the middle of a screen that has nothing else to show without a network. */
export const OfflineText = ({text}: {text: string}) => (
  <View style={styles.area}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20},
  text: {textAlign: 'center'},
});
