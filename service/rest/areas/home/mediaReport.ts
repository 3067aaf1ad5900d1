/*
 * Reports the pages of all sessions listed for the caller in one list, the newest first. Pages are
 * filtered by trash, folder access, type and name, then sorted and cut; only those in the slice
 * become records.
 */
import {maySeeFolder} from '../../../world/mediaAccess';
import type {Area} from '../../calls';
import {pageRecord} from '../media/mediaRecords';
import {listedSessions} from '../sessions';

export const mediaReportCalls: Area = ({tenant}) => {
  tenant.get('/reporting-service/api/reports/pages', call => {
    const {world, account, query} = call;
    const sessions = new Map(listedSessions(call).map(session => [session.id, session]));
    // One value, several or none all become a list of numbers: '3' gives [3], ['3', '10'] gives
    // [3, 10], and a missing one gives [], which lets every type through.
    const types = [query.ContentTypes ?? []].flat().map(Number);
    const search = String(query.PageName ?? '').toLowerCase();
    const skip = Number(query.skip ?? 0);
    const found = world.media.pages
      .flatMap(page => {
        const session = sessions.get(page.contentId);
        const isWanted =
          session &&
          !page.deletion &&
          maySeeFolder(world, session, page.folderId, account.id) &&
          (!types.length || types.includes(page.contentType)) &&
          page.name.toLowerCase().includes(search);
        return isWanted ? {page, session} : [];
      })
      .sort((one, other) => other.page.createdOn.localeCompare(one.page.createdOn));
    // A skip of 50 without a take gives the items at index 50 to 74.
    return found.slice(skip, skip + Number(query.take ?? 25)).map(({page, session}) => {
      const {Id, Name, CreatedOn, ThumbnailUrl, ContentType} = pageRecord(call, page);
      return {
        PageId: Id,
        PageName: Name,
        PageCreatedOn: CreatedOn,
        PageThumbnailUrl: ThumbnailUrl,
        PageContentType: ContentType,
        ContentId: session.id,
        ContentDescription: session.name,
      };
    });
  });
};
