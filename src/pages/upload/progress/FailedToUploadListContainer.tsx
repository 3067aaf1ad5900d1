import {useState} from 'react';
import {
  failedToUploadAnswersListSelector,
  failedToUploadPagesListSelector,
} from '@/core/selectors/queuesSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {isSyncInSightSelector} from '@/sync/syncSelectors';
import {FailedTabList, FailedToUploadList} from './FailedToUploadList';

export const FailedToUploadListContainer = ({goBack}: {goBack: () => void}) => {
  const pages = useAppSelector(failedToUploadPagesListSelector);
  const answers = useAppSelector(failedToUploadAnswersListSelector);
  const isSync = useAppSelector(isSyncInSightSelector);
  const [chosenTab, setChosenTab] = useState<FailedTabList>(FailedTabList.Pages);
  const hasBoth = pages.length > 0 && answers.length > 0;
  const onlyTab = answers.length > 0 ? FailedTabList.Answers : FailedTabList.Pages;
  const selectedTab = hasBoth ? chosenTab : onlyTab;
  if (selectedTab !== chosenTab) {
    // When a page fails, too, the tab with the answers stays open.
    setChosenTab(selectedTab);
  }
  return (
    <FailedToUploadList
      pages={pages}
      answers={answers}
      isSync={isSync}
      hasTabs={hasBoth}
      selectedTab={selectedTab}
      selectTab={setChosenTab}
      goBack={goBack}
    />
  );
};
