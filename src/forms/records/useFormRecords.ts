import {useCallback, useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {useAppDispatch} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {
  type FormRecord,
  formRecordMapper,
  formRecordsMapper,
  type ServerFormRecord,
} from './formRecord';

export const CANT_LOAD_RECORDS = "Can't load records. Please try later.";

type Change = (records: FormRecord[]) => FormRecord[];

const without = (records: FormRecord[], recordId: number) =>
  records.filter(({formRecordId}) => formRecordId !== recordId);

/** All records of one form, kept in step with what others save and delete. */
export const useFormRecords = (contentFormId: number) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode, isOfflineAvailable, skipInOffline} = useOffline();
  const [records, setRecords] = useState<FormRecord[]>([]);
  const [state, setState] = useState<'loading' | 'refreshing' | 'loaded' | 'failed'>('loading');
  /** Since the last list was asked for, which may not know of them. */
  const changes = useRef<Change[]>([]);
  const change = useCallback((follow: Change) => {
    changes.current.push(follow);
    setRecords(follow);
  }, []);

  const load = useCallback(
    async (isPulled: boolean) => {
      changes.current = [];
      try {
        const {data} = await apiFetch(formsRequests.getFormRecordsRequest({contentFormId}));
        const loaded = formRecordsMapper(data as never);
        setRecords(changes.current.reduce((records, follow) => follow(records), loaded));
        setState('loaded');
      } catch (error) {
        console.warn('The records of a form were not loaded', error);
        setState('failed');
        if (isPulled) {
          dispatch(addNotification({text: CANT_LOAD_RECORDS}));
        }
      }
    },
    [apiFetch, contentFormId, dispatch],
  );
  const reload = useCallback(
    (isPulled = false) => {
      setState(isPulled ? 'refreshing' : 'loading');
      if (!skipInOffline(() => load(isPulled))) {
        setState('failed');
      }
    },
    [skipInOffline, load],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: back online it is worth another try
  useEffect(() => reload(), [reload, isOfflineMode, isOfflineAvailable]);

  useSignalr(
    signalrEvents.onFormRecordCreated,
    (created: ServerFormRecord) => {
      if (created.ContentFormId === contentFormId) {
        // It may have come with a load already.
        change(known => [...without(known, created.Id), formRecordMapper(created)]);
      }
    },
    [contentFormId, change],
  );
  const forget = useCallback(
    (recordId: number) => change(known => without(known, recordId)),
    [change],
  );
  useSignalr(signalrEvents.onFormRecordDeleted, ({Id}: ServerFormRecord) => forget(Id), [forget]);

  return {records, state, reload, forget};
};
