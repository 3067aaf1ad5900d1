/**
 * Fixed English texts shown when a training action fails: one general message, the others for one
 * action each.
 */
export const TRAINING_DEFAULT_ERROR_MESSAGE = 'Something went wrong. Please try later.';
export const MARK_AS_READ_ERROR = "Can't mark as read. Please try later.";
export const DETACH_ERROR = "Can't detach. Please try later.";
export const ATTACH_ERROR = "Can't attach training material. Please try latter";
export const DOCUMENT_ERROR = "Can't load the document. Please try later.";
