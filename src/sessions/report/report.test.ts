/*
 * Checks the report's plain functions without rendering: the default filter with the query made
 * from it, and the way of a service row through the mapper to the pairs on the screen.
 */
import {tenantSessionsRequests} from '../requests/tenantSessionsRequests';
import {getDefaultFilterSettings, getEndDate} from './filters/tenantSessionFilter';
import {getProperties} from './info/sessionProperties';
import {type ServerTenantSession, tenantSessionMapper} from './tenantSession';

// Runs after a failed test too, so the frozen clock doesn't leak into the next one.
afterEach(() => jest.useRealTimers());

it('covers three whole days by default', () => {
  // Months count from 0, so this is 17 May. Two days back from its start is 15 May at 0:00.
  jest.useFakeTimers({now: new Date(2024, 4, 17, 15, 30)});
  const {startDate, endDate, ...others} = getDefaultFilterSettings();
  expect([startDate, endDate]).toEqual([
    new Date(2024, 4, 15),
    new Date(2024, 4, 17, 23, 59, 59, 999),
  ]);
  expect(getEndDate(new Date(2024, 4, 20, 8))).toEqual(new Date(2024, 4, 20, 23, 59, 59, 999));
  // The dates are left out, hence the empty CreatedOn.
  const {params} = tenantSessionsRequests.tenantSessionSearchRequest({
    ...others,
    skip: 0,
    take: 25,
  });
  expect(JSON.parse(params.searchQuery)).toEqual({
    Filtering: {
      CreatedOn: {},
      SessionStatus: [0, 1, 2, 3, 4, 5, 6, 7, 8],
      ReviewStatus: [0, 1, 2, 3, 4],
    },
    Sorting: {Column: 'LastActivityDate', Order: 'desc'},
  });
});

it('shows what the service knows, and no more', () => {
  // Status 9 is unknown and ReviewStatus absent; both must end as a dash.
  const row = {Title: 'Roof', Owner: ['Ann', 'Berger'], SessionStatus: 9, ApprovedPercent: 0};
  const session = tenantSessionMapper(row as ServerTenantSession);
  expect(Object.fromEntries(getProperties(session, false))).toMatchObject({
    Owner: 'Ann Berger',
    'Generic ID': '-',
    'Session Status': '-',
    'Review Status': '-',
    'Session Details': '',
    Approved: '0%',
    Rejected: undefined,
  });
  expect(() => tenantSessionMapper({...row, Owner: null} as never)).toThrow();
});
