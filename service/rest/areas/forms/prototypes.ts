import type {Area, TenantCall} from '../../calls';
import {notFound} from '../../refusal';

const listed = ({world, tenant}: TenantCall, folderId: number | null) =>
  world.forms.prototypes
    .filter(one => one.tenantId === tenant.id && one.folderId === folderId)
    .map(({id, name}) => ({FormId: id, Name: name}));

const foldersOf = ({world, tenant}: TenantCall) =>
  world.forms.folders.filter(({tenantId}) => tenantId === tenant.id);

/** The tenant's forms, from which those of the sessions are made. */
export const prototypeCalls: Area = ({tenant}) => {
  tenant.get('/api/forms', call => listed(call, null));

  tenant.get('/api/formfolders', call =>
    foldersOf(call).map(({id, name, ownerId, publishedTenants}) => ({
      FolderId: id,
      Name: name,
      UserId: ownerId,
      PublishedFolderTenants: publishedTenants.map(TenantId => ({TenantId})),
    })),
  );

  tenant.get('/api/formfolders/formsinfolder/:id', call => {
    const folder = foldersOf(call).find(({id}) => id === call.id('id'));
    if (!folder) {
      throw notFound('The folder');
    }
    return listed(call, folder.id);
  });
};
