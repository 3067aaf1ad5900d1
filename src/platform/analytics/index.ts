/*
 * Switches on Firebase's collection; nothing here switches it off again.
 */
import {getAnalytics, setAnalyticsCollectionEnabled} from '@react-native-firebase/analytics';
import type {Analytics} from './types';

export const analytics: Analytics = {
  enable: () => setAnalyticsCollectionEnabled(getAnalytics(), true),
};
