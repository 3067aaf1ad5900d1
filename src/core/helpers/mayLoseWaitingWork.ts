import {DISCARD_SYNC_HEADER_MESSAGE, DISCARD_SYNC_MESSAGE} from '@/core/messages';
import {mayLeaveSession} from '@/core/navigation/leaveGuards';
import {hasWaitingWorkSelector} from '@/core/selectors/queuesSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {askUser} from './askUser';

/**
 * Signing out or changing the tenant throws away what was captured and hasn't reached the service.
 * Everything that leads there on the user's word asks here first, and then puts
 * `discardWaitingWork`. With nothing waiting only an open screen may have a question of its own.
 */
export const mayLoseWaitingWork = async (state: RootState) =>
  hasWaitingWorkSelector(state)
    ? askUser({title: DISCARD_SYNC_HEADER_MESSAGE, message: DISCARD_SYNC_MESSAGE})
    : mayLeaveSession();
