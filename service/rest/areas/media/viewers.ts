import {randomUUID} from 'node:crypto';
import type {Area} from '../../calls';
import {findPage} from './mediaRecords';

/** What scans and 3D tours need before they can be shown. */
export const viewerCalls: Area = ({tenant}) => {
  tenant.get('/api/pages/:id/potreePointCloudSas', call => {
    findPage(call, call.id('id'));
    return {SasRead: `?sig=${randomUUID()}`};
  });

  tenant.post('/api/matterport/model/unarchive', call => {
    findPage(call, call.body.pageId);
  });
};
