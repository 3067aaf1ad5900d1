/*
 * Serves a stored count per account, zero where none is stored.
 */
import type {Area} from '../calls';

export const notificationCalls: Area = ({tenant}) => {
  tenant.get(
    '/api/approvalRequests/mobileNotificationCount',
    ({account, world}) => world.notificationCounts.get(account.id) ?? 0,
  );
};
