import {readMoment} from '@/core/helpers/dates';
import type {BackupAnswer} from '@/core/records/answer';

const LIFETIME = 16 * 60 * 60 * 1000;

/** Where answers are confirmed, one of yesterday says nothing about today. */
export const isOutdated = (
  answer: Pick<BackupAnswer, 'createdOn'> | undefined,
  now = Date.now(),
) => {
  const createdOn = readMoment(answer?.createdOn);
  return createdOn !== null && createdOn.getTime() + LIFETIME < now;
};
