/*
 * Defines the report's filter, its default values and the columns it can be sorted by. The filter
 * sheet takes its boxes, its reset and its end-of-day rule from here.
 */
import {endOfDay} from 'date-fns/endOfDay';
import {startOfDay} from 'date-fns/startOfDay';
import {subDays} from 'date-fns/subDays';
import {SessionReviewStatus} from '@/core/records/sessionReviewStatus';
import {TenantSessionStatus} from '../tenantSession';

/** What the service can sort its report by. */
export type TenantSessionSortingColumn =
  | 'LastActivityDate'
  | 'Description'
  | 'CreatedOn'
  | 'UploadDaysCount'
  | 'CountVideosActive'
  | 'CountImagesActive';

export type TenantSessionSortingOrder = 'desc' | 'asc';

export type TenantSessionFilter = {
  startDate: Date;
  /** The last moment of a day. */
  endDate: Date;
  sortingColumn: TenantSessionSortingColumn;
  sortingOrder: TenantSessionSortingOrder;
  sessionStatusList: TenantSessionStatus[];
  reviewStatusList: SessionReviewStatus[];
};

/**
 * The order here is the order of the boxes on the sheet. The id goes into the filter, the label to
 * the user.
 */
export const tenantSessionSortingColumns: {id: TenantSessionSortingColumn; label: string}[] = [
  {id: 'LastActivityDate', label: 'Last Activity'},
  {id: 'Description', label: 'Title'},
  {id: 'CreatedOn', label: 'Created On'},
  {id: 'UploadDaysCount', label: 'Days active'},
  {id: 'CountVideosActive', label: 'Videos'},
  {id: 'CountImagesActive', label: 'Images'},
];

/**
 * Without an argument it takes the current moment. 8:00 on 20 May becomes 23:59:59.999 of that
 * day.
 */
export const getEndDate = (date = new Date()): Date => endOfDay(date);

/**
 * A numeric enum also maps each number back to its name, so Object.values yields names and numbers
 * mixed. This keeps the numbers, 0 included.
 */
const isNumber = (value: unknown): value is number => typeof value === 'number';

/** What happened today and on the two days before, the latest first. */
export const getDefaultFilterSettings = (): TenantSessionFilter => ({
  startDate: subDays(startOfDay(new Date()), 2),
  endDate: getEndDate(),
  sortingColumn: 'LastActivityDate',
  sortingOrder: 'desc',
  sessionStatusList: Object.values(TenantSessionStatus).filter(isNumber),
  reviewStatusList: Object.values(SessionReviewStatus).filter(isNumber),
});
