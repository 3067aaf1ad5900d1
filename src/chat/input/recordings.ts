import {getAbsoluteFilePath} from '@/core/files/storedPaths';
import {files} from '@/platform/files';
import type {Recording} from './unsentMessages';

/** Voice messages until they are sent or given up. */
export const recordingsFolder = `${files.documentsPath}/voiceMessages`;

/** A file that stays costs some room, but nobody has to hear of it. */
export const removeRecording = async (recording?: Recording) => {
  if (recording) {
    await files.remove(getAbsoluteFilePath(recording.path)).catch(error => console.warn(error));
  }
};

export const listRecordings = async () =>
  (await files.exists(recordingsFolder)) ? files.list(recordingsFolder) : [];
