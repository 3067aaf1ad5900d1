/*
 * Fills the room its parent gives with white and centres a spinner in it.
 */
import {StyleSheet, View} from 'react-native';
import {Spinner} from './Spinner';

export const Processing = () => (
  <View style={styles.area}>
    <Spinner />
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, justifyContent: 'center', alignItems: 'center', backgroundColor: '#fff'},
});
