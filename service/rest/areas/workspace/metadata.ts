import type {Area} from '../../calls';
import {notFound} from '../../refusal';
import {findSession} from '../sessionRecords';

export const metadataCalls: Area = ({tenant}) => {
  tenant.get('/api/contentmetadata/:contentId/tabs', call => {
    const session = findSession(call, call.id('contentId'));
    return call.world.workspace.metadata
      .filter(({contentId}) => contentId === session.id)
      .map(({id, name, createdOn}) => ({Id: id, Name: name, CreatedOn: createdOn}));
  });

  tenant.get('/api/contentmetadata/:contentId/:tabId', call => {
    const {world, query} = call;
    const session = findSession(call, call.id('contentId'));
    const tab = world.workspace.metadata.find(
      ({id, contentId}) => id === call.id('tabId') && contentId === session.id,
    );
    if (!tab) {
      throw notFound('The table');
    }
    const skip = Number(query.skip ?? 0);
    const data = tab.rows.slice(skip, skip + Number(query.take ?? 100));
    // The table travels as a text inside the answer.
    return {Metadata: JSON.stringify({columns: tab.columns, data})};
  });
};
