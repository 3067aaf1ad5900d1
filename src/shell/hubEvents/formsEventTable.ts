import {addNotification} from '@/core/actions/noticeActions';
import {contentReviewStatusChange} from '@/core/actions/sessionActions';
import {
  signalRFormAttach,
  signalRFormStatusUpdated,
  syncBackupFormStatuses,
  syncBackupForms,
  updateCountersLimits,
} from '@/forms/formsActions';
import {
  signalRAnswerStatusUpdated,
  signalRAnswersCleared,
  signalRAnswersCreated,
  syncBackupFormCountersValuesUpdateTempData,
  syncBackupFormQuestionStatuses,
} from '@/sync/backupAnswersActions';
import {formCountersValuesMapper} from '@/sync/formCountersValuesMapper';
import {formWordSelector} from '../triggers/formWordSelector';
import type {HubEventTable} from './HubEvents';

const reloadStatuses = () => [syncBackupFormStatuses(), syncBackupFormQuestionStatuses()];

/** Forms, answers and reviews of the open session that others have changed. */
export const formsEventTable: HubEventTable = {
  onFormAttached: state => [
    signalRFormAttach(),
    addNotification({text: `New ${formWordSelector(state)} was attached.`}),
  ],
  onFormDetached: state => [
    syncBackupForms({skipProcessing: true}),
    addNotification({text: `The ${formWordSelector(state)} was detached`}),
  ],
  onAnswerStatusStatisticsForMobileUpdated: (_, formStatus, contentFormId) => [
    signalRFormStatusUpdated({formStatus, contentFormId}),
  ],
  onAnswersCreated: (_, data) => [signalRAnswersCreated({data})],
  onAnswersCleared: (_, data) => [signalRAnswersCleared({data})],
  onAnswerStatusUpdatedForMobile: (_, data) => [signalRAnswerStatusUpdated({data})],
  onAIObjectsCountChanged: (_, data) => [
    syncBackupFormCountersValuesUpdateTempData({
      tempData: formCountersValuesMapper({data}),
      isAllData: true,
    }),
  ],
  onCounterLimitUpdated: (_, data) => [updateCountersLimits({data})],
  onContentReworkRequested: reloadStatuses,
  onReviewCompleted: reloadStatuses,
  onContentReviewStatusChange: (_, status) => [contentReviewStatusChange(status)],
};
