/*
 * Translates events of the hub into Redux actions. An entry gets the state and then the event's
 * own arguments, and returns a list of actions; it dispatches nothing itself. Some events carry
 * their data along, others only cause a reload of what they may have changed.
 */
import {
  syncBackupFormCountersValuesUpdateTempData,
  syncBackupFormQuestionStatuses,
  syncBackupFormStatuses,
  syncBackupForms,
} from '@/core/actions/backupActions';
import {
  signalRAnswerStatusUpdated,
  signalRAnswersCleared,
  signalRAnswersCreated,
  signalRFormAttach,
  signalRFormStatusUpdated,
  updateCountersLimits,
} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import {contentReviewStatusChange} from '@/core/actions/sessionActions';
import type {HubEventTable} from '@/core/hub/HubEvents';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {formCountersValuesMapper} from '@/forms/backup/formCountersValuesMapper';

/**
 * Ignores its arguments, so that it can stand directly as the entry of several events, and creates
 * both actions anew for each of them.
 */
const reloadStatuses = () => [syncBackupFormStatuses(), syncBackupFormQuestionStatuses()];

/** Forms, answers and reviews of the open session that others have changed. */
export const formsEventTable: HubEventTable = {
  onFormAttached: state => [
    signalRFormAttach(),
    addNotification({text: `New ${formWordSelector(state)} was attached.`}),
  ],
  // `skipProcessing` keeps the list's waiting sign away, as the user didn't start this reload.
  onFormDetached: state => [
    syncBackupForms({skipProcessing: true}),
    addNotification({text: `The ${formWordSelector(state)} was detached`}),
  ],
  // The event sends the status first and the form second: (2, 15) becomes status 2 for form 15.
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
