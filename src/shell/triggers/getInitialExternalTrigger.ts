import type {ExternalTrigger} from '@/core/records/externalTrigger';

/** What started the app, if it was a push, a link or an answered call. None is read yet. */
export const getInitialExternalTrigger = async (): Promise<ExternalTrigger | null> => null;
