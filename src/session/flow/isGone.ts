import type {RequestFailure} from '@/core/actions/createRequestActions';
import {isWebPage} from '@/core/api/isWebPage';

const goneStatuses: (number | undefined)[] = [403, 404];

/** The user was removed from the session, or it is deleted. */
export const isGone = ({response}: RequestFailure<unknown>) =>
  goneStatuses.includes(response?.status) && !isWebPage(response?.data);
