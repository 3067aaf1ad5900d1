import type {ReactNode} from 'react';
import {KeyboardAvoidingView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

type KeyboardAvoidingWrapperProps = {children?: ReactNode; style?: StyleProp<ViewStyle>};

/** No phone makes room for its keyboard by itself: Android draws its windows from edge to edge too. */
export const KeyboardAvoidingWrapper = ({children, style}: KeyboardAvoidingWrapperProps) => (
  <KeyboardAvoidingView behavior="padding" style={[styles.area, style]}>
    {children}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({area: {flex: 1}});
