import {StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon, {type IconSettings} from '@/ui/components/display/Icon';

type PreCallButtonProps = {
  name: string;
  iconType?: IconSettings['type'];
  size?: number;
  disabled?: boolean;
  accessibilityLabel: string;
  onPress: () => void;
};

export const PreCallButton = ({
  name,
  iconType = 'material',
  size = 32,
  disabled,
  accessibilityLabel,
  onPress,
}: PreCallButtonProps) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    disabled={disabled}
    onPress={onPress}
    style={styles.box}
  >
    <Icon type={iconType} name={name} size={size} color={disabled ? '#333' : '#fff'} />
  </Touchable>
);

const styles = StyleSheet.create({
  box: {width: 50, height: 50, borderRadius: 8, alignItems: 'center', justifyContent: 'center'},
});
