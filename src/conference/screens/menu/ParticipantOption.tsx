import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';
import {Button} from '../Button';

type ParticipantOptionProps = {
  icon: string;
  optionText: string;
  /** Where the text alone doesn't say what a press does. */
  accessibilityLabel?: string;
  isPortraitMode: boolean;
  disabled?: boolean;
  iconColor?: string;
  onPress: () => void;
};

/** Something to do with the participant who is shown large. Held sideways, the phone has no room for words. */
export const ParticipantOption = ({
  icon,
  optionText,
  accessibilityLabel = optionText,
  isPortraitMode,
  disabled,
  iconColor,
  onPress,
}: ParticipantOptionProps) => (
  <View style={styles.row}>
    {isPortraitMode && <OptionLabel text={optionText} isDisabled={disabled} />}
    <Button
      icon={icon}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      iconStyle={iconColor ? {color: iconColor} : undefined}
      onPress={onPress}
    />
  </View>
);

/** The button beside it says the same to a screen reader. */
export const OptionLabel = ({text, isDisabled}: {text: string; isDisabled?: boolean}) => (
  <Text aria-hidden numberOfLines={1} style={[styles.label, isDisabled && styles.disabled]}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8},
  label: {
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 8,
    fontSize: 13,
    color: '#4F4F4F',
    backgroundColor: '#F2F2F2',
  },
  disabled: {opacity: 0.5},
});
