/*
 * Passes form events from one client to the others in the same session, reading any status from
 * the service's own data.
 */
import {statusOfForm} from '../../rest/areas/forms/statuses';
import {type HubMethods, tellOthers} from './types';

/** What clients ask of the hub about forms, answers and their records. */
export const formsMethods: HubMethods = {
  attachform: tellOthers('onFormAttached', () => []),
  detachform: tellOthers('onFormDetached', () => []),
  notifyanswerstatusstatisticsupdated: (call, contentId: number, contentFormId: number) => {
    const status = statusOfForm(call.service.world, contentFormId);
    // The status is already worked out, so this ignores its arguments; the call below still checks
    // that the caller takes part.
    const tell = tellOthers('onAnswerStatusStatisticsForMobileUpdated', () => [
      status,
      contentFormId,
    ]);
    return tell(call, contentId);
  },
};
