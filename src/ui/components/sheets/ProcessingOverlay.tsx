import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {NativeModal} from './NativeModal';

/**
 * Covers the screen while something is under way, so that nothing can be pressed twice.
 * `label`: what a screen reader says is going on.
 */
export const ProcessingOverlay = ({label = 'Signing in'}) => (
  <NativeModal transparent animationType="fade" statusBarTranslucent>
    <View style={styles.cover}>
      <ActivityIndicator size="large" color="#fff" accessibilityLabel={label} />
    </View>
  </NativeModal>
);

const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
});
