/*
 * Holds the expiration as form text, converts it to and from a Duration, validates it and draws
 * its fields. The parent owns the Expiration value and gets a whole new object on each edit. Typed
 * text passes through withLatinDigits and then loses everything that is not a digit, so "-5"
 * becomes "5".
 */
import {StyleSheet, View} from 'react-native';
import {withLatinDigits} from '@/core/helpers/texts';
import {Input, Select, SelectText} from '@/ui/components/inputs';
import {type Duration, type Period, periods} from '../inviteDuration';
import {CheckedSection} from './CheckedSection';

/** As it stands in the fields: the duration is a text while it is typed. */
export type Expiration = {isChecked: boolean; duration: string; period: Period};

/**
 * No duration gives an unticked section that already holds 28 and Day, so ticking it offers a
 * valid value at once.
 */
export const toExpiration = (duration: Duration | null): Expiration => ({
  isChecked: duration !== null,
  duration: String(duration?.duration ?? 28),
  period: duration?.period ?? 'Day',
});

/**
 * Call it once getDurationError finds nothing: an empty text would turn into a duration of 0 here.
 */
export const toDuration = ({isChecked, duration, period}: Expiration): Duration | null =>
  isChecked ? {duration: Number(duration), period} : null;

/** Fields that don't show can't be wrong. */
export const getDurationError = ({isChecked, duration}: Expiration): string | undefined => {
  if (!isChecked) {
    return undefined;
  }
  // Must come before the number checks, because Number('') is 0 and would get the "greater than 0"
  // message instead.
  if (duration === '') {
    return 'Duration is a required field';
  }
  // Digits can still fail here: a text of several hundred of them becomes Infinity, which is not
  // an integer.
  if (!Number.isInteger(Number(duration))) {
    return 'Duration must be an integer';
  }
  // Catches "0" and "000", which pass the integer check.
  return Number(duration) > 0 ? undefined : 'Duration must be greater than 0';
};

type ExpirationFieldsProps = {
  value: Expiration;
  onChange: (value: Expiration) => void;
  errorMessage?: string;
  onBlur: () => void;
};

/** Whether an invitation ends, and after how long. */
export const ExpirationFields = ({
  value,
  onChange,
  errorMessage,
  onBlur,
}: ExpirationFieldsProps) => (
  <CheckedSection
    title="Invite expiration"
    isChecked={value.isChecked}
    onToggle={() => onChange({...value, isChecked: !value.isChecked})}
  >
    <View style={styles.fields}>
      <Input
        label="Duration"
        inputMode="numeric"
        value={value.duration}
        onChangeText={text =>
          onChange({...value, duration: withLatinDigits(text).replace(/\D/g, '')})
        }
        errorMessage={errorMessage}
        onBlur={onBlur}
        containerStyle={styles.field}
      />
      <Select
        label="Period"
        data={[...periods]}
        value={value.period}
        onChange={period => onChange({...value, period})}
        keyExtractor={String}
        nameExtractor={String}
        renderItem={(period, isSelected) => (
          <SelectText isSelected={isSelected}>{period}</SelectText>
        )}
        style={styles.field}
      />
    </View>
  </CheckedSection>
);

const styles = StyleSheet.create({
  fields: {flexDirection: 'row', gap: 10},
  field: {flex: 1},
});
