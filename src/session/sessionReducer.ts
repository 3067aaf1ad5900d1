import {createReducer} from '@reduxjs/toolkit';

/** The one open session. */
export type Content = {
  contentId: number;
  name?: string;
  createdOn?: string;
  ownerId?: number;
  presenterId?: number | null;
  documentId?: number;
  videobridgeUrl?: string;
};

/** Captured work that waits for the service. */
export type UploadQueues = {
  pagesQueue: unknown[];
  formAnswersQueue: unknown[];
  failedToUploadPagesList: unknown[];
  failedToUploadAnswersList: unknown[];
};

export type SessionState = {
  content: Content | null;
  loading: boolean;
  isJoinedContent: boolean;
  isJoinedMedia: boolean;
  isStarted: boolean;
  isInited: boolean;
  isOpened: boolean;
  queues: UploadQueues;
  relatedPageIds: Record<string, number>;
  isContentDataInited: boolean;
  isSnapshotMaking: boolean;
  contentFolders: {id: number; name: string}[];
  contentReviews: unknown[];
  userSessionPermissionsLevel: number[];
  isJoinConferenceAlertVisible: boolean;
  sessionReviewStatus: number;
  callUUID: string;
  isNavigationAvailable: boolean;
  preCall: Record<string, unknown>;
};

const initialState: SessionState = {
  content: null,
  loading: true,
  isJoinedContent: false,
  isJoinedMedia: false,
  isStarted: false,
  isInited: false,
  isOpened: false,
  queues: {
    pagesQueue: [],
    formAnswersQueue: [],
    failedToUploadPagesList: [],
    failedToUploadAnswersList: [],
  },
  relatedPageIds: {},
  isContentDataInited: false,
  isSnapshotMaking: false,
  contentFolders: [],
  contentReviews: [],
  userSessionPermissionsLevel: [],
  isJoinConferenceAlertVisible: false,
  sessionReviewStatus: 0,
  callUUID: '',
  isNavigationAvailable: false,
  preCall: {},
};

export const sessionReducer = createReducer(initialState, () => {});
