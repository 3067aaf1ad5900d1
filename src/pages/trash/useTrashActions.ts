/*
 * Gives the trash its commands for deleting and restoring folders, pages or everything. Each
 * command goes through one runner, which asks the user, changes the store, sends the request and,
 * on failure, undoes the change and loads the trash again. Commands on a single folder or page
 * take it out of the trash before the service answers; those on everything wait for success. The
 * lists for undoing are collected before the question is asked, while the things are still in the
 * store.
 */
import type {UnknownAction} from '@reduxjs/toolkit';
import {useMemo} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {
  addDeletedMediaFolder,
  addDeletedMediaPage,
  updateContentMedia,
} from '@/core/actions/pageActions';
import type {ApiRequest} from '@/core/api/apiTypes';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {askUser} from '@/core/helpers/askUser';
import type {ContentFolder} from '@/core/records/mediaFolder';
import type {ContentPage} from '@/core/records/page';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {pageRequests} from '../pageRequests';
import {TRASH_ERROR_MESSAGE} from '../pagesMessages';
import * as trash from './trashActions';
import {deletedMediaPagesSelector, findInDeletedFolder} from './trashSelectors';

type Command = {
  question: string;
  request: ApiRequest;
  /** Done once the user has agreed, and taken back when the service refuses. */
  remove?: UnknownAction[];
  /**
   * Has to mirror `remove`: what is taken out there and missing here comes back only with the
   * reload of the trash.
   */
  putBack?: UnknownAction[];
  onSuccess?: () => void;
};

/** What can be done with the things in the trash. */
export const useTrashActions = () => {
  // The store itself, not selected state: the commands read the trash at the moment they are
  // called, and a change in the trash doesn't make new commands.
  const store = useAppStore();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const contentId = useAppSelector(contentSelector)?.contentId ?? 0;
  const userId = useAppSelector(currentUserIdSelector) ?? 0;

  // The commands keep their identity until one of the dependencies changes, so components can list
  // them as dependencies of their own.
  return useMemo(() => {
    const {dispatch, getState} = store;
    const reload = () => dispatch(updateContentMedia(contentId));

    const run = ({question, request, remove, putBack, onSuccess}: Command) =>
      skipInOffline(async () => {
        // A refusal ends here, before the store or the service has been touched.
        if (!(await askUser({message: question}))) {
          return;
        }
        // Before the request, so that the thing disappears without waiting for the network.
        remove?.forEach(dispatch);
        try {
          await apiFetch(request);
          onSuccess?.();
        } catch (failure) {
          // Another session may have been opened during the request. The old things must not be
          // put into its trash, but the message is shown all the same.
          if (contentSelector(getState())?.contentId === contentId) {
            putBack?.forEach(dispatch);
            // It may be done, and only the answer was lost.
            trash.loadTrash(contentId).forEach(dispatch);
            // If a restore did succeed, its result belongs among the session's media, which
            // loading the trash alone would not show.
            reload();
          }
          dispatch(addNotification({text: getServiceMessage(failure, TRASH_ERROR_MESSAGE)}));
        }
      });

    /** With all that lies in it, which would else show at the top of the trash. */
    const takeFolder = (folder: ContentFolder) => {
      // With folder 1 holding folder 2, and a page in each, both folders and both pages are taken
      // out, and the same four are put back on failure.
      const {folders, pages} = findInDeletedFolder(getState(), folder);
      return {
        remove: [
          ...folders.map(({id}) => trash.removeDeletedMediaFolder(id)),
          trash.removeDeletedMediaPages(pages.map(({pageId}) => pageId)),
        ],
        putBack: [...folders.map(addDeletedMediaFolder), trash.addDeletedMediaPages(pages)],
      };
    };

    // Limited to what belongs to the current user. It serves emptying as well as restoring, as
    // both leave the trash without these things.
    const forgetOwn = () => {
      dispatch(trash.restoreAllDeletedMediaPages(userId));
      dispatch(trash.restoreAllDeletedMediaFolders(userId));
    };

    return {
      deleteFolder: (folder: ContentFolder) =>
        run({
          question: 'Are you sure you want to delete this folder forever?',
          request: pageRequests.deleteMediaFolderPermanentlyRequest({folderId: folder.id}),
          ...takeFolder(folder),
        }),
      // Differs from deleting in the reload: the folder and its contents have to appear among the
      // media again.
      restoreFolder: (folder: ContentFolder) =>
        run({
          question: 'Are you sure you want to restore this folder?',
          request: pageRequests.restoreMediaFolderRequest({folderId: folder.id}),
          ...takeFolder(folder),
          onSuccess: reload,
        }),
      deletePage: (page: ContentPage) =>
        run({
          question: 'Are you sure you want to delete this page forever?',
          request: pageRequests.deleteMediaPagePermanentlyRequest({pageId: page.pageId}),
          remove: [trash.removeDeletedMediaPage(page.pageId)],
          putBack: [addDeletedMediaPage(page)],
        }),
      restorePage: (page: ContentPage) => {
        // The pages of a document come back together.
        const {pageId, pdfURLOrigin} = page;
        // Collected before the removal, since afterwards the store no longer has these pages to
        // put back. Without a `pdfURLOrigin` the list is empty, and the single page is put back
        // instead.
        const document = deletedMediaPagesSelector(getState()).filter(
          one => pdfURLOrigin && one.pdfURLOrigin === pdfURLOrigin,
        );
        return run({
          question: 'Are you sure you want to restore this page?',
          request: pageRequests.restoreMediaPageRequest({pageId}),
          remove: [
            pdfURLOrigin
              ? trash.removeDeletedPdfMediaPages(page)
              : trash.removeDeletedMediaPage(pageId),
          ],
          putBack: [
            pdfURLOrigin ? trash.addDeletedMediaPages(document) : addDeletedMediaPage(page),
          ],
          onSuccess: reload,
        });
      },
      // Has no `remove`, so after a failure there is nothing to put back.
      restoreAll: () =>
        run({
          question: 'All items in the trash bin would be restored',
          request: pageRequests.restoreMediaTrashBinRequest({contentId}),
          onSuccess: () => {
            forgetOwn();
            reload();
          },
        }),
      // No reload of the media here: what is deleted from the trash was not among them.
      deleteAll: () =>
        run({
          question: 'All items in the trash bin be permanently deleted',
          request: pageRequests.emptyMediaTrashBitRequest({contentId}),
          onSuccess: forgetOwn,
        }),
    };
  }, [store, apiFetch, skipInOffline, contentId, userId]);
};
