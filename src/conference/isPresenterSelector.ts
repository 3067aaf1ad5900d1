import {contentSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';

/** While nobody was made the presenter, the session's owner is. */
export const isPresenterSelector = (userId: number | undefined) => (state: RootState) => {
  const {presenterId, ownerId} = contentSelector(state) ?? {};
  return userId !== undefined && userId === (presenterId || ownerId);
};
