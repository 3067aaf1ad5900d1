/*
 * Gives the shared `Button` its usual looks. The first three only choose a `type`; the icon
 * buttons also fix a size and shape, and require a spoken label where there is no title to read
 * out. Styles passed in as `style` are laid over the preset ones.
 */
import {isValidElement, type ReactElement} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import type {IconSettings} from '../display/Icon';
import {Button, type ButtonProps} from './Button';

/**
 * Sets no `type`, so it gets the solid look that `Button` defaults to.
 */
export const RaisedButton = (props: ButtonProps) => <Button {...props} />;

/**
 * The type stands before the spread, so a `type` among the props would win over it.
 */
export const OutlineButton = (props: ButtonProps) => <Button type="outline" {...props} />;

export const ClearButton = (props: ButtonProps) => <Button type="clear" {...props} />;

type IconButtonProps = {
  icon?: IconSettings | ReactElement;
  onPress?: () => void;
  disabled?: boolean;
  /** Over the look of the pressed box. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * Either a title or a label must be given: `Button` reads out the title when there is no label,
 * and with neither it would have nothing to say.
 */
type CleanIconButtonProps = IconButtonProps &
  ({title: string; accessibilityLabel?: string} | {title?: undefined; accessibilityLabel: string});

/** A bare icon, for headers and rows. */
export const CleanIconButton = ({icon, style, ...props}: CleanIconButtonProps) => (
  <Button
    {...props}
    type="clear"
    icon={icon && !isValidElement(icon) ? {size: 28, color: '#000', ...icon} : icon}
    buttonStyle={[styles.cleanIcon, style]}
    titleStyle={styles.cleanTitle}
    disabledStyle={styles.cleanDisabled}
    drawnSize={CLEAN_ICON_SIZE}
  />
);

/**
 * Unlike the clean icon button it takes no title, so the label is required.
 */
type RoundButtonProps = IconButtonProps & {
  disabledStyle?: StyleProp<ViewStyle>;
  loading?: boolean;
  /** Where the circle is smaller than a thumb. */
  drawnSize?: number;
  accessibilityLabel: string;
};

/** An icon on a filled circle. */
export const RoundButton = ({
  icon,
  onPress,
  disabled,
  loading,
  style,
  containerStyle,
  disabledStyle,
  drawnSize,
  accessibilityLabel,
  testID,
}: RoundButtonProps) => (
  <Button
    icon={icon}
    onPress={onPress}
    disabled={disabled}
    loading={loading}
    containerStyle={containerStyle}
    disabledStyle={disabledStyle}
    drawnSize={drawnSize}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
    buttonStyle={[styles.round, style]}
  />
);

/**
 * Smaller than a thumb: `Touchable` adds (44 - 35) / 2 = 4.5, rounded up to 5, on each side.
 */
const CLEAN_ICON_SIZE = 35;

/**
 * `Button` sets a minimum height and separate vertical and horizontal paddings. The clean icon
 * clears them one by one, as a plain `padding` would not override the separate ones. Its icon is
 * black by default even when disabled, so the opacity shows that state. The round look is a circle
 * because its radius is half of 60; it keeps the minimum height of 48, so a smaller one must
 * override that too.
 */
const styles = StyleSheet.create({
  cleanIcon: {
    width: CLEAN_ICON_SIZE,
    height: CLEAN_ICON_SIZE,
    minHeight: 0,
    margin: 0,
    padding: 0,
    paddingVertical: 0,
    paddingHorizontal: 0,
  },
  cleanTitle: {color: '#000'},
  cleanDisabled: {opacity: 0.4},
  round: {
    width: 60,
    height: 60,
    margin: 4,
    paddingVertical: 0,
    paddingHorizontal: 0,
    borderRadius: 30,
  },
});
