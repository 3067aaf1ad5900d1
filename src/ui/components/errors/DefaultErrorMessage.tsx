/*
 * A fallback without a retry: its message ends in "or" because the link below it, which calls
 * `goBack`, finishes the sentence.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {ErrorLayout, ErrorLink} from './ErrorLayout';

export const DefaultErrorMessage = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <ErrorLayout message="An error has occurred. You can reload the app or" style={style}>
    <ErrorLink title="return to the previous page." role="link" onPress={goBack} />
  </ErrorLayout>
);
