import {useMemo, useState} from 'react';
import {routes} from '@/core/navigation/routes';
import {isPageInitializedSelector} from '@/core/selectors/pageSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {DisplayOptionsDropDown} from '@/ui/components/dropDownMenu';
import {withErrorBoundary} from '@/ui/components/errors';
import {AndroidBackMode, useAndroidBackButton} from '@/ui/hooks/useAndroidBackButton';
import {PageListWrapper} from './list/PageListWrapper';
import {PagesWrapperComponent} from './PagesWrapperComponent';
import {MediaTrashListContainer} from './trash/MediaTrashListContainer';

/** What the screen lists. The values are shown as they stand. */
enum PagesDisplayOptions {
  Main = 'Main',
  Trash = 'Trash',
}

/** The page to bring into view, and the folder that it lies in. */
type PageRequest = {pageId?: number; folderId?: number | null};

const PagesLists = ({pageId, folderId}: PageRequest) => {
  const [selectedDisplayOption, changeDisplayOption] = useState(PagesDisplayOptions.Main);
  const displayOptions = useMemo(
    () => (
      <DisplayOptionsDropDown
        options={Object.values(PagesDisplayOptions)}
        selectedDisplayOption={selectedDisplayOption}
        changeDisplayOption={changeDisplayOption}
      />
    ),
    [selectedDisplayOption],
  );
  return selectedDisplayOption === PagesDisplayOptions.Trash ? (
    <MediaTrashListContainer additionalHeader={displayOptions} />
  ) : (
    <PageListWrapper
      additionalHeader={displayOptions}
      initialPageId={pageId}
      initialFolderId={folderId}
    />
  );
};

/** Each request brings parameters of its own, also when it asks for the same page again. */
const useRequestNumber = (params: object | undefined) => {
  const [request, setRequest] = useState({params, number: 0});
  if (request.params !== params) {
    setRequest({params, number: request.number + 1});
  }
  return request.number;
};

const PagesContainer = ({route}: {route: {params?: PageRequest}}) => {
  const isPagesInitialized = useAppSelector(isPageInitializedSelector);
  const requestNumber = useRequestNumber(route.params);
  useAndroidBackButton({route: routes.SessionCall, mode: AndroidBackMode.InCall});
  return (
    <PagesWrapperComponent isPagesInitialized={isPagesInitialized}>
      {/* Begun anew, the lists stand in the folder that is asked for. */}
      <PagesLists key={requestNumber} {...route.params} />
    </PagesWrapperComponent>
  );
};

export default withErrorBoundary(PagesContainer);
