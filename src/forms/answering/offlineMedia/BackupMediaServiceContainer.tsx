import {useEffect} from 'react';
import {BackupMediaService} from './BackupMediaService';

/** Keeps the pictures of questions for as long as somebody is signed in. */
export const BackupMediaServiceContainer = () => {
  useEffect(() => {
    BackupMediaService.start();
    return () => BackupMediaService.stop();
  }, []);
  return null;
};
