import {StyleSheet} from 'react-native';
import {Touchable} from '../buttons/Touchable';
import Icon from './Icon';
import Text from './Text';

type DialerButtonProps = {
  title: string;
  /** A glyph of the "material-community" set. */
  icon: string;
  color: string;
  onPress: () => void;
};

/** Answers or declines a call. */
const DialerButton = ({title, icon, color, onPress}: DialerButtonProps) => (
  <Touchable onPress={onPress} accessibilityLabel={title} style={styles.column}>
    <Icon name={icon} type="material-community" size={30} color={color} reverse />
    <Text style={styles.title}>{title}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  column: {alignItems: 'center', gap: 6},
  title: {color: 'white', fontSize: 12, textAlign: 'center'},
});

export default DialerButton;
