import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';

journey(
  'a phone with a depth scanner scans an object into the session',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await control.setDepthScanner(true);
    await openMedia(phone, 'Ann Berger');
    await phone.press('Add media');
    await phone.press('Scan 3D object');
    await phone.press('Start scanning');
    await phone.press('Stop scanning');
    await phone.press('Reset');
    await phone.press('Start scanning');
    await phone.savePicture('scanner');
    await phone.press('Stop scanning');
    await phone.press('Submit');
    await phone.control('Add media').waitFor();
    await phone.sees('Uploading');
  },
);
