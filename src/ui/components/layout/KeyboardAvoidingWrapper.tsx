import type {ReactNode} from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

type KeyboardAvoidingWrapperProps = {children?: ReactNode; style?: StyleProp<ViewStyle>};

/** Android moves its windows out of the keyboard's way by itself; iOS leaves that to the app. */
export const KeyboardAvoidingWrapper = ({children, style}: KeyboardAvoidingWrapperProps) =>
  Platform.OS === 'ios' ? (
    <KeyboardAvoidingView behavior="padding" style={[styles.area, style]}>
      {children}
    </KeyboardAvoidingView>
  ) : (
    <View style={[styles.area, style]}>{children}</View>
  );

const styles = StyleSheet.create({area: {flex: 1}});
