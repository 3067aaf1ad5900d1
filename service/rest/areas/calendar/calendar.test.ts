import assert from 'node:assert/strict';
import {after, before, beforeEach, test} from 'node:test';
import {startService} from '../../../main';
import {type createCaller, signedInCaller} from '../../../testing/caller';

type Caller = ReturnType<typeof createCaller>;
type Row = {Id: number; StartDate: string; EndDate: string; Title: string | null; UserId: number};

const [annId, benId] = [11, 12];

let service: Awaited<ReturnType<typeof startService>>;
let ann: Caller;
let ben: Caller;
before(async () => {
  service = await startService({port: 0});
});
after(() => service.close());
beforeEach(async () => {
  await fetch(`${service.address}/control/reset`, {method: 'POST'});
  ann = await signedInCaller(service.address, annId, 'highroof');
  ben = await signedInCaller(service.address, benId, 'highroof');
});

const list = async (caller: Caller, userId: number, from: string, to: string) =>
  (
    await caller(`/api/calendars/${userId}/events?startDate=${from}&endDate=${to}&skip=0&take=500`)
  ).json() as Row[];

const visit = {
  title: 'Visit',
  description: null,
  attendees: [],
  transparency: 0,
  visibility: 0,
  type: 0,
};

test('an event repeats at its local time, and its last day belongs to it', async context => {
  const {timeZone} = new Intl.DateTimeFormat().resolvedOptions();
  context.after(() => {
    process.env.TZ = timeZone;
  });
  // On the last day of March the clocks go forward.
  process.env.TZ = 'Europe/Berlin';
  const startDate = '2030-03-25T22:30:00.000Z';
  const {status} = await ann(`/api/calendars/${annId}/events`, {
    method: 'POST',
    body: {
      ...visit,
      startDate,
      endDate: '2030-03-25T23:30:00.000Z',
      recurrence: 'RRULE:FREQ=WEEKLY;BYDAY=MO;UNTIL=20300408T233000Z',
    },
  });
  assert.equal(status, 200);
  const rows = await list(ben, annId, '2030-03-01T00:00:00Z', '2030-05-01T00:00:00Z');
  assert.deepEqual(
    rows.flatMap(row => (row.Title === 'Visit' ? [[row.StartDate, row.EndDate]] : [])),
    [
      [startDate, '2030-03-25T23:30:00.000Z'],
      ['2030-04-01T21:30:00.000Z', '2030-04-01T22:30:00.000Z'],
      ['2030-04-08T21:30:00.000Z', '2030-04-08T22:30:00.000Z'],
    ],
  );
});

test('a slot is booked once, and stands in both calendars', async () => {
  const path = `/api/calendars/${benId}/appointmentslots/8004`;
  const [slot] = (await ann(`${path}/free`)).json();
  const body = {title: 'Panels', startDate: slot.StartDate, endDate: slot.EndDate};
  const book = () =>
    ann(`/api/calendars/${annId}/appointmentslots/8004/book`, {method: 'POST', body});
  assert.equal((await book()).status, 200);
  assert.equal((await book()).status, 409);
  assert.equal((await ann(`${path}/free`)).json().length, 2);
  for (const userId of [annId, benId]) {
    const rows = await list(ann, userId, slot.StartDate, slot.StartDate);
    assert.ok(rows.some(({Title}) => Title === 'Panels'));
  }
});

test('others see that somebody is busy, and change nothing', async () => {
  const day = [new Date(Date.now() - 86_400_000), new Date(Date.now() + 86_400_000)];
  const [from, to] = day.map(date => date.toISOString());
  const busy = (await list(ann, benId, from, to)).find(({Id}) => Id === 8003);
  assert.deepEqual([busy?.Title, busy?.UserId], [null, 0]);
  const path = `/api/calendars/${annId}/events/8001`;
  assert.equal((await ben(path, {method: 'DELETE'})).status, 403);
  assert.equal((await ben('/api/calendars/14/events')).status, 403);
  const nobody = {...visit, startDate: from, endDate: to, attendees: [0]};
  const {status} = await ben(`/api/calendars/${benId}/events`, {method: 'POST', body: nobody});
  assert.equal(status, 404);
});
