/*
 * Gives the error messages their common look. `ErrorLayout` takes the way out as children, and
 * `ErrorLink` is the pressable made for that place, so the caller decides whether there is one,
 * what it says and what it does.
 */
import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import Text from '../display/Text';
import {ErrorSVG} from './ErrorSVG';

/**
 * `message` is put inside a `Text`, so pass a string or nested text.
 */
type ErrorLayoutProps = {message: ReactNode; style?: StyleProp<ViewStyle>; children?: ReactNode};

/** The error picture, the message below it and, where there is one, the way out. */
export const ErrorLayout = ({message, style, children}: ErrorLayoutProps) => (
  <View style={[styles.area, style]}>
    <View style={styles.picture}>
      <ErrorSVG />
    </View>
    <Text style={styles.text} accessibilityRole="alert">
      {message}
    </Text>
    {children}
  </View>
);

type ErrorLinkProps = {title: string; role: 'button' | 'link'; onPress: () => void};

export const ErrorLink = ({title, role, onPress}: ErrorLinkProps) => {
  const {colors} = useTheme();
  return (
    <Pressable
      accessibilityRole={role}
      onPress={onPress}
      style={({pressed}) => [styles.link, pressed && styles.pressed]}
    >
      <Text style={[styles.text, {color: toInk(colors.primary)}]}>{title}</Text>
    </Pressable>
  );
};

/**
 * `picture` needs a height of its own because the drawing inside asks for 100% of its parent. The
 * caller's `style` comes after `area` and can override it.
 */
const styles = StyleSheet.create({
  area: {flex: 1, justifyContent: 'center', padding: 10, backgroundColor: '#fff'},
  picture: {height: 100, maxHeight: 100, marginBottom: 16},
  text: {fontSize: 16, textAlign: 'center'},
  link: {minHeight: 44, justifyContent: 'center', alignSelf: 'center', paddingHorizontal: 16},
  pressed: {opacity: 0.5},
});
