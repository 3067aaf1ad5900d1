import {useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  APP_DEFAULT_ERROR_MESSAGE,
  UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
} from '@/core/messages';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {AppHeader} from '@/ui/components/headers';
import {SearchedList} from '@/ui/components/layout/SearchedList';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useSearchedList} from '@/ui/hooks/useSearchedList';
import {palette} from '@/ui/theme/palette';
import {navigateToForm} from '../shortcutActions';
import {type ContentFormListEntry, contentFormsMapper, type ServerContentForm} from './contentForm';
import {FormListItem} from './FormListItem';

export const FORMS_BY_PAGE = 25;

/** The user's forms of all sessions. */
const FormListContainer = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {formsTitle = 'Forms'} = useAppSelector(tenantSettingsSelector);

  const getForms = async (searchQuery: string, skip: number, pageSize: number) => {
    const pageNumber = Math.ceil(skip / pageSize + 1);
    const {data} = await apiFetch(
      formsRequests.getContentFormListRequest({searchQuery, pageNumber, pageSize}),
    );
    return contentFormsMapper((data as {ContentForms: ServerContentForm[]}).ContentForms);
  };
  const {listProps} = useSearchedList<ContentFormListEntry>({
    getKey: ({contentFormId}) => String(contentFormId),
    pageSize: FORMS_BY_PAGE,
    getItems: getForms,
    errorMessage: APP_DEFAULT_ERROR_MESSAGE,
    offlineErrorMessage: UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
  });

  const renderItem = useCallback(
    ({item}: {item: ContentFormListEntry}) => (
      <FormListItem
        form={item}
        onPress={({contentId, contentFormId}) =>
          dispatch(navigateToForm({contentId, contentFormId}))
        }
      />
    ),
    [dispatch],
  );

  return (
    <View style={styles.screen}>
      <AppHeader title={formsTitle} withGoBack />
      <SearchedList
        {...listProps}
        renderItem={renderItem}
        emptyText={`No ${formsTitle} have been found`}
      />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});

export default FormListContainer;
