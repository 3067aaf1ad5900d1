import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {PageViewerContainer} from './PageViewerContainer';
import {usePage} from './usePage';

/** From wherever the page was opened, the way back leads to the session's main screen. */
const closeViewer = () => navigateToRoute(routes.MainSessionPage);

const SelectedPageContainer = ({route}: {route: {params: {pageId: number}}}) => {
  const [page, isProcessing, error] = usePage(route.params.pageId);
  return (
    <PageViewerContainer
      page={page}
      isProcessing={isProcessing}
      error={error}
      onClose={closeViewer}
    />
  );
};

export default SelectedPageContainer;
