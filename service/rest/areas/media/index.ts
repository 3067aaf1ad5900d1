import type {Area} from '../../calls';
import {findSession} from '../sessionRecords';

/** A session opens only with its pages and folders, of which there are none yet. */
const mediaCalls: Area = ({tenant}) => {
  tenant.get('/api/pages/bycontent/:id', call => {
    findSession(call, call.id('id'));
    return [];
  });
  tenant.get('/api/pagefolder/bycontent/:id', call => {
    findSession(call, call.id('id'));
    return [];
  });
};

/** Calls about the pages and media folders of sessions. */
export const mediaAreas: Area[] = [mediaCalls];
