import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {BaseListItem} from '@/ui/components/sheets/BaseListItem';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';

type SwitchRowProps = {
  title: string;
  isOn?: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
  /** A second thing to press, beside the switch. */
  children?: ReactNode;
};

/** The whole row is the switch, so that a thumb needn't aim. */
export const SwitchRow = ({title, isOn = false, onChange, disabled, children}: SwitchRowProps) => {
  const {primary} = useTheme().colors;
  return (
    <BaseListItem bottomDivider containerStyle={styles.row}>
      <Touchable
        role="switch"
        aria-checked={isOn}
        accessibilityLabel={title}
        disabled={disabled}
        onPress={() => onChange(!isOn)}
        style={styles.area}
      >
        <BaseListItem.Title style={[styles.title, disabled && styles.disabledTitle]}>
          {title}
        </BaseListItem.Title>
        <View
          style={[
            styles.track,
            isOn && {backgroundColor: primary},
            disabled && styles.disabledTrack,
          ]}
        >
          <View style={[styles.knob, isOn && styles.knobOn]} />
        </View>
      </Touchable>
      {children}
    </BaseListItem>
  );
};

const styles = StyleSheet.create({
  row: {paddingVertical: 0},
  area: {flex: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 14},
  title: {flex: 1},
  disabledTitle: {color: palette.disabledText},
  track: {width: 46, height: 28, padding: 3, borderRadius: 14, backgroundColor: palette.inactive},
  disabledTrack: {opacity: 0.4},
  knob: {width: 22, height: 22, borderRadius: 11, backgroundColor: palette.surface},
  knobOn: {alignSelf: 'flex-end'},
});
