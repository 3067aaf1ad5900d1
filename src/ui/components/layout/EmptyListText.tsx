import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import Text from '../display/Text';

type EmptyListTextProps = {
  text: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const EmptyListText = ({text, style, textStyle}: EmptyListTextProps) => {
  const theme = useTheme();
  return (
    <View style={[styles.area, style]}>
      <Text style={[styles.text, theme.Text.h4Style, textStyle]}>{text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  area: {padding: 20, opacity: 0.8},
  text: {textAlign: 'center', color: palette.strongText},
});
