import {useCallback, useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {pagesEventTypes} from '@/core/hub/pagesEventTypes';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import type {ServerPage} from '@/core/records/page';
import {hubConnectionSelector} from '@/core/selectors/appSettingsSelectors';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {relatedPageIdsSelector} from '@/core/selectors/queuesSelectors';
import {isContentOpenedSelector, joinCountSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {setDrawingAnnotations, updateDrawindAnnotation} from '../annotations/annotationActions';
import {filterDrawingAnnotations, isDrawingAnnotation} from '../annotations/drawingAnnotationType';
import {drawingAnnotationsSelector} from '../annotations/drawingSelectors';
import {isReplacedBy} from '../annotations/isReplacedBy';
import {pageRequests} from '../pageRequests';
import {
  GET_PAGE_FAILED_MESAGE,
  PAGE_GONE_MESSAGE,
  VIDEO_RESTORED_SUCCESSFULLY_MESSAGE,
  VIDEO_RESTORING_FAILED_MESSAGE,
  VIDEO_RESTORING_REQUEST_MESSAGE,
} from '../pagesMessages';
import {identifyPageType, isDrawnOn, PageType} from './openedPage';
import {selectedPageSelector} from './openedPageSelectors';
import {closePage, setOpenedPage} from './viewerActions';
import {openWaitingPage} from './waitingPage';

const PAUSE_BEFORE_RETRY = 5000;

/** Fails on a page that can't be shown. */
const readPage = (page: ServerPage) => {
  const selectedPage = identifyPageType(page);
  if (!selectedPage) {
    throw new Error('The page has no list of files');
  }
  const canDraw = isDrawnOn(selectedPage);
  if (canDraw && !page.Annotations) {
    throw new Error('The page has no list of annotations');
  }
  return {
    selectedPage,
    annotations: canDraw ? filterDrawingAnnotations(page.Annotations ?? []) : [],
  };
};

const getServiceId = (state: RootState, pageId: number) =>
  relatedPageIdsSelector(state).get(pageId) ?? pageId;

const findSessionOf = ({currentContentPages}: RootState, serviceId: number) => {
  const {contentId, pageList} = currentContentPages.pages;
  return pageList.some(({pageId}) => pageId === serviceId) ? contentId : null;
};

/** The page as it shows; nothing while it is on its way. The viewer of another screen may lie behind. */
const findShown = (state: RootState, pageId: number) => {
  const shown = selectedPageSelector(state);
  return shown && [pageId, getServiceId(state, pageId)].includes(shown.pageId) ? shown : undefined;
};

/**
 * What others draw while the page is on its way. The layer that shows it listens only from then on. Gives the
 * marks that they have deleted: a record that is on its way can still hold them.
 */
const useEarlyMarks = (pageId: number) => {
  const {dispatch, getState} = useAppStore();
  const deletedIds = useRef(new Set<number>());
  const keepMark = (annotation: unknown) => {
    const state = getState();
    const isOfPage =
      isDrawingAnnotation(annotation) && annotation.PageId === getServiceId(state, pageId);
    if (isOfPage && !findShown(state, pageId)) {
      dispatch(updateDrawindAnnotation({annotation}));
    }
  };
  useSignalr(signalrEvents.onAnnotation, keepMark, [pageId, getState, dispatch]);
  useSignalr(signalrEvents.onAnnotationUpdate, keepMark, [pageId, getState, dispatch]);
  useSignalr(signalrEvents.onAnnotationDeleted, (_, id: number) => deletedIds.current.add(id));
  return deletedIds;
};

/** Changes when others can be heard again. Back online, an open session is joined long after the hub. */
const hearingSelector = (state: RootState) =>
  isContentOpenedSelector(state) ? joinCountSelector(state) : hubConnectionSelector(state);

/** Opens a page for as long as the screen is there: `[page, isProcessing, error]`. */
export const usePage = (pageId: number) => {
  const {dispatch, getState} = useAppStore();
  const apiFetch = useApiFetch();
  const page = useAppSelector(selectedPageSelector);
  const hearing = useAppSelector(hearingSelector);
  const hasGoneUp = useAppSelector(state => Boolean(relatedPageIdsSelector(state).get(pageId)));
  const [isProcessing, setIsProcessing] = useState(true);
  const [error, setError] = useState<unknown>();
  /** The page that is wanted now: an answer that comes later than that opens nothing. */
  const wantedId = useRef<number | null>(null);
  const isRestoring = useRef(false);
  const deletedMarkIds = useEarlyMarks(pageId);

  const load = useCallback(
    async ({isRestored = false} = {}) => {
      const say = (text: string) => dispatch(addNotification({text}));
      // A page that waited has an id of the service since it went up.
      const serviceId = getServiceId(getState(), pageId);
      const marksBefore = drawingAnnotationsSelector(getState());
      try {
        const {data} = await apiFetch(pageRequests.getPageRequest({pageId: serviceId}));
        if (wantedId.current !== pageId) {
          return;
        }
        const serverPage = data as ServerPage;
        if (serverPage.PageVideoRestoreRequested && !isRestored) {
          isRestoring.current = true;
          say(VIDEO_RESTORING_REQUEST_MESSAGE);
          return;
        }
        const {selectedPage, annotations: marks} = readPage(serverPage);
        const annotations = marks.filter(({Id}) => !deletedMarkIds.current.has(Id));
        // What shows needs no other address: a picture would be fetched again, and a film start anew.
        const dataUrl = findShown(getState(), pageId)?.dataUrl ?? selectedPage.dataUrl;
        dispatch(setOpenedPage({selectedPage: {...selectedPage, dataUrl}}));
        // What was drawn since the page was asked for, its record may not know of yet.
        const newMarks = drawingAnnotationsSelector(getState()).filter(mark =>
          mark.isBeingSent
            ? !annotations.some(saved => isReplacedBy(mark, saved))
            : !marksBefore.includes(mark),
        );
        dispatch(setDrawingAnnotations({annotations}));
        for (const annotation of newMarks) {
          dispatch(updateDrawindAnnotation({annotation}));
        }
        setIsProcessing(false);
        isRestoring.current = false;
        if (isRestored) {
          say(VIDEO_RESTORED_SUCCESSFULLY_MESSAGE);
        }
      } catch (failure) {
        if (wantedId.current === pageId) {
          console.warn('A page could not be opened', failure);
          if (findShown(getState(), pageId)) {
            return; // it stays as it is
          }
          say(isRestored ? VIDEO_RESTORING_FAILED_MESSAGE : GET_PAGE_FAILED_MESAGE);
          setError(failure);
        }
      }
    },
    [apiFetch, dispatch, getState, pageId, deletedMarkIds],
  );

  useEffect(() => {
    wantedId.current = pageId;
    setIsProcessing(true);
    setError(undefined);
    const listed = pageListSelector(getState()).find(one => one.pageId === pageId);
    if (listed?.isFakePage) {
      dispatch(setOpenedPage({selectedPage: openWaitingPage(listed)}));
      setIsProcessing(false);
    } else {
      void load();
    }
    return () => {
      wantedId.current = null;
      isRestoring.current = false;
      dispatch(closePage());
    };
  }, [pageId, load, getState, dispatch]);

  useSignalr(
    signalrEvents.onNotifyContent,
    (notice: {eventType: number; pageId: number}) => {
      if (notice.eventType === pagesEventTypes.pageVideoRestored && notice.pageId === pageId) {
        void load({isRestored: true});
      }
    },
    [pageId, load],
  );

  /** The session in whose list the page stands: null for one that isn't listed, or still waits. */
  const listedIn = useAppSelector(state => findSessionOf(state, getServiceId(state, pageId)));
  useEffect(() => {
    if (listedIn === null) {
      return undefined;
    }
    // Read now: "Log out" with waiting work also empties `relatedPageIds`.
    const serviceId = getServiceId(getState(), pageId);
    // Somebody has deleted the page, or closed its folder to this user.
    return () => {
      const state = getState();
      const isSessionOpen = state.currentContentPages.pages.contentId === listedIn;
      const isGone = isSessionOpen && findSessionOf(state, serviceId) === null;
      if (wantedId.current === pageId && isGone) {
        dispatch(addNotification({text: PAGE_GONE_MESSAGE}));
        setError(new Error(PAGE_GONE_MESSAGE));
      }
    };
  }, [listedIn, pageId, getState, dispatch]);

  // While the hub was away the page may have been restored, or drawn on.
  useEffect(() => {
    const shown = findShown(getState(), pageId);
    const isLive = isDrawnOn(shown) && !shown.isWaitingForUpload;
    if (hearing && (isRestoring.current || isLive)) {
      void load();
    }
  }, [hearing, pageId, getState, load]);

  // A photo can be drawn on once it has gone up. A film plays on as it is.
  const canBeDrawnOn = hasGoneUp && page?.isWaitingForUpload && page.pageType === PageType.Image;
  useEffect(() => {
    let isWaiting = Boolean(canBeDrawnOn);
    const loadUntilItComes = async () => {
      while (isWaiting) {
        await load();
        await new Promise(resolve => setTimeout(resolve, PAUSE_BEFORE_RETRY));
      }
    };
    void loadUntilItComes();
    return () => {
      isWaiting = false;
    };
  }, [canBeDrawnOn, load]);

  return [page, isProcessing, error] as const;
};
