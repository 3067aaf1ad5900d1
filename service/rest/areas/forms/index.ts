import type {Area} from '../../calls';
import {answerListCalls} from './answerLists';
import {answerCalls} from './answers';
import {prototypeCalls} from './prototypes';
import {recordCalls} from './records';
import {sessionFormCalls} from './sessionForms';

/** Calls about forms, answers and their records. */
export const formsAreas: Area[] = [
  sessionFormCalls,
  prototypeCalls,
  answerCalls,
  answerListCalls,
  recordCalls,
];
