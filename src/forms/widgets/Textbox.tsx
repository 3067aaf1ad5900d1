import {memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {ControlContentType} from '@/core/records/form';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {Input} from '@/ui/components/inputs';
import {QRCodeScannerContainer} from './codeScanner/QRCodeScannerContainer';
import {FormLabel} from './FormLabel';
import {answerByValue, type QuestionProps} from './question';

export type TextboxProps = QuestionProps & {
  multiline?: boolean;
  /** Hands the answer over with every letter, not only when the user leaves the field. */
  submitOnChange?: boolean;
  onChangeText?: (text: string) => void;
};

/** A question that is answered in the user's own words, or by a code that the camera reads. */
export const Textbox = memo(
  ({
    answer,
    multiline,
    submitOnChange,
    onChange,
    onChangeText,
    disabled: isLocked,
    ...question
  }: TextboxProps) => {
    const {control} = question;
    const {controlContentType} = control;
    const isInCall = useAppSelector(isStartedContentSelector);
    const [text, setText] = useState(answer ? (answer.value ?? null) : '');
    // Temperatures come from a sensor.
    const disabled = isLocked || controlContentType === ControlContentType.Temprerature;
    const isScannable = controlContentType === ControlContentType.QRCode && !disabled && !isInCall;

    const handOver = (value: string | null) =>
      onChange(answerByValue(control, value), control.conditions);

    return (
      <FormLabel {...question} disabled={disabled}>
        <View style={styles.line}>
          <Input
            aria-label={control.label}
            containerStyle={styles.field}
            style={[styles.text, multiline && styles.growing]}
            value={text}
            placeholder={control.placeholder || 'Add your text here'}
            multiline={multiline}
            disabled={disabled}
            isErrorMessageAvailable={false}
            onChangeText={newText => {
              onChangeText?.(newText);
              setText(newText);
              if (submitOnChange) {
                handOver(newText);
              }
            }}
            onEndEditing={({nativeEvent}) => {
              if (!submitOnChange) {
                // Null: nothing was ever typed.
                handOver(nativeEvent.text || (text === null ? null : ''));
              }
            }}
          />
          {isScannable && (
            <QRCodeScannerContainer
              getBarcodeMessage={code => {
                setText(code);
                handOver(code);
              }}
            />
          )}
        </View>
      </FormLabel>
    );
  },
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
  field: {flex: 1},
  text: {fontSize: 18},
  // Phones do so by themselves.
  growing: {fieldSizing: 'content'} as object,
});
