import {StyleSheet, View} from 'react-native';
import {Spinner} from './Spinner';

/** Keeps its height while nothing loads, so that the list doesn't jump. */
export const ListFooter = ({isLoading}: {isLoading: boolean}) => (
  <View style={styles.strip}>{isLoading && <Spinner />}</View>
);

const styles = StyleSheet.create({strip: {height: 50, justifyContent: 'center'}});
