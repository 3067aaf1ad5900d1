/*
 * Builds the forms that ask about a new session, each for one tenant. An answer can attach a
 * further form by its id: Repair leads from 91 to 93, and Insurance from there to 94.
 */
import type {FormPrototype} from './forms';
import {form} from './forms/questions';
import type {Condition} from './forms/records';

const [highroof, lakeside] = [1, 3];

/**
 * Attaches the form when the text equals TriggerValue. The form's id serves twice, as a number in
 * Id and as text in Solution: Harbour with 92 gives 92 and '92'.
 */
const attachAt = (TriggerValue: string, formId: number): Condition => ({
  Id: formId,
  Type: 1,
  Solution: String(formId),
  TriggerValue,
  TriggerType: 1,
});

/** The tenants' questions about a new session. Dates are no part of a name: clients leave them out. */
export const createNamingForms = (): FormPrototype[] => [
  form(91, highroof, 'New inspection', {
    questions: [
      [
        'text',
        'Site',
        [],
        {Placeholder: 'Street and number', Conditions: [attachAt('Harbour', 92)]},
      ],
      ['list', 'Kind of visit', ['Audit', 'Repair', 'Storm damage'], {attaches: ['Repair', 93]}],
      ['checkBoxes', 'Areas', ['Roof', 'Gutter', 'Chimney']],
      ['date', 'Day of the visit'],
    ],
  }),
  form(92, highroof, 'Harbour', {questions: [['text', 'Berth']]}),
  form(93, highroof, 'Repair', {
    questions: [['list', 'Who pays?', ['Owner', 'Insurance'], {attaches: ['Insurance', 94]}]],
  }),
  form(94, highroof, 'Insurance', {questions: [['text', 'Claim number']]}),
  form(95, lakeside, 'New session', {questions: [['text', 'Reason for the call']]}),
];
