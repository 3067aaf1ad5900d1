import type {FieldValues} from 'react-hook-form';
import {InputContainer, type InputProps} from './InputContainer';
import {type FormFieldProps, useFormField} from './useFormField';

type FormikInputProps<Values extends FieldValues> = FormFieldProps<Values> &
  Omit<InputProps, 'onChange'> & {
    /** Turns the field's value into the text shown, and the text left behind into the value. */
    // biome-ignore lint/suspicious/noExplicitAny: a field holds whatever its form declares
    transformValue?: (value: any) => any;
    /** Stores each typed text transformed, not only the one left behind. */
    useTransformedValue?: boolean;
    onChange?: (text: string) => void;
  };

/** A text field bound to one field of a form. */
export const FormikInput = <Values extends FieldValues>({
  formikProps,
  name,
  transformValue,
  useTransformedValue,
  onChange,
  rightIcon,
  ...props
}: FormikInputProps<Values>) => {
  const {value, error, isTouched, change, touch, ref} = useFormField({formikProps, name});
  return (
    <InputContainer
      ref={ref}
      value={transformValue ? transformValue(value) : value}
      errorMessage={isTouched ? error : undefined}
      rightIcon={rightIcon}
      onChangeText={text => {
        change(useTransformedValue && transformValue ? transformValue(text) : text);
        onChange?.(text);
      }}
      onBlur={({nativeEvent: {text}}) => {
        if (transformValue && text) {
          change(transformValue(text));
        }
        touch();
      }}
      {...props}
    />
  );
};
