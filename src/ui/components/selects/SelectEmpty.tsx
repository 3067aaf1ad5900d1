import {StyleSheet, View} from 'react-native';
import Text from '../display/Text';
import {Spinner} from '../layout/Spinner';

type SelectEmptyProps = {isLoading?: boolean; emptyListMessage?: string};

export const SelectEmpty = ({isLoading, emptyListMessage}: SelectEmptyProps) => (
  <View style={styles.area}>
    {isLoading ? <Spinner /> : <Text style={styles.text}>{emptyListMessage}</Text>}
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, justifyContent: 'center', alignItems: 'center', padding: 20},
  text: {textAlign: 'center', fontSize: 16},
});
