/*
 * Sorts and searches an administrator's report on the sessions of a tenant, and gives one of them
 * another owner. Both journeys begin with openReport, which returns as soon as the search field is
 * there; the rows may come later and are waited for separately. Pictures are taken on the way,
 * some of them in other sizes of the viewport.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const openReport = async (phone: Phone) => {
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press('All Inspections');
  await phone.field('Enter title, email or user name').waitFor();
};

const rows = (phone: Phone) => phone.control(/Session Status/);

journey('an administrator finds every session of the tenant', async ({openPhone, control}) => {
  const phone = await openPhone();
  await openReport(phone);
  await rows(phone).first().waitFor();
  await phone.takePicture('report');

  await phone.press('Filter');
  await phone.press('Title');
  await phone.press('Ascending');
  await phone.takePicture('report-filter');
  await phone.page.setViewportSize({width: 320, height: 568});
  await phone.takePicture('report-filter-320');
  // The narrow size was for the picture only; the remaining steps go on at 390 by 844.
  await phone.page.setViewportSize({width: 390, height: 844});
  await phone.press('Done');
  // allInnerTexts below takes what is there without waiting. A title from the start of the
  // alphabet at hand is the sign that the ascending order has arrived.
  await phone
    .control(/^(A very long|Balcony|Barn|Boiler|Chimney)/)
    .first()
    .waitFor();
  const titles = await rows(phone).allInnerTexts();
  // sort works in place, so it gets a copy. Without one the titles would be compared with
  // themselves and pass in any order.
  assert.deepEqual(
    titles,
    [...titles].sort((one, other) => one.localeCompare(other)),
  );

  await phone.fill('Enter title, email or user name', 'no such roof');
  await phone.sees('No Inspections have been found');
  // The failure is set up only after the empty result has been seen, so that the search for
  // "gable" meets it and not the one before.
  await control.answerNext({path: '/reporting-service', status: 500});
  await phone.fill('Enter title, email or user name', 'gable');
  await phone.sees('Cannot load sessions. Please try later.');
  await phone.takePicture('report-failed');
  await phone.press('Retry');
  await phone
    .control(/Gable Street/)
    .first()
    .waitFor();
});

journey('a session gets another owner and is entered', async ({openPhone, control}) => {
  const phone = await openPhone();
  await openReport(phone);
  await phone.fill('Enter title, email or user name', 'ben.okafor@example.com');
  // The s flag lets the dot match line breaks too, so title and owner may stand on different lines
  // of the entry.
  await phone.press(/^Solar panels, .*Ben Okafor/s);
  await phone.sees('Generic ID');
  await phone.takePicture('report-session');
  // The viewport isn't set back afterwards: the change of owner happens at 600 by 700.
  for (const width of [320, 600]) {
    await phone.page.setViewportSize({width, height: 700});
    await phone.takePicture(`report-session-${width}`);
  }
  await phone.press('Switch Owner');
  await phone.fill('Search name or email', 'nobody@else.example');
  await phone.sees('No users have been found');
  await phone.fill('Search name or email', 'ann');
  await phone.sees('ann.berger@example.com');
  await phone.takePicture('report-new-owner');
  await phone.press('Make an Owner Ann Berger');
  await phone.sees('The owner has been updated successfully.');
  await phone.press('Enter');
  await phone.control('Media').waitFor();
  // The calls are read once "Media" is there, when the session has been entered, so addUser must
  // be among them by now.
  const calls = (await control.calls()).map(({path}) => path);
  assert.ok(calls.includes('/api/contents/addUser'));
});
