/*
 * Runs the naming questions: it fetches the tenant's form, fetches a further one when an answer
 * calls for it, and composes the name from the answers. Forms, awaited attachments and a failure
 * live in the parent's reducer state, so they outlast this component. A change passes from the
 * view through changeAnswer to that state and, if a form follows, on to load, which reports the
 * form or the error back to the same state.
 */
import {type Dispatch, useCallback, useEffect} from 'react';
import type {ControlAnswer} from '@/core/records/answer';
import type {FormCondition} from '@/core/records/form';
import {
  tenantSettingsSelector,
  tenantSubdomainSelector,
} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {ServerForm} from '@/forms/formMappers';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import type {NameConventionAttachment, NamingChange, NamingForms} from './formsReducer';
import {
  answerSNCMapper,
  composeName,
  formSNCMapper,
  getNextFormId,
  type NameConventionForm,
  type SessionName,
} from './nameConventionForm';
import {namingFormRequests} from './namingFormRequests';
import {SessionNameConvention} from './SessionNameConvention';

export type SessionNameConventionProps = {
  naming: [forms: NamingForms, change: Dispatch<NamingChange>];
  buttonTitle: string;
  onSubmit: (name: SessionName) => void;
  /** The form can't go on: the cause, or a text for the user. */
  onError: (error?: unknown, text?: string) => void;
  /** The name is on its way to the service. */
  isSubmitting?: boolean;
  /** Why the service didn't take the name. */
  refusal?: string;
};

/** Asks what the tenant wants to know of a session, and makes its name of the answers. */
const SessionNameConventionContainer = ({
  naming: [{forms, waiting, failure}, change],
  onSubmit,
  onError,
  ...props
}: SessionNameConventionProps) => {
  const apiFetch = useApiFetch();
  const tenantSubdomain = useAppSelector(tenantSubdomainSelector) ?? '';
  const {formsTitle = 'Forms'} = useAppSelector(tenantSettingsSelector);
  const latestOnError = useLatest(onError);
  // Read through a ref, so the loading effect doesn't run whenever the waiting list changes.
  // changeAnswer loads the forms it attaches, and they would be fetched twice.
  const latestWaiting = useLatest(waiting);

  const load = useCallback(
    async (attachment: NameConventionAttachment) => {
      // A null id asks for the tenant's own form, a number for one attached to an answer.
      const {nextAttachFormId, attachedBy} = attachment;
      try {
        const {data} = await apiFetch(
          nextAttachFormId === null
            ? namingFormRequests.getTenantFormRequest({tenantSubdomain})
            : namingFormRequests.getAdditionalTenantFormRequest({formId: nextAttachFormId}),
        );
        const form = formSNCMapper(data as ServerForm, attachedBy);
        // The attachment goes back with the form, as it does with an error, to tell which request
        // has ended.
        change({type: 'AddForm', attachment, form});
      } catch (error) {
        change({type: 'Fail', attachment, error});
      }
    },
    [apiFetch, tenantSubdomain, change],
  );

  // Asks on mount for whatever the kept state still waits for, also when the page's content has
  // been away and is back.
  useEffect(() => {
    latestWaiting.current.forEach(load);
  }, [load, latestWaiting]);

  const isLoading = waiting.length > 0;
  const hasNoQuestions = !isLoading && forms.length === 0;
  useEffect(() => {
    // The failure comes first: with no form loaded, the text about missing questions would
    // otherwise hide the real cause.
    if (failure) {
      latestOnError.current(failure.error);
    } else if (hasNoQuestions) {
      const text = `No ${formsTitle.toLowerCase()} with valid controls attached for tenant`;
      latestOnError.current(undefined, text);
    }
  }, [failure, hasNoQuestions, formsTitle, latestOnError]);

  const changeAnswer = (
    {formId, controls, answers, attachedBy}: NameConventionForm,
    controlIndex: number,
    given: ControlAnswer,
    conditions?: FormCondition[],
  ) => {
    const control = controls[controlIndex];
    // Mapped before the comparison below, so that it is compared in the form in which answers are
    // stored.
    const answer = answerSNCMapper(given, control.options);
    // The same choice again keeps what was answered below it.
    if (answer.value === answers[controlIndex]?.value) {
      return;
    }
    // No next form means no attachment. Otherwise the path grows by this form: form 7 with the
    // path [3] hands [3, 7] to the form it attaches.
    const nextAttachFormId = getNextFormId(control, answer, conditions);
    const attachment = nextAttachFormId
      ? {
          nextAttachFormId,
          attachedBy: {
            formId,
            formControlId: control.controlId,
            formPath: [...attachedBy.formPath, formId],
          },
        }
      : undefined;
    const type = 'UpdateAnswer';
    // An empty value is stored as null. This goes out before the load starts, so the state knows
    // of the attachment by the time its form arrives.
    change({type, formId, controlIndex, answer: answer.value ? answer : null, attachment});
    if (attachment) {
      void load(attachment);
    }
  };

  // No name while a form is awaited, since its questions may still count. Without a name onSubmit
  // stays undefined, and that disables the button.
  const name = isLoading ? null : composeName(forms);
  return (
    <SessionNameConvention
      {...props}
      forms={forms}
      isLoading={isLoading}
      changeAnswer={changeAnswer}
      onSubmit={name ? () => onSubmit(name) : undefined}
    />
  );
};

export default SessionNameConventionContainer;
