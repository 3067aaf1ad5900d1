/*
 * A phone that is told it has a depth scanner makes two kinds of scans, and each must end as a
 * page that opens in a frame with its number of points. The object is previewed and has to be
 * submitted, while the room becomes a page when the scanning stops. Both go into the same named
 * folder, where the new page is then looked for by its owner and date.
 */
import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';
import type {Phone} from './harness/phone';

/** The page that a scan has become, once it is up. */
const openScan = async (phone: Phone, points: string) => {
  // The name has to end in the digits of a date, so a page that still says it waits for its upload
  // isn't pressed.
  await phone.press(/^Ann Berger, \w+ \w+ \d+ \d+$/);
  await phone.page.frameLocator('iframe').getByText(points, {exact: true}).waitFor();
};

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
    // Scanning again after the reset shows that a thrown away scan leaves the scanner usable; this
    // second one is submitted.
    await phone.press('Start scanning');
    await phone.press('Stop scanning');
    await phone.control('Submit').waitFor();
    await phone.takePicture('scan-preview');
    await phone.press('Submit');
    await openScan(phone, '10 points');
  },
);

journey('a scanned room is a page as soon as the scan ends', async ({openPhone, control}) => {
  const phone = await openPhone();
  await control.setDepthScanner(true);
  await openMedia(phone, 'Ann Berger');
  await phone.press('Folders');
  await phone.press('Folder For the second visit');
  await phone.press('Add media');
  await phone.press('Scan PointCloud');
  await phone.press('Start scanning');
  await phone.press('Camera picture');
  await phone.press('Preview');
  await phone.takePicture('scan-running');
  await phone.press('Stop scanning');
  // Nothing is submitted in between, unlike with the object: stopping alone has to bring the page.
  await openScan(phone, '900 points');
});
