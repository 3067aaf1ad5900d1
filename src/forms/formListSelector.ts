import {createSelector} from '@reduxjs/toolkit';
import {compare} from '@/core/helpers/collections';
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
