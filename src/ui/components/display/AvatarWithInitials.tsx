import {memo} from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {isSecureAddress} from '@/core/isSecureAddress';
import {ImageElement} from '@/platform/image';
import {usePicture} from '@/ui/hooks/usePicture';
import {readableOn} from '@/ui/theme/contrast';
import {generateColorByName} from '@/ui/theme/nameColor';
import {palette} from '@/ui/theme/palette';
import {Touchable} from '../buttons/Touchable';
import Icon, {type IconSettings} from './Icon';
import Text from './Text';

const namedSizes = {small: 34, medium: 50, large: 75, xlarge: 150};

export type AvatarProps = {
  /** The name that the initials and the colour come from. */
  title?: string;
  source?: {uri?: string | null};
  /** Stands for those who have neither a picture nor a name. */
  icon?: IconSettings;
  /** The account is gone: grey, without a picture. */
  isDeletedAvatar?: boolean;
  /** Any colour given keeps the name's own colour away; it isn't painted itself. */
  color?: unknown;
  size?: keyof typeof namedSizes | number;
  isRounded?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of what stands behind the initials. */
  overlayContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  avatarStyle?: StyleProp<ImageStyle>;
  onPress?: () => void;
  /** Says more than the name, where a press does something. */
  accessibilityLabel?: string;
  /** What it stands in says the name already. */
  isDecoration?: boolean;
  testID?: string;
};

/** The first letters of the first two words. */
export const getInitials = (title = ''): string =>
  title
    .split(' ')
    .slice(0, 2)
    // By whole characters: an emoji is two units long.
    .map(([first = '']) => first)
    .join('')
    .toUpperCase();

const getBackground = ({isDeletedAvatar, title, color}: AvatarProps): string | undefined => {
  if (isDeletedAvatar) {
    return palette.inactive;
  }
  return title && !color ? generateColorByName(title) : undefined;
};

const AvatarWithInitials = memo((props: AvatarProps) => {
  const {title, source, isDeletedAvatar, size = 'medium', isRounded = true, onPress} = props;
  const side = typeof size === 'number' ? size : namedSizes[size];
  const borderRadius = isRounded ? side / 2 : 0;
  const backgroundColor = getBackground(props);
  const uri = !isDeletedAvatar && isSecureAddress(source?.uri) ? source.uri : undefined;
  const {isLoaded, key, onLoad} = usePicture(uri);
  const ground =
    StyleSheet.flatten(props.overlayContainerStyle)?.backgroundColor ??
    backgroundColor ??
    StyleSheet.flatten(props.containerStyle)?.backgroundColor ??
    styles.box.backgroundColor;
  const ink = typeof ground === 'string' ? readableOn(ground) : '#fff';
  const hasPicture = uri !== undefined && isLoaded;
  const box = [
    styles.box,
    {width: side, height: side, borderRadius},
    backgroundColor !== undefined && {backgroundColor},
    hasPicture && styles.bare,
    props.containerStyle,
  ];
  const content = (
    <View
      style={[
        styles.overlay,
        {backgroundColor, borderRadius},
        hasPicture && styles.bare,
        props.overlayContainerStyle,
      ]}
    >
      {/* The initials stay until the picture is there; without a network they are all there is. */}
      {!hasPicture && (
        <Text
          style={[styles.initials, {fontSize: side * 0.4, color: ink}, props.titleStyle]}
          allowFontScaling={false}
          aria-hidden
        >
          {getInitials(title)}
        </Text>
      )}
      {props.icon && !title && !uri && <Icon size={side * 0.6} color={ink} {...props.icon} />}
      {uri && (
        <ImageElement
          key={key}
          source={uri}
          onLoad={onLoad}
          style={[StyleSheet.absoluteFill, props.avatarStyle]}
        />
      )}
    </View>
  );
  const label = props.accessibilityLabel ?? title;
  return onPress ? (
    <Touchable
      onPress={onPress}
      drawnSize={side}
      style={box}
      accessibilityLabel={label}
      testID={props.testID}
    >
      {content}
    </Touchable>
  ) : (
    <View
      {...(props.isDecoration
        ? {'aria-hidden': true}
        : {accessible: true, role: 'img' as const, 'aria-label': label})}
      style={box}
      testID={props.testID}
    >
      {content}
    </View>
  );
});

const styles = StyleSheet.create({
  box: {backgroundColor: '#bdbdbd'},
  // A colour behind the picture would shine through along its round edge.
  bare: {backgroundColor: 'transparent'},
  overlay: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  initials: {textAlign: 'center'},
});

export default AvatarWithInitials;
