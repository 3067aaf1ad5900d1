import {useEffect, useMemo, useState} from 'react';
import type {FieldValues} from 'react-hook-form';
import {useValidatedForm} from '@/ui/components/inputs';
import {useLatest} from '@/ui/hooks/useLatest';

/**
 * What a form on a `PageModal` holds while the page gives way to another screen. The page's owner keeps
 * it, and has a new one for each new form.
 */
export type Draft = Record<string, unknown>;

/** For a page's owner: another `opening` begins with a new draft. */
export const useNewDraft = (opening: unknown) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const draft = useMemo<Draft>(() => ({}), [opening]);
  const latestDraft = useLatest(draft);
  return {
    draft,
    /** For an answer that can come late: it does nothing to the next opening. */
    whileOpen: (action: () => void) => () => {
      if (latestDraft.current === draft) {
        action();
      }
    },
  };
};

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
