import {ActivityIndicator, type StyleProp, type ViewStyle} from 'react-native';

/** The large black spinner that stands wherever something loads. */
export const Spinner = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <ActivityIndicator size="large" color="#000" accessibilityLabel="Loading" style={style} />
);
