import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {openSessionRequests} from '../openSessionRequests';
import {type MetadataRow, metadataMapper} from './metadataMappers';
import {METADATA_ERROR_MESSAGE} from './metadataTexts';

const PAGE = 100;

type Table = {
  columns: string[];
  data: MetadataRow[];
  /** The last page was full, so another may follow. */
  hasMore: boolean;
};

const noTable: Table = {columns: [], data: [], hasMore: false};

/** The rows of one table, loaded page by page as the user scrolls. */
export const useMetadataTable = (tabId: number) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const [table, setTable] = useState(noTable);
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  /** An answer counts only while nothing newer was asked for. */
  const lastLoad = useRef(0);

  const load = useCallback(
    async (shown: Table) => {
      if (isOfflineMode || contentId === undefined) {
        setIsLoading(false);
        return;
      }
      lastLoad.current += 1;
      const turn = lastLoad.current;
      const skip = shown.data.length;
      setIsLoading(true);
      setHasFailed(false);
      try {
        const request = openSessionRequests.getContentMetadataRequest({
          contentId,
          tabId,
          skip,
          take: PAGE,
        });
        const {Metadata} = (await apiFetch(request)).data as {Metadata: string};
        const {columns, data} = metadataMapper(JSON.parse(Metadata) ?? {}, skip);
        if (turn === lastLoad.current) {
          setTable({
            // A page without rows may come without titles, too.
            columns: data.length > 0 || skip === 0 ? columns : shown.columns,
            data: [...shown.data, ...data],
            hasMore: data.length === PAGE,
          });
        }
      } catch {
        if (turn === lastLoad.current) {
          dispatch(addNotification({text: METADATA_ERROR_MESSAGE}));
          setHasFailed(true);
        }
      }
      if (turn === lastLoad.current) {
        setIsLoading(false);
      }
    },
    [apiFetch, contentId, dispatch, isOfflineMode, tabId],
  );

  useEffect(() => {
    load(noTable);
    return () => {
      lastLoad.current += 1;
    };
  }, [load]);

  /** A first page that didn't come is asked for again when the user is back on the tab. */
  const loadMissing = useLatest(() => {
    if (table === noTable && !isLoading) {
      load(noTable);
    }
  });
  useFocusEffect(useCallback(() => loadMissing.current(), [loadMissing]));

  const loadNext = () => {
    // The list reports its end again whenever its length changes, also after each failure.
    if (table.hasMore && !isLoading && !hasFailed) {
      load(table);
    }
  };
  return {table, isLoading, loadNext, retry: hasFailed ? () => load(table) : undefined};
};
