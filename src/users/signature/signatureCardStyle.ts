import type {ViewStyle} from 'react-native';

/** The white card of both signature dialogs. */
export const signatureCardStyle: ViewStyle = {
  maxWidth: '100%',
  maxHeight: '100%',
  padding: 16,
  borderRadius: 6,
  backgroundColor: '#fff',
};
