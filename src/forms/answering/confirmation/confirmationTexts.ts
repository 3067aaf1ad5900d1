import {format} from 'date-fns/format';
import type {CurrentUser} from '@/core/records/currentUser';

/** The service's verdict on a user's answers, by its code. */
export const confirmationStatus: Record<number, string | undefined> = {
  0: '',
  1: 'Pass',
  2: 'Fail',
  3: 'Warning',
};

/** "07 Mar 2025 04:05 PM"; the time of day never breaks. */
export const writePassDate = (date: Date) => format(date, 'dd MMM yyyy hh:mm\u00a0a');

/** What whoever checks the pass reads from its code. */
export const writeQrMessage = (
  {Id, EmployeeId, Name}: Pick<CurrentUser, 'Id' | 'EmployeeId' | 'Name'>,
  contentFormId: number,
  date: Date,
  status: string | undefined,
) =>
  JSON.stringify({
    userId: Id,
    genericId: EmployeeId ?? null,
    userName: Name,
    contentFormId,
    date: date.toISOString(),
    status,
  });
