/*
 * Holds what the media calls share: checks of rights, lookups and the shapes of the answers. A
 * call usually finds its page or folder first, which also yields the session, then demands a right
 * in that session, and finally turns the stored item into a record. The lookups refuse what the
 * caller may not see, so code after them can work on the item directly.
 */
import {randomUUID} from 'node:crypto';
import type {MediaFolder, MediaPage} from '../../../world/media';
import {folderWithId, maySeeFolder} from '../../../world/mediaAccess';
import {roleIn} from '../../../world/sessionAccess';
import {sessionPermissions} from '../../../world/sessionRoles';
import type {Session} from '../../../world/types';
import type {TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';

/**
 * The numbers have to match those that sessionPermissions lists for a role; the names are used
 * only here and by the callers of demand and holds.
 */
const right = {
  addMedia: 0,
  changeAllMedia: 13,
  annotate: 20,
  changeOwnMedia: 24,
  manageFolders: 32,
};

type Right = keyof typeof right;

/**
 * A caller without a role is asked for as role -1, while ?? keeps a role numbered 0 as it is.
 */
export const holds = ({world, account}: TenantCall, session: Session, name: Right) =>
  sessionPermissions(roleIn(world, session, account.id) ?? -1).includes(right[name]);

export const demand = (call: TenantCall, session: Session, name: Right) => {
  if (!holds(call, session, name)) {
    throw new Refusal(403, 'You may not do this in this session.');
  }
};

/** The user's own things need less of a right than those of others. */
export const demandChange = (call: TenantCall, session: Session, ownerIds: number[]) => {
  // True for an empty list too, so changeOwnMedia is then enough. For caller 12, the owners [12,
  // 12] are own, but [12, 11] need changeAllMedia.
  const isOwn = ownerIds.every(id => id === call.account.id);
  if (
    !holds(call, session, 'changeAllMedia') &&
    !(isOwn && holds(call, session, 'changeOwnMedia'))
  ) {
    throw new Refusal(403, 'This belongs to somebody else.');
  }
};

/** Each answer signs the addresses of files anew. */
const signed = ({service}: TenantCall, path: string) =>
  `${service.address}${path}${path.includes('?') ? '&' : '?'}sig=${randomUUID()}`;

/** A page as lists show it. */
export const pageRecord = (call: TenantCall, page: MediaPage) => {
  // An owner without an account gives an undefined name and a null avatar. PdfURL carries a new
  // signature in each record, so two records of the same page differ; ThumbnailUrl is unsigned and
  // stays null until there is a picture.
  const {service, world} = call;
  const owner = world.accounts.find(({id}) => id === page.ownerId);
  const avatar = owner?.avatarPath;
  return {
    Id: page.id,
    Name: page.name,
    Order: page.order,
    CreatedOn: page.createdOn,
    ThumbnailUrl: page.thumbnailPath && `${service.address}${page.thumbnailPath}`,
    ContentType: page.contentType,
    Owner: {
      Id: page.ownerId,
      Name: owner?.name,
      AvatarUrl: avatar ? `${service.address}${avatar}` : null,
    },
    PdfPageIndex: page.document?.page ?? null,
    PdfURL: page.document ? signed(call, page.document.path) : null,
    FolderId: page.folderId,
    PageVideoRestoreRequested: page.isArchived,
  };
};

/** A page with all that the viewer needs. */
export const openedPageRecord = (call: TenantCall, page: MediaPage) => ({
  ...pageRecord(call, page),
  Width: page.width,
  Height: page.height,
  Assets: page.assets.map(({type, path, latitude, longitude, takenOn}) => ({
    Type: type,
    Url: signed(call, path),
    Latitude: latitude ?? null,
    Longitude: longitude ?? null,
    OriginalCreatedOn: takenOn ?? null,
  })),
  Annotations: page.annotations,
});

/**
 * Session 101, for example, gives the DocumentId 50000101.
 */
export const folderRecord = (folder: MediaFolder) => ({
  Id: folder.id,
  Name: folder.name,
  ParentId: folder.parentId,
  DocumentId: folder.contentId + 50_000_000,
  IsPrivate: folder.isPrivate,
  UserId: folder.ownerId,
});

/** The page with this id, if the caller may see it, and its session. */
export const findPage = (call: TenantCall, id: unknown, isDeleted = false) => {
  // The comparison is strict, so an id sent as text finds nothing, whereas findFolder converts its
  // id to a number first.
  const page = call.world.media.pages.find(one => one.id === id);
  // The state has to match exactly: by default only living pages are found, and with isDeleted set
  // only those in the trash.
  if (!page || Boolean(page.deletion) !== isDeleted) {
    throw notFound('The page');
  }
  const session = findSession(call, page.contentId);
  // The refusal is the same as for a missing page, so the answer does not reveal that the page
  // exists.
  if (!maySeeFolder(call.world, session, page.folderId, call.account.id)) {
    throw notFound('The page');
  }
  return {page, session};
};

export const findFolder = (call: TenantCall, id: unknown, isDeleted = false) => {
  const folder = folderWithId(call.world, Number(id));
  if (!folder || Boolean(folder.deletion) !== isDeleted) {
    throw notFound('The folder');
  }
  const session = findSession(call, folder.contentId);
  if (!maySeeFolder(call.world, session, folder.id, call.account.id)) {
    throw notFound('The folder');
  }
  return {folder, session};
};

/** Where something is put: a living folder of the session, or null for its main folder. */
export const findTarget = (call: TenantCall, session: Session, id: unknown) => {
  if (id === null || id === undefined) {
    return null;
  }
  const {folder} = findFolder(call, id);
  // The caller may well see this folder, but it belongs to another session, and an item must not
  // lie in a folder outside its own.
  if (folder.contentId !== session.id) {
    throw notFound('The folder');
  }
  return folder.id;
};
