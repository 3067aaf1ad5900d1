/*
 * Lists and counts the forms attached to the sessions listed for the caller. formsOf joins forms,
 * sessions and prototypes anew on each call, ascending by session name; the list call then
 * searches, turns the order round if needed and cuts a page.
 */
import type {Area, TenantCall} from '../../calls';
import {findPrototype} from '../forms/access';
import {listedSessions} from '../sessions';
import {isSearched, pageOf} from './lists';

const byName = 1;

/** The forms of the caller's sessions, by the session's name. */
const formsOf = (call: TenantCall) => {
  const sessions = new Map(listedSessions(call).map(session => [session.id, session]));
  return call.world.forms.attached
    .flatMap(({id, contentId, prototypeId}) => {
      // A form whose session is not listed for the caller yields an empty array, which flatMap
      // drops.
      const session = sessions.get(contentId);
      return session
        ? {
            ContentDescription: session.name,
            ContentFormId: id,
            ContentId: contentId,
            FormId: prototypeId,
            FormName: findPrototype(call, prototypeId).name,
            LastReminderCreatedOn: null,
          }
        : [];
    })
    .sort((one, other) => one.ContentDescription.localeCompare(other.ContentDescription));
};

export const formListCalls: Area = ({tenant}) => {
  tenant.get('/api/contentform/byuser/count', call => formsOf(call).length);

  tenant.post('/api/contentform/byuser', call => {
    const found = formsOf(call).filter(({ContentDescription, FormName}) =>
      isSearched(call, ContentDescription, FormName),
    );
    // Any Order but 1, a missing one included, gives descending names. Reversing in place changes
    // only the array that filter has just made.
    return {
      ContentForms: pageOf(call, call.body.Sorting?.Order === byName ? found : found.reverse()),
    };
  });
};
