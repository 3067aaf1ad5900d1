import {StyleSheet} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';

/** From empty to full. */
const batteryIcons = [
  'battery-outline',
  'battery-10',
  'battery-20',
  'battery-30',
  'battery-40',
  'battery-50',
  'battery-60',
  'battery-70',
  'battery-80',
  'battery-90',
  'battery',
] as const;

/** A phone that hasn't told its charge yet counts as full. */
export const BatteryIndicator = ({value}: {value?: number | null}) => {
  const charge = value ?? 100;
  return (
    <>
      <Icon
        type="material-community"
        name={batteryIcons[Math.floor(charge / 10)]}
        size={18}
        color="#006CFF"
      />
      <Text style={styles.label} aria-label={`Battery ${Math.round(charge)}%`}>
        {Math.round(charge)}%
      </Text>
    </>
  );
};

const styles = StyleSheet.create({label: {fontSize: 10, color: '#FFFFFF'}});
