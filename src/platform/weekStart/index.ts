import {getCalendars} from 'expo-localization';
import type {GetWeekStart} from './types';

/** Phones count from 1 for Sunday. */
export const getWeekStart: GetWeekStart = () => (getCalendars()[0].firstWeekday ?? 1) - 1;
