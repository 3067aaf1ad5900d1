/*
 * Follows camera and microphone through the screen before a call, and checks that they are on
 * while it is open and off once it is left. A wrapper around the browser's getUserMedia collects
 * the opened tracks, and the journeys ask whether one is still live. The control plays the outside
 * world by plugging in a headset, ending calls, deleting the account or stopping the hub.
 */
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const gable = /^Roof survey, Gable Street 4, /;
const chimney = /^Chimney crack, Mill Lane 7, /;

/**
 * Lives in the page's own global scope. Functions given to evaluate run there and can't reach
 * variables of the test, so the tracks have to be kept on globalThis.
 */
declare global {
  var openedTracks: MediaStreamTrack[];
}

/** Tells whether any camera or microphone of the phone is on, whoever opened it. */
const watchDevices = async ({page}: Phone) => {
  // Wraps the function in the page as it stands now. Streams opened earlier are not counted, and a
  // reload would drop the wrapper, so this comes before the first call screen and no reload
  // follows.
  await page.evaluate(() => {
    const devices = navigator.mediaDevices;
    // Bound to its object, because the browser refuses getUserMedia when it is called detached
    // from mediaDevices.
    const open = devices.getUserMedia.bind(devices);
    globalThis.openedTracks = [];
    devices.getUserMedia = async wanted => {
      const stream = await open(wanted);
      globalThis.openedTracks.push(...stream.getTracks());
      return stream;
    };
  });
  // A stopped track reads "ended", so one live track is enough for "on". With no tracks at all the
  // answer is "off", which is why areOff says something only after areOn.
  const isOn = () =>
    page.evaluate(() => globalThis.openedTracks.some(({readyState}) => readyState === 'live'));
  return {
    areOn: () => until(isOn, Boolean),
    areOff: () => until(isOn, answer => !answer),
  };
};

journey(
  'camera and microphone are on before a call, and off again whichever way it is left',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    await phone.press(gable);
    const devices = await watchDevices(phone);

    await phone.press('Start a call');
    await phone.press('Turn microphone off');
    await phone.press('Audio output');
    // Plugged in while the list of outputs is open. The headset has to appear there and be the
    // chosen one without a press.
    await control.plugHeadset('Rooftop headset');
    await phone
      .control('Rooftop headset')
      .and(phone.page.getByRole('radio', {checked: true}))
      .waitFor();
    await phone.press('Dismiss');
    await devices.areOn();
    await phone.takePicture('pre-call');
    await phone.press('Close');
    await devices.areOff();

    await phone.press('Start a call');
    // What was chosen holds for the next call.
    await phone.control('Turn microphone on').waitFor();
    await devices.areOn();
    await control.pressBack();
    await devices.areOff();

    await phone.press('Start a call');
    await devices.areOn();
    // This event is addressed to a session by contentId, the later account deletion to a person by
    // userId. Either one has to close the screen and release the devices.
    await control.sendEvent({name: 'onCallEnded', args: [], contentId: 101});
    await phone.sees('The call has been ended');
    await devices.areOff();

    await phone.press('Start a call');
    await devices.areOn();
    await control.sendEvent({name: 'onAccountDeleted', args: [], userId: 11});
    await phone.control("Let's go").waitFor();
    await devices.areOff();
  },
);

journey(
  'who has just been invited joins the running call, or leaves its session',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await signIn(phone, 'Gus Lindqvist', 'Highroof Inspections');
    const devices = await watchDevices(phone);
    await control.setPresentation(103, 11);
    // The service hasn't yet listed Gus among the session's people.
    await phone.page.route('**/getpartialcontent/103', async route => {
      const response = await route.fetch();
      const session = await response.json();
      await route.fulfill({response, json: {...session, Users: []}});
    });

    await phone.press(chimney);
    await phone.press('Yes');
    await phone.control('Turn camera off').waitFor();
    await devices.areOn();
    await phone.press('Close');
    await phone.control('Account menu').waitFor();
    await devices.areOff();

    await phone.press(chimney);
    await phone.press('Yes');
    await devices.areOn();
    // The call ends while the hub is away, and another one begins.
    await control.stopHub();
    // With the hub stopped, the app can't be told of this end as it happens. It has to find out
    // once the hub is back.
    await control.setPresentation(103, null);
    await control.startHub();
    await phone.sees('The call has been ended');
    await devices.areOff();
    await control.setPresentation(103, 11);
    await phone.press('Yes');
    // The choice has to carry over into the call, where the button offers to turn the camera on.
    // Something must still be live there, even so.
    await phone.press('Turn camera off');
    await phone.press('Join call');
    await phone.control('Hang up').waitFor();
    await phone.control('Turn camera on').waitFor();
    await devices.areOn();
  },
);
