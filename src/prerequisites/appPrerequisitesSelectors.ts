import type {RootState} from '@/core/store/rootReducer';

export const appPrerequisitesQueueSelector = (state: RootState) =>
  state.appPrerequisites.appPrerequisitesQueue;
export const isAcceptingPrivacyPolicySelector = (state: RootState) =>
  state.appPrerequisites.isAcceptingPrivacyPolicy;
