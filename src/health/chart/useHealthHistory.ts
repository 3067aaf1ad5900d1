import {addMonths} from 'date-fns/addMonths';
import {subMonths} from 'date-fns/subMonths';
import {useCallback, useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {systemOfMeasureSelector, tenantIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {healthDataRequests} from '../healthDataRequests';
import {healthDataListMapper} from '../values/healthData';
import {type ChartPoint, getChartData} from './chartData';

export const LOAD_ERROR = "Can't load health data. Please try later.";

const PAGE_MONTHS = 3;
/** So long before the user has panned to the end of a page the next one is asked for. */
const PRELOAD_MONTHS = 1;

type History = {
  data: ChartPoint[];
  extraData: ChartPoint[];
  /** Everything since then has been loaded. */
  startDate: number;
  /** "end": a page without measurements is taken for the beginning of them all. */
  state: 'loading' | 'waiting' | 'end' | 'failed';
};

export type HistoryWish = {
  userId?: number;
  /** The session that lets the user see the values of another. */
  contentId?: number | null;
  unit: number;
  healthDataType: number;
  extraHealthDataType?: number;
};

const newHistory = (): History => ({
  data: [],
  extraData: [],
  startDate: Date.now(),
  state: 'loading',
});

/**
 * The measurements of a chart, from the latest page on. While one loads no other is asked for, however far
 * the user pans: each page joins the one before it, and none is left out.
 */
export const useHealthHistory = (wish: HistoryWish) => {
  const {userId, contentId, unit, healthDataType, extraHealthDataType} = wish;
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const system = useAppSelector(systemOfMeasureSelector);
  const tenantId = useAppSelector(tenantIdSelector);
  const [history, setHistory] = useState(newHistory);
  const {startDate, state} = history;

  useEffect(() => {
    if (state !== 'loading') {
      return;
    }
    const leaving = new AbortController();
    const pageStart = subMonths(startDate, PAGE_MONTHS);
    const load = async () => {
      const measures = extraHealthDataType
        ? [healthDataType, extraHealthDataType]
        : [healthDataType];
      const request = healthDataRequests.getAllHealthDataHistoryRequest({
        measureModels: measures.map(MeasureId => ({MeasureId, MeasureUnitId: unit})),
        userId,
        tenantId,
        contentId,
        startTime: pageStart.toISOString(),
        endTime: new Date(startDate).toISOString(),
      });
      const {data} = await apiFetch(request, leaving.signal);
      const records = healthDataListMapper(data, system);
      const [page, extraPage] = [healthDataType, extraHealthDataType ?? 0].map(measure =>
        // What lies on the border of two pages comes with both.
        getChartData(records, measure).filter(({x}) => x < startDate),
      );
      setHistory(known => ({
        data: [...page, ...known.data],
        extraData: [...extraPage, ...known.extraData],
        startDate: pageStart.getTime(),
        state: page.length > 0 ? 'waiting' : 'end',
      }));
    };
    load().catch(() => {
      if (!leaving.signal.aborted) {
        setHistory(known => ({...known, state: 'failed'}));
        dispatch(addNotification({text: LOAD_ERROR}));
      }
    });
    return () => leaving.abort();
  }, [
    state,
    startDate,
    system,
    tenantId,
    userId,
    contentId,
    unit,
    healthDataType,
    extraHealthDataType,
    apiFetch,
    dispatch,
  ]);

  const visibleStart = useRef(Number.POSITIVE_INFINITY);
  const load = useCallback(() => setHistory(known => ({...known, state: 'loading'})), []);
  const loadWhenNeeded = useCallback(() => {
    if (
      state === 'waiting' &&
      visibleStart.current < addMonths(startDate, PRELOAD_MONTHS).getTime()
    ) {
      load();
    }
  }, [state, startDate, load]);
  // The user may have panned on while the last page came.
  useEffect(loadWhenNeeded, [loadWhenNeeded]);

  const onDomainChange = useCallback(
    (start: number) => {
      visibleStart.current = start;
      loadWhenNeeded();
    },
    [loadWhenNeeded],
  );
  return {...history, onDomainChange, retry: load};
};
