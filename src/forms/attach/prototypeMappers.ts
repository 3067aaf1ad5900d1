import type {Folder} from '@/folders';

/** A form of the tenant, which can be attached to a session. */
export type FormPrototype = {formPrototypeId: number; formName: string};

export type FormPrototypeFolder = Folder & {
  isFolder: true;
  userId: number;
  isFolderShared: boolean;
};

type ServerPrototype = {FormId: number; Name: string};
type ServerFolder = {
  FolderId: number;
  Name: string;
  UserId: number;
  PublishedFolderTenants: unknown[];
};

export const formPrototypeListMapper = (prototypes: ServerPrototype[]): FormPrototype[] =>
  prototypes.map(({FormId, Name}) => ({formPrototypeId: FormId, formName: Name}));

/** All of them lie in the main folder. */
export const formPrototypeFoldersMapper = (
  folders: ServerFolder[],
  currentUserId: number | undefined,
): FormPrototypeFolder[] =>
  folders.map(({FolderId, Name, UserId, PublishedFolderTenants}) => ({
    id: FolderId,
    name: Name,
    isFolder: true,
    userId: UserId,
    parentId: null,
    isFolderShared: UserId !== currentUserId || PublishedFolderTenants.length > 0,
  }));
