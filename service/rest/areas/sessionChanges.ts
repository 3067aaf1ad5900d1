/*
 * Activates, renames, deletes, restores, leaves and files sessions, and alerts their owners. Each
 * handler finds the session and checks the caller's right, as owner or by role, before it changes
 * the session in place. Most then call `tellPeopleOf`, which makes clients fetch their lists
 * again. Deleting takes two steps: a mark that can be undone, then removal from the world.
 */
import {happened, kind} from '../../world/notifications';
import {peopleOf, roleIn} from '../../world/sessionAccess';
import {folderPermission, sessionPermissions} from '../../world/sessionRoles';
import type {Session} from '../../world/types';
import type {Area, TenantCall} from '../calls';
import {Refusal} from '../refusal';
import {tellPeopleOf} from './news';
import {notify} from './notifications/notify';
import {activationsLimit, checkFolder, findOwnSession, findSession} from './sessionRecords';

const mayRenameSession = 17;
const mayAlertHost = 23;

/**
 * Goes to the owner alone, under the tenant of the call.
 */
const alertOwner = ({service, account, tenant}: TenantCall, session: Session) =>
  notify(service, {
    userId: session.ownerId,
    tenantId: tenant.id,
    type: kind.notification,
    notificationType: happened.alertOwner,
    description: `${account.name} asks for help in "${session.name}"`,
    contentId: session.id,
  });

/** What users do to a session from their list and their trash. */
export const sessionChangeCalls: Area = ({tenant}) => {
  tenant.post('/api/contents/activate', call => {
    const session = findOwnSession(call, call.body.ContentId);
    const isBilled = Boolean(call.tenant.settings.isBillingEnabled);
    // With billing on, a session that has used up its activations only gets status 1 and isn't
    // activated by this call. Without billing the limit doesn't matter, though activations are
    // still counted.
    if (isBilled && session.activations >= activationsLimit) {
      session.contentStatus = 1;
    } else {
      Object.assign(session, {isActive: true, contentStatus: 0});
      session.activations += 1;
    }
    tellPeopleOf(call, session);
  });

  tenant.post('/api/contents/updatecontentname', call => {
    const {contentId, description} = call.body;
    const session = findSession(call, contentId);
    // Callers without a role are checked as role 0.
    const role = roleIn(call.world, session, call.account.id) ?? 0;
    if (!sessionPermissions(role).includes(mayRenameSession)) {
      throw new Refusal(403, 'You may not rename this session.');
    }
    if (!description) {
      throw new Refusal(400, 'A session needs a name.');
    }
    session.name = String(description);
    tellPeopleOf(call, session);
  });

  tenant.delete('/api/contents/:id', call => {
    const {service, world, tenant} = call;
    const session = findOwnSession(call, call.id('id'));
    const userIds = peopleOf(world, session);
    // Only a mark, so that `restorecontent` can take it back and `deletepermanently` can require
    // it.
    session.isDeleted = true;
    service.hub.send('onNotifyContentDeleted', [{contentID: session.id}], {
      userIds,
      tenantId: tenant.id,
    });
  });

  tenant.post('/api/contents/:id/leave', call => {
    const {service, world, account, tenant} = call;
    const session = findSession(call, call.id('id'));
    if (session.ownerId === account.id) {
      throw new Refusal(400, 'The owner of a session can only delete it.');
    }
    // Must be read before the participants are replaced, as the new entry carries this role on.
    const role = roleIn(world, session, account.id) ?? 0;
    // The old entry is dropped before the new one is added, which leaves exactly one per user.
    // Somebody who had a role but no entry gets one here too.
    session.participants = [
      ...session.participants.filter(({userId}) => userId !== account.id),
      {userId: account.id, role, isDeleted: true},
    ];
    service.hub.send('onUserLeaveContent', [account.id], {contentId: session.id});
    // The user's other browsers drop it from their lists.
    service.hub.send('onRemoveUserFromContent', [session.id, account.id], {
      userIds: [account.id],
      tenantId: tenant.id,
    });
    tellPeopleOf(call, session);
  });

  tenant.post('/api/contentfolder/switchContentFolder', call => {
    const {contentId, fromFolderId, toFolderId} = call.body;
    const session = findSession(call, contentId);
    // A missing or zero id stands for no folder and needs no check. Both folders are checked
    // before the session changes.
    const folderIds = [fromFolderId, toFolderId].filter(Boolean);
    for (const folderId of folderIds) {
      checkFolder(call, folderId, folderPermission.moveContent);
    }
    // The target is taken out as well, so the push can't add it twice: moving from 3 to 5 with [3,
    // 5] gives [] and then [5].
    session.folderIds = session.folderIds.filter(id => !folderIds.includes(id));
    if (toFolderId) {
      session.folderIds.push(toFolderId);
    }
    tellPeopleOf(call, session);
  });

  tenant.get('/api/contents/alertowner', call => {
    const {world, account, query} = call;
    const session = findSession(call, Number(query.contentId));
    const role = roleIn(world, session, account.id) ?? 0;
    if (!sessionPermissions(role).includes(mayAlertHost)) {
      throw new Refusal(403, 'You may not alert the host of this session.');
    }
    const owner = world.accounts.find(({id}) => id === session.ownerId);
    // Stops the alert before a notification is stored for an account that nobody uses any more.
    if (owner?.isDeleted) {
      throw new Refusal(400, "The host can't be alerted.", `${owner.name} has left.`);
    }
    alertOwner(call, session);
  });

  tenant.get('/api/contents/alertowners', call => {
    const {world, account, tenant} = call;
    if (!tenant.settings.isAlertOwnerAvailable) {
      throw new Refusal(403, 'Hosts can not be alerted here.');
    }
    const joined = world.sessions.filter(
      session =>
        session.tenantId === tenant.id &&
        session.ownerId !== account.id &&
        !session.isDeleted &&
        roleIn(world, session, account.id) !== undefined,
    );
    // A map keeps one session per owner, the last in the list: if the caller joined sessions 1 and
    // 2 of the same owner, that owner gets a single alert, about session 2.
    const oneOfEachOwner = new Map(joined.map(session => [session.ownerId, session]));
    for (const session of oneOfEachOwner.values()) {
      alertOwner(call, session);
    }
  });

  tenant.post('/api/contents/restorecontent/:id', call => {
    const session = findOwnSession(call, call.id('id'));
    session.isDeleted = false;
    tellPeopleOf(call, session);
  });

  tenant.post('/api/contents/deletepermanently/:id', call => {
    const session = findOwnSession(call, call.id('id'));
    // The session must have gone through the trash first, as nothing can restore it after the
    // splice.
    if (!session.isDeleted) {
      throw new Refusal(400, 'Only a deleted session can be deleted for good.');
    }
    call.world.sessions.splice(call.world.sessions.indexOf(session), 1);
  });
};
