/*
 * Shows the caller's message and, only when `onRety` is given, a "Retry" button that calls it;
 * otherwise the message stands alone.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {ErrorLayout, ErrorLink} from './ErrorLayout';

type ErrorMessageWithRetryProps = {
  message: string;
  style?: StyleProp<ViewStyle>;
  onRety?: () => void;
};

export const ErrorMessageWithRetry = ({message, style, onRety}: ErrorMessageWithRetryProps) => (
  <ErrorLayout message={message} style={style}>
    {onRety && <ErrorLink title="Retry" role="button" onPress={onRety} />}
  </ErrorLayout>
);
