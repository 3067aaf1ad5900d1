import {getAbsoluteFilePath} from '@/core/files/storedPaths';
import {files} from '@/platform/files';
import type {Recording} from './unsentMessages';

/** Voice messages until they are sent or given up. */
export const recordingsFolder = `${files.documentsPath}/voiceMessages`;

/** A file that can't be removed only costs some room: the user isn't told. */
export const removeRecording = async (recording?: Recording) => {
  if (recording) {
    await files.remove(getAbsoluteFilePath(recording.path)).catch(error => console.warn(error));
  }
};

export const listRecordings = async () =>
  (await files.exists(recordingsFolder)) ? files.list(recordingsFolder) : [];
