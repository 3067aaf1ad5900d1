/**
 * Texts for the user about answers, records and pages that need attention.
 */
export const FORMS_DEFAULT_ERROR_MESSAGE = 'Something went wrong. Please try later.';
export const ADD_ANSWER_ERROR_MESSAGE = "Can't save answers";
export const ANSWERS_WAIT_MESSAGE =
  'Your answers are still waiting for their upload. Please try again when it is done.';
export const ANSWERS_UNSENT_MESSAGE = 'Please submit your answers first.';
/**
 * For a request whose outcome is unknown: the record may exist already, so a blind second try
 * could make another one.
 */
export const RECORD_IN_DOUBT_MESSAGE =
  'No answer came. Please look whether the record is there before you try again.';
export const FORM_VALIDATION_MESSAGE = 'Please, answer the question';
export const FORM_NO_PAGE_AVAILABLE_MESSAGE =
  'Please, make sure that gallery contains pages available for answering';
