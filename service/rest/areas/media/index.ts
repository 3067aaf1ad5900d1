import type {Area} from '../../calls';
import {annotationCalls} from './annotations';
import {folderRightsCalls} from './folderRights';
import {mediaFolderCalls} from './folders';
import {newPageCalls} from './newPages';
import {pageCalls} from './pages';
import {mediaTrashCalls} from './trash';
import {viewerCalls} from './viewers';

/** Calls about the pages and media folders of sessions. */
export const mediaAreas: Area[] = [
  pageCalls,
  newPageCalls,
  mediaFolderCalls,
  folderRightsCalls,
  mediaTrashCalls,
  annotationCalls,
  viewerCalls,
];
