import {StyleSheet, View} from 'react-native';
import Icon from '../display/Icon';
import Text from '../display/Text';

export type HintRule = {
  /** The text of the hint; unique within the list. */
  name: string;
  validation: RegExp;
};

type FormInputInfoValidationProps = {rules: HintRule[]; value: string};

/** What a value must contain, ticked off while the user types. It informs and blocks nothing. */
export const FormInputInfoValidation = ({rules, value}: FormInputInfoValidationProps) => (
  <View style={styles.hints} role="list">
    <Text style={[styles.text, styles.open]}>Must contain:</Text>
    {rules.map(({name, validation}) => {
      // `search` has no memory, while `test` goes on from the last hit of a global pattern.
      const isMet = value.search(validation) !== -1;
      const color = isMet ? '#2E8B57' : '#000';
      return (
        <View
          key={name}
          role="listitem"
          aria-label={isMet ? `${name}, done` : name}
          style={[styles.rule, !isMet && styles.open]}
        >
          <Icon type="material-community" name="circle-medium" size={16} color={color} />
          <Text style={[styles.text, {color}]}>{name}</Text>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  hints: {marginBottom: 8},
  rule: {flexDirection: 'row', alignItems: 'center', gap: 4},
  text: {flexShrink: 1, fontSize: 14, color: '#000'},
  open: {opacity: 0.4},
});
