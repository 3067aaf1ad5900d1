import type {RootState} from '../store/rootReducer';
import {tenantSettingsSelector} from './appSettingsSelectors';

/** What the tenant calls a form, inside a sentence. */
export const formWordSelector = (state: RootState) =>
  (tenantSettingsSelector(state).formTitle ?? 'Form').toLowerCase();

/** What the tenant calls forms, inside a sentence. */
export const formsWordSelector = (state: RootState) =>
  (tenantSettingsSelector(state).formsTitle ?? 'Forms').toLowerCase();
