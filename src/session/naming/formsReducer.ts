import type {AttachedBy, NameConventionAnswer, NameConventionForm} from './nameConventionForm';

/** A form on its way into the list. */
export type NameConventionAttachment = {
  /** The service's id; null for the tenant's own form. */
  nextAttachFormId: number | null;
  attachedBy: AttachedBy;
};

export type NamingForms = {
  forms: NameConventionForm[];
  waiting: NameConventionAttachment[];
  /** Why a form that is needed didn't come. */
  failure?: {error: unknown};
};

export const tenantForm: NameConventionAttachment = {
  nextAttachFormId: null,
  attachedBy: {formId: null, formControlId: null, formPath: []},
};

export const initialForms: NamingForms = {forms: [], waiting: [tenantForm]};

export type NamingChange =
  | {type: 'AddForm'; attachment: NameConventionAttachment; form: NameConventionForm}
  | {type: 'Fail'; attachment: NameConventionAttachment; error: unknown}
  | {
      type: 'UpdateAnswer';
      formId: number;
      controlIndex: number;
      answer: NameConventionAnswer | null;
      /** What the answer asks for. */
      attachment?: NameConventionAttachment;
    };

/** An answer that changes takes along what it had attached, with everything below. */
const updateAnswer = (
  {forms, waiting}: NamingForms,
  {formId, controlIndex, answer, attachment}: Extract<NamingChange, {type: 'UpdateAnswer'}>,
): NamingForms => {
  const controlId = forms.find(form => form.formId === formId)?.controls[controlIndex].controlId;
  const isByThisAnswer = ({attachedBy}: {attachedBy: AttachedBy}) =>
    attachedBy.formId === formId && attachedBy.formControlId === controlId;
  const goneIds = forms.filter(isByThisAnswer).map(form => form.formId);
  const stays = (one: {attachedBy: AttachedBy}) =>
    !isByThisAnswer(one) && !one.attachedBy.formPath.some(id => goneIds.includes(id));
  return {
    forms: forms
      .filter(stays)
      .map(form =>
        form.formId === formId
          ? {...form, answers: form.answers.map((one, at) => (at === controlIndex ? answer : one))}
          : form,
      ),
    waiting: [...waiting.filter(stays), ...(attachment ? [attachment] : [])],
  };
};

export const formsReducer = (state: NamingForms, change: NamingChange): NamingForms => {
  if (change.type === 'UpdateAnswer') {
    return updateAnswer(state, change);
  }
  // The answer that asked for it may have changed meanwhile.
  if (!state.waiting.includes(change.attachment)) {
    return state;
  }
  if (change.type === 'Fail') {
    return {...state, failure: {error: change.error}};
  }
  const {form} = change;
  return {
    forms: form.controls.length > 0 ? [...state.forms, form] : state.forms,
    waiting: state.waiting.filter(one => one !== change.attachment),
  };
};
