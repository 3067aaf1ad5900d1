import {useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {formsWordSelector} from '@/core/selectors/formWordSelector';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useFolders} from '@/folders';
import {formsRequests} from '@/forms/formsRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {
  type FormPrototype,
  type FormPrototypeFolder,
  formPrototypeFoldersMapper,
  formPrototypeListMapper,
} from './prototypeMappers';

const MAIN_FOLDER = 0;

type Lists = Record<number, FormPrototype[] | 'failed'>;

/** The folders of the tenant's forms. What was loaded stays when they can't be loaded anew. */
const usePrototypeFolders = (refreshCount: number) => {
  const apiFetch = useApiFetch();
  const userId = useAppSelector(currentUserIdSelector);
  const [folders, setFolders] = useState<FormPrototypeFolder[]>([]);
  const [isFailed, setIsFailed] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each refresh loads anew
  useEffect(() => {
    const controller = new AbortController();
    const load = async () => {
      try {
        const request = formsRequests.getFormPrototypeFoldersRequest();
        const {data} = await apiFetch(request, controller.signal);
        const loaded = formPrototypeFoldersMapper(data as never, userId);
        if (!controller.signal.aborted) {
          setFolders(loaded);
          setIsFailed(false);
        }
      } catch (error) {
        if (!controller.signal.aborted) {
          console.warn('The folders of forms were not loaded', error);
          setIsFailed(true);
        }
      }
    };
    load();
    return () => controller.abort();
  }, [apiFetch, userId, refreshCount]);

  return {folders, isFailed};
};

/** The tenant's forms, folder by folder. Each list is asked for once, until the user wants it anew. */
export const useFormPrototypes = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const loadFailure = `Can't load ${useAppSelector(formsWordSelector)}. Please try later.`;
  const [refreshCount, setRefreshCount] = useState(0);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const {folders, isFailed: areFoldersFailed} = usePrototypeFolders(refreshCount);
  const navigation = useFolders(folders);
  const [lists, setLists] = useState<Lists>({});
  const folderId = navigation.currentFolder.id ?? MAIN_FOLDER;
  const list = lists[folderId];
  const isNeeded = !list || isRefreshing;
  const isShown = Array.isArray(list);

  useEffect(() => {
    if (!isNeeded) {
      return;
    }
    const controller = new AbortController();
    const load = async (): Promise<FormPrototype[] | undefined> => {
      try {
        const request = formsRequests.getFormPrototypeListRequest({folderId});
        const {data} = await apiFetch(request, controller.signal);
        return formPrototypeListMapper(data as never);
      } catch (error) {
        if (!controller.signal.aborted) {
          console.warn('The forms of a folder were not loaded', error);
        }
      }
    };
    load().then(loaded => {
      if (controller.signal.aborted) {
        return;
      }
      if (loaded) {
        setLists(known => ({...(isRefreshing ? {} : known), [folderId]: loaded}));
      } else if (isShown) {
        // What was there stays.
        dispatch(addNotification({text: loadFailure}));
      } else {
        setLists(known => ({...known, [folderId]: 'failed'}));
      }
      setIsRefreshing(false);
    });
    return () => controller.abort();
  }, [apiFetch, dispatch, folderId, isNeeded, isRefreshing, isShown, loadFailure]);

  return {
    ...navigation,
    prototypes: list === 'failed' ? [] : (list ?? []),
    isProcessing: !list || (list === 'failed' && isRefreshing),
    isFailed: list === 'failed' && !isRefreshing,
    loadFailure,
    areFoldersFailed,
    isRefreshing,
    refresh: () => {
      setIsRefreshing(true);
      setRefreshCount(count => count + 1);
    },
  };
};
