import {StyleSheet} from 'react-native';
import Text from '../display/Text';

/** Heads a group of settings. */
export const SectionTitle = ({title}: {title: string}) => (
  <Text heading={3} style={styles.title}>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  title: {marginTop: 24, marginBottom: 8, paddingHorizontal: 16},
});
