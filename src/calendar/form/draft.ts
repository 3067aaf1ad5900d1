import {useEffect, useState} from 'react';
import type {FieldValues} from 'react-hook-form';
import {useValidatedForm} from '@/ui/components/inputs';

/**
 * What a form on a `PageModal` holds while the page gives way to another screen. The page's owner keeps
 * it, and has a new one for each new form.
 */
export type Draft = Record<string, unknown>;

export const useDraftState = <Value>(
  draft: Draft | undefined,
  name: string,
  initialValue: Value,
) => {
  const [value, setValue] = useState(() =>
    draft && name in draft ? (draft[name] as Value) : initialValue,
  );
  useEffect(() => {
    if (draft) {
      draft[name] = value;
    }
  }, [draft, name, value]);
  return [value, setValue] as const;
};

export const useDraftForm = <Values extends FieldValues>(
  draft: Draft | undefined,
  options: Parameters<typeof useValidatedForm<Values>>[0],
) => {
  const form = useValidatedForm<Values>(options);
  useEffect(() => {
    if (!draft) {
      return undefined;
    }
    if (draft.values) {
      form.reset(draft.values as Values, {keepDefaultValues: true});
      form.trigger();
    }
    return () => {
      draft.values = form.getValues();
    };
  }, [draft, form]);
  return form;
};
