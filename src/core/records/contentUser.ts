/** A user of the open session as the service sends it, and what the call tells of that user's phone. */
export type ContentUser = {
  Id: number;
  Name: string;
  Email?: string;
  AvatarUrl?: string | null;
  /** One of `SessionUserRole`. */
  Role: number;
  IsOwner: boolean;
  /** No longer in the session. The record stays, so that names are still known. */
  IsDeleted?: boolean;
  IsAccountDeleted?: boolean;
  /** The user wants no notices from the session's chat. */
  ChatNotificationsMuted?: boolean;
  /** In percent */
  batteryLevel?: number | null;
  /** In percent; 100 is no zoom. */
  zoom?: number | null;
  maxZoom?: number | null;
  flash?: boolean | null;
  isMobile?: boolean | null;
};

/** What it takes to show somebody, who needn't be in the session. */
export type ShownUser = Pick<ContentUser, 'Id' | 'Name' | 'AvatarUrl' | 'IsDeleted'>;
