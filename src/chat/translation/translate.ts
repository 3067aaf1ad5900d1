import {apiFetch} from '@/core/api/apiFetch';
import {toRecord} from '@/core/api/outsideValues';
import {translatorRequests} from '../translatorRequests';

/** Translations into the present language, by the text as it was written. */
const translations = new Map<string, string>();

export const vocabulary = {
  get: (text: string) => translations.get(text),
  set: (text: string, translation: string) => void translations.set(text, translation),
  clear: () => translations.clear(),
};

const orNull = async <Data>(name: string, answer: Promise<{data: Data}>): Promise<Data | null> => {
  try {
    return (await answer).data;
  } catch (failure) {
    console.warn(`${name} error`, failure);
    return null;
  }
};

export const translateChatMessage = (targetLanguage: string, messageId: number) =>
  orNull(
    'TranslateChatMessage',
    apiFetch<string>({
      data: translatorRequests.translateChatMessageRequest({messageId, targetLanguage}),
    }),
  );

export const getLanguages = async () => {
  const languages = await orNull(
    'GetLanguages',
    apiFetch<Record<string, string>>({data: translatorRequests.getLanguagesRequest()}),
  );
  return languages && toRecord(languages);
};
