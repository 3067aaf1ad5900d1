/*
 * Deletes the backup media on request, exposes a busy flag for the button and reports the outcome
 * as a notification.
 */
import {useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {useAppDispatch} from '@/core/store/hooks';
import {BackupMediaService} from '@/forms/answering/offlineMedia/BackupMediaService';

/** Frees the space that the copies for offline work take. */
export const useRemoveBackupMediaData = () => {
  const dispatch = useAppDispatch();
  const [isProcessingBackupMediaData, setIsProcessing] = useState(false);

  const handleRemoveBackupMediaData = async () => {
    setIsProcessing(true);
    // The service is reset before its files are deleted, and the busy flag is already up by then.
    BackupMediaService.reset();
    // A false result is an ordinary outcome here: it selects the second text.
    const isRemoved = await BackupMediaService.removeFiles();
    setIsProcessing(false);
    const text = isRemoved
      ? 'The backup media has been removed'
      : "The backup media can't be removed. Please try later";
    dispatch(addNotification({text}));
  };

  return {isProcessingBackupMediaData, handleRemoveBackupMediaData};
};
