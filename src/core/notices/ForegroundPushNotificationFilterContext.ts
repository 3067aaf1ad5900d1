import {createContext} from 'react';
import type {ExternalTrigger} from '@/core/records/externalTrigger';

/** Whether the banner of a push may show. A chat room, for one, shows its messages itself. */
export type PushFilter = (trigger: ExternalTrigger) => boolean;

type PushFilters = {
  /** Gives the way to take the filter out again. */
  addFilter(filter: PushFilter): () => void;
};

export const ForegroundPushNotificationFilterContext = createContext<PushFilters>({
  addFilter: () => () => undefined,
});
