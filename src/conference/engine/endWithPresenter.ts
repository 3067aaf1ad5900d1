import {addNotification} from '@/core/actions/noticeActions';
import {closeSessionRequest} from '@/core/actions/sessionActions';
import {CALL_ENDED_MESSAGE} from '@/core/messages';
import {isContentOpenedSelector, presenterIdSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';

/** Without its presenter a call is over for everybody. The bridge and the hub both tell it: the first one counts. */
export const endWithPresenter = (state: RootState, leftUserId: number) =>
  isContentOpenedSelector(state) && leftUserId === presenterIdSelector(state)
    ? [addNotification({text: CALL_ENDED_MESSAGE}), closeSessionRequest()]
    : [];
