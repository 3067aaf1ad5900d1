/*
 * Follows one photo from the list of media, through search, filter and grid, to its opened page,
 * on into its session and back to the list. On the opened page, events sent through `control`
 * stand for what other people draw, before and after a restart of the hub. The way back checks
 * that the grid and the found photo are still there.
 */
import {journey} from './harness/journey';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const livingRoom = /^Living room, Evening call, Mr Brandt$/;
const firstVisit = 301;

journey(
  'media of all sessions: searched, filtered, as list and grid, opened here and in the session',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await signIn(phone, 'Ann Berger', 'Lakeside Remote Care');
    await phone.press('Media');
    await phone.sees('Yesterday');
    await phone.takePicture('media-of-all-sessions');

    // Clearing first makes the choice independent of what the filter held before.
    await phone.press('Filter');
    await phone.press('Clear all');
    await phone.press('Images');
    await phone.press('Documents');
    await phone.press('Apply');
    await phone.seesNo('Exercises for the knee');
    await phone.sees('Letter of the hospital');
    // The blanks around the word must not keep the search from finding "Living room".
    await phone.fill('Search', ' living ');
    await phone.seesNo('Letter of the hospital');
    await phone.sees('Today');
    await phone.press('Show as grid');
    // The grid drops the written name, yet the photo is still found by its label below.
    await phone.seesNo('Living room');
    await phone.takePicture('media-as-grid');

    await phone.control(livingRoom).first().click();
    await phone.control('Close page').waitFor();
    // What others draw in the session meanwhile shows here, too.
    const line = {Start: {X: 10, Y: 10}, End: {X: 90, Y: 90}};
    const seesMark = (Color: string) => {
      const mark = {Id: 1, PageId: 5400, Type: 0, Coordinates: [line], Color, Width: 8};
      return until(
        async () => {
          // Sent anew on each try, since an event may reach nobody while the phone is still
          // connecting. The Id stays the same and exactly one line must show, so repeated events
          // may not pile up.
          await control.sendEvent({name: 'onAnnotation', args: [mark], contentId: firstVisit});
          return phone.page.locator(`polyline[stroke="${Color}"]`).count();
        },
        count => count === 1,
      );
    };
    await seesMark('red');
    await control.stopHub();
    await control.startHub();
    // Another colour than before the restart, or the red line that is already there would satisfy
    // the check.
    await seesMark('blue');
    await phone.control('Menu').last().click();
    await phone.takePicture('opened-media');
    await phone.press('Open in Sessions');
    // In its folder, in view.
    await phone.sees('Evening call, Mr Brandt');
    await phone
      .control(/^Menu of Living room$/)
      .first()
      .waitFor();
    await phone.press('Back');
    // The list stands as it was left.
    await phone.control('Show as list').waitFor();
    await phone.control(livingRoom).first().waitFor();
  },
);
