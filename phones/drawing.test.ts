import {phoneJourney} from './harness/journey';

/** The corners of a line on a page, in units of the page. */
const cornersOf = (path: unknown) =>
  String(path)
    .match(/[\d.]+/g)
    ?.map(corner => Math.round(+corner));

phoneJourney('a stroke on a photo is there when the photo is opened again', async ({phone}) => {
  const seesStroke = () =>
    phone.nativeView('RNSVGPath', ({d}) => String(cornersOf(d)) === '48,96,96,96,96,144');
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Media');
  await phone.press(/^Chimney with a crack/);
  await phone.press('Draw');
  // The photo is 480 units wide, the phone 390 points.
  phone.drag([39, 78], [78, 78], [78, 117]);
  await seesStroke();
  await phone.press('Close page');
  await phone.press(/^Chimney with a crack/);
  await seesStroke();
});
