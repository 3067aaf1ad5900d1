import {useCallback, useEffect, useState} from 'react';
import {isTranslationEnabledSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {currentLanguageIdSelector} from '../translatorReducer';
import {translateChatMessage, vocabulary} from './translate';

/** What was asked for last. An answer to anything else counts no more. */
type Attempt = {text: string; language: string; isLoading: boolean};

/** The text in the language that the user has chosen, and the way to see the other one. */
export const useTranslation = (messageId: number, text: string, isWanted: boolean) => {
  const {getState} = useAppStore();
  const isEnabled = Boolean(useAppSelector(isTranslationEnabledSelector)) && isWanted;
  const chosenLanguage = useAppSelector(currentLanguageIdSelector);
  const language = isEnabled ? chosenLanguage : null;
  const [attempt, setAttempt] = useState<Attempt>();
  const [isOriginalShown, setIsOriginalShown] = useState(false);

  const translate = useCallback(async () => {
    setIsOriginalShown(false);
    if (language === null || vocabulary.get(text) !== undefined) {
      return;
    }
    setAttempt({text, language, isLoading: true});
    const translation = await translateChatMessage(language, messageId);
    // What comes after the language has changed is in the wrong one.
    if (currentLanguageIdSelector(getState()) !== language) {
      return;
    }
    if (translation !== null && translation !== '') {
      // "1.50" comes as a number without its last zero, and reads the same in each language.
      vocabulary.set(text, typeof translation === 'string' ? translation : text);
    }
    setAttempt(current =>
      current?.text === text && current.language === language
        ? {...current, isLoading: false}
        : current,
    );
  }, [getState, language, messageId, text]);

  useEffect(() => {
    void translate();
  }, [translate]);

  const translation = language === null ? undefined : vocabulary.get(text);
  const isCurrent = language !== null && attempt?.text === text && attempt.language === language;
  const isTranslated = translation !== undefined && !isOriginalShown;
  return {
    shownText: isTranslated ? translation : text,
    isTranslated,
    isLoading: translation === undefined && isCurrent && attempt.isLoading,
    /** The user can look at the other text, or try again. */
    canChange: translation !== undefined || (isCurrent && !attempt.isLoading),
    change: () => {
      if (translation === undefined) {
        void translate();
      } else {
        setIsOriginalShown(!isOriginalShown);
      }
    },
  };
};
