import {useCallback, useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {useAppDispatch} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useFollowedList} from '@/ui/hooks/useFollowedList';
import {useOffline} from '@/ui/hooks/useOffline';
import {
  type FormRecord,
  formRecordMapper,
  formRecordsMapper,
  type ServerFormRecord,
} from './formRecord';

export const CANT_LOAD_RECORDS = "Can't load records. Please try later.";

const without = (records: FormRecord[], recordId: number) =>
  records.filter(({formRecordId}) => formRecordId !== recordId);

/** All records of one form, kept in step with what others save and delete. */
export const useFormRecords = (contentFormId: number) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode, isOfflineAvailable, skipInOffline} = useOffline();
  const {list: records, expectList, changeList} = useFollowedList<FormRecord>();
  const [state, setState] = useState<'loading' | 'refreshing' | 'loaded' | 'failed'>('loading');

  const load = useCallback(
    async (isPulled: boolean) => {
      const show = expectList();
      try {
        const {data} = await apiFetch(formsRequests.getFormRecordsRequest({contentFormId}));
        show(formRecordsMapper(data as never));
        setState('loaded');
      } catch (error) {
        console.warn('The records of a form were not loaded', error);
        setState('failed');
        if (isPulled) {
          dispatch(addNotification({text: CANT_LOAD_RECORDS}));
        }
      }
    },
    [apiFetch, contentFormId, dispatch, expectList],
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
        changeList(known => [...without(known, created.Id), formRecordMapper(created)]);
      }
    },
    [contentFormId, changeList],
  );
  const forget = useCallback(
    (recordId: number) => changeList(known => without(known, recordId)),
    [changeList],
  );
  useSignalr(signalrEvents.onFormRecordDeleted, ({Id}: ServerFormRecord) => forget(Id), [forget]);

  return {records, state, reload, forget};
};
