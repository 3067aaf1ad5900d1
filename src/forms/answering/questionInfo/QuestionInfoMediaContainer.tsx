import {goBack} from '@/core/navigation/navigationService';
import type {OpenedPage} from '@/pages/viewer/openedPage';
import {PageViewerContainer} from '@/pages/viewer/PageViewerContainer';
import {withErrorBoundary} from '@/ui/components/errors';

/** The picture or film of a question, over the whole screen. */
const QuestionInfoMediaContainer = ({route}: {route: {params: {page: OpenedPage}}}) => (
  <PageViewerContainer
    page={route.params.page}
    isProcessing={false}
    hideDrawingControls
    onClose={goBack}
  />
);

export default withErrorBoundary(QuestionInfoMediaContainer);
