import {StyleSheet, View} from 'react-native';
import {CleanIconButton} from '@/ui/components/buttons';
import {Input} from '@/ui/components/inputs';
import {palette} from '@/ui/theme/palette';
import {generateRandomPass} from './generateRandomPass';

type PasswordFieldProps = {
  value: string;
  onChange: (password: string) => void;
  /** The field was left, or what it holds was to be sent. */
  isChecked: boolean;
  onBlur: () => void;
};

/** Shows the password, because its user passes it on to those invited. */
export const PasswordField = ({value, onChange, isChecked, onBlur}: PasswordFieldProps) => (
  <View style={styles.row}>
    <Input
      label="Password"
      value={value}
      onChangeText={onChange}
      autoCapitalize="none"
      autoCorrect={false}
      errorMessage={isChecked && value === '' ? 'Password is a required field' : undefined}
      onBlur={onBlur}
      containerStyle={styles.field}
    />
    <CleanIconButton
      icon={{type: 'material-community', name: 'refresh', size: 28, color: palette.inactive}}
      accessibilityLabel="New password"
      onPress={() => onChange(generateRandomPass())}
      containerStyle={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-start', gap: 8},
  field: {flex: 1},
  button: {marginTop: 8},
});
