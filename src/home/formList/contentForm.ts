export type ServerContentForm = {
  ContentDescription?: string | null;
  ContentFormId: number;
  ContentId: number;
  FormId: number;
  FormName?: string | null;
  LastReminderCreatedOn?: string | null;
};

/** The forms of sessions; `contentDescription` names the session. */
export const contentFormsMapper = (forms: ServerContentForm[]) =>
  forms.map(form => ({
    contentDescription: form.ContentDescription,
    contentFormId: form.ContentFormId,
    contentId: form.ContentId,
    formId: form.FormId,
    formName: form.FormName,
    lastReminderCreatedOn: form.LastReminderCreatedOn,
  }));

export type ContentFormListEntry = ReturnType<typeof contentFormsMapper>[number];
