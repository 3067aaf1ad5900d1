import type {GetWeekStart} from './types';

/** Browsers count from 1 for Monday to 7 for Sunday. Some of them don't tell. */
type WeekInfo = {firstDay: number};
type Locale = Intl.Locale & {getWeekInfo?(): WeekInfo; weekInfo?: WeekInfo};

export const getWeekStart: GetWeekStart = () => {
  const locale: Locale = new Intl.Locale(navigator.language);
  const {firstDay = 7} = locale.getWeekInfo?.() ?? locale.weekInfo ?? {};
  return firstDay % 7;
};
