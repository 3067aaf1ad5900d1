import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import type {RootState} from '@/core/store/rootReducer';

/** What the tenant calls a form, inside a sentence. */
export const formWordSelector = (state: RootState) =>
  (tenantSettingsSelector(state).formTitle ?? 'Form').toLowerCase();
