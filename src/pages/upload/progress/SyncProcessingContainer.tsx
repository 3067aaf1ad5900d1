import {
  cancelSynchronization,
  discardFailedToUploadItems,
  hideSynchronization,
  postponeFailedToUploadItems,
  retryUploadFailedToUploadItems,
  stopSynchronization,
} from '@/core/actions/queueActions';
import {askUser} from '@/core/helpers/askUser';
import {
  DISCARD_FAILED_TO_UPLOAD_ITEMS_HEADER_MESSAGE,
  DISCARD_FAILED_TO_UPLOAD_ITEMS_MESSAGE,
  DISCARD_SYNC_HEADER_MESSAGE,
  DISCARD_SYNC_MESSAGE,
} from '@/core/messages';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {
  failedToUploadAnswersListSelector,
  failedToUploadPagesListSelector,
  formAnswersQueueSelector,
} from '@/core/selectors/queuesSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {isSyncInSightSelector, syncProcessingSelector} from '@/sync/syncSelectors';
import {SyncProcessing} from './SyncProcessing';

export const SyncProcessingContainer = ({showInfo}: {showInfo: () => void}) => {
  const dispatch = useAppDispatch();
  const run = useAppSelector(syncProcessingSelector);
  const isRunning = useAppSelector(isSyncInSightSelector);
  const waitingAnswers = useAppSelector(formAnswersQueueSelector).length;
  const failedPages = useAppSelector(failedToUploadPagesListSelector).length;
  const failedAnswers = useAppSelector(failedToUploadAnswersListSelector).length;
  const {formTitle = 'Form'} = useAppSelector(tenantSettingsSelector);

  const discardRun = async () => {
    if (await askUser({title: DISCARD_SYNC_HEADER_MESSAGE, message: DISCARD_SYNC_MESSAGE})) {
      dispatch(cancelSynchronization());
    }
  };
  const discardFailed = async () => {
    const title = DISCARD_FAILED_TO_UPLOAD_ITEMS_HEADER_MESSAGE;
    if (await askUser({title, message: DISCARD_FAILED_TO_UPLOAD_ITEMS_MESSAGE})) {
      dispatch(discardFailedToUploadItems());
    }
  };

  /** Back to work: each state has its own. */
  const getWayOut = () => {
    if (!isRunning) {
      return {title: 'Postpone', onPress: () => dispatch(postponeFailedToUploadItems())};
    }
    return run.isSyncModal
      ? {title: 'Postpone', onPress: () => dispatch(stopSynchronization())}
      : {title: 'Continue in background', onPress: () => dispatch(hideSynchronization())};
  };

  return (
    <SyncProcessing
      pages={run.syncPages ? {position: run.uploadStatePages, progress: run.progress} : undefined}
      answers={
        run.syncAnswers || waitingAnswers > 0
          ? `Sync ${formTitle} answers: ${run.uploadStateAnswers ?? `0/${waitingAnswers}`}`
          : undefined
      }
      failedPages={failedPages}
      failedAnswers={failedAnswers}
      showInfo={showInfo}
      isRunning={isRunning}
      discard={isRunning ? discardRun : discardFailed}
      later={getWayOut()}
      retry={() => dispatch(retryUploadFailedToUploadItems())}
    />
  );
};
