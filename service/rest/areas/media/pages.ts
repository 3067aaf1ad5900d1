/*
 * Lists, opens, deletes and moves the pages of sessions. Each handler first looks up its session
 * or pages and then works on the page objects in `world.media.pages`, changing them in place.
 * Deleting only sets a mark, which the listing filters out.
 */
import {maySeeFolder, peopleWhoSee} from '../../../world/mediaAccess';
import type {Area} from '../../calls';
import {Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';
import {demandChange, findPage, findTarget, openedPageRecord, pageRecord} from './mediaRecords';
import {later} from './newPages';

/** The pages of sessions as everybody finds them. */
export const pageCalls: Area = ({tenant}) => {
  tenant.get('/api/pages/bycontent/:id', call => {
    const {world, account} = call;
    const session = findSession(call, call.id('id'));
    return world.media.pages
      .filter(
        ({contentId, folderId, deletion}) =>
          contentId === session.id &&
          !deletion &&
          maySeeFolder(world, session, folderId, account.id),
      )
      .map(page => pageRecord(call, page));
  });

  tenant.get('/api/pages/:id', call => {
    const {service} = call;
    const {page} = findPage(call, call.id('id'));
    // Built before the page is unarchived, so it's made from the state in which the caller found
    // the page.
    const record = openedPageRecord(call, page);
    if (page.isArchived) {
      later(service, () => {
        page.isArchived = false;
        const notice = {eventType: 302, contentId: page.contentId, pageId: page.id};
        service.hub.send('onNotifyContent', [notice], {contentId: page.contentId});
      });
    }
    return record;
  });

  // The client that deletes a page tells the others itself.
  tenant.delete('/api/pages/:id', call => {
    const {page, session} = findPage(call, call.id('id'));
    demandChange(call, session, [page.ownerId]);
    // Page 1 stands for its whole document: deleting it takes along the pages of the same session
    // and path. Deleting page 3 takes page 3 alone.
    const isDocument = page.document?.page === 1;
    for (const one of call.world.media.pages) {
      const isPart =
        isDocument &&
        one.contentId === page.contentId &&
        one.document?.path === page.document?.path;
      // Parts that are in the trash already keep the mark they got there.
      if (one === page || (isPart && !one.deletion)) {
        one.deletion = {withFolder: null};
      }
    }
  });

  tenant.put('/api/pages/moveto', call => {
    const {service, world, body} = call;
    const pageIds = body.pageIds as number[];
    if (!Array.isArray(pageIds) || pageIds.length === 0) {
      throw new Refusal(400, 'Say which pages shall be moved.');
    }
    // All pages are looked up before the first one is moved.
    const found = pageIds.map(id => findPage(call, id));
    const [{session}] = found;
    const folderId = findTarget(call, session, body.folderId);
    // Has to be read before the loop sets `folderId`, as the pages don't remember their old folder
    // afterwards.
    const before = found.flatMap(({page}) => peopleWhoSee(world, session, page.folderId));
    for (const {page, session} of found) {
      demandChange(call, session, [page.ownerId]);
      page.folderId = folderId;
    }
    // Who may not see the new place loses sight of the pages.
    service.hub.send('onPageSessionFolderUpdated', [{PageIds: pageIds, FolderId: folderId}], {
      contentId: session.id,
      userIds: [...before, ...peopleWhoSee(world, session, folderId)],
    });
  });
};
