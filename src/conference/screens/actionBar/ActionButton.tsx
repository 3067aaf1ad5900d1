import {StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon, {type IconSettings} from '@/ui/components/display/Icon';

type ActionButtonProps = {
  icon: string;
  iconType?: IconSettings['type'];
  accessibilityLabel: string;
  isDangerous?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
};

/** One control of the call, in the row below the stage. */
export const ActionButton = ({
  icon,
  iconType,
  accessibilityLabel,
  isDangerous,
  isDisabled,
  onPress,
}: ActionButtonProps) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    disabled={isDisabled}
    onPress={onPress}
    style={[
      styles.box,
      isDangerous && styles.dangerous,
      isDangerous && isDisabled && styles.harmless,
    ]}
  >
    <Icon
      type={iconType}
      name={icon}
      size={28}
      color={isDisabled && !isDangerous ? 'hsla(0, 0%, 100%, 0.1)' : '#FFFFFF'}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  box: {width: 48, height: 48, borderRadius: 16, alignItems: 'center', justifyContent: 'center'},
  dangerous: {backgroundColor: '#FF5555'},
  harmless: {backgroundColor: '#B2B1B5'},
});
