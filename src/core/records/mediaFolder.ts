/** A folder for pages, as the service sends it. */
export type ServerMediaFolder = {
  Id: number;
  Name: string;
  ParentId: number | null;
  DocumentId: number;
  IsPrivate?: boolean;
  UserId: number;
};

/** A folder for pages of the open session. */
export type ContentFolder = {
  id: number;
  name: string;
  parentId: number | null;
  documentId: number;
  isPrivate?: boolean;
  isFolder: true;
  userId: number;
};

/** Stands for the pages outside all folders. */
export type MainMediaFolder = {id: null; name: string; isMainFolder: true; isFolder: true};

export const folderMapper = (folder: ServerMediaFolder): ContentFolder => ({
  id: folder.Id,
  name: folder.Name,
  parentId: folder.ParentId,
  documentId: folder.DocumentId,
  isPrivate: folder.IsPrivate,
  isFolder: true,
  userId: folder.UserId,
});

/** Also when only a folder around it is: not everybody in the session sees what lies there. */
export const isInPrivateFolder = (folders: ContentFolder[], folderId: number | null): boolean => {
  const folder = folders.find(({id}) => id === folderId);
  return folder !== undefined && (folder.isPrivate || isInPrivateFolder(folders, folder.parentId));
};

export const folderListMapper = (folders: ServerMediaFolder[]) => folders.map(folderMapper);
