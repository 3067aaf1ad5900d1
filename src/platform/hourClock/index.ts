import {getCalendars} from 'expo-localization';
import type {Uses24HourClock} from './types';

export const uses24HourClock: Uses24HourClock = () => getCalendars()[0].uses24hourClock === true;
