import {Text, View} from 'react-native';

/** What the tools themselves cost: the measures of a cold start are ratios to this. */
export const EmptyScreen = () => (
  <View>
    <Text accessibilityRole="button">Ready</Text>
  </View>
);
