import type {RootState} from '../store/rootReducer';
import {tenantSettingsSelector} from './appSettingsSelectors';

/** What the tenant calls a form, inside a sentence. */
export const formWordSelector = (state: RootState) =>
  (tenantSettingsSelector(state).formTitle ?? 'Form').toLowerCase();
