import {contentSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';

/** Without a `presenterId` the session's owner counts as the presenter. */
export const isPresenterSelector = (userId: number | undefined) => (state: RootState) => {
  const {presenterId, ownerId} = contentSelector(state) ?? {};
  return userId !== undefined && userId === (presenterId || ownerId);
};
