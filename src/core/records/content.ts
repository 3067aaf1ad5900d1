import type {ContentUser} from './contentUser';

/** The one open session. Until it is loaded, only its id and name are known. */
export type Content = {
  contentId: number;
  name?: string;
  createdOn?: string;
  ownerId?: number;
  /** Null while nobody presents. */
  presenterId?: number | null;
  documentId?: number;
  videobridgeUrl?: string;
};

export type ServerContent = {
  Id: number;
  /** Null for a session without a name. */
  Description: string | null;
  CreatedOn: string;
  Owner?: {Id: number} | null;
  PresenterId?: number | null;
  Document?: {Id: number} | null;
  VideoBridgeRegion?: string;
  Users?: ContentUser[];
};

export const contentMapper = (content: ServerContent): Content => ({
  contentId: content.Id,
  name: content.Description ?? '',
  createdOn: content.CreatedOn,
  ownerId: content.Owner?.Id,
  presenterId: content.PresenterId,
  documentId: content.Document?.Id,
  videobridgeUrl: content.VideoBridgeRegion,
});
