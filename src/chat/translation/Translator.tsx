import {useCallback, useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {isTranslationEnabledSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {Select} from '@/ui/components/selects';
import {useOffline} from '@/ui/hooks/useOffline';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {
  languageSelector,
  languagesListSelector,
  setLanguage,
  setLanguagesList,
  type TranslatorLanguage,
} from '../translatorReducer';
import {getLanguages, vocabulary} from './translate';

const getCode = ({id}: TranslatorLanguage) => id?.toUpperCase() ?? '';

const LanguageItem = ({item, isSelected}: {item: TranslatorLanguage; isSelected: boolean}) => {
  const {primary} = useTheme().colors;
  return <Text style={{color: isSelected ? toInk(primary) : palette.text}}>{item.name}</Text>;
};

const TranslatorPreview = ({value}: {value: string}) => (
  <View style={styles.preview}>
    <Icon name="language" size={28} color="#000" />
    {value !== '' && <Text>{value}</Text>}
  </View>
);

/** The language in which the user reads the chat. */
export const Translator = () => {
  const dispatch = useAppDispatch();
  const {isOfflineMode, skipInOffline} = useOffline();
  const isEnabled = useAppSelector(isTranslationEnabledSelector);
  const language = useAppSelector(languageSelector);
  const languages = useAppSelector(languagesListSelector);

  /** Beside the original there is none yet: they were asked for without a network, or in vain. */
  const areMissing = languages.length <= 1;
  const load = useCallback(() => {
    if (areMissing && !isOfflineMode) {
      getLanguages().then(
        found => found && dispatch(setLanguagesList(found)),
        failure => console.warn(failure),
      );
    }
  }, [areMissing, dispatch, isOfflineMode]);
  useEffect(load, [load]);

  const choose = (chosen: TranslatorLanguage) =>
    skipInOffline(() => {
      if (chosen.id !== language.id) {
        vocabulary.clear();
      }
      dispatch(setLanguage(chosen));
    });

  return isEnabled ? (
    <Select
      placeholder="Language"
      value={language}
      data={languages}
      keyExtractor={({id}) => id ?? ''}
      nameExtractor={({name}) => name}
      renderItem={(item, isSelected) => <LanguageItem item={item} isSelected={isSelected} />}
      renderControlPreview={() => <TranslatorPreview value={getCode(language)} />}
      onOpen={load}
      onChange={choose}
    />
  ) : null;
};

const styles = StyleSheet.create({
  preview: {flexDirection: 'row', alignItems: 'center', gap: 4},
});
