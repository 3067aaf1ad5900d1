/** Keeps the media of questions for work without a network. None are kept yet. */
export const BackupMediaServiceContainer = () => null;
