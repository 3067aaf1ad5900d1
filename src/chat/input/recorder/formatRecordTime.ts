/** "00:12.3": minutes, seconds and tenths. */
export const formatRecordTime = (milliseconds: number) =>
  new Date(milliseconds).toISOString().slice(14, 21);
