/** Shows a running synchronisation. There is none yet. */
export const SyncProcessingWrapperContainer = () => null;
