import type {HubMethods} from './types';

/** What clients ask of the hub about the users of sessions and their invitations. */
export const peopleMethods: HubMethods = {
  /** Told after the service has taken the user out; whoever was taken out hears it too. */
  removeuserfromcontent: ({service, client}, contentId: number, userId: number) => {
    const session = service.world.sessions.find(({id}) => id === contentId);
    if (
      !client.contents.has(contentId) ||
      !session?.participants.some(one => one.userId === userId && one.isDeleted)
    ) {
      throw new Error('The user still takes part.');
    }
    service.hub.send('onRemoveUserFromContent', [contentId, userId], {tenantId: client.tenant.id});
  },
};
