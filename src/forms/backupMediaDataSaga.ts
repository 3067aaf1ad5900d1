/**
 * A generator without steps: a saga that runs it ends at once.
 */
export function* backupMediaDataSaga() {}
