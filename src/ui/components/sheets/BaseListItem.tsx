import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {Touchable, type TouchableProps} from '../buttons/Touchable';
import CheckBox from '../display/CheckBox';
import Text, {growLines, type TextProps} from '../display/Text';

export type BaseListItemProps = Omit<TouchableProps, 'drawnSize' | 'style'> & {
  /** Of the row's box. */
  containerStyle?: StyleProp<ViewStyle>;
  /** A thin line below the row. */
  bottomDivider?: boolean;
};

/** A row of a list or sheet. It is a button only when it has something to do. */
export const BaseListItem = ({
  containerStyle,
  bottomDivider,
  children,
  onPress,
  onLongPress,
  ...props
}: BaseListItemProps) => {
  const style = [styles.row, bottomDivider && styles.divider, containerStyle];
  if (!onPress && !onLongPress) {
    return (
      <View style={style} testID={props.testID}>
        {children}
      </View>
    );
  }
  return (
    <Touchable
      pressedStyle={styles.pressed}
      {...props}
      onPress={onPress}
      onLongPress={onLongPress}
      style={style}
    >
      {children}
    </Touchable>
  );
};

/** Takes the room that the row's other parts leave. */
const Content = ({children, style}: {children?: ReactNode; style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.content, style]}>{children}</View>
);

const Title = ({style, numberOfLines, ...props}: TextProps) => (
  <Text
    {...props}
    numberOfLines={growLines(numberOfLines)}
    style={[styles.text, useTheme().ListItemTitle.style, style]}
  />
);

const Subtitle = ({style, numberOfLines, ...props}: TextProps) => (
  <Text
    {...props}
    numberOfLines={growLines(numberOfLines)}
    style={[styles.text, useTheme().ListItemSubtitle.style, style]}
  />
);

BaseListItem.Content = Content;
BaseListItem.Title = Title;
BaseListItem.Subtitle = Subtitle;
BaseListItem.CheckBox = CheckBox;

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: palette.surface,
  },
  divider: {borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: palette.line},
  pressed: {backgroundColor: palette.ground},
  // A long address breaks before it runs under a button beside it.
  text: {maxWidth: '100%'},
  content: {flex: 1, alignItems: 'flex-start', justifyContent: 'center'},
});
