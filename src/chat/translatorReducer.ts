import {combineReducers, createAction, createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {closeSessionRequest} from '@/core/actions/sessionActions';
import type {RootState} from '@/core/store/rootReducer';

export type TranslatorLanguage = {
  /** As the service knows it; null: messages stay as they were written. */
  id: string | null;
  name: string;
};

export const setLanguage = createAction<TranslatorLanguage>('SET_LANGUAGE');
/** The names of the languages by their ids, in the order to show. */
export const setLanguagesList = createAction<Record<string, string>>('SET_LANGUAGES_LIST');

const original: TranslatorLanguage = {id: null, name: 'Original'};

const createLanguagesArray = (languages: Record<string, string>): TranslatorLanguage[] => [
  original,
  ...Object.entries(languages).map(([id, name]) => ({id, name})),
];

const languageReducer = createReducer(original, builder => {
  builder
    .addCase(setLanguage, (_, {payload}) => payload)
    .addCase(resetAppData, () => original)
    .addCase(closeSessionRequest, () => original);
});

const noLanguages = [original];

const languagesListReducer = createReducer(noLanguages, builder => {
  builder
    .addCase(setLanguagesList, (_, {payload}) => createLanguagesArray(payload))
    .addCase(resetAppData, () => noLanguages)
    .addCase(closeSessionRequest, () => noLanguages);
});

/** Into which language the open session's chat is translated. */
export const translatorReducer = combineReducers({
  language: languageReducer,
  languagesList: languagesListReducer,
});

export const languageSelector = ({translator}: RootState) => translator.language;
export const currentLanguageIdSelector = ({translator}: RootState) => translator.language.id;
export const languagesListSelector = ({translator}: RootState) => translator.languagesList;
