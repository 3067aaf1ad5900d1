import {ActivityIndicator, Modal, StyleSheet, View} from 'react-native';

/** Covers the sign-in screens while a sign-in runs, so that nothing can be pressed twice. */
export const ProcessingOverlay = ({isVisible}: {isVisible: boolean}) => (
  <Modal visible={isVisible} transparent animationType="fade" statusBarTranslucent>
    <View style={styles.cover}>
      <ActivityIndicator size="large" color="#fff" accessibilityLabel="Signing in" />
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
});
