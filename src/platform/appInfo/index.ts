/*
 * Reads the facts about app and phone once, when the module loads, with empty text for what is
 * unknown. `systemVersion` keeps the leading whole number: "17.4" becomes 17.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import {Platform} from 'react-native';
import type {AppInfo} from './types';

export const appInfo: AppInfo = {
  name: Application.applicationName ?? '',
  applicationId: Application.applicationId ?? '',
  version: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  system: Platform.OS === 'ios' ? 'ios' : 'android',
  systemVersion: Number.parseInt(String(Platform.Version), 10),
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
};
