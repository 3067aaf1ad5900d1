import {sampleFolders, samplePages} from './mediaSamples';

export type MediaAsset = {
  /** A code of the client's asset types. */
  type: number;
  /** Path of the file on this service. */
  path: string;
  latitude?: number | null;
  longitude?: number | null;
  takenOn?: string;
};

/** Gone to the trash, by itself or with a folder, which then brings it back. */
export type Deletion = {withFolder: number | null};

/** One page of a session. A document has one for each of its own pages. */
export type MediaPage = {
  id: number;
  contentId: number;
  name: string;
  order: number;
  createdOn: string;
  contentType: number;
  ownerId: number;
  folderId: number | null;
  thumbnailPath: string | null;
  assets: MediaAsset[];
  width: number;
  height: number;
  document: {path: string; page: number} | null;
  /** Its film was put away and takes some seconds to come back. */
  isArchived: boolean;
  annotations: unknown[];
  deletion: Deletion | null;
};

export type MediaFolder = {
  id: number;
  contentId: number;
  name: string;
  parentId: number | null;
  ownerId: number;
  isPrivate: boolean;
  /** What each user may do; 1 opens it. */
  rights: {userId: number; permissions: number[]}[];
  deletion: Deletion | null;
};

/** The pages and media folders of all sessions. */
export type Media = {pages: MediaPage[]; folders: MediaFolder[]};

export const createMedia = (): Media => ({pages: samplePages(), folders: sampleFolders()});
