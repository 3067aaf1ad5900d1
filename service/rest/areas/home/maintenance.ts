/*
 * Answers with the maintenance message kept on the caller's tenant, unchanged.
 */
import type {Area} from '../../calls';

export const maintenanceCalls: Area = ({tenant}) => {
  tenant.get('/api/maintenance/message', call => call.tenant.maintenanceMessage);
};
