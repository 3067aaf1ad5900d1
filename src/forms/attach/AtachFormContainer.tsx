import {useMemo, useRef, useState} from 'react';
import {attachFormToContentRequest} from '@/core/actions/formActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {formsIdsListSelector} from '@/forms/list/formListSelectors';
import {withErrorBoundary} from '@/ui/components/errors';
import {useOffline} from '@/ui/hooks/useOffline';
import {AtachForm} from './AtachForm';
import type {FormPrototype} from './prototypeMappers';
import {useFormPrototypes} from './useFormPrototypes';

const AtachFormContainer = () => {
  const dispatch = useAppDispatch();
  const {skipInOffline} = useOffline();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const {formsTitle = 'Forms'} = useAppSelector(tenantSettingsSelector);
  const attachedIds = useAppSelector(formsIdsListSelector);
  const [searchText, setSearchText] = useState('');
  const {
    prototypes,
    areFoldersFailed,
    isProcessing,
    isFailed,
    loadFailure,
    isRefreshing,
    refresh,
    ...folders
  } = useFormPrototypes();

  const formList = useMemo(() => {
    const wanted = searchText.trim().toLowerCase();
    return prototypes.filter(
      ({formName, formPrototypeId}) =>
        formName.toLowerCase().includes(wanted) && !attachedIds.includes(formPrototypeId),
    );
  }, [prototypes, searchText, attachedIds]);

  /** The screen still takes presses while it slides away. */
  const isChosen = useRef(false);
  const attachForm = ({formPrototypeId}: FormPrototype) => {
    if (contentId && !isChosen.current) {
      isChosen.current = true;
      dispatch(attachFormToContentRequest({formPrototypeId, contentId}));
      navigateToRoute(routes.FormList);
    }
  };

  return (
    <AtachForm
      folders={folders}
      areFoldersFailed={areFoldersFailed}
      formList={formList}
      isProcessing={isProcessing}
      isFailed={isFailed}
      loadFailure={loadFailure}
      isRefreshing={isRefreshing}
      searchText={searchText}
      formsTitle={formsTitle}
      attachForm={form => skipInOffline(() => attachForm(form))}
      onSearch={setSearchText}
      onRefresh={() => skipInOffline(refresh)}
    />
  );
};

export default withErrorBoundary(AtachFormContainer);
