import type {ComponentProps} from 'react';
import type {FieldValues} from 'react-hook-form';
import {MultipleSelectContainer} from '../selects/MultipleSelectContainer';
import {SelectCheckBox} from '../selects/SelectCheckBox';
import {SelectContainer} from '../selects/SelectContainer';
import {SelectText} from '../selects/SelectText';
import {type FormFieldProps, useFormField} from './useFormField';

// biome-ignore lint/suspicious/noExplicitAny: a field holds whatever its form declares
type Item = any;

type FormikSelectProps<Values extends FieldValues> = FormFieldProps<Values> & {
  data: Item[];
  label?: string;
  /** Anything but "default" lets the user choose several items. */
  type?: string;
} & Partial<Omit<ComponentProps<typeof SelectContainer<Item>>, 'onChange'>> & {
    onChange?: (value: Item) => void;
  };

/** A select bound to one field of a form. A choice of several never becomes empty. */
export const FormikSelect = <Values extends FieldValues>({
  formikProps,
  name,
  data,
  label,
  type = 'default',
  ...props
}: FormikSelectProps<Values>) => {
  const {value, change} = useFormField({formikProps, name});
  if (type === 'default') {
    return (
      <SelectContainer<Item>
        data={data}
        value={value}
        label={label}
        headerTitle={label}
        keyExtractor={String}
        nameExtractor={String}
        renderItem={(item, isSelected) => (
          <SelectText isSelected={isSelected}>{String(item)}</SelectText>
        )}
        onChange={change}
        {...props}
      />
    );
  }
  return (
    <MultipleSelectContainer<Item>
      data={data}
      values={value}
      label={label}
      headerTitle={label}
      keyExtractor={String}
      nameExtractor={String}
      renderItem={(item, isSelected) => (
        <SelectCheckBox isSelected={isSelected}>{String(item)}</SelectCheckBox>
      )}
      onChange={(items: Item) => change(items.length > 0 ? items : data.slice(0, 1))}
      {...props}
    />
  );
};
