import {createTimeWriter} from '@/core/helpers/dates';

export type ServerFormRecord = {
  Id: number;
  UserId: number;
  CreatedOn: string;
  ContentFormId: number;
  Signature?: string | null;
};

/** The answers that one user has saved of a form, signed or not. */
export type FormRecord = {
  formRecordId: number;
  userId: number;
  /** As it is shown: "Sep 4, 2024 8:30 PM" */
  createdOn: string;
  contentFormId: number;
  /** An SVG document. */
  signature?: string | null;
};

const showTime = createTimeWriter('MMM d, yyyy h:mm a');

export const formRecordMapper = (record: ServerFormRecord): FormRecord => ({
  formRecordId: record.Id,
  userId: record.UserId,
  createdOn: showTime(record.CreatedOn),
  contentFormId: record.ContentFormId,
  signature: record.Signature,
});

export const formRecordsMapper = ({Records}: {Records: ServerFormRecord[]}) =>
  Records.map(formRecordMapper);

/** Whose records are shown. */
export type FormRecordUser = {userId: number; name: string};

export const getDefaultFormRecordUser = (userId: number): FormRecordUser => ({
  userId,
  name: 'All my latest',
});
