import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';

/** A star marks the presenter. */
export const PresenterIndicator = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <Icon
    type="material-community"
    name="star"
    size={18}
    color="#FFD700"
    accessibilityLabel="Presenter"
    containerStyle={[styles.star, style]}
  />
);

const offIcons = {video: 'video-off', microphone: 'microphone-off'};

type TrackIndicatorProps = {
  icon: keyof typeof offIcons;
  isMuted: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
};

export const TrackIndicator = ({icon, isMuted, size = 18, style}: TrackIndicatorProps) => (
  <Icon
    type="material-community"
    name={isMuted ? offIcons[icon] : icon}
    size={size}
    color={isMuted ? '#FF0000' : '#006CFF'}
    accessibilityLabel={`${icon === 'video' ? 'Camera' : 'Microphone'} ${isMuted ? 'off' : 'on'}`}
    containerStyle={style}
  />
);

export const UserName = ({name, style}: {name: string; style?: StyleProp<TextStyle>}) => (
  <Text numberOfLines={1} style={[styles.name, style]}>
    {name}
  </Text>
);

const styles = StyleSheet.create({
  star: {marginRight: 3},
  name: {flexShrink: 1, color: '#FFF'},
});
