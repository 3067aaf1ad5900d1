import {StyleSheet} from 'react-native';
import {batteryColors, batteryIcons, iconSize} from '@/core/hub/participantDevice';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';

/** A phone that hasn't told its charge yet counts as full. */
export const BatteryIndicator = ({value}: {value?: number | null}) => {
  const charge = value ?? 100;
  return (
    <>
      <Icon
        type="material-community"
        name={batteryIcons[Math.floor(charge / 10)]}
        size={iconSize}
        color={batteryColors[0].color}
      />
      <Text style={styles.label} aria-label={`Battery ${Math.round(charge)}%`}>
        {Math.round(charge)}%
      </Text>
    </>
  );
};

const styles = StyleSheet.create({label: {fontSize: 10, color: '#FFFFFF'}});
