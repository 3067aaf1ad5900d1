import {createSelector} from '@reduxjs/toolkit';
import {compare, objectToMap} from '@/core/helpers/collections';
import type {ContentForm} from '@/core/records/form';
import type {RootState} from '@/core/store/rootReducer';

/** The open session's forms by name. */
export const formListSelector = createSelector(
  (state: RootState) => state.forms.formList.list,
  forms =>
    forms
      .filter(({isLocallyDeleted}) => !isLocallyDeleted)
      .sort(compare<ContentForm>(({formName}) => formName)),
);
export const formsIdsListSelector = createSelector(formListSelector, forms =>
  forms.map(({formPrototypeId}) => formPrototypeId),
);
export const isProcessingSelector = (state: RootState) => state.forms.formList.isProcessing;
export const initializedSelector = (state: RootState) => state.forms.formList.initialized;

/** How each form stands, by its id in the session. */
export const formStatusesMapSelector = createSelector(
  (state: RootState) => state.forms.formList.statuses,
  objectToMap,
);
