import {yupResolver} from '@hookform/resolvers/yup';
import {useEffect} from 'react';
import {type DefaultValues, type FieldValues, type Resolver, useForm} from 'react-hook-form';
import type {AnyObjectSchema, ObjectSchema} from 'yup';

type ValidatedForm<Values extends FieldValues> = {
  /** Fields that it doesn't name have no rule. */
  schema: ObjectSchema<Values> | AnyObjectSchema;
  initialValues: DefaultValues<Values>;
};

/**
 * The form behind `FormikInput`, `FormikSelect` and `FormikDateTimeInput`; hand it to them as
 * `formikProps`. Its errors are known from the start; each field decides when to show its own.
 */
export const useValidatedForm = <Values extends FieldValues>({
  schema,
  initialValues,
}: ValidatedForm<Values>) => {
  const form = useForm<Values>({
    mode: 'onBlur',
    defaultValues: initialValues,
    resolver: yupResolver(schema) as unknown as Resolver<Values>,
  });
  const {trigger} = form;
  useEffect(() => {
    trigger();
  }, [trigger]);
  return form;
};
