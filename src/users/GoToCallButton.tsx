import {StyleSheet} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import PulseAnimation from '@/ui/components/display/PulseAnimation';
import {readableOn, toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';

const SIZE = 30;

type GoToCallButtonProps = {
  isStartCallButtonVisible: boolean;
  /** The user is in the call: the way back to it comes first. */
  isOpenCallButtonVisible: boolean;
  onStartCall: () => void;
  onOpenCall: () => void;
};

export const GoToCallButton = ({
  isStartCallButtonVisible,
  isOpenCallButtonVisible,
  onStartCall,
  onOpenCall,
}: GoToCallButtonProps) => {
  const {primary} = useTheme().colors;
  if (isOpenCallButtonVisible) {
    return (
      <PulseAnimation size={SIZE} maxScale={1.7} color={primary} duration={1000}>
        <Icon
          type="material-community"
          name="phone"
          size={20}
          color={readableOn(primary)}
          accessibilityLabel="Back to the call"
          onPress={onOpenCall}
          containerStyle={[styles.circle, {backgroundColor: primary}]}
        />
      </PulseAnimation>
    );
  }
  return isStartCallButtonVisible ? (
    <Icon
      type="material-community"
      name="phone"
      size={SIZE}
      color={toInk(primary)}
      accessibilityLabel="Start a call"
      onPress={onStartCall}
    />
  ) : null;
};

const styles = StyleSheet.create({
  circle: {width: SIZE, height: SIZE, borderRadius: SIZE / 2},
});
