import {shareAsync} from 'expo-sharing';
import {Share} from 'react-native';
import {appInfo} from '../appInfo';
import type {Sharing} from './types';

export const sharing: Sharing = {
  shareFile: async (path, {title, subject, message}) => {
    if (appInfo.system === 'ios') {
      await Share.share({url: path, title, message: message ?? ''}, {subject});
      return;
    }
    // Android's own share call takes no files, and the library's takes no texts beside the file.
    await shareAsync(path, {dialogTitle: title});
  },
};
