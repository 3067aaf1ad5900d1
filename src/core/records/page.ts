/** A file of a page. The first ones of a kind count. */
export type ServerPageAsset = {
  /** One of `AssetType`. */
  Type: number;
  Url: string;
  Latitude?: number | null;
  Longitude?: number | null;
  OriginalCreatedOn?: string | null;
};

/** One page of a session as the service sends it. */
export type ServerPage = {
  Id: number;
  Name: string;
  Order: number;
  CreatedOn: string;
  ThumbnailUrl?: string | null;
  /** One of `ContentType`. */
  ContentType: number;
  Owner: {Id: number; Name: string; AvatarUrl?: string | null};
  /** From 1 for the pages of a PDF; empty for all others. */
  PdfPageIndex?: number | null;
  PdfURL?: string | null;
  FolderId?: number | null;
  PageVideoRestoreRequested?: boolean;
  // Only for a page that is asked for alone
  Width?: number | null;
  Height?: number | null;
  Assets?: ServerPageAsset[];
  /** Marks on the page, of drawings and of others. */
  Annotations?: unknown[];
};

type PageOwner = {ownerId: number; name: string; avatarUrl?: string | null};

/** What a page of the service and one that still waits for its upload have in common. */
type PageBase = {
  pageId: number;
  name: string;
  order: number | null;
  createdOn: string;
  contentType: number;
  assetType: number | null;
  isVideo: boolean;
  owner: PageOwner;
  folderId: number | null;
};

/** A page of the open session: a picture, a film, a plan, a document. */
export type ContentPage = PageBase & {
  isFakePage?: undefined;
  thumbnailUrl: string | null;
  pdfPageIndex?: number | null;
  pdfURL?: string | null;
  /** `pdfURL` without its query. All pages of one document share it. */
  pdfURLOrigin?: string;
  pageTypeIcon: PageTypeIcon | null;
  pageVideoRestoreRequested: boolean;
};

export type PageTypeIcon = {type: 'material-community'; name: string};

/** What is known of a page that the service may have made already. */
type Sending = {
  /** Where the uploaded file lies. */
  blobAddress?: string;
  /** When the page was last asked for. Older versions of the app didn't store it. */
  sentAt?: number;
  /** Known when it was taken, or when its file was up. What the service made later has higher ids. */
  newestPageId?: number;
};

/** A page that waits for its upload. It stands in the page list like any other. */
export type FakePage = PageBase &
  Sending & {
    isFakePage: true;
    mime: string;
    /** Where the file lies, in the stored form of a path. */
    thumbnailUrl: string;
    /** It goes up beside the queue, out of sight. */
    isSnapshot: boolean;
    isNewFile?: boolean;
    isLate?: boolean;
    folderName?: string;
    /** Not everybody in the session may see it. */
    isFolderPrivate?: boolean;
    /** Deleted, or closed to the user. Only he can say whether everybody may see what he took for it. */
    isFolderGone?: boolean;
    /** The session in which it was taken. Older versions of the app didn't store it. */
    contentId?: number;
    documentId?: number;
    /** Where it was taken; null when the phone didn't know. */
    position?: {latitude: number; longitude: number} | null;
    /** The run of the app that is still writing to its file, by `runId`. */
    preparingRun?: number;
    /** Its user has deleted it. It waits until the service has nothing of it either. */
    isDeleted?: boolean;
  };

export type SessionPage = ContentPage | FakePage;

/** A file on the phone that is to become a page. */
export type NewMediaFile = Sending & {
  path: string;
  mime: string;
  isVideo: boolean;
  contentType: number;
  assetType: number;
  /** Somebody in a call has asked for it. */
  isSnapshot: boolean;
  /** Just taken with this app, not picked. */
  isNewFile: boolean;
  /** The phone took long to hand it over, and its user has gone on: what he does now isn't about it. */
  isLate?: boolean;
  currentFolderId: number | null;
  currentFolderName?: string;
  /** The question whose answer it is for. */
  questionId?: number | null;
  /** Without them it belongs to the open session. */
  contentId?: number;
  documentId?: number;
  name?: string;
};

/** For what the phone's camera is open. */
export type OpenCamera = Pick<
  NewMediaFile,
  'currentFolderId' | 'currentFolderName' | 'questionId' | 'contentId' | 'documentId'
> & {since: number};

/** What is being taken, until it has its page: first the camera is open, then there is a file. */
export type Capture = OpenCamera | NewMediaFile;
