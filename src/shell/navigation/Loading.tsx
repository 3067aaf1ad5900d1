/*
 * Draws a large spinner, with no props or state.
 */
import {ActivityIndicator, View} from 'react-native';

export const Loading = () => (
  <View>
    <ActivityIndicator size="large" />
  </View>
);
export default Loading;
