import {journey} from './harness/journey';
import {signIn} from './harness/signIn';

journey('look', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.page.evaluate(() => {
    const real = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async c => {
      console.log('GUM', JSON.stringify(c));
      try { const s = await real(c); console.log('GUM ok'); return s; } catch (e) { console.log('GUM failed ' + e); throw e; }
    };
    const w = (globalThis as any);
  });
  await phone.press('Start a call');
  await phone.control('Join call').waitFor();
  await phone.page.waitForTimeout(1500);
  await phone.takePicture('pre-390');
  for (const [w, h] of [[320, 568], [600, 960], [844, 390], [568, 320], [1280, 800]]) {
    await phone.page.setViewportSize({width: w, height: h});
    await phone.page.waitForTimeout(300);
    await phone.takePicture(`pre-${w}`);
  }
  await phone.page.setViewportSize({width: 390, height: 844});
  await phone.press('Audio output');
  await phone.page.waitForTimeout(800);
  await phone.takePicture(`pre-sheet`);
  await phone.press('Dismiss');
  await phone.press('Turn camera off');
  await phone.press('Turn microphone off');
  await phone.page.waitForTimeout(800);
  await phone.takePicture(`pre-off`);
});
