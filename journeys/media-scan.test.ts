import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';

journey(
  'a phone with a depth scanner scans an object into a folder',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await control.setDepthScanner(true);
    await openMedia(phone, 'Ann Berger');
    await phone.press('Folders');
    await phone.press('Folder For the second visit');
    await phone.press('Add media');
    await phone.press('Scan 3D object');
    await phone.press('Start scanning');
    await phone.press('Stop scanning');
    // The first one is thrown away.
    await phone.press('Reset');
    await phone.press('Start scanning');
    await phone.press('Stop scanning');
    await phone.press('Submit');
    await phone.press(/^Ann Berger, \w+ \w+ \d+ \d+$/);
    const viewer = phone.page.frameLocator('iframe');
    await viewer.getByText('10 points', {exact: true}).waitFor();
  },
);
